import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { patiently, readFile } from './patience';

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('tries again until the network is back, but not for ever', async () => {
  const load = vi.fn(async () => 'file');
  for (let n = 0; n < 3; n++) load.mockRejectedValueOnce(new Error('no network'));
  const loaded = patiently(load);
  await vi.runAllTimersAsync();
  expect(await loaded).toBe('file');
  expect(load).toHaveBeenCalledTimes(4);

  const given = expect(patiently(() => Promise.reject(new Error('gone')))).rejects.toThrow('gone');
  await vi.runAllTimersAsync();
  await given;
});

it('asks for a file again if the connection died in the middle of it', async () => {
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((limit) => {
    const call = new AbortController();
    setTimeout(() => call.abort(), limit);
    return call.signal;
  });
  // a request that may use the browser's cache joins the one that hangs, and waits for ever
  const send = async (_: string, { signal, cache }: RequestInit) =>
    cache === 'reload'
      ? new Response('file')
      : new Promise((_, reject) => signal?.addEventListener('abort', reject));
  vi.stubGlobal('fetch', send);
  const read = readFile('/data/file');
  await vi.runAllTimersAsync();
  expect(await (await read)?.text()).toBe('file');
});
