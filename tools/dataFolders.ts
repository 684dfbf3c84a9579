import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const INDEX = 'index.json';
/** Beside the index of "resources". */
export const MANIFEST = 'project.manifest';

/** Puts the data half of each asset bundle into the packaged client, under data/<bundle>/. */
export function dataFolders(assets = 'assets'): Plugin {
  let output = '';
  return {
    name: 'data-folders',
    configResolved(config) {
      output = resolve(config.root, config.build.outDir, 'data');
    },
    writeBundle() {
      for (const bundle of bundlesIn(assets)) {
        const target = join(output, bundle);
        mkdirSync(target, { recursive: true });
        if (existsSync(folderOf(assets, bundle)))
          cpSync(folderOf(assets, bundle), target, { recursive: true });
        if (!existsSync(join(target, INDEX))) writeFileSync(join(target, INDEX), '{}');
      }
      writeFileSync(join(output, 'resources', MANIFEST), JSON.stringify(manifest(assets)));
    },
  };
}

export const folderOf = (assets: string, bundle: string): string =>
  join(assets, bundle === 'resources' ? 'resources' : `bundles/${bundle}`, 'data');
const bundlesIn = (assets: string): string[] => ['resources', ...readdirSync(join(assets, 'bundles'))];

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
      const content = readFileSync(place);
      const digest = createHash('md5').update(content).digest('hex');
      files[`data/${bundle}/${file}`] = { digest, size: content.length };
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
