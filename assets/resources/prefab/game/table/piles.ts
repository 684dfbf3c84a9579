import { type Node, type Part, script } from '#engine';
import { type At, group, lang, picture, pill, pulsing, row, text } from '#kit';
import { Dealer } from '#src/Game/client/component/Dealer';
import { CloseDeck } from '#src/Game/client/component/deck/CloseDeck';
import { FinishDeck } from '#src/Game/client/component/deck/FinishDeck';
import { OpenDeck } from '#src/Game/client/component/deck/OpenDeck';
import { DESK_CARD_SCALE } from '#src/Game/client/global/enum/game/Const';
import { GroupHelper } from '#src/Game/client/global/GameHelper';

const Y = 102;
const STEP = 170;

/** Cards are larger on wide screens, and so are their places. */
const larger = (): number => GroupHelper.CardWidth() / 138;

const back = (at: At = {}) =>
  picture('card/back', { width: 138 * larger(), height: 192 * larger(), scale: DESK_CARD_SCALE, ...at });
const pack = () => [4, 3, 2, 1, 0].map((i) => back({ x: -1.2 * i, y: 1.8 * i - 3 }));

const caption = (id: string): Part => pill('dark', lang(id), { y: -68 * larger() - 20, maxWidth: 150 });

/** A place that lights up while a card can be taken or put there. */
function place(name: string, x: number, ...parts: readonly Part[]) {
  const scale = larger();
  const lightBorder = picture('card/slot-lit', { name: 'LightBorder', scale, active: false }).node;
  const show = group(
    'Show',
    { active: false },
    picture('card/slot', { scale }),
    pulsing(lightBorder),
    ...parts,
  );
  const root = group(name, { x, y: Y, width: 102 * scale, height: 137 * scale }, show);
  return { root, show, lightBorder };
}

export function closeDeck(): CloseDeck {
  const { root, show, lightBorder } = place('CloseDeck', -STEP, ...pack(), caption('TABLE_CLOSED'));
  const wildParent = group('WildParent', { x: -45, y: -14 });
  const drawActionNode = back({ name: 'Drawn', active: false }).node;
  const CardParent = row({ gap: -84 });
  const wildCardTips = picture(
    'ui/tips',
    { x: -12, y: 118, width: 240, height: 88, active: false },
    CardParent,
  ).node;
  for (const part of [wildParent, drawActionNode, wildCardTips]) root.add(part);
  return script(root, CloseDeck, {
    show,
    lightBorder,
    wildParent,
    drawActionNode,
    wildCardTips,
    CardParent,
  });
}

export function openDeck(): OpenDeck {
  const { root, show, lightBorder } = place('OpenDeck', 0, caption('TABLE_OPEN'));
  const count = pill('badge', '', { name: 'Count', x: 48, y: 66, active: false });
  root.add(count.node);
  return script(root, OpenDeck, { show, lightBorder, CountNode: count.node, OpenCardCount: count.label });
}

export function finishDeck(): FinishDeck {
  const title = text('label', lang('TABLE_SLOT'), {
    width: 92,
    lines: 2,
    size: 20,
    weight: 700,
    color: 0xcff3e4,
  });
  const { root, show, lightBorder } = place('FinishDeck', STEP, title);
  return script(root, FinishDeck, { show, lightBorder });
}

/** Deals from where the closed pile will lie. */
export function dealer(): Dealer {
  const show: Node = group('Show', { active: false }, ...pack());
  return script(group('Dealer', { x: -STEP, y: Y }, show), Dealer, { show });
}
