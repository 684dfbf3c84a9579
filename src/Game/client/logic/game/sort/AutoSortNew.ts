import { type CardCode, checkWild, getFigure, getPattern, isJoker } from '#src/Game/client/global/cards';
import { ACE, type Cards, getRealScore } from './CheckTools';
import { joinLeftovers } from './sortHand';

// Tries every division of a hand into melds. Its value has the runs in the high bits, the points in the low.

const PURE_RUN = 1 << 20;
const RUN = 1 << 16;
const HIGH_ACE = 14;

/** A choice of cards of the hand, a bit for each. */
type Mask = number;
interface Division {
  readonly value: number;
  /** The last meld, and the cards of all melds before it. */
  readonly meld: Mask;
  readonly rest: Mask;
}

/** The best melds of a hand, then its other cards by suit. Sorts `cards` in place. */
export function group(cards: CardCode[], wild: CardCode): CardCode[][] {
  cards.sort((a, b) => a - b);
  const chosen = (mask: Mask) => cards.filter((_, index) => mask & (1 << index));
  const melds: { mask: Mask; value: number }[] = [];
  const divisions = new Map<Mask, Division>([[0, { value: 0, meld: 0, rest: 0 }]]);
  let best: Mask = 0;
  for (let mask = 7; mask < 1 << cards.length; mask++) {
    const value = getMeldValue(chosen(mask), wild);
    if (value > 0) melds.push({ mask, value });
    const division = divide(mask, melds, divisions);
    if (!division) continue;
    divisions.set(mask, division);
    const more = rate(division.value) - rate(divisions.get(best)?.value ?? 0);
    if (more > 0 || (more === 0 && chosen(mask).length > chosen(best).length)) best = mask;
  }

  const groups: CardCode[][] = [];
  for (let left = best; left > 0; left = divisions.get(left)?.rest ?? 0) {
    groups.push(chosen(divisions.get(left)?.meld ?? 0));
  }
  return [...groups, ...groupLeftovers(chosen(~best), groups.length)];
}

function divide(
  mask: Mask,
  melds: readonly { mask: Mask; value: number }[],
  divisions: ReadonlyMap<Mask, Division>,
): Division | undefined {
  let best: Division | undefined;
  for (const meld of melds) {
    const rest = (meld.mask & mask) === meld.mask ? divisions.get(mask ^ meld.mask) : undefined;
    if (!rest) continue;
    const value = meld.value + rest.value;
    if (!best || rate(value) > rate(best.value)) best = { value, meld: meld.mask, rest: mask ^ meld.mask };
  }
  return best;
}

/** Points, and much more for the runs that a declaration needs. */
function rate(value: number): number {
  const points = value % RUN;
  const pure = Math.floor(value / PURE_RUN);
  const runs = pure + Math.floor((value % PURE_RUN) / RUN);
  if (runs === 0 || runs > 4) return points;
  if (pure === 0) return points + (runs === 1 ? 256 : 512);
  return points + (runs === 1 ? 4096 : 8192);
}

/** 0: not a meld. */
function getMeldValue(cards: Cards, wild: CardCode): number {
  const natural = cards.filter((card) => !checkWild(card, wild));
  if (cards.length < 3 || natural.length === 0 || new Set(cards).size < cards.length) return 0;
  if (isSet(cards, natural)) return getRealScore(natural);
  if (new Set(natural.map(getPattern)).size > 1) return 0;
  const figures = natural.map(getFigure);
  const highs = figures.map((figure) => (figure === ACE ? HIGH_ACE : figure));
  const flag = Math.max(getRunFlag(cards, figures, wild), getRunFlag(cards, highs, wild));
  return flag && flag + getRealScore(natural);
}

function isSet(cards: Cards, natural: Cards): boolean {
  const suits = cards.filter((card) => !isJoker(card)).map(getPattern);
  return (
    cards.length <= 4 && new Set(natural.map(getFigure)).size === 1 && new Set(suits).size === suits.length
  );
}

/** The figures are those of the natural cards, all of one suit. */
function getRunFlag(cards: Cards, figures: readonly number[], wild: CardCode): number {
  const first = Math.min(...figures);
  const last = Math.min(first + cards.length - 1, HIGH_ACE);
  if (Math.max(...figures) > last) return 0;
  const suit = cards.find((card) => !checkWild(card, wild)) ?? 0;
  const own = cards.filter((card) => checkWild(card, wild) && getPattern(card) === getPattern(suit));
  const places = own.map((card) =>
    getFigure(card) === ACE && last === HIGH_ACE ? HIGH_ACE : getFigure(card),
  );
  const standing = places.filter((place) => place > first && place <= last).length;
  return figures.length + standing === cards.length ? PURE_RUN : RUN;
}

function groupLeftovers(cards: Cards, grouped: number): CardCode[][] {
  const suits = new Map<number, CardCode[]>();
  for (const card of cards) {
    const suit = Math.floor(card / 16);
    suits.set(suit, [...(suits.get(suit) ?? []), card]);
  }
  return joinLeftovers([...suits.values()], grouped);
}
