import { afterEach, expect, it, vi } from 'vitest';
import { loadCode } from './code';

afterEach(() => vi.unstubAllGlobals());

it('runs code once all its files are here, and asks again only for what has failed', async () => {
  const answers = [new Response('code'), new Response('', { status: 404 }), new Response('code')];
  const ask = vi.fn(async (_: string) => answers.shift());
  vi.stubGlobal('fetch', ask);
  vi.stubGlobal('document', { querySelector: (asked: string) => (asked.includes('start.js') ? {} : null) });
  const run = vi.fn(async () => 'game');
  const load = () => loadCode(run, ['start.js', 'game.js', 'cards.js']);
  await expect(load()).rejects.toThrow('/cards.js');
  expect(run).not.toHaveBeenCalled();
  expect([await load(), await load()]).toEqual(['game', 'game']);
  expect(ask.mock.calls.map(([address]) => address)).toEqual(['/game.js', '/cards.js', '/cards.js']);
});

it('gives a slow connection more time after a failed attempt', async () => {
  const needed = 40_000;
  const over = AbortSignal.abort();
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((limit) =>
    limit < needed ? over : new AbortController().signal,
  );
  vi.stubGlobal('document', { querySelector: () => null });
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    signal?.throwIfAborted();
    return new Response('code');
  });
  const load = () => loadCode(async () => 'lobby', ['lobby.js']);
  await expect(load()).rejects.toThrow();
  expect(await load()).toBe('lobby');
});
