import { createHash } from 'node:crypto';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createService, type Service } from '../service';

let service: Service;
let address: string;

beforeEach(async () => {
  service = createService({ log: () => {} });
  address = await service.listen();
});
afterEach(() => service.close());

const updateAddress = async (): Promise<string> => {
  const body = JSON.stringify({ m: 'Server', f: 'channel_service', d: {} });
  const response = await fetch(`${address}/config`, { method: 'POST', body });
  return JSON.parse(await response.text()).d.silent_update_url;
};

test('phones are offered an update when it is ordered, and every file has its digest', async () => {
  expect(await updateAddress()).toBe('');
  await fetch(`${address}/standin/update`, { method: 'POST', body: '{"version":"1.0.1"}' });
  const start = await updateAddress();

  const load = async (file: string) => Buffer.from(await (await fetch(start + file)).arrayBuffer());
  const { version, files } = JSON.parse(String(await load('project.manifest')));
  expect([version, JSON.parse(String(await load('version.manifest')))]).toEqual(['1.0.1', { version }]);
  for (const file of ['data/resources/notes.txt', 'data/resources/index.json']) {
    const content = await load(file);
    const digest = createHash('md5').update(content).digest('hex');
    expect(files[file]).toEqual({ digest, size: content.length });
  }
});
