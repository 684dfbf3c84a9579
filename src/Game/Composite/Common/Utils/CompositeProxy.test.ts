import { beforeEach, describe, expect, it, test } from 'vitest';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { updateWallet, walletData } from '#src/Game/client/model/wallet';
import { ABModel } from '../../AndarBahar/Script/ABModel';
import { ABProxy } from '../../AndarBahar/Script/ABProxy';
import { listen, ME, ROOM } from './testing';

const model = () => ABModel.Instance;
let room: ReturnType<typeof listen>;
beforeEach(() => {
  room = listen(ABProxy);
});

/** Two areas, two chips, the player with a stake of 10 on the first area. */
const entry = {
  uid: ME,
  stime: 990,
  total_user: 40,
  user_data: {
    [ME]: {
      uid: ME,
      total_fee: 123_456,
      bet_record: [{ detail: { 10000: 1, 99: 4 }, amount: 10_000 }],
      seat: 2,
    },
    8: { uid: 8, total_fee: 5000, seat: 0 },
  },
  room_data: { rid: ROOM, rtype: '8_1', state: 2, dl: 1000.2, deal_card: [41], show_card: [] },
  bet_data: [{ amount: 30_000 }],
  bet_limit: 100_000,
  bet_fee_currency: [10_000, 50_000],
  bet_options: [{ x: 1.9 }, { x: 2 }],
  declear_history: [{ d: [13], w: [1, 4] }],
  show_card_index: 1,
};
const ownStakes = [
  ['ODDS_BET_CHANGED_SELF', { index: 0, self: 10, all: null }],
  ['ODDS_BET_CHANGED_SELF', { index: 1, self: 0, all: null }],
];
const stakesOf = (first: number) => [
  ['ODDS_BET_CHANGED_ALL', { index: 0, self: null, all: first }],
  ['ODDS_BET_CHANGED_ALL', { index: 1, self: null, all: 0 }],
];
const record = (amount: number, chips: readonly [number, number]) => ({
  amount,
  detail: new Map([
    [10_000, chips[0]],
    [50_000, chips[1]],
  ]),
});

