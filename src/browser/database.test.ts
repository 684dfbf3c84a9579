import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PageFiles } from './files';
import { KeyVault } from './vault';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('isSecureContext', true);
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A request that ends with this event, or never. */
const request = (end?: 'onsuccess' | 'onerror', result?: unknown) => {
  const made: Record<string, unknown> = { result };
  queueMicrotask(() => {
    const heard = end && made[end];
    if (typeof heard === 'function') heard();
  });
  return made;
};
const empty = () => request('onsuccess', []);
const store = { getAllKeys: empty, getAll: empty, put: () => request('onerror') };
const database = { transaction: () => ({ objectStore: () => store }) };

it.each([
  ['refuses to open', () => request('onerror'), 0],
  ['refuses the first write', () => request('onsuccess', database), 0],
  ['never answers', () => request(), 10_000],
])('a database that %s holds nobody up', async (_, open, wait) => {
  vi.stubGlobal('indexedDB', { open });
  const vault = new KeyVault();
  const files = new PageFiles();
  const opened = Promise.all([vault.open(), files.open()]);
  await vi.advanceTimersByTimeAsync(wait);
  await opened;
  vault.set('token', 'secret');
  files.write('a.txt', 'text');
  expect([vault.get('token'), files.readText('a.txt')]).toEqual(['secret', 'text']);
});
