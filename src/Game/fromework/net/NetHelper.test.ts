import { beforeEach, describe, expect, it, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, reported, settled, useHeadless } from '#src/headless/testing';
import { game } from '../game';
import { EventHelper } from '../global/event/EventHelper';
import { HEARTBEAT } from '../names';
import { HearBeat } from './HearBeat';
import { NetHelper } from './NetHelper';
import { NetHttp } from './NetHttp';
import { NetState } from './NetState';
import * as NetUtils from './NetUtils';

let ports: HeadlessPorts;
/** What the player sees while waiting: the delay and the text. */
let waiting: string | null;
let alerts: number;
let lines: string;

beforeEach(() => {
  endRun();
  ports = useHeadless();
  waiting = null;
  alerts = 0;
  lines = '';
  vi.spyOn(game(), 'showWaiting').mockImplementation((delay, text) => {
    waiting = `${delay} ${text}`;
  });
  vi.spyOn(game(), 'hideWaiting').mockImplementation(() => {
    waiting = null;
  });
  vi.spyOn(game(), 'showNetworkAlert').mockImplementation(() => void alerts++);
  vi.spyOn(game(), 'endNetworkAlert').mockReturnValue();
  for (const kind of ['log', 'error', 'warn'] as const) {
    vi.spyOn(console, kind).mockImplementation((...parts) => {
      lines += `${parts.map((part) => JSON.stringify(part)).join()}\n`;
    });
  }
  HearBeat.Instance.intervalTime = 15_000;
  NetHelper.Instance.WebSocketUrl = 'ws://game';
});

const net = () => NetHelper.Instance;
const ask = (f: string) => net().send({ m: 'Lobby', f, d: {} });
/** The actions that went out over the latest socket. */
const sent = () =>
  ports.sockets.last.sent.map((text) => Object(NetUtils.uncodeMsg(NetUtils.readJson(text))).f);

function heard(name: string): unknown[] {
  const payloads: unknown[] = [];
  EventHelper.Instance.Net.bind(name, (event) => payloads.push('detail' in event ? event.detail : 'none'));
  return payloads;
}

function connect(): void {
  net().connect();
  ports.sockets.last.accept();
}

describe('messages', () => {
  it('go out wrapped or plain, and come in either way', () => {
    connect();
    const rooms = net().makeMsg(['Lobby', 'get_rooms'], { u: 7 });
    const arrived = heard('S2C_Lobby_get_rooms');
    for (const isEncryption of [true, false]) {
      vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(isEncryption);
      net().send(rooms);
      const text = ports.sockets.last.sent.at(-1) ?? '';
      const readable = /get_rooms/.exec(text)?.[0];
      expect(readable).toBe(isEncryption ? undefined : 'get_rooms');
      ports.sockets.last.receive(text);
    }
    expect(arrived).toEqual([{ u: 7 }, { u: 7 }]);
  });

  it('never show a login, a one-time code or the end of a flight in the console', () => {
    vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(false);
    connect();
    const secret = {
      t: 'S1',
      token: 'S2',
      deep: { login_token: 'S3', cd: 'S4' },
      code: 'S5',
      flight_time: 'S6',
    };
    net().send({ m: 'User', f: 'bind_phone', d: secret });
    expect(ports.sockets.last.sent.at(-1)).toContain('S5');
    ports.sockets.last.receive({
      [GameConfig.encryptionKey]: Object(wrapped({ m: 'User', f: 'x', d: secret })),
    });
    expect(lines).toMatch(/\[\d+\]WS was sended:.*bind_phone/);
    expect(lines).not.toMatch(/S\d/);
  });

  it('of any kind hide the waiting indicator, even if they are broken or a listener fails', () => {
    connect();
    const beats = heard('S2C_Hb_x');
    EventHelper.Instance.Net.bind('S2C_Hb_x', () => {
      throw new Error('broken');
    });
    const key = GameConfig.encryptionKey;
    const odd = [
      '',
      'x',
      'null',
      '7',
      '[]',
      '{}',
      '{"m":"Hb"}',
      '{"m":{},"f":"x"}',
      `{"${key}":"?"}`,
      `{"${key}":{}}`,
    ];
    const frames = [...odd, { m: 'Hb', f: 'x', d: 0 }, { m: 'Hb', f: 'x', d: { a: 1 } }];
    for (const frame of [...frames, ...frames]) {
      ask('home');
      ports.sockets.last.receive(frame);
      expect(waiting, JSON.stringify(frame)).toBeNull();
    }
    expect(beats).toEqual(['none', { a: 1 }, 'none', { a: 1 }]);
    // the console names the usual reason for messages that can't be read
    expect(lines).toContain('MORVELLE_MESSAGE_KEY');
    expect(reported().length).toBe(beats.length);
  });
});

/** Wraps a message as the service does. */
function wrapped(message: object): unknown {
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(true);
  const text: unknown = Object.values(NetUtils.encodeMsg(message))[0];
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(false);
  return text;
}

