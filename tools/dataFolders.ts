import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, parse, resolve } from 'node:path';
import type { Plugin } from 'vite';

export const INDEX = 'index.json';
/** Beside the index of "resources". */
export const MANIFEST = 'project.manifest';

/** A preload in the page: bundle and file. */
const PRELOADED = /(?<=href="\/data\/)(\w+)\/([^"]+)/g;
const STAMP = /-[\da-f]{8}(?=\.\w+$)/;

/**
 * Puts the data half of each asset bundle into the packaged client, under data/<bundle>/. All files but the index have
 * their content's stamp in their names, so that none ever changes: not for the browser that keeps it, nor for a page
 * that still plays an older version.
 */
export function dataFolders(assets = 'assets'): Plugin {
  let output = '';
  return {
    name: 'data-folders',
    configResolved(config) {
      output = resolve(config.root, config.build.outDir, 'data');
    },
    transformIndexHtml: (html) =>
      html.replace(PRELOADED, (_, bundle, file) => `${bundle}/${nameOf(folderOf(assets, bundle), file)}`),
    writeBundle() {
      for (const bundle of bundlesIn(assets)) {
        for (const [name, content] of dataOf(assets, bundle)) write(join(output, bundle, name), content);
      }
      write(join(output, 'resources', MANIFEST), JSON.stringify(manifest(assets)));
    },
  };
}

/** A bundle's files by their names in the package. */
function dataOf(assets: string, bundle: string): ReadonlyMap<string, Buffer> {
  const folder = folderOf(assets, bundle);
  const files = filesBelow(folder).filter((file) => file !== INDEX);
  const names = new Map(files.map((file) => [file, nameOf(folder, file)]));
  const index = existsSync(join(folder, INDEX)) ? readFileSync(join(folder, INDEX), 'utf8') : '{}';
  const renamed = index.replace(/(?<=")[^"]+(?=")/g, (text) => names.get(text) ?? text);
  return new Map([
    [INDEX, Buffer.from(renamed)],
    ...[...names].map(([file, name]) => [name, readFileSync(join(folder, file))] as const),
  ]);
}

/** One of them; undefined: no file has this name, or none has it any more. */
export function dataFile(assets: string, bundle: string, name: string): Buffer | undefined {
  if (name === INDEX) return dataOf(assets, bundle).get(INDEX);
  const folder = folderOf(assets, bundle);
  const file = filesBelow(folder).find((file) => file === name.replace(STAMP, ''));
  return file && nameOf(folder, file) === name ? readFileSync(join(folder, file)) : undefined;
}

/** What an update compares with the server's newer one. */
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
function nameOf(folder: string, file: string): string {
  if (file === INDEX) return file;
  const { dir, name, ext } = parse(file);
  return join(dir, `${name}-${digestOf(readFileSync(join(folder, file))).slice(0, 8)}${ext}`);
}

const folderOf = (assets: string, bundle: string): string =>
  join(assets, bundle === 'resources' ? 'resources' : `bundles/${bundle}`, 'data');
const bundlesIn = (assets: string): string[] => ['resources', ...readdirSync(join(assets, 'bundles'))];

const filesBelow = (folder: string): string[] =>
  existsSync(folder)
    ? readdirSync(folder, { recursive: true, encoding: 'utf8' })
        .filter((file) => statSync(join(folder, file)).isFile())
        .sort()
    : [];

function write(place: string, content: string | Buffer): void {
  mkdirSync(dirname(place), { recursive: true });
  writeFileSync(place, content);
}

const digestOf = (content: Buffer): string => createHash('md5').update(content).digest('hex');

const version = (): unknown => JSON.parse(readFileSync('package.json', 'utf8')).version;
