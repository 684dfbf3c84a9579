import { loop, onRestart } from '#engine';

const made = new Map<object, object>();
onRestart(() => made.clear());

/** The one object of a class, made when it is first asked for. After a restart there is a new one. */
export function single<T extends object, Given extends readonly unknown[]>(
  type: new (...given: Given) => T,
  ...given: Given
): T {
  const known = made.get(type);
  if (known instanceof type) return known;
  const first = new type(...given);
  made.set(type, first);
  return first;
}

/** Drops the object: the next `single` of its class makes a new one. */
export function forget(object: object): void {
  if (made.get(object.constructor) === object) made.delete(object.constructor);
}

/** Called before a restart: clears all objects that have a `clear`. */
export function clearSingles(): void {
  for (const object of [...made.values()]) if (isClearable(object)) loop.guard(() => object.clear());
}

const isClearable = (object: object): object is { clear(): void } =>
  'clear' in object && typeof object.clear === 'function';
