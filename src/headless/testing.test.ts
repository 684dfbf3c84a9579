import { afterEach, expect, it, vi } from 'vitest';
import { after, type HttpResult, loop, node, ports } from '#engine';
import { type Served, startWithService } from './service';
import { advance, reported, show, tap, until, useHeadless } from './testing';

let served: Served | undefined;
afterEach(async () => {
  await served?.close();
  served = undefined;
});

const get = (url: string, done: (result: HttpResult) => void, timeout?: number) =>
  ports().http.send({ method: 'GET', url, headers: {}, ...(timeout && { timeout }) }, done);

it('lets time pass only as the test advances it, even for time-outs', () => {
  const device = useHeadless({ now: 1000 });
  const done = vi.fn();
  get('/a', done, 10_000);
  get('/b', done);
  advance(9);
  expect([ports().now(), done.mock.calls.length]).toEqual([10_000, 0]);
  device.http.last('/b').reply({ code: 1 });
  advance(2);
  device.http.last('/a').reply('late');
  expect(done.mock.calls).toEqual([
    [{ kind: 'loaded', status: 200, text: '{"code":1}', bytes: null }],
    [{ kind: 'timeout' }],
  ]);
});

it('reports what a handler throws, and the client goes on', () => {
  useHeadless();
  const button = node('button', { width: 10, height: 10 });
  button.on('touch-end', () => {
    throw new Error('tapped');
  });
  show(button);
  tap(button);
  expect(reported()).toEqual([new Error('tapped')]);
});

it('reaches a real service, which follows the clock of the client', async () => {
  served = await startWithService({ now: 5000 });
  const { service } = served;
  const results: HttpResult[] = [];
  const opened = vi.fn();
  get('/standin/none', (result) => results.push(result));
  const socket = ports().sockets.open('/socket');
  socket.onopen = opened;
  await until(() => results.length === 1 && opened.mock.calls.length === 1);
  expect(results[0]?.kind).toBe('loaded');
  const closed = vi.fn();
  socket.onclose = closed;
  service.unplug();
  get('/login', (result) => results.push(result), 60_000);
  await until(() => results.length === 2 && closed.mock.calls.length === 1);
  expect([results[1]?.kind, service.world.clock.now()]).toEqual(['failed', ports().now()]);
  const timer = vi.fn();
  after(0, timer);
  loop.step(0);
  expect(timer).toHaveBeenCalledOnce();
});
