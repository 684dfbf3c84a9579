import { beforeEach, expect, test, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import { withoutPopUps } from '#src/Game/client/global/testing';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { updateUser } from '#src/Game/client/model/user';
import { walletData } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import type { Envelope } from '#src/Game/fromework/net/NetUtils';
import { advance, useHeadless } from '#src/headless/testing';
import { DozoZoduUIEvent } from '../dozoZodu/DozoZoduEvent';
import { DozoZoduModel } from '../dozoZodu/DozoZoduModel';
import { DozoZoduProxy } from '../dozoZodu/DozoZoduProxy';
import { RBFastEvent, RBFastGameEvent, RBFastOddsEvent, RBFastUIEvent } from '../RedAndBlack/RBFastEvent';
import { RBFastModel } from '../RedAndBlack/RBFastModel';
import { RBFastProxy } from '../RedAndBlack/RBFastProxy';

let sent: Envelope[];
let events: (readonly [name: string, detail: unknown])[];

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  endRun();
  useHeadless();
  sent = [];
  events = [];
  vi.spyOn(NetHelper.prototype, 'send').mockImplementation((envelope) => void sent.push(envelope));
  updateUser({ uid: 5, token: 't' });
  updateLobby({ roomIDFast: 16_000_001 });
  DozoZoduProxy.Instance.Init();
  RBFastProxy.Instance.Init();
  const groups = [RBFastEvent, RBFastGameEvent, RBFastOddsEvent, RBFastUIEvent, DozoZoduUIEvent];
  for (const name of new Set(groups.flatMap((group) => Object.values(group)))) {
    EventHelper.Instance.Global.bind(name, ({ detail }) => events.push([name, detail]));
  }
});

const receive = (action: string, data: object) => EventHelper.Instance.Net.emit(`S2C_Room_${action}`, data);
const names = () => events.splice(0).map(([name]) => name);

const entered = {
  rid: 16_000_001,
  uid: 5,
  stime: 1000,
  bet_fee_currency: [1000, 5000],
  bet_options: ['red', 'black'],
  user_data: { uid: 5, total_fee: 90_000, bet_record: [{ detail: { 1000: 3 }, amount: 3000 }] },
  declear_history: [{ d: [34] }, { d: [35] }],
  room_data: { rid: 16_000_001, dl: 1007.5, deal_card: [20] },
  bet_data: [{ amount: 8000 }, { amount: 1000 }],
  bet_limit: 50_000,
};

test('an entry reads the whole room into the model, and notifies the views in order', () => {
  receive('enter_room', entered);
  expect(names()).toEqual([
    'ODDS_BET_CHANGED_SELF_FAST',
    'ODDS_BET_CHANGED_SELF_FAST',
    'UI_INIT_ODDS_AMOUNT',
    'ODDS_BET_CHANGED_ALL_FAST',
    'ODDS_BET_CHANGED_ALL_FAST',
    'GAME_RECONNECT_FAST',
    'S2C_ENTER_ROOM_FAST',
  ]);
  const model = RBFastModel.Instance;
  expect([model.total_fee, model.bet_limit, model.getCountDown(), model.getBetAmount()]).toEqual([
    90, 50, 8, 3,
  ]);
  expect(model.playerBetRecord[0]?.detail).toEqual(
    new Map([
      [1000, 3],
      [5000, 0],
    ]),
  );
  expect(model.roomBetRecord.map(({ amount }) => amount)).toEqual([8, 1]);
  expect(DozoZoduModel.Instance.total_fee).toBe(0);
});

test('a refused bet changes nothing, an accepted one the stakes and the balance', () => {
  receive('enter_room', entered);
  names();
  RBFastProxy.Instance.sendBet(5, 1);
  expect([sent.at(-1)?.d, ErrorModel.Instance.CompositeBetNum]).toEqual([
    { u: 5, t: 't', r: 16_000_001, fee: 5000, option: 1 },
    5,
  ]);
  const bet = { rid: 16_000_001, bet_data: [{ amount: 13_000 }] };
  const better = { uid: '5', total_fee: 85_000, bet_record: [], auto: 1 };
  receive('bet', { ...bet, bet_user: better, bet_err: 1, bet_total: 7000 });
  expect(events).toEqual([['TABLE_REPEAT_BET_ERROR', { bet_total: 7 }]]);
  receive('bet', { ...bet, bet_user: { ...better, uid: 6 } });
  expect(RBFastModel.Instance.total_fee).toBe(90);
  receive('bet', { ...bet, bet_user: better });
  const { total_fee, userData, roomBetRecord } = RBFastModel.Instance;
  expect([total_fee, userData?.auto, roomBetRecord[0]?.amount]).toEqual([85, true, 13]);
});

