import bundles from 'virtual:bundles';
import prefabs from 'virtual:prefabs';
import type { Chunk, CodeSource, PrefabBuilder } from '#engine';
import { chunkOf } from './chunks';

const scenes = import.meta.glob<PrefabBuilder>('./scenes/**/*.scene.ts', { import: 'default' });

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
    const chunk = await bundles[name]?.();
    return chunk && toChunk(`/assets/bundles/${name}/`, chunk.default);
  },
};

/** The client asks for 'res/prefab/ABHelp.prefab.ts' as 'res/prefab/ABHelp', 'Slot.scene.ts' as 'Slot'. */
function toChunk(folder: string, files: Readonly<Record<string, PrefabBuilder>>): Chunk {
  const prefabs = new Map<string, PrefabBuilder>();
  const inBundle = new Map<string, PrefabBuilder>();
  for (const [file, build] of Object.entries(files)) {
    if (file.endsWith('.prefab.ts')) prefabs.set(file.slice(folder.length, -'.prefab.ts'.length), build);
    else inBundle.set(file.slice(file.lastIndexOf('/') + 1, -'.scene.ts'.length), build);
  }
  return { prefabs, scenes: inBundle };
}
