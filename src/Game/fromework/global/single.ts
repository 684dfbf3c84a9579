import { onRestart } from '#engine';

const made = new Map<object, object>();
onRestart(() => made.clear());

/** The one object of a class, made when it is first asked for. */
export function single<T extends object>(type: new () => T): T {
  const known = made.get(type);
  if (known instanceof type) return known;
  const first = new type();
  made.set(type, first);
  return first;
}

/** The next use begins anew. */
export function forget(object: object): void {
  made.delete(object.constructor);
}