test('fields that a message leaves out keep their values; "Auto" ends for a player removed from the room', () => {
  receive('enter_room', { ...entered, user_data: { ...entered.user_data, auto: 1 } });
  const reset = (kick_data: object) => {
    receive('reset_room', { rid: 16_000_001, kick_data });
    const { total_fee, deal_card, userData } = RBFastModel.Instance;
    return [total_fee, deal_card, userData?.auto, names().at(-1)];
  };
  expect(reset({ 6: 2 })).toEqual([90, [20], true, 'S2C_RESET_FAST']);
  expect(reset({ 5: 2 })).toEqual([90, [20], false, 'S2C_RESET_FAST']);
});

test('a round without a stake brings no win, even if the player missed the deal after an earlier one', () => {
  const show = { rid: 16_000_001, room_data: { show_card: [34] } };
  receive('enter_room', entered);
  receive('show', { ...show, declear_data: { win_fee: 19_000 } });
  receive('enter_room', entered);
  receive('show', show);
  expect(RBFastModel.Instance.declearData.win_fee).toBe(0);
});

test('takes balances from any room, and tells the window when its room has been left', () => {
  receive('send_available_balance', { rid: 0, total_fee: 12_000, user_wallet: { 10: 12_000 } });
  expect([RBFastModel.Instance.total_fee, walletData.gold]).toEqual([12, 12]);
  receive('leave_single', { rid: 20 });
  expect(names()).toEqual([]);
  updateLobby({ roomIDFast: 0 });
  receive('leave_single', { rid: 20 });
  expect(names()).toEqual(['S2C_LEAVE_SINGLE_FAST', 'S2C_LEAVE_SINGLE_FAST']);
});

test('moves to another room of its own kind only', () => {
  receive('switch_room', { room_type: '15_1', r: 17_000_002 });
  expect([lobby.roomIDFast, names()]).toEqual([17_000_002, ['S2C_SWITCH_ROOM_FAST']]);
});

test('enters the room again after a reconnect, unless the player has left it', () => {
  EventHelper.Instance.Global.emit('NET_WEBSOCKET_CONNECT_OPEN');
  updateLobby({ roomIDFast: 0 });
  EventHelper.Instance.Global.emit('NET_WEBSOCKET_CONNECT_OPEN');
  expect(sent.map(({ f, d }) => [f, d])).toEqual(
    Array(2).fill(['enter_room', { u: 5, t: 't', r: 16_000_001, is_open: false }]),
  );
});

test('asks for each page of records once, and lists a row once even if it moves to the next page', () => {
  const proxy = RBFastProxy.Instance;
  const ask = () => {
    sent = [];
    for (let n = 0; n < 4; n++) proxy.sendUserRecord();
    return sent.map(({ d }) => d).map((data) => Object(data).page);
  };
  expect(ask()).toEqual([1]);
  const first = { b: [{ 1000: 2, 5000: 1 }], w: 9500 };
  receive('user_record', { rid: 16_000_001, total: 25, page_data: [first] });
  expect(ask()).toEqual([2, 3]);
  receive('user_record', { rid: 16_000_001, total: 25, page_data: [first, { b: [], w: 0 }] });
  const [record, ...others] = RBFastModel.Instance.user_record;
  expect(others).toHaveLength(1);
  expect([record?.getBetAmount(0), record?.getBetAmount(1), record?.win_fee]).toEqual([7, 0, 9.5]);
});

test('three equal cards win the jackpot and start its counters anew', () => {
  const room = {
    ...entered,
    rid: 17_000_001,
    declear_history: [],
    last_jackpot_time: 700,
    last_jackpot_round: 4,
  };
  receive('enter_room', { ...room, jackpot_total_pool: 1_234_567 });
  const model = DozoZoduModel.Instance;
  expect([model.jackpot_total_pool, model.jackpot_time, model.jackpot_round]).toEqual([1234.56, 300, 4]);
  const show = (show_card: number[]) => receive('show', { rid: 17_000_001, room_data: { show_card } });
  show([5, 21, 40]);
  expect(model.jackpot_round).toBe(5);
  names();
  show([13, 29, 45]);
  expect([model.jackpot_round, names().at(-1)]).toEqual([0, 'S2C_SHOW_FAST']);
  advance(2.1);
  expect(events).toEqual([['UI_JACKPOT_REFRESH_TIME', { startTime: 0 }]]);
  expect(model.declearHistory.getWinCount()).toMatchObject({ set: 1, pair: 1 });
});
