import { expect, it } from 'vitest';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { packaged } from './index';

const files = (all: Record<string, unknown>) => Object.keys(all);

it('finds every scene, prefab and bundle of the build by the name under which it is asked for', async () => {
  const missing: string[] = [];
  const look = async (name: string, found: Promise<unknown>) => {
    if (!(await found)) missing.push(name);
  };
  for (const file of files(import.meta.glob('./scenes/**/*.scene.ts'))) {
    const name = file.replace(/^.*\/(.*)\.scene\.ts$/, '$1');
    await look(name, packaged.scene(name));
  }
  for (const file of files(import.meta.glob('./resources/**/*.prefab.ts'))) {
    const path = file.replace(/^\.\/resources\/(.*)\.prefab\.ts$/, '$1');
    await look(path, packaged.prefab(path));
  }
  for (const name of Object.values(BundleConfig)) await look(name, packaged.bundle(name));
  expect(missing).toEqual([]);
  expect(await packaged.scene('Entry')).toBeTypeOf('function');
});
