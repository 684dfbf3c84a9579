import type { Milliseconds } from '#engine';

/** One table of the page's database, written in the order of the calls. */
export class Table {
  /** Settles when all writes so far have ended. */
  written: Promise<unknown> = Promise.resolve();

  private constructor(
    private readonly database: IDBDatabase,
    private readonly name: string,
  ) {}

  static async open(name: string): Promise<Table> {
    const request = indexedDB.open(`morvelle ${name}`);
    request.onupgradeneeded = () => request.result.createObjectStore(name);
    return new Table(await outcome(request), name);
  }

  async all(): Promise<Map<string, unknown>> {
    const store = this.store('readonly');
    const [keys, values] = await Promise.all([outcome(store.getAllKeys()), outcome(store.getAll())]);
    return new Map(keys.map((key, i) => [String(key), values[i]]));
  }
  set(key: string, value: unknown): Promise<unknown> {
    return this.write((store) => store.put(value, key));
  }
  remove(key: string): Promise<unknown> {
    return this.write((store) => store.delete(key));
  }

  private async write(change: (store: IDBObjectStore) => IDBRequest): Promise<unknown> {
    const done = outcome(change(this.store('readwrite')));
    this.written = Promise.allSettled([this.written, done]);
    return done;
  }
  private store(mode: IDBTransactionMode): IDBObjectStore {
    return this.database.transaction(this.name, mode).objectStore(this.name);
  }
}

const LONGEST_WAIT: Milliseconds = 10_000;

/** Null if the browser's database refuses or doesn't answer in time: the client goes on without it. */
export async function ifAnswered<T>(work: Promise<T>): Promise<T | null> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const never = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('no answer')), LONGEST_WAIT);
  });
  try {
    return await Promise.race([work, never]);
  } catch (error) {
    console.warn('this browser has no database:', error);
    return null;
  } finally {
    clearTimeout(timer);
  }
}

const outcome = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
