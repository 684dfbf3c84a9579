import { once } from 'node:events';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { HandClock } from './clock';
import { createService, type Service } from './service';
import type { Trouble } from './troubles';
import { type Fields, parse, unwrap, wrap } from './wire';

let clock: HandClock;
let service: Service;
let address: string;
let root: string;
let heard: string[];

beforeEach(async () => {
  clock = new HandClock();
  heard = [];
  root = await mkdtemp(join(tmpdir(), 'standin-'));
  service = createService({
    clock,
    root,
    random: () => 0.5,
    log: () => {},
    onRequest: (name) => heard.push(name),
  });
  address = await service.listen();
});

afterEach(async () => {
  await service.close();
  await rm(root, { recursive: true });
});

async function post(path: string, body: unknown): Promise<Fields> {
  const response = await fetch(address + path, { method: 'POST', body: JSON.stringify(body) });
  return parse(await response.text());
}

async function action(name: string, data: Record<string, string>): Promise<Fields> {
  const response = await fetch(`${address}/console/${name}?${new URLSearchParams(data)}`);
  return parse(await response.text());
}

function message(name: string, d: unknown = {}) {
  const [m, f] = name.split('.');
  return { m, f, d };
}

function refused(code: number, more = {}) {
  return message('System.err', { c: code, ...more });
}

/** A player with an open socket. */
async function connect(imei = 'phone') {
  const { d } = await post('/login', message('User.guest_login', { imei }));
  const { uid, token } = Object(d);
  const socket = new WebSocket(`${address.replace('http', 'ws')}/socket`);
  const frames: string[] = [];
  const waiting: ((frame: string) => void)[] = [];
  socket.on('message', (data) => {
    const frame = data.toString();
    const next = waiting.shift();
    if (next) next(frame);
    else frames.push(frame);
  });
  await once(socket, 'open');

  const next = async () => parse(frames.shift() ?? (await new Promise<string>((take) => waiting.push(take))));
  const ask = (name: string, data: object = {}) => {
    socket.send(JSON.stringify(message(name, { u: uid, t: token, ...data })));
    return next();
  };
  return { uid, token, socket, next, ask, login: { player_index: String(uid), token: String(token) } };
}

