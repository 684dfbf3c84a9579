import { handler, type Node, PageView, script } from '#engine';
import { button, color, group, lang, panel, popUp, text } from '#kit';
import { type CardCode, checkWild, isJoker } from '#src/Game/client/global/cards';
import { HelpView } from '#src/Game/client/logic/ui/settings/HelpView';
import card from '../component/Card.prefab';

const page = { width: 820, height: 400 } as const;
const SCALE = 0.72;
/** How much shows of a card that the next one covers. */
const STEP = 46 * SCALE;

/** The groups that each page shows, and the card whose number is wild. */
const examples: readonly { readonly groups: readonly (readonly CardCode[])[]; readonly wild?: CardCode }[] = [
  {
    groups: [
      [52, 53, 54, 55],
      [41, 42, 65],
      [61, 13, 29],
      [18, 19, 20],
    ],
  },
  { groups: [[55], [39], [23], [7], [65]], wild: 7 },
  {
    groups: [
      [52, 53, 54],
      [33, 34, 35, 36],
    ],
  },
  {
    groups: [
      [41, 42, 65],
      [28, 29, 17],
    ],
  },
  {
    groups: [
      [61, 13, 29],
      [6, 22, 66],
    ],
  },
  { groups: [[0], [28]] },
  { groups: [[52, 53, 54, 55], [41, 42, 65], [61, 13, 29], [0]] },
  { groups: [[1], [45], [28], [59], [24], [66]] },
  { groups: [[0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0]] },
];

export default () => {
  const ui = new HelpView();
  const pages = examples.map(({ groups, wild = 0 }, i) =>
    group(
      'Page',
      page,
      text('heading', lang(`HELP_RUMMY_TITLE_${i + 1}`), { y: 172, size: 34, color: color.money }),
      text('body', lang(`HELP_RUMMY_${i + 1}`), { y: 74, width: 780, lines: 4 }),
      hand(groups, wild),
    ),
  );
  const content = group('Content', { height: page.height }, ...pages);
  const view = group('View', { ...page, clip: 'box' }, content);
  const ScrollV = group('Pages', { ...page, y: 28 }, view).attach(PageView, { content });
  const next = button('gold', lang('HELP_NEXT'), { y: -212, taps: handler(ui, 'onClickNext') });
  const box = panel(
    'own',
    { width: 900, height: 560, title: lang('SET_GAME_HELP'), close: handler(ui, 'onCloseClicked') },
    ScrollV,
    next,
  );
  return script(popUp('HelpView', {}, box), ui, { ScrollV, NextBtn: next.node });
};

/** A card with code 0 lies face down. */
function hand(groups: readonly (readonly CardCode[])[], wild: CardCode): Node {
  const cards: Node[] = [];
  let x = 0;
  for (const codes of groups) {
    for (const code of codes) {
      const made = card();
      made.init(code, code !== 0);
      made.WildCard.node.active = wild > 0 && checkWild(code, wild) && !isJoker(code);
      cards.push(Object.assign(made.node, { x, scale: SCALE }));
      x += STEP;
    }
    x += 138 * SCALE - STEP + 14;
  }
  const last = cards.at(-1)?.x ?? 0;
  return group('Cards', { x: -last / 2, y: -104 }, ...cards);
}
