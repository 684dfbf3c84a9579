import { type CardCode, checkWild, getFigure, getPattern } from '#src/Game/client/global/cards';
import { Pattern } from '#src/Game/client/global/enum/game/Game';
import { ACE, type Cards, type Groups, hasMaxSequence, JACK, QUEEN } from './CheckTools';
import { type Fit, getBestRun, offer, searchTwins } from './candidates';

// Runs with a wild card, and the pairs that need one. A wild card's place is read from its own code.

export function getAllSequ(suits: Groups): CardCode[][] {
  return suits.flatMap(_getSequence);
}

export function getMaxOneSequ(suits: Groups): CardCode[] {
  return getBestRun(getAllSequ(suits));
}

/** The first pair of the first suit that has one. */
export function getOneSequ(suits: Groups): CardCode[] {
  return [...(getAllSequ(suits)[0] ?? [])];
}

/** Moves each run down by one card, if the card below it is free. */
export function downwardChangeSequ(runs: CardCode[][], free: CardCode[][], wild: CardCode): void {
  for (const run of runs) offer(run, free, suitOf(run, wild), (...at) => below(...at)?.slice(0, -1), 1);
}

export function upwardChangeSequ(runs: CardCode[][], free: CardCode[][], wild: CardCode): void {
  for (const run of runs) offer(run, free, suitOf(run, wild), (...at) => above(...at)?.slice(1), 1);
}

/** Lengthens each run at its upper end. */
export function upAddSequence(runs: CardCode[][], free: CardCode[][], wild: CardCode): void {
  for (const run of runs) {
    offer(run, free, suitOf(run, wild), (...at) => (run.length === 3 ? above(...at) : next(...at)));
  }
}

export function downAddSequence(runs: CardCode[][], free: CardCode[][], wild: CardCode): void {
  for (const run of runs) {
    offer(run, free, suitOf(run, wild), (...at) => (run.length === 3 ? below(...at) : previous(...at)));
  }
}

/** A run of three with a card added below. The card to drop in exchange comes last. */
const below: Fit = ([c1 = 0, c2 = 0, c3 = 0], card) => {
  if (c3 - c1 === 2) return card === c1 - 1 ? [card, c1, c2, c3] : undefined;
  if (getFigure(c3) === ACE) return getFigure(card) === JACK ? [card, c1, c2, c3] : undefined;
  return card === c1 - 2 ? [card, c3, c1, c2] : undefined;
};
/** A run of three with a card added above. The card to drop in exchange comes first. */
const above: Fit = ([c1 = 0, c2 = 0, c3 = 0], card) => {
  const isFilled = c3 - c1 === 2;
  const fits = isFilled
    ? getFigure(c3) !== ACE && card === c3 + 1
    : card === c2 + 2 || (getFigure(card) === ACE && getFigure(c2) === QUEEN);
  return fits ? [c1, c2, c3, card] : undefined;
};

const previous: Fit = (run, card) => (card + 1 === run[0] ? [card, ...run] : undefined);
const next: Fit = (run, card) => {
  const last = run.at(-1) ?? 0;
  return card - 1 === last && getFigure(last) !== ACE ? [...run, card] : undefined;
};

function suitOf(run: Cards, wild: CardCode): number {
  const natural = run.findLast((card) => !checkWild(card, wild));
  return natural === undefined ? Pattern.Diamond : getPattern(natural);
}

function _getSequence(cards: Cards): CardCode[][] {
  return searchTwins(cards, __getSequence);
}

/** What there is of queen, king and ace, then neighbours with at most one card missing between them. */
function __getSequence(cards: Cards): CardCode[][] {
  if (cards.length < 2) return [];
  const top = hasMaxSequence(cards);
  const found = top.length > 0 ? [top] : [];
  const rest = cards.filter((card) => !top.includes(card));
  for (let index = 1; index < rest.length; index++) {
    const [a = 0, b = 0] = rest.slice(index - 1);
    if (b - a !== 1 && b - a !== 2) continue;
    found.push([a, b]);
    index++;
  }
  return found;
}