describe('a start', () => {
  test('the configuration comes back as the request was sent, wrapped or plain', async () => {
    const request = message('Server.channel_service', { channel: 'tessel_mint' });
    const plain = await post('/config', request);
    expect(plain).toMatchObject({
      ...message('Server.channel_service'),
      d: { web_url: `${address}/login`, gate_url: `${address.replace('http', 'ws')}/socket` },
    });
    expect(unwrap(await post('/config', wrap(request)))).toEqual({ content: plain, wrapped: true });
  });

  test.each([
    ['User.guest_login', { imei: 'a' }],
    ['User.phone_login', { phone: '9876543210', code: '123456' }],
    ['User.open_platform_login', { channel: 'google', open_id: '7', name: 'Asha' }],
  ])('%s finds the same player again', async (name, data) => {
    const first = await post('/login', message(name, data));
    const second = await post('/login', message(name, data));
    expect(first.d).toMatchObject({ uid: 100001, is_first: 1 });
    expect(second.d).toMatchObject({ uid: 100001, is_first: 0 });
  });

  test('a name that a Google player has chosen stays', async () => {
    const login = () =>
      post('/login', message('User.open_platform_login', { channel: 'google', open_id: '7', name: 'Asha' }));
    const { uid, token } = Object((await login()).d);
    await action('apply', { player_index: String(uid), token, name: 'Queen' });
    expect(await login()).toMatchObject({ d: { name: 'Queen' } });
  });

  test('a phone logs in again by its token, but not with a wrong code or token', async () => {
    const phone = { phone: '9876543210', code: '123456' };
    const { d } = await post('/login', message('User.phone_login', phone));
    const login = (data: object) => post('/login', message('User.phone_token_login', data));
    expect(await login({ login_token: Object(d).login_token })).toMatchObject({ d: { uid: 100001 } });
    expect(await login({ login_token: '' })).toEqual(refused(33));
    expect(await post('/login', message('User.phone_login', { ...phone, code: '1' }))).toEqual(refused(29));
  });

  test('a phone number opens the account that has bound it last, which no forged login can reach', async () => {
    const code = '123456';
    const login = async (phone: string) =>
      Object((await post('/login', message('User.phone_login', { phone, code }))).d).uid;
    const [asha, bela] = [await connect('asha'), await connect('bela')];
    const bind = (player: typeof asha, pn: string) => player.ask('User.bind_phone', { pn, cd: code });
    const bound = (pn: string) => message('User.bind_phone', { r: true, pn });
    expect(await bind(asha, '9000000001')).toEqual(bound('9000000001'));
    expect(await bind(bela, '9000000001')).toEqual(refused(18));
    expect(await bind(asha, '9000000002')).toEqual(bound('9000000002'));
    expect(await bind(asha, '9000000002')).toEqual(bound('9000000002'));
    expect(await bind(bela, '9000000001')).toEqual(bound('9000000001'));
    expect([await login('9000000001'), await login('9000000002')]).toEqual([bela.uid, asha.uid]);
    const forged = { channel: 'phone', open_id: '9000000002' };
    const { d } = await post('/login', message('User.open_platform_login', forged));
    expect([asha.uid, bela.uid]).not.toContain(Object(d).uid);
  });

  test('every request of a login is answered', async () => {
    const { ask, login } = await connect();
    expect(await ask('Lobby.get_game_list')).toMatchObject({ d: { g: { 1: expect.any(Array) } } });
    expect(await ask('Wallet.get_user_wallet')).toMatchObject({ d: { 1: 1000, 3: 250, 10: 10000 } });
    expect(await ask('User.check_exist')).toMatchObject({ d: { pn: '', e: '' } });
    expect(await ask('Lobby.get_rooms')).toMatchObject({ d: { r_cls: {} } });
    expect(await ask('Hb.hb')).toEqual(message('Hb.hb', 0));
    const actions = ['getUserRechargeInfo', 'getRechargeUserInfo', 'gift', 'bankruptcy', 'monthlycardlist'];
    for (const name of actions) expect(await action(name, login), name).toMatchObject({ code: 1 });
  });
});

test('a joined room is held until the player leaves it', async () => {
  const { uid, ask } = await connect();
  expect(await ask('Lobby.join', { rtype: '1_1_6_500' })).toMatchObject({ d: { room_type: '1_1_6_500' } });
  const { d } = await ask('Lobby.get_rooms');
  const room = Object(d).r_cls[1];
  const left = message('Room.leave_single', { rid: room, uid });
  expect(await ask('Room.leave', { r: room })).toMatchObject(left);
  expect(await ask('Lobby.get_rooms')).toMatchObject({ d: { r_cls: {} } });
  expect(await ask('Lobby.join', { rtype: 'none' })).toEqual(refused(113));
});

test('commands hurry a table along', async () => {
  const { uid, ask, next } = await connect();
  const { d } = await ask('Lobby.join', { rtype: '1_1_6_500' });
  expect(await ask('Room.enter_room', { r: Object(d).r })).toMatchObject({
    d: { uid, room_data: { state: 1 } },
  });
  await post('/standin/hurry', { to: uid });
  expect(await next()).toMatchObject(message('Room.dismiss_room', { state: 2 }));
  expect(await post('/standin/hurry', { to: uid })).toHaveProperty('error');
});

test('another service takes over the players with their money and orders, but not their rooms', async () => {
  const { uid, token, ask, socket, login: payer } = await connect();
  const { d } = await ask('Lobby.join', { rtype: '1_1_6_500' });
  const { data } = await action('payV2', { ...payer, amount: '100' });
  await post('/standin/money', { to: uid, kind: 1, amount: 500 });
  service = createService({ clock, root, log: () => {}, former: service });
  await once(socket, 'close');
  const login = { u: uid, t: token };
  await fetch(Object(data).payLinks, { method: 'POST' });
  const again = await connect('other phone');
  expect(again.uid).not.toBe(uid);
  expect(await again.ask('Wallet.get_user_wallet', login)).toMatchObject({ d: { 1: 1100.5 } });
  expect(await again.ask('Lobby.get_rooms', login)).toMatchObject({ d: { r_cls: {} } });
  expect(await again.ask('Room.enter_room', { ...login, r: Object(d).r })).toMatchObject(refused(104));
});

