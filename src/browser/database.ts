/** One table of the page's database, written in the order of the calls. */
export class Table {
  /** All writes so far. */
  written: Promise<unknown> = Promise.resolve();

  private constructor(
    private readonly database: IDBDatabase,
    private readonly name: string,
  ) {}

  /** null where the browser allows no database. */
  static async open(name: string): Promise<Table | null> {
    try {
      const request = indexedDB.open(`morvelle ${name}`);
      request.onupgradeneeded = () => request.result.createObjectStore(name);
      return new Table(await outcome(request), name);
    } catch {
      return null;
    }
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

const outcome = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
