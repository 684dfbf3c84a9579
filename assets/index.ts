import prefabs from 'virtual:prefabs';
import type { Chunk, CodeSource, PrefabBuilder } from '#engine';
import { chunkOf } from './chunks';

type Files = Record<string, PrefabBuilder>;

const scenes = import.meta.glob<PrefabBuilder>('./scenes/**/*.scene.ts', { import: 'default' });
const bundles = import.meta.glob<Files>('./bundles/*/bundle.ts', { import: 'default' });

/** Everything that the packaged build can show, loaded as it is asked for. */
export const packaged: CodeSource = {
  async prefab(path) {
    const chunk = await prefabs[chunkOf(path)]?.();
    return chunk?.default[`/assets/resources/${path}.prefab.ts`];
  },
  async scene(name) {
    const file = Object.keys(scenes).find((f) => f.endsWith(`/${name}.scene.ts`));
    return scenes[file ?? '']?.();
  },
  async bundle(name) {
    const files = await bundles[`./bundles/${name}/bundle.ts`]?.();
    return files && toChunk(files);
  },
};

/** './res/prefab/ABHelp.prefab.ts' is asked for as 'res/prefab/ABHelp', './Slot.scene.ts' as 'Slot'. */
function toChunk(files: Files): Chunk {
  const prefabs = new Map<string, PrefabBuilder>();
  const inBundle = new Map<string, PrefabBuilder>();
  for (const [file, build] of Object.entries(files)) {
    if (file.endsWith('.prefab.ts')) prefabs.set(file.slice('./'.length, -'.prefab.ts'.length), build);
    else inBundle.set(file.slice(file.lastIndexOf('/') + 1, -'.scene.ts'.length), build);
  }
  return { prefabs, scenes: inBundle };
}
