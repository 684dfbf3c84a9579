import { existsSync } from 'node:fs';
import { loadEnv, type Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import { dataFolders } from './tools/dataFolders.ts';
import { readDeployment, TRIAL } from './tools/deployment.ts';
import { LongestFirst } from './tools/longestFirst.ts';
import { pageLogo } from './tools/pageLogo.ts';
import { prefabChunks } from './tools/prefabChunks.ts';

/** What the start needs comes in one file: dozens would each cost a round trip over a slow line. */
const START = /assets\/scenes\/(Entry|Login)\.scene\.ts$|^virtual:prefabs\/start$/;

/** PixiJS brings its own format of atlases along, used or not. */
const noSpritesheets: Plugin = {
  name: 'no-spritesheets',
  transform: { filter: { id: /pixi\.js\/lib\/spritesheet\/init/ }, handler: () => '' },
};

const LOADER = '/src/browser/code.ts';

/** The client's own way to load code takes the place of Vite's. */
const codeLoader: Plugin = {
  name: 'code-loader',
  apply: 'build',
  transform: {
    filter: { id: /vite\/preload-helper/ },
    handler: () => `export { loadCode as __vitePreload } from '${LOADER}'`,
  },
  generateBundle(_, bundle) {
    const isIn = Object.values(bundle).some(
      (file) => 'moduleIds' in file && file.moduleIds.some((id) => id.endsWith(LOADER)),
    );
    if (!isIn) this.error('Vite loads code in another way now');
  },
};

export default defineConfig(({ mode }) => ({
  // tests, tools and the client from its sources play with the stand-in
  define: mode === 'production' ? packagedFor(settings(mode)) : {},
  plugins: [prefabChunks(), dataFolders(), pageLogo(), noSpritesheets, codeLoader],
  build: {
    target: 'es2022',
    // it would only run when all that it loads ahead is already there
    modulePreload: { polyfill: false },
    outDir: mode === 'production' ? 'dist' : TRIAL,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // so that pieces that only later screens use are loaded with those
      treeshake: { moduleSideEffects: [{ test: /src.kit/, sideEffects: false }] },
      output: { codeSplitting: { groups: [{ name: 'start', test: START }] } },
    },
  },
  test: {
    restoreMocks: true,
    // some tests load the whole client, on machines that are busy
    testTimeout: 60_000,
    hookTimeout: 60_000,
    sequence: { sequencer: LongestFirst },
    reporters: ['default', './tools/closingLine.ts'],
    projects: [
      {
        extends: true,
        test: {
          name: 'headless',
          include: ['{src,assets,standin,tools}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts', 'node_modules'],
          environment: 'node',
          setupFiles: 'src/headless/setup.ts',
          isolate: false,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['{src,tools}/**/*.browser.test.ts'],
          globalSetup: 'tools/chromium.ts',
          hookTimeout: 120_000,
        },
      },
    ],
  },
}));

/** Reads them as Node does: Vite would take a "$" in one for the beginning of a variable. */
function settings(mode: string): Record<string, string> {
  if (existsSync('.env')) process.loadEnvFile();
  return loadEnv(mode, process.cwd(), 'MORVELLE_');
}

function packagedFor(environment: Record<string, string>) {
  const deployment = readDeployment(environment);
  return deployment ? { 'import.meta.env.DEPLOYMENT': JSON.stringify(deployment) } : {};
}
