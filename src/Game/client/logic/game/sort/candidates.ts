import { type CardCode, getPattern } from '#src/Game/client/global/cards';
import { type Cards, checkoutSame, deleteSame, getRealPoints, getRealScore } from './CheckTools';

/** Runs a search that needs distinct cards: over the cards, over their twins, then over what is left. */
export function searchTwins(cards: Cards, search: (cards: Cards) => CardCode[][]): CardCode[][] {
  const firsts: CardCode[] = [];
  const repeats: CardCode[] = [];
  const hasTwins = checkoutSame(cards, firsts, repeats);
  const found = search(firsts);
  if (!hasTwins) return found;
  found.push(...search(repeats));
  if (found.length > 0) found.push(...search(deleteSame([cards], found).flat()));
  return found;
}

/** A copy of the candidate that is worth most, the first of equals; empty when there is none. */
export function getBest(candidates: readonly Cards[]): CardCode[] {
  return pick(candidates, (cards, best) => getRealScore(cards) > getRealScore(best));
}

/** Like getBest(), but of equals the one that ranks highest. */
export function getBestRun(candidates: readonly Cards[]): CardCode[] {
  return pick(candidates, (cards, best) => {
    const more = getRealScore(cards) - getRealScore(best);
    return more > 0 || (more === 0 && getRealPoints(cards) > getRealPoints(best));
  });
}

function pick(candidates: readonly Cards[], beats: (cards: Cards, best: Cards) => boolean): CardCode[] {
  return [...candidates.reduce((best, cards) => (beats(cards, best) ? cards : best), [])];
}

/** What a group becomes with one card more; nothing when the card does not fit. */
export type Fit = (group: Cards, card: CardCode) => Cards | undefined;

/** Offers a group the free cards of a suit, from the lowest on. What it takes is free no longer. */
export function offer(group: CardCode[], free: CardCode[][], suit: number, fit: Fit, most = Infinity): void {
  const list = free.find(([first]) => first !== undefined && getPattern(first) === suit) ?? [];
  let taken = 0;
  for (const card of [...list]) {
    const grown = taken < most && fit(group, card);
    if (!grown) continue;
    group.splice(0, group.length, ...grown);
    list.splice(list.indexOf(card), 1);
    taken++;
  }
}
