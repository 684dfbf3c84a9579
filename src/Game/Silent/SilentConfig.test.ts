import { md5 } from 'js-md5';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, Label, node, ports, scenes, usePorts } from '#engine';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, tap, until, useHeadless } from '#src/headless/testing';
import { startPhone } from '#src/phone/start';
import { S2C } from '../client/global/enum/net/S2C';
import { UpdateModel } from '../client/model/UpdateModel';
import { EventHelper } from '../fromework/global/event/EventHelper';
import { ConfigHelper } from '../fromework/helper/ConfigHelper';
import { UIHelper } from '../fromework/helper/UIHelper';
import { SilentConfig } from './SilentConfig';
import { UpdateNotice } from './UpdateNotice';
import { versionCompareHandle } from './versionCompareHandle';

const SERVER = 'https://update/';
const FILE = 'data/resources/news.txt';

let device: HeadlessPorts;
let asked: string[];
/** What the update server has. */
let remote: { version: string; content: string; digest: string };

const manifest = (version: string, digest?: string) => ({
  version,
  packageUrl: '',
  remoteManifestUrl: '',
  remoteVersionUrl: '',
  files: digest ? { [FILE]: { digest, size: 2_621_440 } } : {},
});
const offer = (version: string, content = `news of ${version}`) => {
  remote = { version, content, digest: md5(content) };
};
const downloads = () => asked.filter((url) => url === SERVER + FILE).length;

/** Starts the client again on the same phone, up to the scene. */
async function start(scene = 'Lobby', notice?: object, address = SERVER): Promise<void> {
  endRun();
  const { store, files, http, content } = device;
  usePorts({
    ...device,
    ...startPhone({ system: 'android', store, files, http, content, referrer: null, random: () => 0 }),
  });
  assets.use(packaged);
  await new Promise<void>((done) => {
    ConfigHelper.Instance.loadAllConfig('config', undefined, done);
  });
  UpdateModel.Instance.Init();
  const { Net } = EventHelper.Instance;
  Net.emit(S2C.SERVER.CONFIG, { silent_update_url: address, is_hot_update: notice ? 1 : 0 });
  if (notice) Net.emit(S2C.SERVER.HOT_UPDATE, notice);
  enter(scene);
}

function enter(scene: string): void {
  const top = node('TopLayer', { width: 1280, height: 720 });
  scenes.run(scene, () => node('Canvas', {}, top));
  UIHelper.Instance.setLayers(node(''), node(''), top);
  SilentConfig.getInstance().StartUpFunc('project.manifest');
  SilentConfig.getInstance().HotUpdateFinish();
}

const shown = (name: string) => scenes.current.names().get(name);
const appears = (name: string) => until(() => shown(name) !== undefined);
/** Waits long enough for anything that might still come. */
const wait = async () => {
  let frames = 0;
  await until(() => frames++ > 30);
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  device = useHeadless();
  asked = [];
  const { read } = device.content;
  device.content.read = async (bundle, file, base) =>
    file === 'project.manifest' ? JSON.stringify(manifest('1.0.2')) : read(bundle, file, base);
  device.http.answer = ({ url }) => {
    asked.push(url);
    if (url === SERVER + FILE) return remote.content;
    return url.startsWith(SERVER) ? manifest(remote.version, remote.digest) : null;
  };
  offer('1.0.10');
});

test('an update comes while the player plays, is announced in the lobby, and works after the restart', async () => {
  await start('Game');
  await until(() => device.files.exists(`remoteAssets/${FILE}`));
  await wait();
  expect([UpdateModel.Instance.updateVersion, shown('restart')]).toEqual(['1.0.2', undefined]);
  expect(device.store.get('HotUpdateSearchPaths')).toBeNull();

  enter('Lobby');
  await appears('restart');
  expect(device.store.get('HotUpdateSearchPaths')).toBe('["files/remoteAssets/"]');
  const before = SilentConfig.getInstance();
  tap(shown('restart')!);
  await until(() => SilentConfig.getInstance() !== before);

  await start();
  expect(await ports().content.read('resources', 'news.txt', '')).toBe('news of 1.0.10');
  await wait();
  expect([UpdateModel.Instance.updateVersion, shown('restart')]).toEqual(['1.0.10', undefined]);
  expect(downloads()).toBe(1);
});

