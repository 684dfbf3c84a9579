import { beforeEach, expect, it, vi } from 'vitest';
import { Asset, assets, node, Prefab, scenes } from '#engine';
import type { HeadlessPorts } from '#src/headless/ports';
import { settled, useHeadless } from '#src/headless/testing';
import { game } from '../game';
import { ResLoader } from './ResLoader';

let device: HeadlessPorts;
let tips: string[];
const opened: string[] = [];
const scene = () => node('Canvas');

beforeEach(() => {
  assets.forget();
  device = useHeadless();
  tips = [];
  opened.length = 0;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(game(), 'say').mockImplementation((id) => void tips.push(id));
  device.content.read = async (bundle, _, base) => {
    opened.push(base + bundle);
    return '{}';
  };
  assets.use({
    prefab: async (path) => (path === 'prefab/Panel' ? () => node('panel') : undefined),
    scene: async () => undefined,
    bundle: async () => ({
      prefabs: new Map([['res/prefab/Help', () => node('help')]]),
      scenes: new Map([
        ['Slot', scene],
        ['SevenUpDown', scene],
      ]),
    }),
  });
});

it('counts a reference for every load, and calls back at once if the file is already there', async () => {
  const loader = ResLoader.Instance;
  const steps: string[] = [];
  loader.loadRes(
    'prefab/Panel',
    Prefab,
    () => steps.push('progress'),
    () => steps.push('done'),
  );
  loader.loadRes('prefab/Panel', () => steps.push('done'));
  await settled();
  loader.loadRes('prefab/Panel', () => steps.push('at once'));
  expect(steps).toEqual(['progress', 'done', 'done', 'at once']);
  for (const _ of [1, 2]) loader.releaseRes('prefab/Panel');
  expect(loader.getRes('prefab/Panel', Prefab)).not.toBeNull();
  loader.releaseRes('prefab/Panel');
  loader.releaseRes('prefab/Panel');
  expect(loader.getRes('prefab/Panel', Prefab)).toBeNull();
});

it('passes a failure on', async () => {
  const done = vi.fn();
  ResLoader.Instance.loadRes('prefab/None', done);
  await settled();
  expect(done.mock.calls).toEqual([[expect.any(Error), null]]);
});

it('tells the player only about the first download of a bundle', async () => {
  const done = vi.fn();
  const fetch = async () => {
    ResLoader.DTGame.loadBundle(done);
    await settled();
    return [tips.splice(0), device.store.get('DTGame_sdhjytdfsd'), done.mock.lastCall?.[0]?.name];
  };
  const { read } = device.content;
  device.content.read = async () => Promise.reject(new Error('no line'));
  expect(await fetch()).toEqual([['DOWNLOAD_FAILED'], null, undefined]);
  device.content.read = read;
  expect(await fetch()).toEqual([['DOWNLOAD_DONE'], '1', 'DTGame']);
  expect(await fetch()).toEqual([[], '1', 'DTGame']);
  assets.forget();
  expect(await fetch()).toEqual([[], '1', 'DTGame']);
});

it('tells the player when a screen of the bundle cannot be loaded', async () => {
  const prefabs = new Map([
    [
      'res/prefab/Help',
      () => {
        throw new Error('no picture');
      },
    ],
  ]);
  assets.use({
    prefab: async () => undefined,
    scene: async () => undefined,
    bundle: async () => ({ prefabs, scenes: new Map() }),
  });
  const done = vi.fn();
  ResLoader.DTGame.loadBundle(done);
  await settled();
  expect([tips, done.mock.calls]).toEqual([['DOWNLOAD_FAILED'], [[null]]]);
});

it('fetches bundles from the store in the Android app only', async () => {
  const native = { call: () => '', callbacks: new Map() };
  for (const options of [{ system: 'android', native }, { system: 'ios', native }, {}] as const) {
    const { read } = device.content;
    useHeadless(options).content.read = read;
    assets.forget();
    new ResLoader('AndarBahar').loadBundle(() => {});
    await settled();
  }
  expect(opened).toEqual(['/store/harbor/tessel_mint/remote/AndarBahar', 'AndarBahar', 'AndarBahar']);
});

it('runs the scene of a loaded bundle, the default one or the one named', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const run = async (loader: ResLoader, name?: string) => {
    loader.loadBundleScene(name);
    await settled();
    return scenes.current.name;
  };
  const before = scenes.current.name;
  expect(await run(ResLoader.SlotGame)).toBe(before);
  ResLoader.SlotGame.loadBundle(() => {});
  ResLoader.LuckGame.loadBundle(() => {});
  await settled();
  expect(await run(ResLoader.SlotGame)).toBe('Slot');
  expect(await run(ResLoader.LuckGame)).toBe('Slot');
  expect(log).toHaveBeenCalledWith('loadBundleScene ====================name empty');
  expect(await run(ResLoader.LuckGame, 'SevenUpDown')).toBe('SevenUpDown');
});

it('releases the windows of games, but keeps the promotion pages', async () => {
  for (const name of ['DTGame', 'turnTable']) {
    const loader = new ResLoader(name);
    loader.loadBundle(() => {});
    await settled();
    loader.loadBundleAsset('res/prefab/Help', Prefab, () => {});
    await settled();
    ResLoader.releaseBundleRes(name, 'res/prefab/Help');
  }
  const left = ['DTGame', 'turnTable'].map((name) => assets.bundle(name)?.get('res/prefab/Help', Asset));
  expect(left).toEqual([null, expect.any(Prefab)]);
});
