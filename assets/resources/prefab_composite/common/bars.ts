import { handler, type Label, type Node, type Part, script } from '#engine';
import {
  type At,
  bottomBar,
  button,
  group,
  lang,
  picture,
  pressable,
  roundButton,
  type Text,
  text,
  tools,
  wayOut,
} from '#kit';
import { ChooseBetChip } from '#src/Game/Composite/Common/Component/ChooseBetChip';
import { CompositePlayerHead } from '#src/Game/Composite/Common/Component/CompositePlayerHead';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import {
  PLAYER_INDEX_OTHERS,
  PLAYER_INDEX_SELF,
  UI_BG_TEXTURE_PATH,
  UI_SELFHEAD_BG_PATH,
} from '#src/Game/Composite/Common/Utils/CompositeConst';
import type { Flights } from '#src/Game/fromework/component/Flights';
import { redBlackEntry } from './entries';
import { besideHead, headOf, paying } from './seats';

/** How far the middle of the bar is above the lower edge of the screen. */
const FOOT = 49;

/** At the left the way out and the game's name; at the right a fast room, the history and the rules. */
export function topCorners(ui: CompositeUI, title: Text, more: readonly Part[] = []): Node[] {
  const sign = text('label', title, {
    left: 80,
    top: 24,
    maxWidth: 230,
    align: 'left',
    weight: 700,
    size: 24,
  });
  const history = roundButton('blue', 'history', { taps: handler(ui, 'onHistoryClick') });
  const help = roundButton('blue', 'help', { taps: handler(ui, 'onHelpClick') });
  const size = more.length ? 42 : 52;
  const fast = group('Fast', { width: size, height: size }, redBlackEntry({ scale: size / 91 }));
  return [wayOut(handler(ui, 'onBackClick')).node, sign.node, tools(fast, ...more, history, help)];
}

export interface Foot {
  readonly parts: readonly Part[];
  readonly MemberCount: Label;
}

/** Members, the player, chips and the shop. `plate` is the number of the player's plate, `x` its place. */
export const footBar =
  (plate: number, chips: Node, x = -344) =>
  (ui: CompositeUI, coins: Flights): Foot => {
    const members = memberButton(ui, coins);
    const shop = button('gold', lang('DT_AC'), {
      x: 524,
      y: FOOT,
      width: 190,
      height: 64,
      glyph: 'plus',
      taps: handler(ui, 'onBuyClick'),
    });
    const parts = [members.root, ownSeat(coins, plate, x), chips, shop];
    return { parts: [bottomBar(), group('Foot', { bottom: 0 }, ...parts)], MemberCount: members.count };
  };

/** The button of the members. Everybody without a seat throws their coins from here. */
export function memberButton(ui: CompositeUI, Chips: Flights, at: At = {}): { root: Node; count: Label } {
  const sign = roundButton('blue', 'users', { width: 54, taps: handler(ui, 'onMemberClick') });
  const Target = group('Target', {}, sign);
  const count = text('caption', '', { y: -42, weight: 700 });
  const root = group('Members', { x: -597, y: FOOT + 10, width: 60, height: 60, ...at }, Target, count);
  // above the sign, and not beyond the edge of the screen
  const win = { x: besideHead(0, -1), y: 42 };
  return { root: paying(root, PLAYER_INDEX_OTHERS, Chips, Target, win), count };
}

function ownSeat(Chips: Flights, plate: number, x: number): Node {
  const { root, Target, parts } = headOf(82, { x: -96 });
  const line = { x: -44, width: 150, lines: 1, align: 'left' } as const;
  const Name_Text = text('label', '', { ...line, y: 15, size: 21 });
  const Money_Value = text('money', '', { ...line, y: -14, size: 24 });
  const texts = group('Plate', {}, Name_Text, Money_Value);
  const back = picture(
    `${UI_BG_TEXTURE_PATH}${UI_SELFHEAD_BG_PATH}${plate}`,
    { name: 'OwnSeat', x, y: FOOT, width: 232, height: 62 },
    texts,
    root,
  );
  script(back, CompositePlayerHead, {
    ...parts,
    Name_Text,
    Money_Value,
    Plate: texts,
    Index: PLAYER_INDEX_SELF,
  });
  return paying(back.node, PLAYER_INDEX_SELF, Chips, Target, { y: 96 });
}

/** `values` are in units, from the left. */
export const chipBar = (values: readonly number[], at: At = {}): Node =>
  group(
    'Chips',
    { x: 52, y: FOOT - 2, ...at },
    ...values.map((value, i) => chip(value, 96 * (i - (values.length - 1) / 2))),
  );

function chip(ChipValue: number, x: number): Node {
  const choice = new ChooseBetChip();
  const Light = picture('betting/chip-light', { active: false }).node;
  const Chap_Icon = picture(`chip/${ChipValue}`);
  const Lift = group('Lift', {}, Light, Chap_Icon);
  const root = group(`Chip${ChipValue}`, { x, width: 84, height: 84 }, Lift);
  pressable(root, handler(choice, 'onClick'));
  script(root, choice, { Light, Chap_Icon, Lift, ChipValue });
  return root;
}
