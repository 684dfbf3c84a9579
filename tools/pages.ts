import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { createServer, type Plugin, type ServerOptions, type ViteDevServer } from 'vite';
import { dependencies } from '../package.json';
import { launchChromium } from './chromium';

const SIZE = { width: 1280, height: 720 };

export interface Pages {
  /** The address of the client's sources. */
  readonly address: string;
  /** An empty page, in which `import('/src/…')` loads the client's modules. Errors in it are collected. */
  blank(options?: BrowserContextOptions): Promise<Page>;
  close(): Promise<void>;
}

/** Chromium, and a server for the client's sources. */
export async function openPages(): Promise<Pages> {
  const server = await serveSources({ host: '127.0.0.1', port: 0 }, blankPage);
  const [browser] = await Promise.all([launchChromium(), server.listen()]);
  const address = server.resolvedUrls?.local[0] ?? '';
  return {
    address,
    async blank(options) {
      const page = await browser.newPage({ viewport: SIZE, ...options });
      page.on('pageerror', (error) => console.error(error));
      await page.goto(`${address}blank`);
      return page;
    },
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

/**
 * Serves the client's sources. Nothing reloads a page under test. Each server has a cache of its own while it
 * runs: two that start with the same one delete each other's files.
 */
export function serveSources(server: ServerOptions, ...plugins: Plugin[]): Promise<ViteDevServer> {
  const cacheDir = mkdtempSync(join(tmpdir(), 'pages-'));
  const tidyUp: Plugin = {
    name: 'tidy-up',
    closeBundle: () => rmSync(cacheDir, { recursive: true, force: true }),
  };
  return createServer({
    server: { ...server, hmr: false, ws: false, watch: null },
    cacheDir,
    // finding out which ones the sources use takes longer than packing all
    optimizeDeps: { include: Object.keys(dependencies), noDiscovery: true },
    logLevel: 'warn',
    plugins: [...plugins, tidyUp],
  });
}

/** Runs a function of one of the client's modules in the page. */
export const callIn = <T>(
  page: Page,
  module: string,
  name: string,
  ...args: readonly unknown[]
): Promise<T> =>
  // as text, since Vite would rewrite the import
  page.evaluate<T>(`import('${module}').then((m) => m.${name}(...${JSON.stringify(args)}))`);

/** Browsers give an exact clock only to pages that are isolated from all others. */
const HEADERS = {
  'Content-Type': 'text/html',
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'require-corp',
};

const blankPage: Plugin = {
  name: 'blank-page',
  configureServer(server) {
    server.middlewares.use('/blank', (_, response) => {
      response.writeHead(200, HEADERS).end('<!doctype html><link rel="icon" href="data:,">');
    });
  },
};
