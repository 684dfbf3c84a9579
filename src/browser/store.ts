import type { TextStore } from '#engine';

/** Texts that outlive the page or, where the browser refuses that, last until it closes. */
export class PageStore implements TextStore {
  private readonly values = new Map<string, string>();

  constructor() {
    attempt(() => {
      for (const [key, value] of Object.entries(localStorage)) this.values.set(key, value);
    });
  }
  get(key: string): string | null {
    return this.values.get(key) ?? null;
  }
  set(key: string, value: string): void {
    this.values.set(key, value);
    attempt(() => localStorage.setItem(key, value));
  }
  remove(key: string): void {
    this.values.delete(key);
    attempt(() => localStorage.removeItem(key));
  }
  clear(): void {
    this.values.clear();
    attempt(() => localStorage.clear());
  }
}

/** `localStorage` throws when it is full or forbidden. */
function attempt(use: () => void): void {
  try {
    use();
  } catch {
    console.warn('this browser keeps nothing after the page is closed');
  }
}
