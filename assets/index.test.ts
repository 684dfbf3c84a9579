import { expect, it } from 'vitest';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { packaged } from './index';

const files = (all: Record<string, unknown>) => Object.keys(all);

it('finds every scene, prefab and bundle of the build by the name under which it is asked for', async () => {
  const scenes = files(import.meta.glob('./scenes/**/*.scene.ts')).map((file) =>
    file.replace(/^.*\/(.*)\.scene\.ts$/, '$1'),
  );
  const prefabs = files(import.meta.glob('./resources/**/*.prefab.ts')).map((file) =>
    file.replace(/^\.\/resources\/(.*)\.prefab\.ts$/, '$1'),
  );
  const found = await Promise.all([
    ...scenes.map(async (name) => [name, await packaged.scene(name)]),
    ...prefabs.map(async (path) => [path, await packaged.prefab(path)]),
    ...Object.values(BundleConfig).map(async (name) => [name, await packaged.bundle(name)]),
  ]);
  const missing = found.filter(([, file]) => !file).map(([name]) => name);
  expect(missing).toEqual([]);
  expect(await packaged.scene('Entry')).toBeTypeOf('function');
});
