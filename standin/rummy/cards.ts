import { type CardCode, getFigure, getPattern } from '#src/Game/client/global/cards';
import { takeOut } from '#src/Game/client/logic/game/table/handEdits';
import { pack, shuffled } from '../cards';

type Cards = readonly CardCode[];
type Random = () => number;

const printedJoker: CardCode = 66;

/** Two packs with a printed joker each. */
export const deck: Cards = [...pack, printedJoker, ...pack, printedJoker];

export interface Deal {
  readonly hands: ReadonlyMap<number, Cards>;
  /** The cut card, whose figure is wild. */
  readonly cut: CardCode;
  /** The first card of the open pile. */
  readonly open: CardCode;
  /** The closed pile, beginning with the card that is drawn first. */
  readonly closed: Cards;
}

/** Deals to these players. Wanted cards go where they were ordered; the others are random. */
export function deal(
  uids: readonly number[],
  size: number,
  random: Random,
  wanted: Partial<Deal> = {},
): Deal {
  const rest = shuffled(deck, random);
  const wantedHand = (uid: number) => (wanted.hands?.get(uid) ?? []).slice(0, size);
  const hands = new Map(uids.map((uid) => [uid, takeOut(rest, wantedHand(uid))]));
  const [cut = rest.pop() ?? 0] = takeOut(rest, [wanted.cut ?? 0]);
  const [open = rest.pop() ?? 0] = takeOut(rest, [wanted.open ?? 0]);
  const next = takeOut(rest, wanted.closed ?? []);
  for (const hand of hands.values()) hand.push(...rest.splice(0, size - hand.length));
  return { hands, cut, open, closed: [...next, ...rest] };
}

/** A card for each player; the highest one comes first. */
export function toss(uids: readonly number[], random: Random): [uid: number, card: CardCode][] {
  const cards = shuffled(pack, random);
  const rank = (card: CardCode) => 4 * (getFigure(card) === 1 ? 14 : getFigure(card)) + getPattern(card);
  return uids
    .map((uid, index): [number, CardCode] => [uid, cards[index] ?? 0])
    .sort(([, a], [, b]) => rank(b) - rank(a));
}

export function without(cards: Cards, card: CardCode): CardCode[] {
  const rest = [...cards];
  takeOut(rest, [card]);
  return rest;
}