describe('notifies the views in the right order', () => {
  beforeEach(() => {
    room.say('enter_room', entry);
  });
  const labels = { bet_options_label: [[1], [1, 2, 9]] };
  const stars = [
    ['ODDS_SHOW_STAR1', { index: 0 }],
    ['ODDS_SHOW_STAR1', { index: 1 }],
    ['ODDS_SHOW_STAR2', { index: 1 }],
  ];
  const chip = { detail: { 50000: 1 }, amount: 50_000 };
  const betOf = (uid: number | string) => ({
    bet_data: [{ amount: 80_000 }],
    bet_user: { uid, total_fee: 73_000, bet_record: [{ amount: 60_000 }], bet_batch_data: [chip] },
  });
  const batch = [record(50, [0, 1]), { amount: 0, detail: new Map() }];

  it.each<[string, object, unknown[][]]>([
    [
      'enter_room',
      { ...entry, ...labels },
      [
        ...ownStakes,
        ...stakesOf(30),
        ...stars,
        ['GAME_RECONNECT', ME],
        ['S2C_ENTER_ROOM', ME],
        ['UI_MEMBER_COUNT_CHANGE', 40],
      ],
    ],
    [
      'enter_room',
      { ...entry, uid: 8, ...labels },
      [...ownStakes, ['S2C_ENTER_ROOM', 8], ['UI_MEMBER_COUNT_CHANGE', 40]],
    ],
    ['enter_room', { uid: 9, total_user: 41 }, [['UI_MEMBER_COUNT_CHANGE', 41]]],
    [
      'deal',
      { total_user: 40, room_data: { state: 1, deal_card: [20] }, user_data: entry.user_data },
      [...ownStakes, ['S2C_AB_DEAL', { wildCard: 20 }], ['UI_MEMBER_COUNT_CHANGE', 40]],
    ],
    ['start_bet', {}, [['UI_EFFECT_START_BET'], ['USER_SHOW_COUNTDOWN']]],
    [
      'bet',
      { ...betOf(String(ME)), ...labels },
      [
        ...stakesOf(80),
        ...stars,
        ['ODDS_BET_CHANGED_SELF', { index: 0, self: 60, all: null }],
        ['ODDS_BET_CHANGED_SELF', { index: 1, self: 0, all: null }],
        ['S2C_AB_BET', { bet_batch_data: batch, uid: String(ME) }],
      ],
    ],
    ['bet', betOf(8), [...stakesOf(80), ['S2C_AB_BET', { bet_batch_data: batch, uid: 8 }]]],
    ['bet', { bet_data: [] }, stakesOf(0)],
    [
      'bet_batch',
      { bet_data: [{ amount: 80_000 }], bet_batch_data: [chip] },
      [...stakesOf(80), ['S2C_AB_BET_BATCH', batch]],
    ],
    ['stop_bet', {}, [['UI_EFFECT_STOP_BET'], ['USER_HIDE_COUNTDOWN']]],
    ['show', { bet_data: [{ amount: 80_000 }] }, [...stakesOf(80), ['S2C_AB_SHOW']]],
    ['reset_room', { total_user: 3 }, [['S2C_RESET'], ['UI_MEMBER_COUNT_CHANGE', 3]]],
    ['interact', { a: 1 }, [['S2C_INTERACT', { rid: ROOM, a: 1 }]]],
    ['rank', { rank: {} }, [['S2C_AB_RANK', expect.objectContaining({ other: [] })]]],
    ['leave', {}, [['S2C_LEAVE']]],
    ['leave_single', { time_out: 1 }, [['S2C_LEAVE_SINGLE', { rid: ROOM, time_out: 1 }]]],
    ['dismiss_room', { state: 1 }, [['S2C_DISMISS_ROOM', { rid: ROOM, state: 1 }]]],
    ['send_available_balance', { rid: 9, total_fee: 1 }, [['S2C_SEND_AVAILABLE_BALANCE']]],
    ['switch_room', { room_type: '8_1', r: '57' }, [['S2C_SWITCH_ROOM', '57']]],
    ['switch_room', { room_type: '10_1', r: 57 }, []],
    ['switch_room', { room_type: 'abc', r: 57 }, []],
  ])('after the message %s, case %#', (action, data, expected) => {
    expect(room.say(action, data)).toEqual(expected);
  });
});

test("the player's own entry updates the room, another member's only the list of members", () => {
  room.say('enter_room', entry);
  expect(model()).toMatchObject({
    total_user: 40,
    total_fee: 123.456,
    bet_limit: 100,
    deal_card: [41],
    show_card_index: 1,
    playerBetRecord: [record(10, [1, 0]), { amount: 0 }],
    roomData: { state: 2 },
  });
  expect([model().getCountDown(), model().getBetAmount(), model().declearHistory.getWinRate()]).toEqual([
    11,
    10,
    { andar: 0, bahar: 1 },
  ]);
  const late = { ...entry, uid: 8, user_data: { 9: { uid: 9, vip_level_val: 0 } }, room_data: { state: 3 } };
  room.say('enter_room', { ...late, bet_fee_currency: [], declear_history: [], show_card_index: 0 });
  expect(model()).toMatchObject({
    allUserData: [{ uid: 9, vip_level_val: 1 }],
    bet_fee_currency: [10_000, 50_000],
    show_card_index: 1,
    roomData: { state: 2 },
  });
  expect(model().declearHistory.historyArray).toHaveLength(1);
});

