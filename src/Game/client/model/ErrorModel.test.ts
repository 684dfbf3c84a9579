import { beforeEach, expect, test, vi } from 'vitest';
import { ports } from '#engine';
import { endRun } from '#src/engine/restart';
import { advance, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { ErrorCode } from '../global/enum/game/Game';
import { MoveGate } from '../global/MoveGate';
import { PopHelper } from '../global/PopHelper';
import { restartGame } from '../global/restartGame';
import { withoutPopUps } from '../global/testing';
import { WalletHelper } from '../logic/Wallet/WalletHelper';
import { ErrorModel } from './ErrorModel';
import { LanguageModel } from './LanguageModel';
import { LobbyModel } from './LobbyModel';
import { lobby, updateLobby } from './lobby';
import { UserModel } from './UserModel';

const EVENTS = [
  'ErrorCode13',
  'ErrorCode37',
  'ErrorCode123',
  'ERROR_EVENT_52',
  'ERROR_EVENT_1067',
  'TABLE_REFRESH_TABLE',
  'TABLE_REFRESH_TABLE_FAST',
  'S2C_LEAVE_SINGLE',
  'S2C_LEAVE_SINGLE_FAST',
];

/** What a refusal has led to. Texts are seen as their ids. */
let seen: string[];

beforeEach(() => {
  endRun();
  useHeadless();
  seen = [];
  const note = (what: string) => void seen.push(what);
  vi.spyOn(console, 'log').mockImplementation((line) => {
    if (String(line).startsWith('Error: ')) note('log');
  });
  vi.spyOn(LanguageModel, 'getString').mockImplementation((id) => id);
  withoutPopUps();
  vi.spyOn(PopHelper.prototype, 'showTips').mockImplementation((text) => note(`tip ${text}`));
  vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation(
    ({ content, rightCallFunc, cancelCallFunc }) => {
      note(`alert ${content}`);
      expect(cancelCallFunc).toBe(rightCallFunc);
      if (rightCallFunc === restartGame) note('restart');
      else rightCallFunc?.();
    },
  );
  vi.spyOn(ports(), 'exit').mockImplementation(() => note('exit'));
  vi.spyOn(UserModel.prototype, 'sendLoginGuest').mockImplementation(({ type }) => note(`login ${type}`));
  vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockImplementation((need, frozen) =>
    note(`deposit ${need} ${frozen}`),
  );
  const { Global } = EventHelper.Instance;
  for (const event of EVENTS) Global.bind(event, () => note(event));
  ErrorModel.Instance.Init();
  updateLobby({ roomID: 7, roomIDFast: 16, roomID_slot777: 0 });
});

const refuse = (refusal: object) => EventHelper.Instance.Net.emit('S2C_System_err', refusal);

const refresh = ['TABLE_REFRESH_TABLE'];
const leave = ['S2C_LEAVE_SINGLE'];
/** What each code leads to if the refusal names a room. */
const inRoom: Readonly<Record<number, readonly string[]>> = {
  12: leave,
  52: ['ERROR_EVENT_52'],
  104: leave,
  106: leave,
  111: refresh,
  112: refresh,
  114: refresh,
  115: refresh,
  120: refresh,
  121: refresh,
  123: ['ErrorCode123'],
  129: ['ERROR_EVENT_1067', 'log'],
  130: ['tip ERROR_TIPS_130'],
};
const relogin = ['alert COMMON_TIPS_RELOGIN', 'restart'];
const anywhere: Readonly<Record<number, readonly string[]>> = {
  13: ['ErrorCode13'],
  18: ['tip WALLET_MOBILE_BOUND'],
  19: ['tip WALLET_MOBILE_EXIST'],
  24: ['alert BIND_FAILURE_CONTENT', 'log'],
  25: relogin,
  26: relogin,
  27: relogin,
  29: ['tip KYC_OPT_FAILED'],
  32: ['alert ERROR_CODE_TIP_32', 'exit'],
  33: ['login guest', 'log'],
  37: ['deposit 5 2.5'],
  133: ['tip ERROR_AUTO_BET'],
  507: ['tip ERROR_CODE_TIP_507'],
};

test.each(Object.entries(ErrorCode))('the error %s (%i) has the right effect', (_, code) => {
  ErrorModel.Instance.CompositeBetNum = 5;
  refuse({ c: code, d: 2500 });
  expect(seen).toEqual(anywhere[code] ?? ['log']);
  seen = [];
  refuse({ c: code, d: '2500', r: 7 });
  expect(seen).toEqual(inRoom[code] ?? anywhere[code] ?? ['log']);
});

test.each([
  ['the table', '7', ['TABLE_REFRESH_TABLE', 'S2C_LEAVE_SINGLE'], true],
  ['the fast room', 16, ['TABLE_REFRESH_TABLE_FAST', 'S2C_LEAVE_SINGLE_FAST'], false],
  ['the table of Ludo', 30, ['TABLE_REFRESH_TABLE', 'S2C_LEAVE_SINGLE'], true],
  ['a room given up for another one', 8, [], false],
  ['no room', 0, [], false],
])('a refusal reaches only what it names: %s', (_, r, events, isToldInLobby) => {
  updateLobby({ roomID_ludo: 30 });
  refuse({ c: 111, r });
  refuse({ c: 104, r });
  expect([seen, LobbyModel.Instance.isTableLost]).toEqual([events, isToldInLobby]);
});

test('a table whose moves a busy service has refused is refreshed once, a little later', () => {
  for (const r of [7, 7, 16]) refuse({ c: ErrorCode.SERVER_BUSY, r });
  seen = [];
  advance(1.3);
  expect(seen.sort()).toEqual(['TABLE_REFRESH_TABLE', 'TABLE_REFRESH_TABLE_FAST']);
});

test('a service that stays busy is asked less and less often, until it answers', () => {
  const { Global, Net } = EventHelper.Instance;
  const refuseAgain = () => refuse({ c: ErrorCode.SERVER_BUSY, r: 7 });
  const askedIn = (seconds: number) => {
    seen = [];
    advance(seconds);
    return seen.filter((event) => event === 'TABLE_REFRESH_TABLE').length;
  };
  vi.spyOn(ports(), 'random').mockReturnValue(0.5);
  Global.bind('TABLE_REFRESH_TABLE', refuseAgain);
  refuseAgain();
  expect([askedIn(7.1), askedIn(24), askedIn(300)]).toEqual([3, 2, 10]);
  Global.unbind('TABLE_REFRESH_TABLE', refuseAgain);
  askedIn(31);
  Net.emit('S2C_Room_enter_room', { rid: 7 });
  refuseAgain();
  expect(askedIn(1.1)).toBe(1);
});

test('the end of a slot room ends nothing else', () => {
  updateLobby({ roomID_slot777: 20 });
  refuse({ c: 104, r: 20 });
  expect([seen, lobby.roomID_slot777]).toEqual([[], 0]);
});

test('the error for too little money is also passed on to the slot room of the player', () => {
  updateLobby({ roomID_slot777: 20 });
  refuse({ c: 37 });
  expect(seen).toEqual(['deposit 0 0', 'ErrorCode37']);
});

test('after a refused move the player can move again in the same turn', () => {
  const gate = new MoveGate();
  expect([gate.pass('turn'), gate.pass('turn')]).toEqual([true, false]);
  refuse({ c: 119, r: 7 });
  expect([gate.pass('turn'), gate.pass('turn')]).toEqual([true, false]);
});