test('a deposit on the payment page reaches the wallet once', async () => {
  const { ask, next, login } = await connect();
  await ask('Lobby.home');
  const order = await action('payV2', { ...login, amount: '100', gift_id: '1' });
  const pay = () => fetch(Object(order.data).payLinks, { method: 'POST' });
  await pay();
  expect(await next()).toMatchObject(
    message('Room.send_available_balance', { rid: 0, total_fee: 1_355_000 }),
  );
  expect(await next()).toEqual(message('recharge_ready.recharge_ready', { recharge_amt: 100 }));
  expect(await next()).toMatchObject(
    message('Notice.secretary', { uid: expect.any(Number), order_id: 'D1' }),
  );
  await pay();
  expect(await ask('Wallet.get_user_wallet')).toMatchObject({ d: { 1: 1105, 4: 60, 5: 1100 } });
  expect(await action('payV2', { ...login, amount: '-5' })).toMatchObject({ code: 6003 });
});

test('what the player has seen is not counted as new', async () => {
  const { uid, ask, login } = await connect();
  const bank = { ...login, true_name: 'Asha', bank_account: '1', ifsc: 'HDFC0001234', opt: '123456' };
  await action('setBankAccount', bank);
  await action('withdlg', { ...login, amount: '100' });
  const waiting = async () => {
    const mails = Object(await ask('Email.list')).d.data.map((mail: Fields) => mail._id);
    const { data } = Object(await action('checkRedDot', login));
    return [mails.length, data.withdrawal_status, (await action('userUnprocessedNum', login)).num];
  };
  expect(await waiting()).toEqual([3, 1, 1]);
  await ask('Email.change_status', { id: 'welcome' });
  await action('readRedDot', { ...login, field: 'withdrawal_status' });
  await fetch(`${address}/support/index/chat/chat?uid=${uid}`);
  expect(await waiting()).toEqual([2, 0, 0]);
});

describe('bad input', () => {
  test.each([
    '',
    'x',
    'null',
    '[]',
    '{"m":{},"f":1}',
    '{"m":"constructor","f":"name"}',
    '{"m":"Lobby","f":"toString"}',
  ])('the frame %j is refused at once', async (frame) => {
    const { socket, next, ask } = await connect();
    socket.send(frame);
    expect(await next()).toEqual(refused(502));
    expect(await ask('Lobby.home')).toEqual(message('Lobby.home'));
  });

  test('a frame too deep to answer harms nobody else', async () => {
    const { socket } = await connect();
    socket.send(`{"m":"Room","f":"leave","d":{"r":${'['.repeat(100_000)}${']'.repeat(100_000)}}}`);
    const { ask } = await connect('other');
    expect(await ask('Lobby.home')).toEqual(message('Lobby.home'));
  });

  test('no page of another web site gives commands', async () => {
    const order = (Origin: string) =>
      fetch(`${address}/standin/unplug`, { method: 'POST', body: '{}', headers: { Origin } });
    expect((await order('http://example.com')).status).toBe(403);
    await connect();
    expect((await order(address)).status).toBe(200);
  });

  test('requests without a valid login are refused', async () => {
    const { ask, login } = await connect();
    expect(await ask('Wallet.get_user_wallet', { t: 'other' })).toEqual(refused(27));
    expect(await ask('Room.leave', { u: 4, r: 9 })).toEqual(refused(27, { r: 9 }));
    expect(await action('payV2', { ...login, token: '' })).toMatchObject({ code: 27 });
    expect(await action('unheard/of', login)).toMatchObject({ code: 502 });
  });

  test('the name of a file changes with its content, so that browsers may keep it', async () => {
    await mkdir(join(root, 'assets/bundles/RBFast/data/wheel'), { recursive: true });
    await writeFile(join(root, 'assets/bundles/RBFast/data/wheel/a.json'), '{}');
    await writeFile(join(root, 'assets/bundles/RBFast/data/index.json'), '{"tables":{"a":"wheel/a.json"}}');
    const read = async (file: string) => fetch(`${address}/data/RBFast/${file}`);
    const index = await read('index.json');
    const { a = '' } = Object(await index.json()).tables;
    const stamped = await read(a);
    expect(
      [index, stamped].map(({ headers }) => /immutable/.test(headers.get('cache-control') ?? '')),
    ).toEqual([false, true]);
    expect(await stamped.text()).toBe('{}');
    await writeFile(join(root, 'assets/bundles/RBFast/data/wheel/a.json'), '[]');
    expect((await read(a)).status).toBe(404);
  });

  test('only the data folders of bundles can be read', async () => {
    await mkdir(join(root, 'assets/bundles/RBFast/data'), { recursive: true });
    await writeFile(join(root, 'assets/bundles/RBFast/data/index.json'), '{"a":1}');
    await writeFile(join(root, 'assets/bundles/RBFast/secret.json'), '{}');
    const read = async (path: string) => (await fetch(address + path)).status;
    expect(await read('/store/harbor/tessel_mint/remote/RBFast/index.json')).toBe(200);
    expect(await read('/data/RBFast/index.json')).toBe(200);
    expect(await read('/data/RBFast/..%2fsecret.json')).toBe(404);
    expect(await read('/pictures/..%2f..%2fassets/bundles/RBFast/secret.json')).toBe(404);
    expect(await read('/data/RBFast/%00')).toBe(404);
    expect(await read('/data/..%2fRBFast/index.json')).toBe(404);
  });
});

