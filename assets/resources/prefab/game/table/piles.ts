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

const back = (scale: number, at: At = {}) =>
  picture('card/back', { width: 138 * scale, height: 192 * scale, scale: DESK_CARD_SCALE, ...at });
export const pack = (scale = larger()) =>
  [4, 3, 2, 1, 0].map((i) => back(scale, { x: -1.2 * i, y: 1.8 * i - 3 }));

const caption = (id: string, scale: number): Part =>
  pill('dark', lang(id), { y: -68 * scale - 20, maxWidth: 150 });

/** A place that lights up while a card can be taken or put there; `title` stands below it. */
export function place(name: string, x: number, title: string, scale = larger(), ...parts: readonly Part[]) {
  const lightBorder = picture('card/slot-lit', { name: 'LightBorder', scale, active: false }).node;
  const show = group(
    'Show',
    { active: false },
    picture('card/slot', { scale }),
    pulsing(lightBorder),
    ...parts,
    ...(title ? [caption(title, scale)] : []),
  );
  const root = group(name, { x, y: Y, width: 102 * scale, height: 137 * scale }, show);
  return { root, show, lightBorder };
}

export function closeDeck(): CloseDeck {
  const { root, show, lightBorder } = place('CloseDeck', -STEP, 'TABLE_CLOSED', larger(), ...pack());
  const wildParent = group('WildParent', { x: -45, y: -14 });
  const drawActionNode = back(larger(), { name: 'Drawn', active: false }).node;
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
  const { root, show, lightBorder } = place('OpenDeck', 0, 'TABLE_OPEN');
  const count = pill('badge', '', { name: 'Count', x: 48, y: 66, active: false });
  root.add(count.node);
  return script(root, OpenDeck, { show, lightBorder, CountNode: count.node, OpenCardCount: count.label });
}

export const slotTitle = (): Part =>
  text('label', lang('TABLE_SLOT'), { width: 92, lines: 2, size: 20, weight: 700, color: 0xcff3e4 });

export function finishDeck(): FinishDeck {
  const { root, show, lightBorder } = place('FinishDeck', STEP, '', larger(), slotTitle());
  return script(root, FinishDeck, { show, lightBorder });
}

/** Deals from where the closed pile will lie. */
export function dealer(): Dealer {
  const show: Node = group('Show', { active: false }, ...pack());
  return script(group('Dealer', { x: -STEP, y: Y }, show), Dealer, { show });
}
