import { asThousandths, num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';

// Builds the classes that hold what the service's messages say: `record()` makes one from a list of fields.

export type Sent = Readonly<Record<string, unknown>>;

/** A field of a record: its first value, and how it is read from an object that arrives. */
export interface Field<T> {
  start(): T;
  /** `name`: the field's name; `held`: its value so far. */
  read(sent: Sent, name: string, held: T): T;
}
type Fields = Readonly<Record<string, Field<unknown>>>;
type Values<F> = { -readonly [K in keyof F]: F[K] extends Field<infer T> ? T : never };

export interface Refreshing {
  /** Takes over an object from a message; anything else changes nothing. */
  refresh(sent: unknown): void;
}
type RecordClass<F> = new (sent?: unknown) => Values<F> & Refreshing;

/** The class of records with these fields. */
export function record<F extends Fields>(fields: F): RecordClass<F>;
export function record(fields: Fields): RecordClass<Fields> {
  const entries = Object.entries(fields);
  return class {
    [name: string]: unknown;
    constructor(sent?: unknown) {
      for (const [name, field] of entries) this[name] = field.start();
      this.refresh(sent);
    }
    refresh(sent: unknown): void {
      if (!isRecord(sent)) return;
      for (const [name, field] of entries) this[name] = field.read(sent, name, this[name]);
    }
  };
}

type Guard<T> = (value: unknown) => value is T;
export const isNumber: Guard<number> = (value) => typeof value === 'number';
export const isText: Guard<string> = (value) => typeof value === 'string';
export const isCell: Guard<string | number> = (value) => isText(value) || isNumber(value);
export const isListOf =
  <T>(isElement: Guard<T>): Guard<T[]> =>
  (value): value is T[] =>
    Array.isArray(value) && value.every(isElement);

/** Taken as it comes; undefined if it is missing or of another type. */
export const plain = <T>(is: Guard<T>, start: () => T | undefined): Field<T | undefined> => ({
  start,
  read: (sent, name) => (is(sent[name]) ? sent[name] : undefined),
});
/** The service writes numbers as texts too, and the other way round. */
export const number = (start = 0) => converted<number | undefined>(start, toReal);
export const text = () =>
  converted<string | undefined>('', (sent) => (isCell(sent) ? String(sent) : undefined));
/** A number or a text, shown as it comes. */
export const cell = () => plain(isCell, () => undefined);
export const list = <T>(isElement: Guard<T>) => plain(isListOf(isElement), () => []);
/** The service writes it as true or false, or as 1 or 0. */
export const flag = (start = false) =>
  converted<boolean | undefined>(start, (sent) => (sent === undefined ? undefined : Boolean(sent)));

/** Never undefined: `make` replaces a value that is missing or of another type. */
export const always = <T>(is: Guard<T>, make: () => T): Field<T> => ({
  start: make,
  read: (sent, name) => (is(sent[name]) ? sent[name] : make()),
});

/** Converted from the value sent, which may be undefined. */
export const converted = <T>(start: T, convert: (sent: unknown) => T): Field<T> => ({
  start: () => start,
  read: (sent, name) => convert(sent[name]),
});
/** Money that is sent in thousandths and kept in units. */
export const units = () => converted(0, toUnits);
/** Money that is kept as it is sent. */
export const thousandths = () => converted(toThousandths(0), toThousandths);
/** These three read a missing value as 0 or ''. Numbers may come as texts, and texts as numbers. */
export const numeric = () => converted(0, toNumber);
export const whole = () => converted(0, (sent) => Math.trunc(toNumber(sent)));
export const caption = () => converted('', (sent) => String(sent ?? ''));
/** Whatever was sent. */
export const raw = () => converted<unknown>(undefined, (sent) => sent);
export const isOne = (sent: unknown): boolean => sent === 1 || sent === '1' || sent === true;
/** True if 1 was sent. */
export const one = () => converted(false, isOne);
/** A number that is never undefined: `otherwise` replaces 0 and a missing one. */
export const numberOr = (otherwise: number) => converted(otherwise, (sent) => toNumber(sent) || otherwise);
export const integer = () => converted<number | undefined>(0, toInteger);

/** A number, or the number with which a text begins. */
export function toReal(sent: unknown): number | undefined {
  const value = isText(sent) ? Number.parseFloat(sent) : sent;
  return isNumber(value) && !Number.isNaN(value) ? value : undefined;
}

export function toInteger(sent: unknown): number | undefined {
  const value = toReal(sent);
  return value === undefined ? undefined : Math.trunc(value);
}

export const toNumber = (sent: unknown): number => toReal(sent) ?? 0;
/** Money as the service sends it, and in units. */
export const toThousandths = (sent: unknown): Thousandths => asThousandths(toNumber(sent));
export const toUnits = (sent: unknown): number => num2single(toThousandths(sent));
export const toRecord = (sent: unknown): Sent => (isRecord(sent) ? sent : {});
export const toList = (sent: unknown): readonly unknown[] => (Array.isArray(sent) ? sent : []);
export const toRecords = <T>(sent: unknown, make: new (row: unknown) => T): T[] =>
  toList(sent).map((row) => new make(row));

/** An object's entries with their keys as whole numbers, in ascending order. */
export function byNumber(sent: unknown): [key: number, value: unknown][] {
  return Object.entries(toRecord(sent))
    .map(([key, value]): [number, unknown] => [Number.parseInt(key, 10), value])
    .filter(([key]) => !Number.isNaN(key))
    .sort(([a], [b]) => a - b);
}

/** The same field, but undefined in a new record. */
export const unset = <T>(field: Field<T | undefined>): Field<T | undefined> => ({
  start: () => undefined,
  read: (sent, name, held) => field.read(sent, name, held),
});
/** A field that the service calls `key`. */
export const from = <T>(key: string, field: Field<T>): Field<T> => ({
  start: () => field.start(),
  read: (sent, _name, held) => field.read(sent, key, held),
});
/** A field that is sent inside the object `key`; without that object it keeps its value. */
export const within = <T>(key: string, field: Field<T>): Field<T> => ({
  start: () => field.start(),
  read: (sent, name, held) => {
    const inner = sent[key];
    return isRecord(inner) ? field.read(inner, name, held) : held;
  },
});
/** A field that keeps its value when a message lacks it. */
export const kept = <T>(field: Field<T>): Field<T> => ({
  start: () => field.start(),
  read: (sent, name, held) => field.read(sent, name, held) ?? held,
});
/** A record inside the record, refreshed in place. */
export const inner = <T extends Refreshing>(make: new () => T): Field<T> => ({
  start: () => new make(),
  read: (sent, name, held) => {
    held.refresh(sent[name]);
    return held;
  },
});
/** A record inside the record, made anew by each message. */
export const made = <T>(make: new (sent?: unknown) => T): Field<T> => ({
  start: () => new make(),
  read: (sent, name) => new make(sent[name]),
});
export const records = <T>(make: new (row: unknown) => T) =>
  converted<readonly T[]>([], (sent) => toRecords(sent, make));
/** A list of records. When new rows come, they are filled into the same array. */
export function refilled<T>(make: (row: unknown) => T): Field<T[]> {
  return {
    start: () => [],
    read(sent, name, held) {
      const rows = sent[name];
      if (Array.isArray(rows)) held.splice(0, held.length, ...rows.map(make));
      return held;
    },
  };
}
