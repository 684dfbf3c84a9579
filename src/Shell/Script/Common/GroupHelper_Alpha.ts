import type { CardCode } from '#src/Game/client/global/cards';
import { GroupType } from '#src/Game/client/global/enum/game/Game';
import * as melds from '#src/Game/client/global/melds';
import { AutoSort } from '#src/Game/client/logic/game/sort/AutoSort';

// The shell's rummy: thirteen cards, and no more than four in a set.

export * from '#src/Game/client/global/cards';
export { checkPureSequence, checkSequence } from '#src/Game/client/global/melds';

type Group = readonly CardCode[];

const HAND = 13;
export const LARGEST_SET = 4;

export function checkSet(group: Group, wild: CardCode): boolean {
  return group.length <= LARGEST_SET && melds.checkSet(group, wild);
}

/** Whether the group is a set in other kinds of rummy, but too large for one here. */
export function isLargeSet(group: Group, wild: CardCode): boolean {
  return group.length > LARGEST_SET && melds.getGroupType(group, wild) === GroupType.Set;
}

export function getGroupType(group: Group, wild: CardCode): GroupType {
  return isLargeSet(group, wild) ? GroupType.Invalid : melds.getGroupType(group, wild);
}

/** What the group costs within a hand that holds the given sequences. */
export function getScore(group: Group, hasPureSequence = false, sequences = 0, wild: CardCode = 0): number {
  return melds.getScore(group, hasPureSequence && !isLargeSet(group, wild), sequences, wild, HAND);
}

export function getTotalScore(hand: readonly Group[], wild: CardCode, maxScore: number): number {
  return getPokerHands(hand, wild, maxScore).totalScore;
}

export function getPokerHands(hand: readonly Group[], wild: CardCode, maxScore: number): melds.PokerHands {
  const { hasPureSequence, sequCount } = melds.getPokerHands(hand, wild, maxScore, HAND);
  const score = hand.reduce((sum, group) => sum + getScore(group, hasPureSequence, sequCount, wild), 0);
  return { hasPureSequence, sequCount, totalScore: Math.min(score, maxScore) };
}

/** Whether the automatic sorter finds no grouping of these cards that costs less. */
export function isBestDeclare(hand: readonly Group[], wild: CardCode, maxScore: number): boolean {
  const sorted = AutoSort.Instance.getHands(hand, wild);
  return getTotalScore(hand, wild, maxScore) <= getTotalScore(sorted, wild, maxScore);
}

let showWildCard = true;

/** Whether wild cards carry their mark. */
export function isShowWildCard(): boolean {
  return showWildCard;
}
export function setIsShowWildCard(show: boolean): void {
  showWildCard = show;
}
