import type { Node } from '#engine';
import {
  bottomBar,
  button,
  column,
  type Gem,
  gameTile,
  group,
  head,
  headFrame,
  labelOf,
  pill,
  purse,
  shortcut,
  text,
} from '#kit';

const games: readonly (readonly [string, string, Gem])[] = [
  ['patti', '3 Patti', 'ruby'],
  ['dt', 'Dragon Tiger', 'sapphire'],
  ['blast', 'Blast', 'amethyst'],
  ['ludo', 'Ludo', 'turquoise'],
  ['ab', 'Andar Bahar', 'sapphire'],
  ['seven', '7 Up Down', 'ruby'],
  ['joker', 'Joker', 'emerald'],
  ['dice', 'Lucky Dice', 'amethyst'],
  ['slots', 'Slots', 'amber'],
  ['redblack', 'Red & Black', 'emerald'],
];
const features = [
  ['crown', 'VIP'],
  ['calendar', 'Sign in'],
  ['wheel', 'Wheel'],
  ['tasks', '7 days'],
  ['chest', 'Tasks'],
  ['refer', 'Refer'],
  ['month', 'Cards'],
  ['cashback', 'Cashback'],
  ['bag', 'Bonus'],
  ['heart', 'Rescue'],
  ['x2', 'Double'],
  ['gift', 'New gift'],
] as const;

export const lobby = (): Node =>
  group('Lobby', {}, player(), ...games.map(tileOf), bottomBar(...features.map(shortcutOf)));

function player(): Node {
  const money = purse();
  labelOf(money).text = '₹12,480.5';
  return column(
    { x: -496, y: 10, gap: 24 },
    group('Head', { width: 80, height: 100 }, head(80), headFrame(80, {}, 9)),
    text('label', 'Aarav_07'),
    money,
    button('gold', 'ADD CASH', { glyph: 'plus', width: 212 }),
    button('teal', 'Withdraw', { width: 212 }),
  );
}

const tileOf = ([path, name, gem]: (typeof games)[number], i: number) =>
  gameTile(gem, `games/${path}`, name, { x: -246 + Math.floor(i / 2) * 178, y: i % 2 ? -115 : 137 });

function shortcutOf([path, name]: (typeof features)[number], i: number) {
  const mark = i < 8 ? pill('badge', `${i + 1}`, { x: 25, y: 33 }) : pill('clock', '07:42:10', { y: -6 });
  return shortcut(`props/${path}`, name, { x: -582 + i * 102 }, mark);
}
