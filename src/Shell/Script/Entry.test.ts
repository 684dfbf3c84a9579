import { beforeEach, expect, test, vi } from 'vitest';
import { packaged } from '#assets/index';
import { app, assets, find, scenes } from '#engine';
import { MemoryFiles } from '#src/engine/memoryFiles';
import { endRun } from '#src/engine/restart';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { UpdateModel } from '#src/Game/client/model/UpdateModel';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { readJson, uncodeMsg } from '#src/Game/fromework/net/NetUtils';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, tap, useHeadless } from '#src/headless/testing';
import { Phone } from '#src/phone/phone';
import { Entry } from './Entry';

let device: HeadlessPorts;
let phone: Phone;

beforeEach(() => {
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockReturnValue();
});

/** Starts on a phone that doesn't say where the app was installed from. */
async function start(medium?: string, copied = '', country = 405): Promise<Entry> {
  endRun();
  phone = new Phone({ system: 'android', files: new MemoryFiles(), id: 'phone-1', referrer: null });
  device = useHeadless({ system: 'android', country, native: phone });
  if (medium) device.store.set('UTM_MEDIUM', medium);
  device.clip = copied;
  assets.use(packaged);
  assets.openScene('Entry');
  await settled();
  const entry = scenes.current.getBelow(Entry);
  if (!entry) throw new Error('no gate');
  return entry;
}

const asked = () =>
  device.http.sent.map(({ request }) => {
    const message = uncodeMsg(readJson(request.body ?? ''));
    return isRecord(message) && isRecord(message.d) ? message.d : {};
  });
const mediums = () => asked().map(({ ad_type, adjust_type }) => [ad_type, adjust_type]);

async function answer(data: object): Promise<void> {
  device.http.last().reply({ m: 'Server', f: 'channel_service', d: data });
  await settled();
  advance(0.5);
}
const alert = () => find('Canvas/TopLayer')?.getBelow(Alert);
const press = (button: 'LeftButton' | 'RightButton') => {
  const node = alert()?.[button];
  if (node) tap(node);
  advance(0.5);
};

test('asks for the configuration at once if the advertising medium is stored, and only once', async () => {
  await start('cpc');
  phone.fire('onGoogleReferrerGetArgs', 'organic');
  advance(5);
  expect(mediums()).toEqual([['cpc', 'cpc']]);
});

test('asks for the configuration as soon as the phone knows the referrer', async () => {
  const { Loading } = await start();
  advance(2);
  phone.fire('onGoogleReferrerGetArgs', 'organic');
  advance(5);
  expect([mediums(), Loading.active]).toEqual([[['organic', 'organic']], false]);
});

test('shows a bar when the phone names no referrer, and asks for the configuration when it is full', async () => {
  const { Loading, Bar, lab } = await start();
  advance(2.4);
  expect(Loading.active).toBe(false);
  advance(0.35);
  expect([Loading.active, mediums()]).toEqual([true, []]);
  expect(lab.text).toMatch(/^LOAD GAME RESOURCES [4-6]\d%$/);
  advance(0.5);
  expect([Loading.active, Bar.width, lab.text]).toEqual([false, 1197, 'LOAD GAME RESOURCES 100%']);
  expect(mediums()).toEqual([['', '']]);
});

test.each([
  ['', '0'],
  ['see you there', null],
  ['https://x.in/?a=1&CODE=77%20b&c=2', '77 b'],
  ['code=100%', '100%'],
])('reads the invitation in "%s"', async (copied, inviter) => {
  await start('cpc', copied);
  expect(asked()[0]).toMatchObject({ invite_uid: inviter, useless: expect.stringMatching(/^\d{2,50}$/) });
});

test('the player can ask again when no configuration comes', async () => {
  await start('cpc');
  device.http.last().reply('', 500);
  await settled();
  advance(0.5);
  press('RightButton');
  device.http.last().reply({ m: 'System', f: 'err', d: { c: 507 } });
  await settled();
  advance(0.5);
  press('RightButton');
  expect(mediums()).toHaveLength(3);
  await answer({});
  expect(scenes.current.getBelow(Entry)).toBeNull();
});

