import { beforeEach, expect, it, vi } from 'vitest';
import { assets } from '#engine';
import { advance, settled, useHeadless } from '#src/headless/testing';
import { ConfigHelper } from './ConfigHelper';

const tables: Record<string, unknown> = {
  fontcolor: [
    { id: 'BG', color: '#590909' },
    { id: 'NONE', color: '' },
    { id: 'BG', color: '#580000' },
  ],
  lobbybutton: [{ id: 16, event: 'month', dot: 0 }],
};
const index = { tables: { 'config/fontcolor': 'fontcolor', 'config/lobbybutton': 'lobbybutton' } };
let warnings: string[];

beforeEach(() => {
  assets.forget();
  warnings = [];
  vi.spyOn(console, 'warn').mockImplementation((line) => void warnings.push(line));
  const device = useHeadless({ now: 1_000_000_400 });
  device.content.read = async (_, file) => {
    const found = file === 'index.json' ? index : tables[file];
    if (!found) throw new Error(`no file "${file}"`);
    return JSON.stringify(found);
  };
});

it('finds the last row whose first field has the same value and type, and names what is missing', async () => {
  const config = new ConfigHelper();
  const completed = vi.fn();
  config.loadAllConfig('config', undefined, completed);
  await settled();
  expect([completed.mock.calls.length, config.getConfigCount()]).toEqual([1, 2]);
  expect([
    config.getValue('fontcolor', 'BG', 'color'),
    config.getLine('lobbybutton', 16)?.event,
    config.getLine('lobbybutton', '16'),
    config.getValue('lobbybutton', 16, 'dot'),
    config.getValue('fontcolor', 'NONE', 'color'),
    config.getValue('nothing', 'BG', 'color'),
  ]).toEqual(['#580000', 'month', null, null, null, null]);
  expect(warnings).toEqual([
    '[ERROR]:lobbybutton at line:16 is invalid!',
    '[ERROR]:lobbybutton at line:16on key:dot is invalid!',
    '[ERROR]:fontcolor at line:NONEon key:color is invalid!',
    '[ERROR]:nothing is not exist!',
  ]);
  config.release();
  expect(config.getConfigCount()).toBe(0);
});

it('never completes without all tables', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(tables, 'fontcolor', 'get').mockReturnValue(undefined);
  const config = new ConfigHelper();
  const completed = vi.fn();
  config.loadAllConfig('config', undefined, completed);
  await settled();
  expect([completed.mock.calls.length, config.getConfigCount()]).toEqual([0, 0]);
});

it('uses the time of the device until the server has sent its own', () => {
  const config = new ConfigHelper();
  advance(2);
  expect(config.serviceTime).toBe(1_000_002_000);
  config.serviceTime = 5000;
  advance(90);
  expect(config.serviceTime).toBeCloseTo(5_090_000, -1);
});
