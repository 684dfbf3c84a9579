import type { CardCode } from '#src/Game/client/global/cards';
import { upsetArr } from '#src/Game/fromework/global/TArray';
import { randomMinMax, randomNumber } from '#src/Game/fromework/global/TNumber';

const HAND = 13;
const JOKER: CardCode = 66;
/** By suit, each from the ace to the king. */
const SUITS = [0, 16, 32, 48].flatMap((suit) => Array.from({ length: 13 }, (_, i) => suit + i + 1));
/** Two packs with a joker each, as they come from the box. */
const DOUBLE = [...SUITS, JOKER, ...SUITS, JOKER];

let deck: CardCode[] = [...DOUBLE];
let wild: CardCode | undefined;

/** A new deck, without a wild card: a shuffled pack, or two unshuffled ones for "Rummer" and for no tag. */
export function reset(tag?: string): void {
  deck = !tag || tag === 'Rummer' ? [...DOUBLE] : shuffled(SUITS);
  wild = undefined;
}

/** Takes the wild card out of the deck. It stays the same until the next deck. */
export function getWild(): CardCode | undefined {
  wild ??= deck.splice(randomNumber(0, deck.length - HAND), 1)[0];
  return wild;
}
export function getCard(): CardCode | undefined {
  return deck.shift();
}
/** Shuffles these cards and puts them below all others. */
export function putBack(cards: readonly CardCode[]): void {
  deck.push(...shuffled(cards));
}
/** Looks at a card, which stays in the deck. */
export function getRandomValue(index: number): CardCode | undefined {
  return deck[index];
}
export function getHandCards(): CardCode[] {
  upsetArr(deck);
  return deck.splice(randomNumber(0, deck.length - HAND), HAND);
}

/** The seats in order, from a random one on. */
export function getFirst(players: number): number[] {
  const first = randomNumber(0, 100) % 5;
  const seats = Array.from({ length: players }, (_, seat) => seat);
  return first < players ? [...seats.slice(first), ...seats.slice(0, first)] : seats;
}
/** True in about one of seven calls. */
export function getSeed(): boolean {
  return randomNumber(0, 200) <= 30;
}

function shuffled(cards: readonly CardCode[]): CardCode[] {
  const left = [...cards];
  return cards.flatMap(() => left.splice(randomMinMax(0, left.length - 1), 1));
}