test('goes on by itself once the network is back', async () => {
  await start('cpc');
  for (let second = 0; second < 60; second++) {
    for (const request of device.http.sent) if (request.open) request.fail();
    await settled();
    advance(1);
  }
  const alerts = find('Canvas/TopLayer')
    ?.getAll(Alert)
    .map(({ Content }) => Content.text);
  expect(alerts).toEqual([expect.stringMatching(/check your network/)]);
  advance(31);
  await answer({});
  expect([alert(), scenes.current.getBelow(Entry)]).toEqual([null, null]);
});

test('asks again for texts that did not come', async () => {
  vi.spyOn(ConfigHelper.prototype, 'loadAllConfig').mockImplementationOnce(() => {});
  await start('cpc');
  expect(mediums()).toEqual([]);
  advance(10.1);
  await settled();
  expect(mediums()).toEqual([['cpc', 'cpc']]);
});

test('tells the player of a missing configuration only when the texts have loaded', async () => {
  let load = () => {};
  vi.spyOn(ConfigHelper.prototype, 'loadAllConfig').mockImplementationOnce((...asked) => {
    load = () => ConfigHelper.Instance.loadAllConfig(...asked);
  });
  await start();
  phone.fire('onGoogleReferrerGetArgs', 'organic');
  device.http.last().reply('', 500);
  await settled();
  expect(alert()).toBeNull();
  load();
  await settled();
  advance(0.5);
  expect(alert()?.Content.text).toMatch(/check your network/);
});

test('a new version waits in the store: the player may decline it unless it is forced', async () => {
  const store = { show: 1, tips: 'New tables!', url: 'https://store.in/app' };
  await start('cpc');
  await answer({ store: { ...store, force: 1 } });
  press('LeftButton');
  press('RightButton');
  expect([device.openedUrls, alert()?.Content.text]).toEqual([['https://store.in/app'], 'New tables!']);

  await start('cpc');
  await answer({ store: { ...store, force: 0 } });
  expect(scenes.current.getBelow(Entry)).not.toBeNull();
  press('LeftButton');
  expect([alert(), scenes.current.getBelow(Entry)]).toEqual([null, null]);
});

test('asks the player to restart when files are missing because of a new version', async () => {
  await start('cpc');
  await answer({});
  for (const _ of ['a picture', 'a sound']) app.emit('replaced', undefined);
  await settled();
  advance(0.5);
  expect([scenes.current.name, alert()?.Content.text]).toEqual([
    'Login',
    expect.stringMatching(/new version/),
  ]);
  press('RightButton');
  await settled();
  expect(scenes.current.name).toBe('Entry');
});

test('takes its settings from the configuration that the service sends', async () => {
  await start('cpc');
  const addresses = { web_url: '/w', gate_url: '/g', gm_url: '/c' };
  await answer({ ...addresses, switch: { spread: '1' }, spread_h5: 'https://x.in/?spread_source=77' });
  const { HttpServerUrl, WebSocketUrl, WalletUrl, ServiceUrl, isShowReferAndEarn, shareChannel, func_level } =
    GlobalValue.getInstance();
  expect([HttpServerUrl, WebSocketUrl, WalletUrl, ServiceUrl]).toEqual(['/w', '/g', '/c', '']);
  expect([isShowReferAndEarn, shareChannel, func_level]).toEqual([true, '77', 1]);
  UpdateModel.Instance.clear();
  expect([UpdateModel.Instance.updateVersion, UpdateModel.Instance.serverConfig]).toEqual(['', undefined]);
});

test.each([
  [405, {}, 'Login'],
  [310, {}, 'First'],
  [310, { in_white_list: 1 }, 'Login'],
])('from country %d with %o it opens %s', async (country, config, scene) => {
  await start('cpc', '', country);
  await answer(config);
  expect(scenes.current.name).toBe(scene);
});
