import type { TextStore, Vault } from '#engine';

/** Values in memory, seen by tests as a map. */
export class MemoryStore implements TextStore {
  readonly values = new Map<string, string>();
  get(key: string): string | null {
    return this.values.get(key) ?? null;
  }
  set(key: string, value: string): void {
    this.values.set(key, value);
  }
  remove(key: string): void {
    this.values.delete(key);
  }
  clear(): void {
    this.values.clear();
  }
}

export class MemoryVault extends MemoryStore implements Vault {
  async open(): Promise<void> {}
}
