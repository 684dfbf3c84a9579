import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve, sep } from 'node:path';
import type { Plugin } from 'vite';

export const INDEX = 'index.json';
/** The list of all data files, for updates on phones; lies beside the index of "resources". */
export const MANIFEST = 'project.manifest';

/** A preload in the page: bundle and file. */
const PRELOADED = /(?<=href="\/data\/)(\w+)\/([^"]+)/g;
const STAMP = /-[\da-f]{8}(?=\.\w+$)/;

/**
 * Puts the data of each asset bundle into the packaged client, under data/<bundle>/. Each file has a hash of
 * its content in its name, and so never changes: browsers may keep it, and a page that still plays an older
 * version finds its own. The code knows the names of the indexes, and the indexes know all others. Phones ask
 * for the index without a hash.
 */
export function dataFolders(assets = 'assets'): Plugin {
  let output = '';
  let indexes: Readonly<Record<string, string>> = {};
  return {
    name: 'data-folders',
    config(_, { command }) {
      if (command !== 'build') return;
      indexes = Object.fromEntries(
        bundlesIn(assets).map((bundle) => [bundle, stamped(INDEX, indexOf(assets, bundle))]),
      );
      return { define: { 'import.meta.env.INDEXES': JSON.stringify(indexes) } };
    },
    configResolved(config) {
      output = resolve(config.root, config.build.outDir, 'data');
    },
    transformIndexHtml: (html) =>
      html.replace(PRELOADED, (_, bundle, file) => {
        const name = file === INDEX ? (indexes[bundle] ?? file) : nameOf(folderOf(assets, bundle), file);
        return `${bundle}/${name}`;
      }),
    writeBundle() {
      for (const bundle of bundlesIn(assets)) {
        for (const [name, content] of dataOf(assets, bundle)) {
          write(join(output, bundle, name), content);
          if (name === INDEX) write(join(output, bundle, stamped(name, content)), content);
        }
      }
      write(join(output, 'resources', MANIFEST), JSON.stringify(manifest(assets)));
    },
  };
}

/** A bundle's files by their names in the package. */
function dataOf(assets: string, bundle: string): ReadonlyMap<string, Buffer> {
  const folder = folderOf(assets, bundle);
  const files = filesBelow(folder).filter((file) => file !== INDEX);
  return new Map([
    [INDEX, indexOf(assets, bundle)],
    ...files.map((file) => [nameOf(folder, file), readFileSync(join(folder, file))] as const),
  ]);
}

function indexOf(assets: string, bundle: string): Buffer {
  const folder = folderOf(assets, bundle);
  const files = filesBelow(folder);
  if (!files.includes(INDEX)) return Buffer.from('{}');
  const name = (text: string) => (files.includes(text) ? nameOf(folder, text) : text);
  return Buffer.from(readFileSync(join(folder, INDEX), 'utf8').replace(/(?<=")[^"]+(?=")/g, name));
}

/** A file by its name in the package; undefined: there is none, or its content has changed since. */
export function dataFile(assets: string, bundle: string, name: string): Buffer | undefined {
  if (name === INDEX) return indexOf(assets, bundle);
  const folder = folderOf(assets, bundle);
  const file = filesBelow(folder).find((file) => file === name.replace(STAMP, ''));
  return file && nameOf(folder, file) === name ? readFileSync(join(folder, file)) : undefined;
}

/** The manifest that an update on a phone compares with the server's newer one. */
export function manifest(assets: string) {
  const files: Record<string, { digest: string; size: number }> = {};
  for (const bundle of bundlesIn(assets)) {
    for (const [name, content] of dataOf(assets, bundle)) {
      files[`data/${bundle}/${name}`] = { digest: digestOf(content), size: content.length };
    }
  }
  return {
    version: version(),
    packageUrl: '',
    remoteManifestUrl: '',
    remoteVersionUrl: '',
    files,
  };
}

export const isStamped = (name: string): boolean => STAMP.test(name);

/** 'ui.webp' is 'ui-1a2b3c4d.webp' in the package. */
const nameOf = (folder: string, file: string): string => stamped(file, readFileSync(join(folder, file)));
const stamped = (file: string, content: Buffer): string =>
  file.replace(/(?=\.\w+$)/, `-${digestOf(content).slice(0, 8)}`);

const folderOf = (assets: string, bundle: string): string =>
  join(assets, bundle === 'resources' ? 'resources' : `bundles/${bundle}`, 'data');
const bundlesIn = (assets: string): string[] => ['resources', ...readdirSync(join(assets, 'bundles'))];

/** With "/" on Windows too, as the indexes and addresses name them. */
const filesBelow = (folder: string): string[] =>
  existsSync(folder)
    ? readdirSync(folder, { recursive: true, encoding: 'utf8' })
        .map((file) => file.replaceAll(sep, '/'))
        .filter((file) => statSync(join(folder, file)).isFile())
        .sort()
    : [];

function write(place: string, content: string | Buffer): void {
  mkdirSync(dirname(place), { recursive: true });
  writeFileSync(place, content);
}

const digestOf = (content: Buffer): string => createHash('md5').update(content).digest('hex');

const version = (): unknown => JSON.parse(readFileSync('package.json', 'utf8')).version;
