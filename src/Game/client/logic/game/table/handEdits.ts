import { MAX_GROUPCOUNT } from '#src/Game/client/global/enum/game/Const';

// What a player can do to a hand. Each function takes the groups from left to right and returns new ones.
// To tell equal cards apart, pass the `Card` components, not their codes.

type Groups<T> = readonly (readonly T[])[];

export interface Slot {
  readonly group: number;
  readonly index: number;
}

export const withoutEmpty = <T>(groups: Groups<T>): T[][] =>
  groups.filter((group) => group.length > 0).map((group) => [...group]);

const without = <T>(groups: Groups<T>, picked: readonly T[]): T[][] =>
  groups.map((group) => group.filter((card) => !picked.includes(card)));

/** Moves the picked cards to the end of a group, in the order in which they were picked. */
export const addTo = <T>(groups: Groups<T>, picked: readonly T[], to: number): T[][] =>
  withoutEmpty(without(groups, picked).map((group, i) => (i === to ? [...group, ...picked] : group)));

/** Swaps two groups. If one of them doesn't exist, nothing changes. */
export function swap<T>(groups: Groups<T>, a: number, b: number): T[][] {
  const swapped = groups.map((group) => [...group]);
  const [first, second] = [swapped[a], swapped[b]];
  if (first && second) [swapped[a], swapped[b]] = [second, first];
  return swapped;
}

/**
 * Puts the picked cards into a new first group. If that is one group too many, the last two invalid ones
 * become one; null if there aren't two.
 */
export function putTogether<T>(
  groups: Groups<T>,
  picked: readonly T[],
  isInvalid: (group: readonly T[]) => boolean,
): T[][] | null {
  const rest = withoutEmpty(without(groups, picked));
  if (rest.length < MAX_GROUPCOUNT) return [[...picked], ...rest];
  const [last, before] = rest.filter(isInvalid).reverse();
  if (!last || !before) return null;
  return [[...picked], ...rest.filter((group) => group !== last && group !== before), [...last, ...before]];
}

/** Adds a card in a group of its own, or to the last group if there can't be any more groups. */
export const append = <T>(groups: Groups<T>, card: T): T[][] =>
  groups.length < MAX_GROUPCOUNT
    ? [...withoutEmpty(groups), [card]]
    : groups.map((group, i) => (i === groups.length - 1 ? [...group, card] : [...group]));

/** Moves a card to another place. A group that it leaves empty stays. */
export function moveTo<T>(groups: Groups<T>, card: T, { group, index }: Slot): T[][] {
  const moved = without(groups, [card]);
  moved[group]?.splice(index, 0, card);
  return moved;
}

/** Moves a card into a group of its own, at one end of the hand. */
export function moveBeside<T>(groups: Groups<T>, card: T, side: 'left' | 'right'): T[][] {
  const rest = withoutEmpty(without(groups, [card]));
  return side === 'left' ? [[card], ...rest] : [...rest, [card]];
}

export function slotOf<T>(groups: Groups<T>, card: T): Slot | null {
  const group = groups.findIndex((cards) => cards.includes(card));
  return group < 0 ? null : { group, index: groups[group]?.indexOf(card) ?? 0 };
}

/** Arranges the hand in the given groups. Cards that are in none of them come last. */
export function arrange<T>(hand: readonly T[], groups: Groups<T>): T[][] {
  const rest = [...hand];
  const arranged = withoutEmpty(groups.slice(0, MAX_GROUPCOUNT).map((group) => takeOut(rest, group)));
  if (arranged.length === MAX_GROUPCOUNT) arranged.at(-1)?.push(...rest);
  else if (rest.length > 0) arranged.push(rest);
  return arranged;
}

/** Removes the cards from `from`, and returns those that were in it. */
export function takeOut<T>(from: T[], cards: readonly T[]): T[] {
  return cards.filter((card) => {
    const index = from.indexOf(card);
    if (index >= 0) from.splice(index, 1);
    return index >= 0;
  });
}
