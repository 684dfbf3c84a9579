/** A copy that shares only functions; records keep their class. */
export function deepCopy<T>(value: T): T;
export function deepCopy(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((element) => deepCopy(element));
  if (value instanceof Map) return new Map([...value].map(([key, element]) => [key, deepCopy(element)]));
  const copy: object = Object.create(Object.getPrototypeOf(value));
  return Object.assign(copy, Object.fromEntries(Object.entries(value).map(([k, v]) => [k, deepCopy(v)])));
}

/** Anything with fields that can be read by name. */
export function isRecord(value: unknown): value is Readonly<Record<string, unknown>> {
  return typeof value === 'object' && value !== null;
}
