import { MAX_GROUPCOUNT } from '#src/Game/client/global/enum/game/Const';

// What a player can do to a hand: each function takes the groups from left to right and returns new ones. Equal cards
// are told apart by what stands for them.

type Groups<T> = readonly (readonly T[])[];

export interface Slot {
  readonly group: number;
  readonly index: number;
}

export const withoutEmpty = <T>(groups: Groups<T>): T[][] =>
  groups.filter((group) => group.length > 0).map((group) => [...group]);

const without = <T>(groups: Groups<T>, picked: readonly T[]): T[][] =>
  groups.map((group) => group.filter((card) => !picked.includes(card)));

/** To the end of a group, in the order in which they were picked. */
export const addTo = <T>(groups: Groups<T>, picked: readonly T[], to: number): T[][] =>
  withoutEmpty(without(groups, picked).map((group, i) => (i === to ? [...group, ...picked] : group)));

/** Groups that are not both there change nothing. */
export function swap<T>(groups: Groups<T>, a: number, b: number): T[][] {
  const swapped = groups.map((group) => [...group]);
  const [first, second] = [swapped[a], swapped[b]];
  if (first && second) [swapped[a], swapped[b]] = [second, first];
  return swapped;
}

/**
 * Makes the first group of the picked cards. Where that is one group too many, the last two invalid ones become one;
 * null: there are no two.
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

/** A card that comes into the hand. */
export const append = <T>(groups: Groups<T>, card: T): T[][] =>
  groups.length < MAX_GROUPCOUNT
    ? [...withoutEmpty(groups), [card]]
    : groups.map((group, i) => (i === groups.length - 1 ? [...group, card] : [...group]));

/** Out of its place and into another one; the groups stay as many as they were. */
export function moveTo<T>(groups: Groups<T>, card: T, { group, index }: Slot): T[][] {
  const moved = without(groups, [card]);
  moved[group]?.splice(index, 0, card);
  return moved;
}

/** Into a group of its own, beside all others. */
export function moveBeside<T>(groups: Groups<T>, card: T, side: 'left' | 'right'): T[][] {
  const rest = withoutEmpty(without(groups, [card]));
  return side === 'left' ? [[card], ...rest] : [...rest, [card]];
}

export function slotOf<T>(groups: Groups<T>, card: T): Slot | null {
  const group = groups.findIndex((cards) => cards.includes(card));
  return group < 0 ? null : { group, index: groups[group]?.indexOf(card) ?? 0 };
}

/** The hand in the groups given, as far as they hold its cards; the others lie on the right. */
export function arrange<T>(hand: readonly T[], groups: Groups<T>): T[][] {
  const rest = [...hand];
  const arranged = withoutEmpty(groups.slice(0, MAX_GROUPCOUNT).map((group) => takeOut(rest, group)));
  if (arranged.length === MAX_GROUPCOUNT) arranged.at(-1)?.push(...rest);
  else if (rest.length > 0) arranged.push(rest);
  return arranged;
}

/** Takes the cards out of others, and returns those that were there. */
export function takeOut<T>(from: T[], cards: readonly T[]): T[] {
  return cards.filter((card) => {
    const index = from.indexOf(card);
    if (index >= 0) from.splice(index, 1);
    return index >= 0;
  });
}
