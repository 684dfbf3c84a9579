import { type CardCode, getFigure, getPattern } from '#src/Game/client/global/cards';

// Hands of five cards as short texts: a letter for the category, its main values, then the others, rising.

interface EvalCard {
  /** 2 to 14, the ace. */
  readonly num: number;
  readonly ch: string;
  readonly color: number;
}
/** A card by its place: 13 for each suit, from two to ace. */
type CardIndex = number;

const ACE = 1;
const SPADE = 3;
const HAND = 5;

/** The categories, from the lowest up, and how many main values each has. A high card has no letter. */
const LEADING: Readonly<Record<string, number>> = { '': 0, s: 1, t: 3, u: 1, v: 1, w: 0, x: 2, y: 2, z: 1 };
const CATEGORIES = Object.keys(LEADING);

export function getHandCode(cards: readonly CardIndex[]): string {
  const sorted = cards.map(toEvalCard).sort((a, b) => a.num - b.num);
  const values = sorted.map(({ ch }) => ch).join('');
  const top = topOfStraight(sorted);
  const isFlush = sorted.every(({ color }) => color === sorted[0]?.color);
  if (top && isFlush) return `z${top}`;

  // 'ee' before 'd': the more of a kind, the more it counts
  const kinds = [...new Set(values)]
    .reverse()
    .map((ch) => values.slice(values.indexOf(ch), values.lastIndexOf(ch) + 1));
  const [first = '', second = ''] = kinds.sort((a, b) => b.length - a.length);
  const [most = '', next = ''] = [first[0], second[0]];
  const rest = (...taken: string[]) => [...values].filter((ch) => !taken.includes(ch)).join('');
  if (first.length === 4) return `y${most}${rest(most)}`;
  if (first.length === 3 && second.length === 2) return `x${most}${next}`;
  if (isFlush) return `w${values}`;
  if (top) return `v${top}`;
  if (first.length === 3) return `u${most}${rest(most)}`;
  if (second.length === 2) return `t${most}${next}${rest(most, next)}`;
  if (first.length === 2) return `s${most}${rest(most)}`;
  return values;
}

/** Whether the first is at least as good. */
export function compareHandCode(a: string, b: string): boolean {
  const [mine, theirs] = [categoryOf(a), categoryOf(b)];
  if (mine !== theirs) return CATEGORIES.indexOf(mine) > CATEGORIES.indexOf(theirs);
  return compareKickers(rising(a), rising(b));
}

/** Whether the first is at least as good; the last values count most. */
export function compareKickers(a: string, b: string): boolean {
  for (let i = a.length - 1; i >= 0; i--) if (a[i] !== b[i]) return numberOf(a[i]) > numberOf(b[i]);
  return true;
}

/** The best five of seven. */
export function getBestHandCode(cards: readonly CardIndex[]): { readonly num: string } {
  const codes = choices(cards, HAND).map(getHandCode);
  return { num: codes.reduce((best, code) => (compareHandCode(best, code) ? best : code)) };
}

interface ShownCard {
  readonly idx16: CardCode;
}
/** Whether the first seat's best hand is at least as good, with the same board. */
export function compareSeatHands(
  a: readonly ShownCard[],
  b: readonly ShownCard[],
  board: readonly ShownCard[],
): boolean {
  const best = (seat: readonly ShownCard[]) => getBestHandCode([...seat, ...board].map(toIndex)).num;
  return compareHandCode(best(a), best(b));
}

function toIndex({ idx16 }: ShownCard): CardIndex {
  const figure = getFigure(idx16);
  return (SPADE - getPattern(idx16)) * 13 + (figure === ACE ? 12 : figure - 2);
}

function toEvalCard(index: CardIndex): EvalCard {
  const num = (index % 13) + 2;
  return { num, ch: num.toString(15), color: Math.floor(index / 13) };
}
const numberOf = (ch = '0'): number => Number.parseInt(ch, 15);

/** The highest value of a straight; '2' for ace, two, three, four, five, which makes it the lowest. */
function topOfStraight(sorted: readonly EvalCard[]): string | undefined {
  const values = sorted.map(({ ch }) => ch).join('');
  if (values === '2345e') return '2';
  return '23456789abcde'.includes(values) ? values.at(-1) : undefined;
}

function categoryOf(code: string): string {
  const letter = code[0] ?? '';
  return letter in LEADING ? letter : '';
}
/** The values of a code, the one that counts most last. */
function rising(code: string): string {
  const category = categoryOf(code);
  const values = code.slice(category.length);
  const leading = LEADING[category] ?? 0;
  return values.slice(leading) + [...values.slice(0, leading)].reverse().join('');
}

function choices<T>(all: readonly T[], count: number): T[][] {
  if (count === 0) return [[]];
  return all.flatMap((first, i) => choices(all.slice(i + 1), count - 1).map((rest) => [first, ...rest]));
}
