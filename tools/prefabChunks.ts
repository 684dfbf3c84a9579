import { readdirSync } from 'node:fs';
import type { Plugin } from 'vite';
import { chunkOf, chunks } from '../assets/chunks.ts';

const PREFABS = 'virtual:prefabs';
const BUNDLES = 'virtual:bundles';

/**
 * Generates a module for each chunk of prefabs and for each asset bundle, so that only the table of the
 * chunks and the bundles' folders have to be maintained.
 */
export function prefabChunks(): Plugin {
  return {
    name: 'prefab-chunks',
    resolveId: (id) => (id.startsWith(PREFABS) || id.startsWith(BUNDLES) ? id : undefined),
    load(id) {
      if (id === PREFABS) return loaders(PREFABS, Object.keys(chunks));
      if (id === BUNDLES) return loaders(BUNDLES, bundles());
      const [kind, name] = id.split('/');
      if (kind === PREFABS && name) return eager(filesOf(name));
      if (kind === BUNDLES) return eager([`/assets/bundles/${name}/**/*.{prefab,scene}.ts`]);
    },
    /** The first file in a new folder makes it a bundle. */
    hotUpdate({ type, file }) {
      const { moduleGraph } = this.environment;
      const known = moduleGraph.getModuleById(BUNDLES);
      if (known && type !== 'update' && file.includes('/assets/bundles/'))
        moduleGraph.invalidateModule(known);
    },
  };
}

/** macOS puts a file of its own into each folder that is looked at. */
const bundles = (): string[] => readdirSync('assets/bundles').filter((name) => name !== '.DS_Store');

const loaders = (all: string, names: readonly string[]): string =>
  `export default { ${names.map((name) => `${name}: () => import('${all}/${name}')`)} }`;
const eager = (globs: readonly string[]): string =>
  `export default import.meta.glob(${JSON.stringify(globs)}, { eager: true, import: 'default' })`;

function filesOf(chunk: string): string[] {
  const own = chunks[chunk] ?? [];
  const others = Object.values(chunks).flat();
  const apart = others.filter((start) => chunkOf(start) !== chunk && own.some((o) => start.startsWith(o)));
  return [...own.flatMap(filesBelow), ...apart.flatMap(filesBelow).map((glob) => `!${glob}`)];
}

/** All prefabs in a folder, or those whose names begin like this. */
const filesBelow = (start: string): string[] => [
  `/assets/resources/${start}${start.endsWith('/') ? '**/' : ''}*.prefab.ts`,
];
