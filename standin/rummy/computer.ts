import { type CardCode, checkWild, getFigure, getPattern } from '#src/Game/client/global/cards';
import { GroupType } from '#src/Game/client/global/enum/game/Game';
import { getGroupType, getTotalScore } from '#src/Game/client/global/melds';
import { getRealScore } from '#src/Game/client/logic/game/sort/CheckTools';
import { type HandRules, sortHand } from '#src/Game/client/logic/game/sort/sortHand';
import { without } from './cards';

// How a computer plays: it keeps what its hand would miss most.

type Cards = readonly CardCode[];

export interface Hand extends HandRules {
  readonly cards: Cards;
  readonly wild: CardCode;
}

/** How much a missing run adds to the burden of a hand: more than any loose card does. */
const NO_PURE_RUN = 40;
const NO_SECOND_RUN = 20;
/** How much each pair of loose cards that could become a group lowers the burden. */
const HOPE = 3;
/** A hand with more burden than this isn't worth playing. */
const HOPELESS = 118;

export function sorted({ cards, wild, ...rules }: Hand): CardCode[][] {
  return sortHand([cards], wild, { ...rules, maxScore: Infinity });
}

/** Whether no card is left that would cost points. */
export function isComplete(hand: Hand): boolean {
  return getTotalScore(sorted(hand), hand.wild, Infinity, hand.handSize) === 0;
}

export function shouldDrop(hand: Hand): boolean {
  return burdenOf(hand) > HOPELESS;
}

/** Whether the open card helps so much that the others may see it being taken. */
export function wantsOpenCard(hand: Hand, card: CardCode): boolean {
  const cards = [...hand.cards, card];
  const thrown = chooseDiscard({ ...hand, cards });
  return thrown !== card && burdenOf({ ...hand, cards: without(cards, thrown) }) <= burdenOf(hand) - 2 * HOPE;
}

/** The card that a hand with one card too many can best do without. */
export function chooseDiscard(hand: Hand): CardCode {
  const groups = sorted(hand);
  const loose = looseCards(groups, hand.wild);
  const [first = 0, ...others] = new Set(loose.length > 0 ? loose : hand.cards);
  const burden = (card: CardCode) => burdenOf({ ...hand, cards: without(hand.cards, card) });
  let best = { card: first, left: burden(first) };
  for (const card of others) {
    const left = burden(card);
    if (left < best.left) best = { card, left };
  }
  return best.card;
}

function burdenOf(hand: Hand): number {
  const groups = sorted(hand);
  const types = groups.map((group) => getGroupType(group, hand.wild));
  const isPure = types.includes(GroupType.PureSequence);
  const runs = types.filter((type) => type === GroupType.PureSequence || type === GroupType.Sequence).length;
  const loose = looseCards(groups, hand.wild);
  const hopes = loose.flatMap((card, index) =>
    loose.slice(index + 1).filter((other) => couldMeet(card, other)),
  );
  return (
    getRealScore(loose) -
    HOPE * hopes.length +
    (isPure ? 0 : NO_PURE_RUN) +
    (runs >= (hand.handSize === 10 ? 1 : 2) ? 0 : NO_SECOND_RUN)
  );
}

function looseCards(groups: readonly Cards[], wild: CardCode): CardCode[] {
  return groups
    .filter((group) => getGroupType(group, wild) === GroupType.Invalid)
    .flat()
    .filter((card) => !checkWild(card, wild));
}

function couldMeet(a: CardCode, b: CardCode): boolean {
  if (getPattern(a) !== getPattern(b)) return getFigure(a) === getFigure(b);
  return a !== b && Math.abs(a - b) <= 2;
}
