import { expect, it, vi } from 'vitest';
import {
  after,
  app,
  assets,
  audio,
  bindings,
  Component,
  every,
  node,
  onRestart,
  ports,
  restart,
  Sound,
  scenes,
  tween,
  usePorts,
} from '#engine';
import { advance, settled, startClient } from '../headless/testing';

class Kept extends Component {}

it('ends everything and comes back in the first scene', async () => {
  const device = await startClient();
  const heard = vi.fn();
  const dropped = vi.fn();
  onRestart(dropped);
  bindings.add('guest', { name: 'A' });
  bindings.watch('guest.name', heard);
  app.add('shown', heard);
  every(100, heard);
  const kept = node('kept');
  kept.attach(Kept).schedule(heard, 0.1);
  scenes.keep(kept);
  tween({ x: 0 }).to(1, { x: 9 }).call(heard).start();
  audio.play(new Sound('a', 'a.mp3', 1), { loop: true, ended: heard });
  device.http.send({ method: 'GET', url: '/a', headers: {}, timeout: 500 }, heard);
  const socket = device.sockets.open('/socket');
  socket.onclose = heard;

  const before = scenes.current;
  restart();
  restart();
  expect(before.isValid).toBe(true);
  advance(1 / 60);
  await settled();
  heard.mockClear();
  socket.drop();
  app.emit('shown', undefined);
  bindings.set('guest.name', 'B');
  advance(5);
  expect(heard).not.toHaveBeenCalled();
  expect([kept.isValid, before.isValid, device.sound.playing.size]).toEqual([false, false, 0]);
  expect([scenes.current.name, dropped.mock.calls.length, bindings.text('guest.name')]).toEqual([
    'Entry',
    1,
    'B',
  ]);
});

it('drops what was being loaded', async () => {
  await startClient();
  const done = vi.fn();
  assets.openBundle('DTGame', done);
  restart();
  after(0, done);
  advance(1 / 60);
  await settled();
  expect(done).not.toHaveBeenCalled();
});

it('reloads the page if there is one', async () => {
  await startClient();
  const reload = vi.fn();
  usePorts({ ...ports(), reload });
  restart();
  advance(1);
  expect(reload).toHaveBeenCalledOnce();
});
