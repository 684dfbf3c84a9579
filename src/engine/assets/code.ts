import type { SceneBuilder } from '../scenes';
import type { PrefabBuilder } from './kinds';

/** Builders that are loaded together. */
export interface Chunk {
  /** by path: 'prefab/ui/MailUI' */
  readonly prefabs: ReadonlyMap<string, PrefabBuilder>;
  /** by name: 'Lobby' */
  readonly scenes: ReadonlyMap<string, SceneBuilder>;
}
export type LoadChunk = () => Promise<Chunk>;

/** Where the packaged build keeps the builders. */
export interface CodeSource {
  /** The chunk of a prefab in the bundle "resources". */
  chunkOfPrefab(path: string): LoadChunk | null;
  chunkOfScene(name: string): LoadChunk | null;
  chunkOfBundle(name: string): LoadChunk | null;
}

export const emptyChunk: Chunk = { prefabs: new Map(), scenes: new Map() };

let source: CodeSource = {
  chunkOfPrefab: () => null,
  chunkOfScene: () => null,
  chunkOfBundle: () => null,
};
export const code = (): CodeSource => source;
export function useCode(given: CodeSource): void {
  source = given;
}
