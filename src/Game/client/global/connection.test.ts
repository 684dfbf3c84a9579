import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { bindings, find, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { Waiting } from '#src/Game/client/component/pop/Waiting';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { refreshUser } from '#src/Game/client/model/user';
import { GameConfig } from '#src/GameConfig';
import { advance, startClient, tap, until } from '#src/headless/testing';
import { createService } from '../../../../standin/service';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { HearBeat } from '../../fromework/net/HearBeat';
import { NetHelper } from '../../fromework/net/NetHelper';
import { NetHttp } from '../../fromework/net/NetHttp';

// Client and service together, over real HTTP and a real socket.

let requests: string[];

beforeEach(() => {
  requests = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

const [OPEN, CLOSED] = [1, 3];
const net = () => NetHelper.Instance;
const isOpen = () => net().getConnectState() === OPEN;

/** Starts both, logs a guest in, and waits until the socket is open. */
async function logIn() {
  const service = createService({ log: () => {}, onRequest: (name) => requests.push(name) });
  const server = await service.listen();
  endRun();
  await startClient({ server, scene: 'Gallery' });
  onTestFinished(async () => {
    endRun();
    await service.close();
  });
  HearBeat.Instance.intervalTime = 15_000;
  net().HttpUrl = '/login';
  net().WebSocketUrl = '/socket';
  const user = await answerTo(S2C.USER.LOGIN_GUEST, () => {
    net().sendHttp(net().makeMsg(C2S.USER_LOGIN_GUEST, { imei: 'phone' }));
  });
  refreshUser(user);
  net().connect();
  await until(isOpen);
  return service;
}

async function answerTo(name: string, ask: () => void): Promise<unknown> {
  let answer: { data: unknown } | undefined;
  EventHelper.Instance.Net.bind(name, ({ detail }) => {
    answer = { data: detail };
  });
  ask();
  await until(() => answer !== undefined);
  return answer?.data;
}

const alerts = () => find('Canvas/TopLayer')?.children.flatMap((node) => node.get(Alert) ?? []) ?? [];

const askRooms = () =>
  net().send(
    net().makeMsg(C2S.LOBBY_GET_ROOMS, { u: bindings.get('user.uid'), t: bindings.get('user.token') }),
  );

it.each([true, false])('logs in and gets an answer, with wrapped messages: %s', async (isEncryption) => {
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(isEncryption);
  await logIn();
  expect(await answerTo(S2C.LOBBY.LOBBY_GET_ROOMS, askRooms)).toMatchObject({ r_cls: {} });
});

it('reconnects after an outage, and sends a waiting request once', async () => {
  const service = await logIn();
  service.unplug();
  await until(() => !isOpen());
  askRooms();
  service.plug();
  await until(isOpen);
  await until(() => requests.includes('Lobby.get_rooms'));
  advance(20);
  await until(() => requests.includes('Hb.hb'));
  expect(requests.filter((name) => name === 'Lobby.get_rooms')).toHaveLength(1);
  expect(alerts()).toEqual([]);
});

it('shows an alert for as long as an outage lasts, and again for the next one', async () => {
  const service = await logIn();
  for (let outage = 0; outage < 2; outage++) {
    service.unplug();
    NetHttp.Instance.get('/login');
    await until(() => alerts().length > 0);
    service.plug();
    await until(() => alerts().length === 0 && isOpen());
  }
});

it('lets the player restart from the alert while it goes on connecting', async () => {
  const service = await logIn();
  NetHttp.Instance.get('/login');
  service.unplug();
  await until(() => alerts().length > 0);
  const old = scenes.current;
  const indicator = () => old.getBelow(Waiting);
  await until(() => indicator()?.Panel.active === true);
  const [alert] = alerts();
  advance(0.5);
  if (alert) tap(alert.RightButton);
  await until(() => scenes.current !== old);
});

it.each(['RightButton', 'BackButton'] as const)(
  'gives up if the outage goes on, says so once, and restarts by %s',
  async (way) => {
    const service = await logIn();
    service.unplug();
    for (let attempt = 0; attempt < 20; attempt++) {
      await until(() => net().getConnectState() === CLOSED);
      advance(5.1);
    }
    await until(() => alerts().length > 0);
    advance(1);
    const [alert, ...more] = alerts();
    expect([alert?.Content.text, more]).toEqual(['Please check your network', []]);
    const old = scenes.current;
    if (alert) tap(alert[way]);
    await until(() => scenes.current !== old);
    expect([scenes.current.name, alerts()]).toEqual(['Entry', []]);
  },
);
