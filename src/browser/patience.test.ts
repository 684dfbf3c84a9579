import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { patiently } from './patience';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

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
