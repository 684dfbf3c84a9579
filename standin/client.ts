import { existsSync } from 'node:fs';
import type { Server } from 'node:http';
import { join, relative } from 'node:path';
import { createServer } from 'vite';
import { decode, deliver, LASTING } from './http';
import type { ClientFiles, ServiceOptions } from './service';
import { file } from './sites/files';
import { json } from './sites/site';

/** Serves the client from its sources, built on request; `onChange` gets the path of each changed file. */
export async function clientFromSources(
  server: Server,
  onChange: (file: string) => void,
): Promise<ClientFiles> {
  const vite = await createServer({
    server: { middlewareMode: true, hmr: { server } },
    plugins: [
      {
        name: 'changes',
        // A change shows when the page is loaded again: nobody loses a game in play.
        hotUpdate: () => [],
        // Watched from in here, because a change of Vite's settings replaces the watcher.
        configureServer({ config, watcher }) {
          watcher.on('all', (_, file) => onChange(relative(config.root, file)));
        },
      },
    ],
  });
  // Read anew each time: a change of Vite's settings replaces them.
  return (request, response) => vite.middlewares(request, response);
}

/** Files with a hash in their name, whose content never changes. */
const HASHED = /^\/assets\/.+-[\w-]{8}\.\w+$/;

/** The packaged client from the folder that the build wrote. */
export function packagedClient(folder: string): Pick<ServiceOptions, 'client' | 'data'> {
  if (!existsSync(join(folder, 'index.html')))
    throw new Error(`There is no packaged client in "${folder}": npm run build makes one`);
  return {
    async client(request, response) {
      const [path = ''] = (request.url ?? '').split('?');
      const found = await file(folder, path === '/' ? 'index.html' : decode(path));
      const keeping = HASHED.test(path) ? LASTING : 'no-cache';
      deliver(response, found ?? json({}, 404), { 'Cache-Control': found ? keeping : 'no-store' });
    },
    data: (path) => file(join(folder, 'data'), path),
  };
}
