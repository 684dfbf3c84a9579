import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { app, Component, Label, loop, type Node, ports, Sprite, scenes } from '#engine';
import { MemoryFiles } from '#src/engine/memoryFiles';
import { endRun } from '#src/engine/restart';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { type Served, startWithService } from '#src/headless/service';
import { advance, settled, tap, until } from '#src/headless/testing';
import { Phone } from '#src/phone/phone';
import { tellBalance } from '../../../../standin/news';
import { credit, type Player } from '../../../../standin/players';
import { Alert } from '../component/pop/Alert';
import { Tips } from '../component/pop/Tips';
import { Waiting } from '../component/pop/Waiting';
import { ErrorCode, MoneyType, PlayType } from '../global/enum/game/Game';
import { Global } from '../global/Global';
import { PopHelper } from '../global/PopHelper';
import { lastLogin } from '../model/lastLogin';
import { lobby } from '../model/lobby';
import { UserModel } from '../model/UserModel';
import { user } from '../model/user';
import { walletData } from '../model/wallet';
import { LoginScene } from './LoginScene';

let served: Served;
/** The player that each request was for, NaN if it named none. */
let askers: unknown[];

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(async () => {
  endRun();
  await served.close();
});

const start = async (system: 'android' | 'ios' | 'browser' = 'android') => {
  const phone = { files: new MemoryFiles(), id: 'phone-1', referrer: 'organic' };
  const native = system === 'browser' ? null : new Phone({ system, ...phone });
  askers = [];
  served = await startWithService({
    system,
    native,
    onRequest: (_, { u, player_index }) => askers.push(Number(u ?? player_index)),
  });
};
const isAt = (scene: string) => () => scenes.current.name === scene;
const restart = async (scene: string) => {
  Global.Instance.restartGame();
  await until(isAt('Entry'));
  await until(isAt(scene));
};
const player = (): Player => {
  const found = served.service.world.players.find(user.uid);
  if (!found) throw new Error('nobody is logged in');
  return found;
};

const imagesBelow = ({ components, children }: Node): string[] => [
  ...components.flatMap((component) => (component instanceof Sprite && component.frame?.image) || []),
  ...children.flatMap(imagesBelow),
];

/** The login screen, with the terms agreed to. */
async function openLogin(): Promise<LoginScene> {
  await until(isAt('Login'));
  const login = scenes.current.getBelow(LoginScene);
  if (!login) throw new Error('no login scene');
  advance(0.1);
  tap(login.AgreementToggle.node);
  return login;
}

type Way = (login: LoginScene) => Promise<void>;
const asGuest: Way = async ({ GuestButton }) => tap(GuestButton);
const byPhone: Way = async (login) => {
  login.Input.string = '9876543210';
  tap(login.otpButton.node);
  await until(() => !login.otpButton.interactable);
  login.otpInput.string = '123456';
  login.onClickPhone();
};
async function logIn(way = asGuest): Promise<void> {
  await way(await openLogin());
  await until(isAt('Lobby'));
}

test.each<[string, Parameters<typeof start>[0], Way]>([
  ['a guest', 'android', asGuest],
  ['a Google account', 'android', async ({ GoogleButton }) => tap(GoogleButton)],
  ['a Facebook account', 'ios', async ({ FacebookButton }) => tap(FacebookButton)],
  ['a phone and a code', 'android', byPhone],
])('logs in as %s, and automatically at the next start', async (_, system, way) => {
  await start(system);
  await logIn(way);
  const { uid } = user;
  await restart('Lobby');
  expect(user.uid).toBe(uid);
});

test('the login screen and the pop-ups over it use only the pictures that are loaded first', async () => {
  await start();
  const login = await openLogin();
  tap(login.Input.node);
  PopHelper.Instance.showAlert({ title: 'Notice', content: '', leftTitle: 'No', rightTitle: 'Yes' });
  PopHelper.Instance.showWaiting(0);
  await settled();
  const files = new Set(imagesBelow(scenes.stage).map((image) => image.replace(/.*data[\\/]/, '')));
  expect([...files].sort()).toEqual(['background/login.svg', 'login.svg', 'start.webp']);
});

test('a plain browser shows the login at each start, and finds the same player again', async () => {
  await start('browser');
  tap((await openLogin()).otpButton.node);
  await until(isAt('Lobby'));
  const { uid } = user;
  Global.Instance.restartGame();
  await until(isAt('Entry'));
  tap((await openLogin()).otpButton.node);
  await until(isAt('Lobby'));
  expect(user.uid).toBe(uid);
});

test('a look into another app before the login causes no alert, even after a logout', async () => {
  await start();
  const alerts = vi.spyOn(PopHelper.prototype, 'showAlert');
  const lookElsewhere = () => {
    app.emit('hidden', undefined);
    app.emit('shown', undefined);
    advance(1);
  };
  for (let n = 0; n < 2; n++) {
    const login = await openLogin();
    lookElsewhere();
    tap(login.GuestButton);
    await until(isAt('Lobby'));
    lookElsewhere();
    ports().store.set('isRelogin', 'true');
    Global.Instance.restartGame();
    await until(isAt('Entry'));
  }
  expect(alerts).not.toHaveBeenCalled();
  expect(new Set(askers)).toEqual(new Set([Number.NaN, 100_001]));
});

test('goes back to the table at which the player sits', async () => {
  await start();
  await logIn();
  player().rooms.set(PlayType.RUMMY_POOL, 20_000_002);
  await restart('Game');
  // the game doesn't wait for the wallet
  served.service.troubles.order({ request: 'bankruptcy', kind: 'lost' });
  const { time } = loop;
  await restart('Game');
  expect(loop.time - time).toBeLessThan(6000);
});

