import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { bindings } from '#engine';
import { endRun } from '#src/engine/restart';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { refreshUser } from '#src/Game/client/model/user';
import { GameConfig } from '#src/GameConfig';
import { advance, until, useHeadless } from '#src/headless/testing';
import { createService } from '../../../../standin/service';
import { EventHelper } from '../global/event/EventHelper';
import { HearBeat } from './HearBeat';
import { NetHelper } from './NetHelper';

// The client's end and the service's, over real HTTP and a real socket.

let alerts: string[];
let requests: string[];

beforeEach(() => {
  alerts = [];
  requests = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation(({ content }) => alerts.push(content));
});

const [OPEN, CLOSED] = [1, 3];
const net = () => NetHelper.Instance;
const isOpen = () => net().getConnectState() === OPEN;

/** A guest whose socket is open. */
async function logIn() {
  const service = createService({ log: () => {}, onRequest: (name) => requests.push(name) });
  const server = await service.listen();
  endRun();
  useHeadless({ server });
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

const askRooms = () =>
  net().send(
    net().makeMsg(C2S.LOBBY_GET_ROOMS, { u: bindings.get('user.uid'), t: bindings.get('user.token') }),
  );

it.each([true, false])('logs in and asks, wrapped: %s', async (isEncryption) => {
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(isEncryption);
  await logIn();
  expect(await answerTo(S2C.LOBBY.LOBBY_GET_ROOMS, askRooms)).toMatchObject({ r_cls: {} });
});

it('finds back after the plug was pulled, and sends what waited once', async () => {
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
  expect(alerts).toEqual([]);
});

it('gives up when the plug stays out, and says so once', async () => {
  const service = await logIn();
  service.unplug();
  for (let attempt = 0; attempt < 20; attempt++) {
    await until(() => net().getConnectState() === CLOSED);
    advance(5.1);
  }
  expect(alerts).toEqual(['Please check your network']);
});
