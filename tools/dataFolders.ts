import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

export const INDEX = 'index.json';
/** Beside the index of "resources". */
export const MANIFEST = 'project.manifest';

/** A preload in the page: bundle and file. */
const PRELOADED = /(?<=href="\/data\/)(\w+)\/([^"]+)/g;
/** A file that an index names. */
const NAMED = /(?<=")[^"]+\.(?:webp|mp3|json)(?=")/g;

/** Puts the data half of each asset bundle into the packaged client, under data/<bundle>/. */
export function dataFolders(assets = 'assets'): Plugin {
  let output = '';
  return {
    name: 'data-folders',
    configResolved(config) {
      output = resolve(config.root, config.build.outDir, 'data');
    },
    transformIndexHtml: (html) =>
      html.replace(PRELOADED, (_, bundle, file) => `${bundle}/${stamped(folderOf(assets, bundle), file)}`),
    writeBundle() {
      for (const bundle of bundlesIn(assets)) {
        const target = join(output, bundle);
        mkdirSync(target, { recursive: true });
        if (existsSync(folderOf(assets, bundle)))
          cpSync(folderOf(assets, bundle), target, { recursive: true });
        writeFileSync(join(target, INDEX), stampedIndex(assets, bundle));
      }
      writeFileSync(join(output, 'resources', MANIFEST), JSON.stringify(manifest(assets)));
    },
  };
}

export const folderOf = (assets: string, bundle: string): string =>
  join(assets, bundle === 'resources' ? 'resources' : `bundles/${bundle}`, 'data');
const bundlesIn = (assets: string): string[] => ['resources', ...readdirSync(join(assets, 'bundles'))];

/**
 * The index of a bundle's data. The files that it names are stamped with their content, so that a browser asks for each
 * only once.
 */
export function stampedIndex(assets: string, bundle: string): string {
  const folder = folderOf(assets, bundle);
  const index = join(folder, INDEX);
  return existsSync(index)
    ? readFileSync(index, 'utf8').replace(NAMED, (file) => stamped(folder, file))
    : '{}';
}

const stamped = (folder: string, file: string): string =>
  file === INDEX ? file : `${file}?${digestOf(readFileSync(join(folder, file))).slice(0, 8)}`;

const digestOf = (content: Buffer): string => createHash('md5').update(content).digest('hex');

const version = (): unknown => JSON.parse(readFileSync('package.json', 'utf8')).version;

/** What an update compares with the server's newer one. */
export function manifest(assets: string) {
  const files: Record<string, { digest: string; size: number }> = {};
  for (const bundle of bundlesIn(assets)) {
    const folder = folderOf(assets, bundle);
    if (!existsSync(folder)) continue;
    for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
      const place = join(folder, file);
      if (!statSync(place).isFile()) continue;
      const content = file === INDEX ? Buffer.from(stampedIndex(assets, bundle)) : readFileSync(place);
      files[`data/${bundle}/${file}`] = { digest: digestOf(content), size: content.length };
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
