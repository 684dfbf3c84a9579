import type { BrowserContextOptions, Page } from 'playwright-core';
import { createServer, type Plugin, type ServerOptions, type ViteDevServer } from 'vite';
import { launchChromium } from './chromium';

const SIZE = { width: 1280, height: 720 };

export interface Pages {
  /** The address of the client's sources. */
  readonly address: string;
  /** An empty page, in which `import('/src/…')` loads the client's modules. Errors in it are collected. */
  blank(options?: BrowserContextOptions): Promise<Page>;
  close(): Promise<void>;
}

/**
 * Chromium before the client's sources, served as they are. Two at once need a cache each: filling it, they stand in
 * each other's way.
 */
export async function openPages(cache = 'pages'): Promise<Pages> {
  const server = await serveSources({ host: '127.0.0.1', port: 0 }, cache, blankPage);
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

/** Nothing reloads a page under test; the cache is apart from that of a running client. */
export const serveSources = (
  server: ServerOptions,
  cache = 'pages',
  ...plugins: Plugin[]
): Promise<ViteDevServer> =>
  createServer({
    server: { ...server, hmr: false, ws: false, watch: null },
    cacheDir: `node_modules/.vite-${cache}`,
    logLevel: 'warn',
    plugins,
  });

/** Runs a function of one of the client's modules in the page. */
export const callIn = <T>(
  page: Page,
  module: string,
  name: string,
  ...args: readonly unknown[]
): Promise<T> =>
  // as text, since Vite would rewrite the import
  page.evaluate<T>(`import('${module}').then((m) => m.${name}(...${JSON.stringify(args)}))`);

/** Only a page apart from all others gets an exact clock. */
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
