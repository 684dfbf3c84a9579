import { handler, type Node, type Point, script } from '#engine';
import { type At, color, group, lang, type PillKind, picture, pill, pressable, seatHead, text } from '#kit';
import { CompositeChipGenerator } from '#src/Game/Composite/Common/Component/CompositeChipGenerator';
import { CompositePlayerHead } from '#src/Game/Composite/Common/Component/CompositePlayerHead';
import { CompositeWinMoney } from '#src/Game/Composite/Common/Component/CompositeWinMoney';
import { OwnWin } from '#src/Game/Composite/Common/Component/OwnWin';
import type { BettingGame } from '#src/Game/Composite/Common/Utils/BettingGame';
import { PLAYER_INDEX_SELF } from '#src/Game/Composite/Common/Utils/CompositeConst';
import type { Flights } from '#src/Game/fromework/component/Flights';

/** The size of a head's picture, and of uploaded ones. */
const PICTURE = 100;
/** How wide the sign of an empty seat is. */
const EMPTY = 76;
const HEAD = 70;

/** The titles of the first two seats, which belong to the leaders of the room. */
const titles: readonly (readonly [PillKind, string] | undefined)[] = [
  ['gold', 'BET_WINNER'],
  ['teal', 'BET_LUCKY'],
];

/** A member's picture with its frame, or the sign of an empty seat. */
export function headOf(size: number, at: At) {
  const { root, head: Icon_Image, frame: Icon_Frame } = seatHead(PICTURE, { scale: size / PICTURE });
  const Icon_Empty = picture('seat/empty', { scale: size / EMPTY }).node;
  // shaken about its middle as coins leave it
  const Target = group('Target', {}, Icon_Empty, root);
  return {
    root: group('Head', { width: size, height: size, ...at }, Target),
    Target,
    parts: { Icon_Empty, Icon_Image, Icon_Frame },
  };
}

/** Makes a seat throw its coins and show what it has won, in large letters for the player's own. */
export function paying(root: Node, Index: number, Chips: Flights, Target: Node, at: At = {}): Node {
  script(root, CompositeChipGenerator, { Chips, Target, Index });
  root.add(Index === PLAYER_INDEX_SELF ? ownWin(at) : seatWin(Index, at));
  return root;
}

/** Beside a head of this size, towards the table: the face stays free. */
export const besideHead = (head: number, x: number): number => -Math.sign(x) * (head / 2 + 7);

const outline = { color: color.night, width: 5 };

function seatWin(Index: number, at: At): Node {
  const look = { weight: 800, color: color.money, outline, anchorX: (1 - Math.sign(at.x ?? 0)) / 2 } as const;
  const Win_Money = text('amount', '', { ...look, size: 27 });
  const Bonus = text('amount', '', { ...look, size: 19 });
  const wins = group('Win', at, Win_Money, Bonus);
  script(wins, CompositeWinMoney, { Win_Money, Bonus, Index });
  return wins;
}

function ownWin(at: At): Node {
  const Win_Money = text('money', '', { size: 58, weight: 800, outline: { ...outline, width: 9 } });
  const Bonus = text('money', '', { y: -42, size: 29, weight: 800, outline });
  const light = picture('white/glow', { y: 24, width: 340, height: 170, color: color.night, opacity: 230 });
  const burst = picture('betting/win-burst', { scale: 1.5 });
  const Sign = group('OwnWin', { active: false }, light, burst, Win_Money, Bonus);
  const root = group('Win', at, Sign);
  script(root, OwnWin, { Sign, Win_Money, Bonus });
  return root;
}

/** One of the six seats beside the table. */
function seat(Index: number, place: Point, Chips: Flights): Node {
  const player = new CompositePlayerHead();
  const { root, Target, parts } = headOf(HEAD, { y: 13 });
  pressable(root, handler(player, 'onHeadClicked'));
  // Hindi letters have marks above them
  const Name_Text = text('caption', '', { y: 8, width: 72, lines: 1, color: color.main });
  const Money_Value = text('amount', '', {
    y: -10,
    width: 72,
    lines: 1,
    size: 18,
    weight: 700,
    color: color.money,
  });
  const Plate = picture('seat/plate', { y: -38, width: 78, height: 42 }, Name_Text, Money_Value).node;
  const title = titles[Index];
  const tag = title ? [pill(title[0], lang(title[1]), { y: 54, maxWidth: 78 })] : [];
  const made = group(`Seat${Index}`, { ...place, width: 78, height: 110 }, root, Plate, ...tag);
  script(made, player, {
    ...parts,
    Name_Text,
    Money_Value,
    Plate,
    Index,
  });
  return paying(made, Index, Chips, Target, { x: besideHead(HEAD, place.x), y: 13 });
}

export const sideSeats = ({ headOf }: BettingGame, Chips: Flights): Node[] =>
  [0, 1, 2, 3, 4, 5].map((index) => seat(index, headOf(index), Chips));
