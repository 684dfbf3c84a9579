import { ports } from '#engine';

type Leaf<T> = T extends readonly (infer E)[] ? Leaf<E> : T;

/** Shuffles the list itself, and returns it. */
export function upsetArr<T>(list: T[]): T[] {
  return list.sort(() => ports().random() - 0.5);
}

export function getEleCount<T>(list: readonly T[], value: T): number {
  return list.filter((element) => element === value).length;
}

/** The elements from one index to another, both included; without `to`, or with 0, up to the last. */
export function getArrayNum<T>(list: readonly T[], from: number, to = 0): T[] {
  return list.slice(from, to ? to + 1 : undefined);
}

/** The elements of nested lists, at any depth, in one list. */
export function flatten<T>(list: readonly T[]): Leaf<T>[];
export function flatten(list: readonly unknown[]): unknown[] {
  return list.flatMap((element) => (Array.isArray(element) ? flatten(element) : [element]));
}

/** How many elements nested lists have, at any depth. */
export function getLength(list: readonly unknown[]): number {
  return flatten(list).length;
}

/**
 * `a` without the elements of `b`. Each of these removes one element, searched from the end. If one of the
 * lists is empty, returns the other.
 */
export function duplicate<T>(a: T[], b: T[]): T[] {
  if (!b.length) return a;
  if (!a.length) return b;
  const left = [...a];
  const taken = [...b];
  for (let i = left.length - 1; i >= 0; i--) {
    const found = taken.lastIndexOf(left[i]!);
    if (found < 0) continue;
    taken.splice(found, 1);
    left.splice(i, 1);
  }
  return left;
}

/** Copies nested lists at every level, but not their elements. */
export function deepCopy<T>(list: readonly T[]): T[];
export function deepCopy(list: readonly unknown[]): unknown[] {
  return list.map((element) => (Array.isArray(element) ? deepCopy(element) : element));
}
