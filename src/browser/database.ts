/** One table of the page's database, written in the order of the calls. */
export class Table {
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
  async set(key: string, value: unknown): Promise<void> {
    await outcome(this.store('readwrite').put(value, key));
  }
  async remove(key: string): Promise<void> {
    await outcome(this.store('readwrite').delete(key));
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
