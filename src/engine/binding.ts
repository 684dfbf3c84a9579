import { EventTable } from './events';

export interface Change {
  readonly path: string;
  readonly value: unknown;
  readonly old: unknown;
}
type Watcher = (change: Change) => void;

const records = new Map<string, object>();
const watchers = new EventTable<Change>();
/** every path that was ever watched */
const watched = new Set<string>();

/**
 * Plain records under tags, read and written by dotted path: 'wallet.total'. Writes go through `set`, which
 * tells the watchers of the path and of every path below it, even if the value is the same as before.
 */
export const bindings = {
  /** Replaces a record with the same tag, and tells its watchers the new values. */
  add(tag: string, record: object): void {
    const before = records.get(tag);
    records.set(tag, record);
    tell(tag, record, before);
  },
  /** Watchers keep what they saw last, and go on once the tag is added again. */
  remove(tag: string): void {
    records.delete(tag);
  },
  has(tag: string): boolean {
    return records.has(tag);
  },

  get(path: string): unknown {
    const [tag, ...keys] = path.split('.');
    return read(records.get(tag!), keys);
  },
  /** '' for what is missing. */
  text(path: string): string {
    const value = bindings.get(path);
    return value === undefined || value === null ? '' : String(value);
  },
  /** 0 for what is missing or no number. */
  number(path: string): number {
    return Number(bindings.get(path)) || 0;
  },
  set(path: string, value: unknown): void {
    const cut = path.lastIndexOf('.');
    const record = cut < 0 ? undefined : bindings.get(path.slice(0, cut));
    if (!isRecord(record)) {
      console.error(`no record for the value "${path}"`);
      return;
    }
    const key = path.slice(cut + 1);
    const old = record[key];
    record[key] = value;
    tell(path, value, old);
  },

  /** The handler gets `owner` as its `this`; if that is a component, the watch ends with it. */
  watch(path: string, handler: Watcher, owner?: unknown): void {
    watched.add(path);
    watchers.add(path, handler, owner);
  },
  unwatch(path: string, handler: Watcher, owner?: unknown): void {
    watchers.remove(path, handler, owner);
  },
  /** @internal */
  endWatches(): void {
    watchers.clear();
    watched.clear();
  },
};

function tell(path: string, value: unknown, old: unknown): void {
  watchers.emit(path, { path, value, old });
  if (!isRecord(value) && !isRecord(old)) return;
  const above = `${path}.`;
  for (const below of [...watched]) {
    if (!below.startsWith(above)) continue;
    const keys = below.slice(above.length).split('.');
    watchers.emit(below, { path: below, value: read(value, keys), old: read(old, keys) });
  }
}

function read(from: unknown, keys: readonly string[]): unknown {
  let at = from;
  for (const key of keys) at = isRecord(at) ? at[key] : undefined;
  return at;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