test('says what members have won and what the banker pays, until the next deal', () => {
  room.say('enter_room', entry);
  const declear_data = {
    user_data: {
      [ME]: {
        win_fee: 19_000,
        total_fee: 142_456,
        vip_discount_amount: 2000,
        bet_record: [{ amount: 10_000 }],
      },
    },
    other: { win_fee: 38_000 },
  };
  const show = {
    win_options: [0],
    room_data: { state: 3, show_card: [9, 25, 40] },
    bet_data: [{ amount: 30_000 }, { amount: 5000 }],
    declear_data,
  };
  room.say('show', { ...show, show_card_index: 0 });
  const { declearData, declearHistory } = model();
  expect(declearData?.user_data.get(String(ME))).toMatchObject({ win_fee: 19, vip_discount_amount: 2000 });
  expect(declearData?.other.win_fee).toBe(38);
  expect([model().getWinFee(ME), model().getWinFee(8)]).toEqual([new Map([[0, 19]]), new Map()]);
  expect(model().getCompensationCash()).toEqual(new Map([[0, expect.closeTo(27)]]));
  expect(declearHistory.historyArray.at(-1)).toMatchObject({ count: 3, win: [0] });

  const back = { ...entry, room_data: { state: 3 }, win_options: [0] };
  room.say('enter_room', { ...back, declear_data: { user_data: { 8: { win_fee: 1000 } } } });
  expect([...(model().declearData?.user_data.keys() ?? [])]).toEqual([String(ME), '8'].sort());
  room.say('enter_room', entry);
  expect(model().declearData?.user_data.size).toBe(0);
  room.say('show', show);
  room.say('deal', { room_data: { state: 1 } });
  expect(model().declearData?.user_data.size).toBe(0);
});

test("a win shows in the balance once it is paid out, with a VIP's bonus", () => {
  room.say('enter_room', entry);
  const result = { win_fee: 19_000, total_fee: 144_456, vip_discount_amount: 2000 };
  room.say('show', { room_data: { state: 3 }, declear_data: { user_data: { [ME]: result } } });
  expect([model().total_fee, model().shownOf(ME, 144.456)]).toEqual([144.456, 123.456]);
  model().isSettled = true;
  expect(model().shownOf(ME, 144.456)).toBe(144.456);
});

test('keeps the balance of a player who wins nothing, even if the result leaves it out', () => {
  room.say('enter_room', entry);
  room.say('show', { room_data: { state: 3 }, declear_data: { user_data: { [ME]: { win_fee: 0 } } } });
  expect(model().total_fee).toBe(123.456);
});

test('a bet changes the balance of whoever placed it', () => {
  room.say('enter_room', entry);
  ABProxy.Instance.sendBet(50, 1);
  expect([room.sent.at(-1), ErrorModel.Instance.CompositeBetNum]).toEqual([
    ['bet', { u: ME, t: 'secret', r: ROOM, fee: 50_000, option: 1 }],
    50,
  ]);
  room.say('bet', { bet_user: { uid: ME, total_fee: 73_456, bet_record: [{ amount: 60_000 }] } });
  room.say('bet', { bet_user: { uid: 8, total_fee: 1000 } });
  expect([model().total_fee, model().getUserData(8)?.total_fee, model().getBetAmount()]).toEqual([
    73.456, 1, 60,
  ]);
});

test('messages of other rooms change nothing, except those that bring a new balance', () => {
  room.say('enter_room', entry);
  const before = JSON.stringify(model());
  for (const action of ['deal', 'show', 'reset_room', 'bet_batch', 'leave_single', 'rank']) {
    expect(room.say(action, { rid: 9, stime: 5, bet_data: [], room_data: { state: 1 } })).toEqual([]);
  }
  expect(room.say('send_available_balance', { total_fee: 1000 })).toEqual([]);
  expect(JSON.stringify(model())).toBe(before);
  room.say('send_available_balance', { rid: 0, total_fee: 99_000, user_wallet: { 10: 99_000 } });
  expect([model().total_fee, model().getUserData(ME)?.total_fee, walletData.gold]).toEqual([99, 99, 99]);
});

test('a deposit of 10 allows bets', () => {
  updateWallet({ totalRecharge: 9.99 });
  expect(model().checkRecharge()).toBe(false);
  updateWallet({ totalRecharge: 10 });
  expect(model().checkRecharge()).toBe(true);
});

test('switches to another room of the same game, and makes a new model once the old one is cleared', () => {
  room.say('switch_room', { room_type: '8_1', r: '57' });
  expect(lobby.roomID).toBe(57);
  updateLobby({ roomID: ROOM });
  const first = model();
  first.clear();
  expect(model()).not.toBe(first);
});
