import { type CardCode, checkWild, getFigure, getPattern } from './cards';
import { GroupType } from './enum/game/Game';

export interface PokerHands {
  hasPureSequence: boolean;
  /** How many sequences there are, pure ones included. */
  sequCount: number;
  totalScore: number;
}

const ace = 1;
const highAce = 14;
const jack = 11;

export function getGroupType(group: readonly CardCode[], wild: CardCode): GroupType {
  if (checkPureSequence(group)) return GroupType.PureSequence;
  if (checkSequence(group, wild)) return GroupType.Sequence;
  if (checkSet(group, wild)) return GroupType.Set;
  return GroupType.Invalid;
}

/** A run of one suit in which every card, wild or not, stands for itself. */
export function checkPureSequence(group: readonly CardCode[]): boolean {
  if (group.length < 3 || !isOneSuit(group)) return false;
  const figures = group.map(getFigure);
  return allDiffer(figures) && countGaps(figures) === 0;
}

export function checkSequence(group: readonly CardCode[], wild: CardCode): boolean {
  const natural = group.filter((card) => !checkWild(card, wild));
  const wildCount = group.length - natural.length;
  if (group.length < 3 || wildCount === 0 || !isOneSuit(natural)) return false;
  const figures = natural.map(getFigure);
  return allDiffer(figures) && countGaps(figures) <= wildCount;
}

export function checkSet(group: readonly CardCode[], wild: CardCode): boolean {
  const natural = group.filter((card) => !checkWild(card, wild));
  return group.length >= 3 && new Set(natural.map(getFigure)).size <= 1 && allDiffer(natural.map(getPattern));
}

/** The penalty points of one group within a hand that holds the given sequences. */
export function getScore(
  group: readonly CardCode[],
  hasPureSequence = false,
  sequenceCount = 0,
  wild: CardCode,
  handSize: number,
): number {
  const type = getGroupType(group, wild);
  if (type === GroupType.PureSequence) return 0;
  if (type === GroupType.Sequence && hasPureSequence) return 0;
  const sequencesForSets = handSize === 10 ? 1 : 2;
  if (type === GroupType.Set && hasPureSequence && sequenceCount >= sequencesForSets) return 0;
  return group.reduce((sum, card) => sum + (checkWild(card, wild) ? 0 : getPoints(card)), 0);
}

export function getTotalScore(
  groups: readonly (readonly CardCode[])[],
  wild: CardCode,
  maxScore: number,
  handSize: number,
): number {
  return getPokerHands(groups, wild, maxScore, handSize).totalScore;
}

export function getPokerHands(
  groups: readonly (readonly CardCode[])[],
  wild: CardCode,
  maxScore: number,
  handSize: number,
): PokerHands {
  const types = groups.map((group) => getGroupType(group, wild));
  const hasPureSequence = types.includes(GroupType.PureSequence);
  const sequCount = types.filter(
    (type) => type === GroupType.PureSequence || type === GroupType.Sequence,
  ).length;
  const score = groups.reduce(
    (sum, group) => sum + getScore(group, hasPureSequence, sequCount, wild, handSize),
    0,
  );
  return { hasPureSequence, sequCount, totalScore: Math.min(score, maxScore) };
}

function getPoints(card: CardCode): number {
  const figure = getFigure(card);
  return figure === ace || figure >= jack ? 10 : figure;
}

function isOneSuit(cards: readonly CardCode[]): boolean {
  return new Set(cards.map(getPattern)).size <= 1;
}

function allDiffer(values: readonly number[]): boolean {
  return new Set(values).size === values.length;
}

/** How many figures are missing between the lowest and the highest, with the ace where it fits better. */
function countGaps(figures: readonly number[]): number {
  if (figures.length === 0) return 0;
  const withHighAce = figures.map((figure) => (figure === ace ? highAce : figure));
  return Math.min(span(figures), span(withHighAce)) - figures.length;
}

function span(figures: readonly number[]): number {
  return Math.max(...figures) - Math.min(...figures) + 1;
}
