import type { PrefabBuilder } from './kinds';

/** The code of a bundle: the builders of its prefabs and scenes. */
export interface Chunk {
  /** by path */
  readonly prefabs: ReadonlyMap<string, PrefabBuilder>;
  /** by name */
  readonly scenes: ReadonlyMap<string, PrefabBuilder>;
}

/** Loads the builders of prefabs and scenes from the packaged build; undefined: there is none. */
export interface CodeSource {
  /** For the bundle "resources", whose prefabs and scenes are loaded when they are first needed. */
  prefab(path: string): Promise<PrefabBuilder | undefined>;
  scene(name: string): Promise<PrefabBuilder | undefined>;
  /** All other bundles are loaded as a whole. `isAhead`: see `ContentPort.read`. */
  bundle(name: string, isAhead?: boolean): Promise<Chunk | undefined>;
}

let source: CodeSource | undefined;
export function useCode(given: CodeSource): void {
  source = given;
}
export const code = (): CodeSource => {
  if (!source) throw new Error('no code source: assets.use comes first');
  return source;
};
