import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assets, later, Prefab } from '#engine';
import type { HeadlessPorts } from '../../headless/ports';
import { advance, settled, useHeadless } from '../../headless/testing';

const index = {
  atlases: [{ image: 'a.webp', frames: { 'a/1': [0, 0, 9, 9], 'a/2': [9, 0, 9, 9] } }],
  sounds: { 'sound/b': ['b.mp3', 1] },
};

let device: HeadlessPorts;
let outcome: unknown;
let lobby: { isOpen: boolean };

beforeEach(async () => {
  assets.forget();
  device = useHeadless();
  device.content.read = async () => JSON.stringify(index);
  device.content.address = (bundle, file, base) => `${base}${bundle}/${file}`;
  assets.use({
    prefab: async () => undefined,
    scene: async () => undefined,
    bundle: async () => ({ prefabs: new Map(), scenes: new Map() }),
  });
  // something has just been loaded
  later(() => {});
  advance(0.1);
  outcome = undefined;
  const own = { isOpen: true };
  lobby = own;
  void assets.fetchAhead('/store/Game', () => own.isOpen).then((isThere) => (outcome = isThere));
});
afterEach(() => void (lobby.isOpen = false));

const pass = async (seconds: number) => {
  for (let part = 0; part < seconds; part += 0.5) {
    advance(0.5);
    await new Promise(setImmediate);
  }
};
const asked = () => device.http.sent.map(({ url, open }) => `${url.slice(12)}${open ? ' …' : ''}`);

it('fetches one file after the other while nothing else is loaded, and keeps no picture', async () => {
  const pictures = vi.spyOn(device.pictures, 'load');
  await pass(1);
  expect(asked()).toEqual([]);
  await pass(2);
  expect(asked()).toEqual(['a.webp …']);

  later(() => assets.resources.load('prefab/Other', Prefab, () => {}));
  vi.spyOn(console, 'error').mockReturnValue();
  advance(0.1);
  expect(asked()).toEqual(['a.webp']);
  await settled();
  await pass(3);
  expect(asked()).toEqual(['a.webp', 'a.webp …']);
  for (const file of ['a.webp', 'b.mp3']) {
    device.http.last(file).reply(new Uint8Array(1));
    await pass(1);
  }
  expect([asked(), outcome]).toEqual([['a.webp', 'a.webp', 'b.mp3'], true]);
  expect([pictures.mock.calls, assets.bundle('Game')]).toEqual([[], null]);
});

it('asks only once for a file that is gone, without alarming the player', async () => {
  const asked: unknown[] = [];
  device.content.read = async (_, file, __, isAhead) => {
    asked.push([file, isAhead]);
    throw new Error('gone');
  };
  await pass(3);
  expect([asked, outcome]).toEqual([[['index.json', true]], false]);
});

it.each([
  ['fails', () => device.http.last().fail()],
  ['is not there', () => device.http.last().reply('', 404)],
  ['is no longer wanted', () => (lobby.isOpen = false)],
])('ends when a file %s', async (_, happen) => {
  await pass(3);
  happen();
  await pass(3);
  expect([asked(), outcome]).toEqual([['a.webp'], false]);
});
