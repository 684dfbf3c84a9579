import { type CardCode, checkWild, getFigure, getPattern, isJoker } from '#src/Game/client/global/cards';
import { Pattern } from '#src/Game/client/global/enum/game/Game';

// What the sorter is built from. A suit list holds the cards of one suit, in ascending order.

export type Cards = readonly CardCode[];
export type Groups = readonly Cards[];

export const ACE = 1;
export const JACK = 11;
export const QUEEN = 12;
export const KING = 13;

const { Spade, Heart, Club, Diamond, LittleJoker, BigJoker } = Pattern;
/** Printed jokers lie on the right, and are the first wild cards to be used. */
const suitOrder: readonly number[] = [Spade, Heart, Club, Diamond, LittleJoker, BigJoker];

/** What the cards cost when they are left over; cards of the wild figure count like any other. */
export function getRealScore(cards: Cards): number {
  const score = (card: CardCode) => (getFigure(card) === ACE ? 10 : Math.min(getFigure(card), 10));
  return cards.reduce((sum, card) => sum + (isJoker(card) ? 0 : score(card)), 0);
}

/** How high the cards rank, the ace highest. */
export function getRealPoints(cards: Cards): number {
  const rank = (card: CardCode) => (getFigure(card) === ACE ? 14 : getFigure(card));
  return cards.reduce((sum, card) => sum + (isJoker(card) ? 0 : rank(card)), 0);
}

/** All cards, in a list for each suit. */
export function group(groups: Groups): CardCode[][] {
  const lists = suitOrder.map((): CardCode[] => []);
  for (const card of groups.flat().sort((a, b) => a - b))
    lists[suitOrder.indexOf(getPattern(card))]?.push(card);
  return lists.filter((list) => list.length > 0);
}

export function getXCards(suits: Groups, wild: CardCode): CardCode[] {
  return suits.flat().filter((card) => checkWild(card, wild));
}

/** `from` in suit lists, less one equal card for each card of `less`. */
export function deleteSame(from: Groups, less: Groups): CardCode[][] {
  const rest = from.flat();
  for (const card of less.flat()) {
    const index = rest.indexOf(card);
    if (index >= 0) rest.splice(index, 1);
  }
  return group([rest]);
}

/** Puts the first of equal cards into `firsts`, its twin into `repeats`. Returns whether there are twins. */
export function checkoutSame(cards: Cards, firsts: CardCode[], repeats: CardCode[]): boolean {
  cards.forEach((card, index) => void (card === cards[index - 1] ? repeats : firsts).push(card));
  return repeats.length > 0;
}

/** The queens, kings and aces, in this order, when there are some of each. */
export function hasQKA(cards: Cards): CardCode[] {
  return topCards(cards, 3);
}

/** The same when at least two of the three figures are there. */
export function hasMaxSequence(cards: Cards): CardCode[] {
  return topCards(cards, 2);
}

function topCards(cards: Cards, figures: number): CardCode[] {
  const aces = cards.filter((card) => getFigure(card) === ACE);
  const courts = cards.filter((card) => getFigure(card) === QUEEN || getFigure(card) === KING);
  const found = [...courts, ...aces];
  return new Set(found.map(getFigure)).size >= figures ? found : [];
}

/** Completes two cards with the last wild card. Returns 1 for a run, 0 for a set, -1 if it could not. */
export function addXCardToSuit(partial: CardCode[], pool: CardCode[]): -1 | 0 | 1 {
  const [a, b] = partial;
  if (a === undefined || b === undefined) return -1;
  const wild = pool.pop();
  if (wild === undefined) return -1;
  const place = getFigure(b) === ACE ? { [KING]: 0, [QUEEN]: 1 }[getFigure(a)] : { 1: 2, 2: 1 }[b - a];
  partial.splice(place ?? partial.length, 0, wild);
  return place === undefined ? 0 : 1;
}