describe('requests', () => {
  it('wait for the socket in the order in which they were made; heartbeats do not', () => {
    ask('a');
    expect(waiting).toBe('2 Connecting...');
    net().connect();
    expect(waiting).toBe('0 Connecting...');
    net().connect();
    expect(ports.sockets.opened).toHaveLength(1);
    net().send(net().makeMsg(HEARTBEAT.request, {}));
    ask('b');
    ports.sockets.last.drop();
    ask('b');
    advance(5.1);
    ports.sockets.last.accept();
    expect(waiting).toBeNull();
    advance(0.1);
    ask('c');
    expect(sent()).toEqual(['a', 'b', 'b', 'c']);
  });

  it('go out first when the socket opens, but not moves and joins that are too old', () => {
    EventHelper.Instance.Global.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, () => ask('state'));
    const away = (seconds: number) => {
      connect();
      ports.sockets.last.drop();
      for (const f of ['discard', 'enter_room', 'sync_card']) net().send({ m: 'Room', f, d: {} });
      for (const f of ['join', 'home']) ask(f);
      advance(seconds);
      connect();
      return sent();
    };
    expect(away(4)).toEqual(['discard', 'enter_room', 'sync_card', 'join', 'home', 'state']);
    expect(away(12)).toEqual(['enter_room', 'sync_card', 'join', 'home', 'state']);
    expect(away(16)).toEqual(['enter_room', 'sync_card', 'home', 'state']);
  });

  it('over HTTP are answered on the bus, and always hide the waiting indicator in the end', () => {
    const arrived = heard('S2C_User_guest_login');
    net().HttpUrl = '/login';
    net().sendHttp({ m: 'User', f: 'guest_login', d: {} });
    expect([waiting, ports.http.last().url]).toEqual(['2 Connecting', '/login']);
    ports.http.last().reply({ m: 'User', f: 'guest_login', d: { uid: 7 } });
    expect([arrived, waiting]).toEqual([[{ uid: 7 }], null]);
    for (const status of [200, 500]) {
      net().sendHttp({ m: 'User', f: 'guest_login', d: {} }, true);
      ports.http.last().reply('', status);
      expect(waiting).toBeNull();
    }
    NetHttp.Instance.sendOnce('GET', '/console/withdlg', {}, () => {});
    ports.http.last().fail();
    expect([waiting, alerts]).toEqual([null, 0]);
  });

  it('over HTTP show no indicator over a table, and no alert while the socket works', () => {
    const isPlaying = vi.spyOn(game(), 'isPlaying').mockReturnValue(true);
    NetHttp.Instance.sendOnce('GET', '/console/payV2', {}, () => {});
    expect(waiting).toBeNull();
    connect();
    ask('home');
    expect(waiting).toBe('2 Connecting...');
    isPlaying.mockReturnValue(false);
    const late = () => {
      NetHttp.Instance.get('/console/gift');
      for (let second = 0; second < 30; second++) {
        ports.sockets.last.receive({ m: 'Hb', f: 'hb' });
        advance(1);
      }
      return alerts;
    };
    expect(late()).toBe(0);
    ports.sockets.last.drop();
    expect(late()).toBeGreaterThan(0);
  });
});

describe('a connection', () => {
  it('is opened anew five seconds after each loss; after thirteen attempts the player hears of it', () => {
    const states: string[] = [];
    for (const state of Object.values(NetState)) {
      EventHelper.Instance.Global.bind(state, ({ name }) =>
        states.push(name.replace('NET_WEBSOCKET_CONNECT_', '')),
      );
    }
    connect();
    ports.sockets.last.drop();
    expect(states).toEqual(['BEGIN', 'OPEN', 'CLOSE']);
    for (let attempt = 1; attempt <= 13; attempt++) {
      advance(5.1);
      expect(ports.sockets.opened).toHaveLength(1 + attempt);
      expect(alerts).toBe(0);
      ports.sockets.last.drop('refused');
    }
    advance(5.1);
    expect(states.slice(-5)).toEqual(['BEGIN', 'ERROR', 'CLOSE', 'BEGIN', 'DROP']);
    expect(ports.sockets.opened).toHaveLength(14);
    expect(alerts).toBe(1);
    ask('home');
    advance(5.1);
    ports.sockets.last.accept();
    expect(sent()).toEqual(['home']);
    expect(game().endNetworkAlert).toHaveBeenCalledWith('socket');
  });

  it('takes no notice of what an older socket reports, nor of a reconnection that is not needed any more', () => {
    connect();
    const [old] = ports.sockets.opened;
    net().closeWS();
    connect();
    old?.drop('late');
    old?.receive({ m: 'Hb', f: 'x' });
    expect([net().getConnectState(), HearBeat.Instance.begun]).toEqual([1, true]);
    advance(10);
    expect([ports.sockets.opened.length, waiting]).toEqual([2, null]);
  });

  it('is replaced if it does not open in time, but not if it opened just before', () => {
    net().connect();
    advance(19);
    ports.sockets.last.accept();
    advance(14);
    expect(net().getConnectState()).toBe(1);
    ports.sockets.last.drop();
    advance(5.1);
    advance(25);
    ports.sockets.last.accept();
    expect([ports.sockets.opened.length, net().getConnectState()]).toEqual([3, 1]);
  });

  it('forgets the requests that wait when it is dropped', () => {
    connect();
    ports.sockets.last.readyState = 2;
    ask('a');
    net().dropWS();
    advance(5.1);
    ports.sockets.last.accept();
    advance(0.1);
    expect([ports.sockets.opened.length, sent()]).toEqual([2, []]);
  });

  it('is tried again when its address is no good', () => {
    vi.spyOn(ports.sockets, 'open').mockImplementation(() => {
      throw new SyntaxError('no address');
    });
    net().connect();
    advance(5 * 14);
    expect([ports.sockets.opened.length, alerts]).toEqual([0, 1]);
  });
});

it('on an Android phone opens one socket, after loading the certificate authorities', async () => {
  ports = useHeadless({ system: 'android', native: { call: () => '', callbacks: new Map() } });
  connectTwice();
  expect(ports.sockets.opened).toHaveLength(0);
  await settled();
  expect(ports.sockets.opened).toMatchObject([{ caFile: expect.stringContaining('cacert') }]);

  function connectTwice() {
    net().connect();
    net().connect();
  }
});
