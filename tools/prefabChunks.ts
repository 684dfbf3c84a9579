import type { Plugin } from 'vite';
import { chunkOf, chunks } from '../assets/chunks.ts';

const ALL = 'virtual:prefabs';
const ONE = `${ALL}/`;

/** Writes a module for each chunk of prefabs, so that the table of the chunks is all there is to keep. */
export function prefabChunks(): Plugin {
  return {
    name: 'prefab-chunks',
    resolveId: (id) => (id === ALL || id.startsWith(ONE) ? id : undefined),
    load(id) {
      if (id === ALL) return `export default { ${Object.keys(chunks).map(loader).join()} }`;
      if (id.startsWith(ONE)) return filesOf(id.slice(ONE.length));
    },
  };
}

const loader = (chunk: string): string => `${chunk}: () => import('${ONE}${chunk}')`;

function filesOf(chunk: string): string {
  const own = chunks[chunk] ?? [];
  const others = Object.values(chunks).flat();
  const apart = others.filter((start) => chunkOf(start) !== chunk && own.some((o) => start.startsWith(o)));
  const globs = [...own.flatMap(filesBelow), ...apart.flatMap(filesBelow).map((glob) => `!${glob}`)];
  return `export default import.meta.glob(${JSON.stringify(globs)}, { eager: true, import: 'default' })`;
}

/** A folder, or the files whose names begin so. */
const filesBelow = (start: string): string[] => [
  `/assets/resources/${start}${start.endsWith('/') ? '**/' : ''}*.prefab.ts`,
];
