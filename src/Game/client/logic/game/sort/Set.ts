import { type CardCode, getFigure, getPattern } from '#src/Game/client/global/cards';
import type { Cards } from './CheckTools';
import { type Fit, getBest, offer, searchTwins } from './candidates';

// Cards of one figure in different suits.

/** Sets of three. */
export function getRellSet(cards: Cards): CardCode[][] {
  return searchTwins(cards, _getRellSet);
}

export function getMaxOneRealSet(cards: Cards): CardCode[] {
  return getBest(getRellSet(cards));
}

/** Pairs, which need a wild card. */
export function getSet(cards: Cards): CardCode[][] {
  return searchTwins(cards, _getSet);
}

export function getMaxOneSet(cards: Cards): CardCode[] {
  return getBest(getSet(cards));
}

/** Adds the suits that a set lacks; a wild card's own suit counts as present. */
export function linkAddSet(sets: CardCode[][], free: CardCode[][]): void {
  for (const set of sets) {
    for (const [first] of [...free]) {
      const suit = getPattern(first ?? 0);
      if (first !== undefined && set.every((card) => getPattern(card) !== suit))
        offer(set, free, suit, joins, 1);
    }
  }
}

const joins: Fit = (set, card) => (getFigure(card) === getFigure(set[0] ?? 0) ? [...set, card] : undefined);

const _getRellSet = (cards: Cards) => collect(cards, 3);
const _getSet = (cards: Cards) => collect(cards, 2);

/** Sets of this size, from the lowest figure on. */
function collect(cards: Cards, size: number): CardCode[][] {
  const found: CardCode[][] = [];
  let set: CardCode[] = [];
  for (const card of [...cards].sort((a, b) => getFigure(a) - getFigure(b))) {
    const last = set.at(-1) ?? 0;
    const fits = getFigure(card) === getFigure(last) && getPattern(card) !== getPattern(last);
    set = fits ? [...set, card] : [card];
    if (set.length < size) continue;
    found.push(set);
    set = [];
  }
  return found;
}
