import type { PrefabBuilder } from './kinds';

/** The code half of a bundle. */
export interface Chunk {
  /** by path */
  readonly prefabs: ReadonlyMap<string, PrefabBuilder>;
  /** by name */
  readonly scenes: ReadonlyMap<string, PrefabBuilder>;
}

/** Where the packaged build keeps its builders; each loads what it needs, and answers nothing for what is missing. */
export interface CodeSource {
  /** Of the bundle "resources". */
  prefab(path: string): Promise<PrefabBuilder | undefined>;
  scene(name: string): Promise<PrefabBuilder | undefined>;
  /** Every other bundle comes in one. `isAhead`: as for the content's `read`. */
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
