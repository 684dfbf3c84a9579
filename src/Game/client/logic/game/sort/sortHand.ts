import { type CardCode, getFigure } from '#src/Game/client/global/cards';
import { MAX_GROUPCOUNT } from '#src/Game/client/global/enum/game/Const';
import { checkPureSequence, checkSequence, checkSet, getTotalScore } from '#src/Game/client/global/melds';
import { addXCardToSuit, deleteSame, type Groups, getRealScore, getXCards, group } from './CheckTools';
import * as PureSequence from './PureSequence';
import * as Sequence from './Sequence';
import * as Sets from './Set';

export interface HandRules {
  /** The most that a hand can cost. */
  readonly maxScore: number;
  /** Cards in a hand. */
  readonly handSize: number;
}

/** Groups the cards of a hand anew, but keeps the given groups if those cost less. */
export function sortHand(hand: Groups, wild: CardCode, { maxScore, handSize }: HandRules): CardCode[][] {
  const reference = placeDrawnCard(hand, wild, handSize);
  const sorted = new Sorter(hand, wild).sort();
  const cost = (groups: Groups) => getTotalScore(groups, wild, maxScore, handSize);
  return cost(sorted) <= cost(reference) ? sorted : reference;
}

/** The hand as it is, but with a drawn card in the first group that it completes. */
function placeDrawnCard(hand: Groups, wild: CardCode, handSize: number): CardCode[][] {
  const groups = hand.map((cards) => [...cards]);
  const drawn = hand.flat().length === handSize + 1 ? groups.at(-1)?.pop() : undefined;
  if (drawn === undefined) return groups;
  const isMeld = (cards: CardCode[]) =>
    checkPureSequence(cards) || checkSequence(cards, wild) || checkSet(cards, wild);
  for (const [index, cards] of groups.entries()) {
    const grown = [...cards, drawn].sort((a, b) => a - b);
    if (!isMeld(grown)) continue;
    groups[index] = grown;
    return groups;
  }
  return hand.map((cards) => [...cards]);
}

/** Takes the dearest melds first, completes others with wild cards, then shifts and lengthens the melds. */
class Sorter {
  private readonly suits: CardCode[][];
  private readonly wilds: CardCode[];
  private readonly natural: CardCode[][];
  private readonly pureRuns: CardCode[][] = [];
  private readonly wildRuns: CardCode[][] = [];
  private readonly sets: CardCode[][] = [];
  private readonly wildSets: CardCode[][] = [];

  constructor(
    hand: Groups,
    private readonly wild: CardCode,
  ) {
    this.suits = group(hand);
    this.wilds = getXCards(this.suits, wild);
    this.natural = deleteSame(this.suits, [this.wilds]);
  }

  sort(): CardCode[][] {
    this.takeFirstRuns();
    this.takeMelds();
    const free = this.free;
    this.completePartials(free);
    PureSequence.downwardChangePS(this.pureRuns, deleteSame(free, this.grouped));
    this.takeMelds();
    Sequence.downwardChangeSequ(this.wildRuns, this.free, this.wild);
    PureSequence.upwardChangePS(this.pureRuns, this.free);
    this.takeMelds();
    Sequence.upwardChangeSequ(this.wildRuns, this.free, this.wild);
    PureSequence.linkAddPS(this.pureRuns, this.free);
    Sequence.upAddSequence(this.wildRuns, this.free, this.wild);
    Sequence.downAddSequence(this.wildRuns, this.free, this.wild);
    Sets.linkAddSet(this.sets, this.free);
    Sets.linkAddSet(this.wildSets, this.free);
    this.spendWilds();
    const rest = deleteSame(this.suits, this.grouped);
    const leftovers = rest.flat().length <= 3 ? [rest.flat()] : joinLeftovers(rest, this.grouped.length);
    return [...this.grouped, ...leftovers].filter((cards) => cards.length > 0);
  }

  private get grouped(): CardCode[][] {
    return [...this.pureRuns, ...this.wildRuns, ...this.sets, ...this.wildSets];
  }

  private get free(): CardCode[][] {
    return deleteSame(this.natural, this.grouped);
  }

  /** A pure run, if need be with wild cards that stand for themselves, and a second run of any kind. */
  private takeFirstRuns(): void {
    let first = PureSequence.getMaxOnePs(this.natural);
    if (first.length === 0) first = PureSequence.getMaxOnePs(this.suits);
    if (first.length === 0) return;
    for (const card of first) {
      const index = this.wilds.indexOf(card);
      if (index >= 0) this.wilds.splice(index, 1);
    }
    this.pureRuns.push(first);

    const second = PureSequence.getMaxOnePs(this.free);
    if (second.length > 0) {
      this.pureRuns.push(second);
      return;
    }
    const partial = Sequence.getMaxOneSequ(this.free);
    if (addXCardToSuit(partial, this.wilds) >= 0) this.wildRuns.push(partial);
  }

  private takeMelds(): void {
    for (let free = this.free; ; free = this.free) {
      const run = PureSequence.getMaxOnePs(free);
      const set = Sets.getMaxOneRealSet(free.flat());
      if (run.length + set.length === 0) return;
      if (getRealScore(run) >= getRealScore(set)) this.pureRuns.push(run);
      else this.sets.push(set);
    }
  }

  private completePartials(free: Groups): void {
    let rest = free;
    while (this.wilds.length > 0) {
      const run = Sequence.getMaxOneSequ(rest);
      const pair = Sets.getMaxOneSet(rest.flat());
      if (run.length + pair.length === 0) return;
      const partial = getRealScore(run) >= getRealScore(pair) ? run : pair;
      rest = deleteSame(rest, [partial]);
      (addXCardToSuit(partial, this.wilds) === 1 ? this.wildRuns : this.wildSets).push(partial);
    }
  }

  /** Makes runs of one high card and two wild cards. Wild cards that are left over join the last group. */
  private spendWilds(): void {
    for (let free = this.free.flat(); this.wilds.length >= 2 && free.length > 0; free = this.free.flat()) {
      const high = free.reduce((best, card) => (getFigure(card) > getFigure(best) ? card : best));
      this.wildRuns.push([high, ...this.wilds.splice(-2).reverse()]);
    }
    const last = [this.pureRuns, this.wildRuns, this.sets, this.wildSets].findLast((list) => list.length > 0);
    last?.at(-1)?.push(...this.wilds.splice(0).reverse());
  }
}

/** Joins suits until there is room for them beside the grouped cards. */
export function joinLeftovers(suits: readonly CardCode[][], grouped: number): CardCode[][] {
  if (suits.length + grouped <= MAX_GROUPCOUNT) return [...suits];
  const room = MAX_GROUPCOUNT - grouped;
  const apart = room === 2 || room === 3 ? room - 1 : 0;
  return [...suits.slice(0, apart), suits.slice(apart).flat()];
}
