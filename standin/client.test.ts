import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { packagedClient } from './client';
import { createService, type Service } from './service';

const SCRIPT = 'tell();'.repeat(100);

let folder: string;
let service: Service;
let address: string;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'dist-'));
  await mkdir(join(folder, 'assets'));
  for (const name of ['index.html', 'assets/start-a1B2_c-4.js', 'assets/ui.webp']) {
    await writeFile(join(folder, name), SCRIPT);
  }
  service = createService({ client: packagedClient(folder), log: () => {} });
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
])('brings %s packed as "%s", to be kept: %s', async (path, packing, keeping) => {
  const response = await fetch(address + path);
  const { headers } = response;
  expect([headers.get('content-encoding'), headers.get('cache-control')]).toEqual([packing, keeping]);
  expect(await response.text()).toBe(SCRIPT);
});

test('lets browsers ask again for a file that is missing', async () => {
  const { status, headers } = await fetch(`${address}/assets/next-a1B2_c-4.js`);
  expect([status, headers.get('cache-control')]).toEqual([404, 'no-store']);
});