test('an update that was complete when the app was closed is announced by the next start', async () => {
  await start('Game');
  await until(() => device.files.exists(`remoteAssets/${FILE}`));
  await start();
  await appears('restart');
  expect([device.store.get('HotUpdateSearchPaths'), downloads()]).toEqual(['["files/remoteAssets/"]', 1]);
});

test('the stored manifest takes over the address of the update server, and keeps the rest', async () => {
  offer('1.0.2');
  const stored = () => JSON.parse(device.files.readText('remoteAssets/project.manifest') ?? '');
  await start();
  await wait();
  const { files } = stored();
  device.files.write(
    'remoteAssets/project.manifest',
    JSON.stringify({ ...stored(), packageUrl: 'old', files }),
  );
  await start();
  await wait();
  expect(stored()).toEqual({
    ...manifest('1.0.2'),
    packageUrl: SERVER,
    remoteManifestUrl: `${SERVER}project.manifest`,
    remoteVersionUrl: `${SERVER}version.manifest`,
  });
  expect(device.store.get('appHotUpdateUrl')).toBe(SERVER);
  expect([asked.length, shown('restart')]).toEqual([2, undefined]);
});

const notice = {
  hot_update_type: 1,
  notice_title: 'New games',
  reward: { 4: 5, 1: 10 },
  notice_list: [
    { title: 'Ludo', content: ['Faster', 'Prettier'] },
    { title: 'Rummy', content: [] },
  ],
};

test('the player reads what an update brings, and may put it off for this run', async () => {
  await start('Lobby', notice);
  await appears('UpdateNotice');
  const ui = shown('UpdateNotice')!.get(UpdateNotice)!;
  const texts = ui.ScrollContent.children.map((section) =>
    section.children.filter(({ active }) => active).map((line) => line.get(Label)?.text),
  );
  expect([ui.Title.text, ui.Content.text, texts]).toEqual([
    'New games',
    'This update is 2.50MB. After the update you get: 10Cash & 5Bonus',
    [['Ludo', 'Faster', 'Prettier'], ['Rummy']],
  ]);
  advance(0.2);
  tap(ui.LeftButton);
  await wait();
  expect([shown('UpdateNotice'), UpdateModel.Instance.isJumpHotUpdate, downloads()]).toEqual([
    undefined,
    true,
    0,
  ]);

  // what the lobby stores when the player wants the update after all
  device.store.set('isUpdateInLobby', 'true');
  await start('Lobby', notice);
  await appears('restart');
  expect(device.store.get('isUpdateInLobby')).toBe('false');
});

test('a required update can only be begun', async () => {
  await start('Lobby', { hot_update_type: 2 });
  await appears('UpdateNotice');
  const ui = shown('UpdateNotice')!.get(UpdateNotice)!;
  expect([ui.LeftButton, ui.CloseButton.node].map(({ active }) => active)).toEqual([false, false]);
  expect(ui.Content.text).toBe('This update is 2.50MB. After the update you get more rewards!');
  advance(0.2);
  tap(ui.RightButton);
  await appears('restart');
});

test('a broken download is tried five times; then the player may have it checked again', async () => {
  remote.content = 'something else';
  await start('Game');
  await appears('Alert');
  expect([downloads(), device.files.exists(`remoteAssets/${FILE}`)]).toEqual([5, false]);
  remote.content = 'news of 1.0.10';
  advance(0.2);
  tap(shown('RightButton')!);
  await until(() => device.files.exists(`remoteAssets/${FILE}`));
});

test('asks the player to try again if the manifest on the update server cannot be read', async () => {
  device.http.answer = () => 'no manifest';
  await start();
  await appears('Alert');
});

test('without a phone or an address there is no update', async () => {
  await start('Lobby', undefined, '');
  await wait();
  expect([asked, UpdateModel.Instance.updateVersion]).toEqual([[], '1.0.2']);
  endRun();
  usePorts(device);
  enter('Lobby');
  await wait();
  expect([asked, UpdateModel.Instance.updateVersion]).toEqual([[], '1.0.0']);
});

it.each([
  ['1.0.2', '1.0.10', -8],
  ['1.2', '1.2.0', -1],
  ['1.2.0', '1.2', 0],
  ['1.3', '1.2.9', 1],
])('compares %s with %s', (local, other, result) => {
  expect(versionCompareHandle(local, other)).toBe(result);
});
