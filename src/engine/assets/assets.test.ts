import { beforeEach, expect, it, vi } from 'vitest';
import {
  Asset,
  type AssetKind,
  assets,
  type Chunk,
  Component,
  frameAt,
  JsonTable,
  later,
  node,
  PlainFile,
  Prefab,
  SceneAsset,
  Sound,
  Sprite,
  SpriteFrame,
  scenes,
} from '#engine';
import type { HeadlessPorts } from '../../headless/ports';
import { advance, settled, useHeadless } from '../../headless/testing';

const main = {
  atlases: [
    { image: 'ui.webp', scale: 2, frames: { 'ui/panel': [2, 4, 68, 48, 5, 6, 7, 8, 2] } },
    { image: 'cards.webp', scale: 1, frames: { 'card/1': [0, 0, 50, 70], 'gold/card/1': [50, 0, 50, 70] } },
  ],
  sounds: { 'sound/common/click': ['click.mp3', 0.2] },
  tables: { 'config/language': 'language.json', 'config/fontcolor': 'colors.json' },
  files: { cacert: 'cacert.pem' },
};
const files: Record<string, unknown> = {
  'resources/index.json': main,
  'resources/language.json': [{ id: 'a' }],
  'resources/colors.json': [],
  'DTGame/index.json': { atlases: [{ image: 'dt.webp', frames: { 'dt/dragon': [0, 0, 9, 9] } }] },
};
class Panel extends Component {}
const panel = () => node('panel', {}, node('back').attach(Sprite, { path: 'ui/panel' })).attach(Panel);
const dtGame: Chunk = {
  prefabs: new Map([
    ['res/prefab/DTHelp', () => node('help', {}, node('a').attach(Sprite, { path: 'dt/dragon' }))],
  ]),
  scenes: new Map([['DragonVSTiger', () => node('Canvas')]]),
};

let device: HeadlessPorts;
let images: string[];
let lines: string[];

beforeEach(() => {
  assets.forget();
  device = useHeadless();
  images = [];
  lines = [];
  vi.spyOn(console, 'error').mockImplementation((line) => void lines.push(String(line)));
  device.pictures.load = async (address) => {
    images.push(address);
    return { width: 64, height: 64 };
  };
  device.content.read = async (bundle, file, base) => {
    const found = files[`${bundle}/${file}`];
    if (!found || base.includes('gone')) throw new Error(`no file "${file}"`);
    return JSON.stringify(found);
  };
  device.content.address = (bundle, file, base) => `${base}${bundle}/${file}`;
  assets.use({
    prefab: async (path) => (path === 'prefab/Panel' ? panel : undefined),
    scene: async (name) => (name === 'Lobby' ? () => node('Canvas', {}, panel().node) : undefined),
    bundle: async (name) => (name === 'DTGame' ? dtGame : undefined),
  });
});

const load = async (path: string, kind: AssetKind) => {
  const done = vi.fn();
  assets.resources.load(path, kind, done);
  await settled();
  const [error, asset] = done.mock.calls[0] ?? [];
  return { error, asset, calls: done.mock.calls.length };
};

it('counts a prefab as loaded once the images that it shows are here', async () => {
  const order: string[] = [];
  device.pictures.load = async (address) => {
    order.push(address);
    return { width: 1, height: 1 };
  };
  assets.resources.load('prefab/Panel', Prefab, (_, prefab) => {
    order.push('done');
    const [a, b] = [prefab!.instantiate(), prefab!.instantiate()];
    expect([a === b, a.getBelow(Sprite)?.frame?.path, a.get(Panel)?.isValid]).toEqual([
      false,
      'ui/panel',
      true,
    ]);
  });
  await settled();
  expect(order).toEqual(['resources/ui.webp', 'done']);
});

it('hands the first built node of a prefab to whoever opens it at once, and builds new ones later', async () => {
  const build = vi.fn(() => node('Panel'));
  assets.use({ prefab: async () => build, scene: async () => undefined, bundle: async () => undefined });
  const opened: unknown[] = [];
  const open = () =>
    assets.resources.load('prefab/New', Prefab, (_, prefab) => opened.push(prefab?.instantiate()));
  open();
  await settled();
  expect([build.mock.calls.length, opened.length]).toEqual([1, 1]);
  open();
  expect([build.mock.calls.length, new Set(opened).size]).toEqual([2, 2]);

  const { asset } = await load('prefab/Later', Prefab);
  const [first] = build.mock.results.slice(-1);
  advance(0.1);
  expect([asset?.instantiate() === first?.value, first?.value.isValid]).toEqual([false, false]);
});

it('calls back at once for what is already loaded', async () => {
  const { asset } = await load('prefab/Panel', Prefab);
  let again: unknown;
  assets.resources.load('prefab/Panel', Prefab, (_, prefab) => {
    again = prefab;
  });
  expect(again).toBe(asset);
});

it("shows an edition's own pictures in place of the usual ones", async () => {
  await load('ui/panel', SpriteFrame);
  assets.edition = 'gold';
  expect([frameAt('card/1')?.path, frameAt('ui/panel')?.path]).toEqual(['gold/card/1', 'ui/panel']);
});

it('loads every kind from the index of the bundle', async () => {
  const { asset: frame } = await load('ui/panel', SpriteFrame);
  const border = { left: 5, top: 6, right: 7, bottom: 8 };
  expect(frame).toMatchObject({ width: 30, height: 20, border, margin: 2 });
  const { asset: sound } = await load('sound/common/click', Sound);
  expect(sound).toMatchObject({ address: 'resources/click.mp3', length: 0.2 });
  const { asset: table } = await load('config/language', JsonTable);
  expect(table).toMatchObject({ name: 'language', data: [{ id: 'a' }] });
  expect((await load('cacert', Asset)).asset).toBeInstanceOf(PlainFile);
});