describe('troubles', () => {
  test('HTTP answers fail as ordered, then come again', async () => {
    const answer = async () => {
      const response = await fetch(`${address}/console/gift`);
      return `${response.status} ${await response.text()}`;
    };
    const order = (kind: Trouble['kind'], code = 0) =>
      service.troubles.order({ request: 'gift', kind, code, times: 1 });
    order('error');
    expect(await answer()).toMatch(/^500/);
    order('empty');
    expect(await answer()).toBe('200 ');
    order('refused', 6001);
    expect(await answer()).toContain('"code":6001');
    order('cut');
    await expect(answer()).rejects.toThrow();
    expect(await answer()).toContain('"code":1');
  });

  test('a late answer waits for the clock', async () => {
    const { ask } = await connect();
    service.troubles.order({ request: 'Lobby.home', kind: 'late', delay: 3000, times: 1 });
    const first = ask('Lobby.home');
    const second = ask('Hb.hb');
    expect(await first).toEqual(message('Hb.hb', 0));
    clock.advance(3000);
    expect(await second).toEqual(message('Lobby.home'));
  });

  test('an unplugged service takes no connection until it is plugged in again', async () => {
    const { socket } = await connect();
    service.unplug();
    await once(socket, 'close');
    await expect(connect()).rejects.toThrow();
    await post('/standin/plug', {});
    await connect();
  });

  test('commands push messages and money', async () => {
    const { uid, ask, next } = await connect();
    await ask('Lobby.home');
    await post('/standin/push', { m: 'System', f: 'msg', d: { id: 'x' } });
    expect(await next()).toEqual(message('System.msg', { id: 'x' }));
    await post('/standin/money', { to: uid, kind: 1, amount: 500 });
    expect(await next()).toMatchObject({ d: { user_wallet: { 1: 1_000_500 } } });
    expect(await post('/standin/money', { to: 'x' })).toHaveProperty('error');
  });
});

test('browsers may send the headers of the client from another address', async () => {
  const headers = { 'Access-Control-Request-Headers': 'content-type,x-api-key' };
  const response = await fetch(`${address}/login`, { method: 'OPTIONS', headers });
  expect(response.status).toBe(204);
  expect(response.headers.get('Access-Control-Allow-Headers')).toBe('content-type,x-api-key');
  expect(response.headers.get('Access-Control-Allow-Origin')).toBe('*');
});
