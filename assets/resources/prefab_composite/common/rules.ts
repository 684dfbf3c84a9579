import { handler, type Label, type Node, type Part, script } from '#engine';
import { color, group, lang, list, panel, picture, popUp, space, type Text, text } from '#kit';
import { CompositeHelp } from '#src/Game/Composite/Common/UI/CompositeHelp';
import type { BettingGame } from '#src/Game/Composite/Common/Utils/BettingGame';
import type { CardCode } from '#src/Game/client/global/cards';
import card from './CompositeCard.prefab';

const WIDTH = 800;
const BADGE = 34;

/** The rules of a game, step by step, below an example. */
export function rulesWindow(
  name: string,
  game: Pick<BettingGame, 'rules'>,
  example: Part,
  steps: readonly Text[],
) {
  const help = new CompositeHelp();
  const rows = list({ y: -316, width: WIDTH, height: 440, gap: space.rows * 2 }, example, ...steps.map(step));
  const box = panel(
    'own',
    {
      width: 900,
      height: 580,
      title: lang('BET_RULES'),
      close: handler(help, 'onCloseClicked'),
      fits: rows,
    },
    rows,
  );
  return script(popUp(name, {}, box), help, { game });
}

function step(content: Text, index: number): Label {
  const number = text('number', `${index + 1}`, { size: 20, color: color.money });
  const badge = picture('betting/pill', { x: -30, top: 2, width: BADGE, height: BADGE }, number);
  const body = text('body', content, { width: WIDTH - 70, align: 'left', x: 60 - WIDTH / 2 });
  body.node.add(badge.node);
  return body;
}

// ---- Andar and Bahar

const SCALE = 0.62;
/** The last card, with which Bahar wins. */
const WINNER = 25;
const example: readonly {
  readonly title: string;
  readonly x: number;
  readonly cards: readonly CardCode[];
}[] = [
  { title: 'AB_ANDAR', x: -230, cards: [59, 18] },
  { title: 'AB_OPEN_CARD', x: 0, cards: [41] },
  { title: 'AB_BAHAR', x: 230, cards: [6, WINNER] },
];

/** An example in which Bahar gets the card that matches the open one. */
export const sidesExample = (): Node => group('Example', { height: 156 }, ...example.map(heap));

function heap({ title, x, cards }: (typeof example)[number]): Node {
  const faces = cards.map((code, i) => {
    const face = card();
    face.init(code, true);
    face.showTranslucentMask(cards.length > 1 && code !== WINNER);
    return Object.assign(face.node, { x: 50 * (i - (cards.length - 1) / 2), y: -12, scale: SCALE });
  });
  return group(title, { x }, text('label', lang(title), { y: 64 }), ...faces);
}
