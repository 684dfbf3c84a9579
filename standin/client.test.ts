import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { packagedClient } from './client';
import { createService, type Service } from './service';

const SCRIPT = 'tell();'.repeat(100);
/** Only the packaged client has a file of this name, not the sources. */
const PICTURE = 'data/resources/ui-00000000.webp';

let folder: string;
let service: Service;
let address: string;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'dist-'));
  await mkdir(join(folder, 'assets'));
  await mkdir(join(folder, 'data/resources'), { recursive: true });
  for (const name of ['index.html', 'assets/start-a1B2_c-4.js', 'assets/ui.webp', PICTURE]) {
    await writeFile(join(folder, name), SCRIPT);
  }
  service = createService({ ...packagedClient(folder), log: () => {} });
  address = await service.listen();
});
afterAll(async () => {
  await service.close();
  await rm(folder, { recursive: true });
});

test.each([
  ['/', 'gzip', 'no-cache'],
  ['/assets/start-a1B2_c-4.js', 'gzip', 'public, max-age=31536000, immutable'],
  ['/assets/ui.webp', null, 'no-cache'],
  [`/${PICTURE}`, null, 'public, max-age=31536000, immutable'],
])('serves %s packed as "%s", with the caching rule "%s"', async (path, packing, keeping) => {
  const response = await fetch(address + path);
  const { headers } = response;
  expect([headers.get('content-encoding'), headers.get('cache-control')]).toEqual([packing, keeping]);
  expect(await response.text()).toBe(SCRIPT);
});

test('refuses a folder without a client, and names it', () => {
  const empty = join(folder, 'assets');
  expect(() => packagedClient(empty)).toThrow(`no packaged client in "${empty}"`);
});

test('lets browsers ask again for a file that is missing', async () => {
  const { status, headers } = await fetch(`${address}/assets/next-a1B2_c-4.js`);
  expect([status, headers.get('cache-control')]).toEqual([404, 'no-store']);
});