test('a table that cannot be opened leads to the lobby', async () => {
  await start();
  await logIn();
  player().rooms.set(PlayType.GAME_REDBLACK, 20_000_009);
  await restart('Lobby');
  player().rooms.set(PlayType.GAME_BLAST_SPACE, 20_000_016);
  vi.spyOn(ResLoader.BlashSpace, 'loadBundle').mockImplementation((done) => done(null));
  await restart('Lobby');
});

test('lost answers do not keep a player out of the lobby, and the list of games comes later', async () => {
  await start();
  for (const request of ['bankruptcy', 'Lobby.get_game_list'])
    served.service.troubles.order({ request, kind: 'lost', times: 1 });
  tap((await openLogin()).GuestButton);
  await until(() => scenes.current.getBelow(Waiting)?.Text.text === 'Connecting...');
  await until(isAt('Lobby'));
  await until(() => lobby.plays.size > 0);
});

test('a player whose phone login has expired becomes a guest, and is told so until the next login', async () => {
  await start();
  await logIn(byPhone);
  const { uid } = user;
  player().loginToken = 'another';
  const alert = () => scenes.current.getBelow(Alert);
  for (let starts = 0; starts < 2; starts++) {
    await restart('Lobby');
    await until(() => alert()?.Content.text.includes('expired') ?? false);
    expect(user.uid).not.toBe(uid);
  }
  tap(alert()!.RightButton);
  const login = await openLogin();
  expect(login.Input.string).toBe('9876543210');
  tap(login.GuestButton);
  await until(isAt('Lobby'));
  await restart('Lobby');
  expect(UserModel.Instance.phoneTokenIsTimeOut).toBe(false);
});

test('a refused login leads to the login screen, and a locked account is not tried again', async () => {
  await start();
  const { troubles } = served.service;
  await logIn();
  const refused = { request: 'User.guest_login', kind: 'refused', times: 1 } as const;
  troubles.order(refused);
  await restart('Login');
  await restart('Lobby');
  troubles.order({ ...refused, code: ErrorCode.USER_FROZEN });
  Global.Instance.restartGame();
  await until(() => scenes.current.getBelow(Alert)?.Content.text.includes('customer service') ?? false);
  await restart('Login');
});

test('a login without a network succeeds by itself once there is one', async () => {
  await start();
  // for longer than the service may take to answer
  const cut = { request: 'User.guest_login', kind: 'cut', times: 5 } as const;
  served.service.troubles.order(cut);
  await logIn();
  served.service.troubles.order(cut);
  await restart('Lobby');
});

test.each(['error', 'empty', 'refused'] as const)(
  'a login or code request that ends as "%s" is reported, and can be tried again',
  async (kind) => {
    await start();
    const login = await openLogin();
    const tips = vi.spyOn(PopHelper.prototype, 'showTips');
    login.Input.string = '9876543210';
    for (const [request, button] of [
      ['User.get_verification_code', login.otpButton.node],
      ['User.guest_login', login.GuestButton],
    ] as const) {
      served.service.troubles.order({ request, kind, code: ErrorCode.USER_NOT_EXIST, times: 1 });
      tap(button);
      await until(() => tips.mock.calls.length > 0);
      expect(tips.mock.calls.splice(0).map(([text]) => text)).toEqual([
        'Something went wrong. Please try again.',
      ]);
    }
    tap(login.GuestButton);
    await until(isAt('Lobby'));
  },
);

test('an answer to a login that the player gave up changes nothing', async () => {
  await start();
  await logIn(byPhone);
  const { uid } = user;
  for (const [kind, request, wait] of [
    ['late', 'User.phone_token_login', 15_000],
    ['lost', 'User.guest_login', 30_000],
  ] as const) {
    served.service.troubles.order({ request, kind, delay: wait, times: 1 });
    Global.Instance.restartGame();
    await until(isAt('Entry'));
    const { time } = loop;
    await logIn();
    const guest = user.uid;
    const alerts = vi.spyOn(PopHelper.prototype, 'showAlert');
    await until(() => loop.time > time + wait + 4000);
    expect([guest === uid, user.uid, alerts.mock.calls.length]).toEqual([false, guest, 0]);
  }
});

test('a late answer to an earlier login does not replace a login by another service', async () => {
  await start();
  await logIn(byPhone);
  const { uid } = user;
  served.service.troubles.order({ request: 'User.phone_token_login', kind: 'late', delay: 10_200, times: 1 });
  await restart('Login');
  tap((await openLogin()).GoogleButton);
  await until(isAt('Lobby'));
  expect([user.uid === uid, lastLogin()?.type]).toEqual([false, 'google']);
});

test('an automatic login without a result leads to the login screen, which says so', async () => {
  await start();
  await logIn();
  const tip = () => scenes.current.getBelow(Tips)?.node.getBelow(Label)?.text;
  for (const kind of ['empty', 'lost'] as const) {
    served.service.troubles.order({ request: 'User.guest_login', kind, times: 1 });
    await restart('Login');
    await until(() => tip() === 'Something went wrong. Please try again.');
  }
});

test('a deposit that comes while the line is down shows as soon as it is back', async () => {
  await start();
  await logIn();
  const { sockets, world } = served.service;
  const { total } = walletData;
  sockets.cut();
  credit(player(), MoneyType.CASH, 530_000);
  tellBalance(world, player());
  await until(() => walletData.total === total + 530);
});

test('restarts leave nothing behind', async () => {
  await start();
  await logIn();
  const left = () => [scenes.stage.getAll(Component).length, app.size, loop.timerCount].join(' ');
  await restart('Lobby');
  // what the lobby asks for at first has come by then
  const calm = loop.time + 6000;
  await until(() => loop.time > calm);
  const first = left();
  for (let n = 0; n < 2; n++) {
    await restart('Lobby');
    await until(() => left() === first);
  }
});