it.each<[string, AssetKind, string]>([
  ['prefab/None', Prefab, 'no prefab "prefab/None" in the bundle "resources"'],
  ['ui/none', SpriteFrame, 'no picture "ui/none" in the bundle "resources"'],
  ['sound/none', Sound, 'no sound "sound/none" in the bundle "resources"'],
])('names %s in one line when it is missing', async (path, kind, line) => {
  const { error, asset, calls } = await load(path, kind);
  expect([error.message, asset, calls, lines]).toEqual([line, null, 1, [line]]);
});

it('frees an asset with its last holder', async () => {
  const { asset } = await load('prefab/Panel', Prefab);
  const { resources } = assets;
  resources.hold(asset);
  resources.hold(asset);
  resources.giveBack(asset);
  expect([resources.get('prefab/Panel', Prefab), resources.countOf(asset)]).toEqual([asset, 1]);
  resources.giveBack(asset);
  expect(resources.get('prefab/Panel', Prefab)).toBeNull();
});

it('loads a folder and tells how far it has come', async () => {
  const steps: number[][] = [];
  const done = vi.fn();
  assets.resources.loadFolder('config', JsonTable, done, (done, total) => steps.push([done, total]));
  await settled();
  expect(done.mock.calls[0]?.[1].map((t: JsonTable) => t.name)).toEqual(['language', 'fontcolor']);
  expect(steps).toEqual([
    [1, 2],
    [2, 2],
  ]);
});

it('opens a bundle with the data of an address and the code of the build, after a second try', async () => {
  const { read } = device.content;
  const reads: string[] = [];
  device.content.read = async (bundle, file, base) => {
    reads.push(base);
    if (reads.length === 1) throw new Error('no line');
    return read(bundle, file, base);
  };
  const done = vi.fn();
  assets.openBundle('store/remote/DTGame', done);
  await settled();
  expect([reads, done.mock.calls[0]?.[0]]).toEqual([['store/remote/', 'store/remote/'], null]);

  const bundle = assets.bundle('DTGame')!;
  bundle.loadFolder('res', Asset, done);
  bundle.load('DragonVSTiger', SceneAsset, (_, scene) => assets.runScene(scene!));
  await settled();
  expect([images, scenes.current.name, lines]).toEqual([
    ['store/remote/DTGame/dt.webp'],
    'DragonVSTiger',
    [],
  ]);
  assets.openBundle('DTGame', done);
  expect(done.mock.lastCall).toEqual([null, bundle]);
});

it('fails a bundle that cannot be fetched or that the build does not know, and tries anew when asked again', async () => {
  const done = vi.fn();
  assets.openBundle('gone/DTGame', done);
  assets.openBundle('Nowhere', done);
  await settled();
  expect([done.mock.calls.map(([error]) => error instanceof Error), lines.length]).toEqual([[true, true], 2]);
  assets.openBundle('DTGame', done);
  await settled();
  expect(done.mock.lastCall?.[0]).toBeNull();
});

it('changes the scene after the call, even to the same one', async () => {
  const launched = vi.fn();
  for (const _ of [1, 2]) {
    const old = scenes.current;
    assets.openScene('Lobby', launched);
    expect(old.isValid).toBe(true);
    await settled();
    expect([old.isValid, scenes.current.name]).toEqual([false, 'Lobby']);
  }
  expect(launched).toHaveBeenCalledTimes(2);
});

it('keeps to the scene that was asked for last, whichever comes first', async () => {
  let arrive = () => {};
  const late = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  assets.use({
    prefab: async () => undefined,
    scene: async (name) => {
      if (name === 'Late') await late;
      return () => node('Canvas');
    },
    bundle: async () => undefined,
  });
  assets.openScene('Late');
  assets.openScene('Lobby', arrive);
  await settled();
  expect(scenes.current.name).toBe('Lobby');
});

it('shows a scene as soon as it can be loaded', async () => {
  const { read } = device.content;
  const { current } = scenes;
  device.content.read = () => Promise.reject(new Error('no network'));
  assets.openScene('Lobby');
  await settled();
  advance(4);
  await settled();
  expect(scenes.current).toBe(current);
  device.content.read = read;
  advance(4);
  await settled();
  expect(scenes.current).not.toBe(current);
});

it('stays in the running scene when the next one is missing', async () => {
  const launched = vi.fn();
  const { current } = scenes;
  assets.openScene('Nowhere', launched);
  await settled();
  expect([scenes.current === current, current.isValid, launched.mock.calls, lines]).toEqual([
    true,
    true,
    [],
    ['no scene "Nowhere" in the bundle "resources"'],
  ]);
});

it('runs less urgent work only when the screen has been drawn and nothing else is being loaded', async () => {
  const done: string[] = [];
  later(() => assets.resources.load('prefab/Panel', Prefab, () => done.push('panel')));
  later(() => done.push('news'));
  advance(1 / 60);
  expect(images).toEqual([]);
  advance(0.1);
  expect(done).toEqual([]);
  await settled();
  advance(0.1);
  expect(done).toEqual(['panel', 'news']);
});

it('has all pictures of a bundle here once its screens are loaded', async () => {
  assets.openBundle('DTGame', (_, bundle) => bundle?.loadScreens(() => {}));
  await settled();
  expect(images).toEqual(['DTGame/dt.webp']);
});
