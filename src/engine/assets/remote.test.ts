import { beforeEach, expect, it, vi } from 'vitest';
import { later, node, Sprite, showRemote } from '#engine';
import type { HeadlessPorts } from '../../headless/ports';
import { advance, settled, useHeadless } from '../../headless/testing';

let device: HeadlessPorts;
beforeEach(() => {
  device = useHeadless();
});
const sprite = () => node('head', { width: 80, height: 80 }).attach(Sprite);
const pathOf = (s: Sprite) => s.path;

it('shows a picture when it arrives, and at once when it is here', async () => {
  const [a, b] = [sprite(), sprite()];
  const done = vi.fn();
  showRemote(a, 'pictures/1.png', done);
  expect([pathOf(a), done.mock.calls]).toEqual(['', []]);
  await settled();
  expect([pathOf(a), a.node.width, done.mock.calls]).toEqual(['pictures/1.png', 80, [[null]]]);
  showRemote(b, 'pictures/1.png');
  expect(pathOf(b)).toBe('pictures/1.png');
});

it('drops a picture that arrives after its sprite has changed or been destroyed', async () => {
  const [changed, calledOff, replaced, ended] = [sprite(), sprite(), sprite(), sprite()];
  for (const s of [changed, calledOff, replaced, ended]) showRemote(s, 'pictures/2.png');
  showRemote(replaced, 'pictures/3.png');
  showRemote(calledOff, '');
  showRemote(changed, 'pictures/1.png');
  ended.node.destroy();
  await settled();
  expect([changed, calledOff, replaced, ended].map(pathOf)).toEqual([
    'pictures/1.png',
    '',
    'pictures/3.png',
    '',
  ]);
});

it('reports a picture that cannot be loaded, and keeps what was shown', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const s = sprite();
  showRemote(s, 'pictures/1.png');
  await settled();
  device.pictures.load = async () => Promise.reject(new Error('no picture'));
  const done = vi.fn();
  showRemote(s, 'pictures/gone.png', done);
  await settled();
  expect([pathOf(s), done.mock.calls[0]?.[0]?.message]).toEqual(['pictures/1.png', 'no picture']);
});

it('does not hold up less urgent work while a picture loads', async () => {
  let arrive = () => {};
  device.pictures.load = () =>
    new Promise((done) => {
      arrive = () => done({ width: 1, height: 1 });
    });
  showRemote(sprite(), 'pictures/late.png');
  const news = vi.fn();
  later(news);
  advance(0.1);
  expect(news).toHaveBeenCalled();
  arrive();
  await settled();
});

it('frees the oldest pictures that nobody shows', async () => {
  const freed: string[] = [];
  device.pictures.free = (address) => void freed.push(address);
  const kept = sprite();
  showRemote(kept, 'many/0.png');
  await settled();
  const other = sprite();
  for (let n = 1; n <= 200; n++) {
    showRemote(other, `many/${n}.png`);
    await settled();
  }
  expect([
    freed.includes('many/0.png'),
    freed.includes('many/1.png'),
    freed.includes('many/200.png'),
  ]).toEqual([false, true, false]);
});
