import { type CardCode, getFigure, getPattern } from '#src/Game/client/global/cards';
import { ACE, type Cards, type Groups, hasQKA, KING } from './CheckTools';
import { type Fit, getBestRun, offer, searchTwins } from './candidates';

// Runs in which every card stands for itself.

export function getAllPS(suits: Groups): CardCode[][] {
  return suits.flatMap(_getPureSequence);
}

export function getMaxOnePs(suits: Groups): CardCode[] {
  return getBestRun(getAllPS(suits));
}

/** The first run of the first suit that has one. */
export function getOnePS(suits: Groups): CardCode[] {
  return [...(getAllPS(suits)[0] ?? [])];
}

/** Moves each run down by one card, if the card below it is free. */
export function downwardChangePS(runs: CardCode[][], free: CardCode[][]): void {
  for (const run of runs) offer(run, free, suitOf(run), (...at) => below(...at)?.slice(0, -1), 1);
}

export function upwardChangePS(runs: CardCode[][], free: CardCode[][]): void {
  for (const run of runs) offer(run, free, suitOf(run), (...at) => above(...at)?.slice(1), 1);
}

/** Lengthens each run at both ends. */
export function linkAddPS(runs: CardCode[][], free: CardCode[][]): void {
  for (const run of runs) {
    offer(run, free, suitOf(run), (...at) => below(...at) ?? above(...at) ?? closing(...at));
  }
}

const below: Fit = (run, card) => (card + 1 === run[0] ? [card, ...run] : undefined);
/** Nothing follows the ace that closes a run. */
const above: Fit = (run, card) => {
  const last = run.at(-1) ?? 0;
  return card - 1 === last && getFigure(last) !== ACE ? [...run, card] : undefined;
};
const closing: Fit = (run, card) =>
  getFigure(card) === ACE && getFigure(run.at(-1) ?? 0) === KING ? [...run, card] : undefined;

const suitOf = ([first = 0]: Cards): number => getPattern(first);

function _getPureSequence(cards: Cards): CardCode[][] {
  return searchTwins(cards, __getPureSequence);
}

/** Queen, king and ace, then runs of three from the lowest card on. */
function __getPureSequence(cards: Cards): CardCode[][] {
  if (cards.length < 3) return [];
  const top = hasQKA(cards);
  const found = top.length > 0 ? [top] : [];
  let run: CardCode[] = [];
  for (const card of cards.filter((other) => !top.includes(other))) {
    run = card - 1 === run.at(-1) ? [...run, card] : [card];
    if (run.length < 3) continue;
    found.push(run);
    run = [];
  }
  return found;
}
