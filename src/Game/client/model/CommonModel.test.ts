import { expect, it, test } from 'vitest';
import { Common } from './CommonModel';

test.each<[string, object, object]>([
  ['a usual cut card', new Common.RoomData({ xcard: 23 }), { xcard: 23, realxcard: 23 }],
  ['a printed joker as cut card', new Common.RoomData({ xcard: 66 }), { xcard: 1, realxcard: 66 }],
  ['ready switch 1', new Common.RoomData({ ready_switch: 1 }), { ready_switch: true }],
  ['ready switch 2', new Common.RoomData({ ready_switch: 2 }), { ready_switch: false }],
  [
    'a seat with few fields',
    new Common.UserData({ uid: 7, head_index: 3, vip_level_val: 0 }),
    { uid: 7, name: undefined, head_index: 0, vip_level_val: 1, bonus: 0 },
  ],
  ['an empty score board', new Common.ScoreBoardData({}), { head: [], body: [[]], foot: [] }],

  [
    'a configuration with few fields',
    new Common.ServerConfig({ func_state: 2, web_url: 'w' }),
    { func_state: 1, guest_switch: true, in_white_list: false, web_url: 'w', show: false, force: undefined },
  ],
  [
    'a configuration with a new version',
    new Common.ServerConfig({
      guest_switch: 0,
      app_version: '12',
      store: { show: '1', force: 0, tips: 'New' },
    }),
    { guest_switch: false, app_version: 12, show: true, force: false, tips: 'New', url: undefined },
  ],

  [
    'a transaction with few fields',
    new Common.WalletRecentLog({ amount: 12.5, time: 1 }),
    { total: 12.5, time: 1000, fail_message: '' },
  ],
  [
    'a transaction whose numbers are texts',
    new Common.WalletRecentLog({ wallet_sn: 17, amount: '12.50', type: '4', status: '99' }),
    { wallet_sn: '17', total: 12.5, amount: 12.5, type: 4, status: 99 },
  ],
  [
    'a bonus whose numbers are texts',
    new Common.BonusRecordData({ bonus_all_amount_qf: '250.00', end_time: '60' }),
    { bonus_all_amount_qf: '250.00', end_time: 60 },
  ],
  [
    'an activity whose numbers are texts',
    new Common.ActivityData({
      id: '12',
      min_amount: '100.5',
      info: { title: 'More' },
      rules_show: [['a', 1, null]],
    }),
    {
      id: 12,
      min_amount: 100.5,
      max_amount: undefined,
      red_dot_type: 0,
      title: 'More',
      table: [['a', 1, null]],
    },
  ],
  [
    'a bank account',
    new Common.BankData({ true_name: 'A', bank_account: 5010, bene_id: 4 }),
    { name: 'A', account: '5010', beneId: 4 },
  ],
  ['a preferred amount', new Common.RechargeUserInfo({ preinstall_amount: '300' }), { preferred: 300 }],
  ['no preferred amount', new Common.RechargeUserInfo({ preinstall_amount: '' }), { preferred: 0 }],
  [
    'thousandths',
    new Common.MonthCardAll({ close_not_get_deposit: 250 }),
    { close_not_get_deposit: 0.25, close_not_get_bonus: 0 },
  ],
  ['a small win', new Common.LotteryResult({ bonus: 999, deposit: 1000 }), { bonus: 0, deposit: 1 }],
  ['a system message', new Common.MarqueeData({ r: 5, d: { cash: 1 } }), { rid: 5, param: { cash: 1 } }],
])('reads %s', (_name, read, expected) => expect(read).toMatchObject(expected));

it('reads an offer even when all its numbers come as texts', () => {
  const card = { id: '3', price: '99', day: '30', card_status: '2', renew_num: '0' };
  expect(new Common.MonthCard(card)).toMatchObject({
    id: 3,
    price: 99,
    day: 30,
    card_status: 2,
    renew_num: 0,
  });
  const gears = [{ amt: '100' }, { amt: '500' }];
  expect(new Common.VIPWithdrawRule({ with_amt: gears }).with_amt).toEqual([{ amt: 500 }, { amt: 100 }]);
});

it('a refresh clears missing and invalid fields, except kept ones, and nothing if there is no data', () => {
  const draw = new Common.DrawData({ rid: 1, uid: 2, dt: 1, card: 5 });
  draw.refresh(undefined);
  expect(draw).toEqual(new Common.DrawData({ rid: 1, uid: 2, dt: 1, card: 5 }));
  draw.refresh({ rid: 1, uid: {}, card: null, more: 9 });
  expect({ ...draw }).toEqual({ rid: 1, uid: undefined, dt: undefined, card: undefined });

  const turn = new Common.OptData({ curr: 2, state: 5, order: [4, 5, 6] });
  turn.refresh({ state: 6 });
  expect(turn).toMatchObject({ curr: 2, state: 6, order: undefined });
});

it('refreshes lists and records of its own in place', () => {
  const all = new Common.MonthCardAll({ all_month_card: [{ id: 1 }, { id: 2 }] });
  const cards = all.all_month_card;
  all.refresh({ all_month_card: [{ id: 3 }] });
  expect(cards).toMatchObject([{ id: 3 }]);

  const level = new Common.VIPLevelConfig({ withdraw_conf: { min_amount: 100 } });
  const terms = level.withdraw_conf;
  level.refresh({ level: 2 });
  level.refresh({ withdraw_conf: { min_amount: 200 } });
  expect(terms.min_amount).toBe(200);

  const gears = [{ amt: 100 }, { amt: 500 }, { amt: 200 }];
  expect(new Common.VIPWithdrawRule({ with_amt: gears }).with_amt).toEqual(
    [500, 200, 100].map((amt) => ({ amt })),
  );
  expect(new Common.ScoreBoardData().body).not.toBe(new Common.ScoreBoardData().body);
});

it('reads numbers that come as texts, and does without what is missing', () => {
  const team = new Common.Team({
    current_level: '3',
    team_member_list: { 7: { team_count: '12 friends' }, 9: null },
  });
  expect(team).toMatchObject({ current_level: 3, next_level: 0, status: undefined });
  expect(team.team_member_list).toMatchObject([
    { user_name: '', team_count: 12, charge_status: false },
    { user_name: '', team_count: 0 },
  ]);

  const ranking = new Common.ReferRankData({ data: { rankList: [{ uid: '7', total_amounts: '5.50' }] } });
  expect(ranking.data.rankList).toMatchObject([
    { uid: 7, total_amounts: '5.50', total_referrals: undefined },
  ]);
  ranking.refresh({ data: 'none' });
  expect(ranking.data).toMatchObject({ rankList: [], selfList: { uid: 0 } });
});

it('knows news, recharge activities and the days of the sign-in whichever way their numbers are written', () => {
  const news = new Common.NoticeData({ pic_type: '3', pic_jump_type: '2', stay_time: '5' });
  expect(news).toMatchObject({ pic_type: 3, pic_jump_type: 2, stay_time: 5 });
  expect(new Common.ActivityData({ type: '5' }).type).toBe(5);
  expect(new Common.SignData({ amount: 10 }).amount).toBe('10');
});

it('keeps the players at the table in the order in which they came', () => {
  const seats = new Common.AllUserData({ 40: { uid: 40, state: 3, res: 2 }, 12: { uid: 12 } });
  seats.refresh({ 7: { uid: 7 }, 40: { uid: 40, more: 'kept' }, 12: { uid: 12, name: 5 } });
  expect([...seats.userMap]).toEqual([
    [12, { uid: 12, name: '5' }],
    [40, { uid: 40, more: 'kept' }],
    [7, { uid: 7 }],
  ]);

  seats.refreshOptUser({ uid: 7, state: 3, res: 2 });
  seats.refreshOptUser({ uid: 99 });
  seats.resetUserState();
  expect([seats.getUserData(7), seats.getUserData(99)]).toEqual([{ uid: 7, state: 1, res: 0 }, null]);

  seats.kickList = { 12: 2, 40: 1 };
  seats.filterLeaveUser(12);
  seats.filterLeaveUser(0);
  expect([[...seats.userMap.keys()], seats.kickList]).toEqual([[12, 7], null]);

  seats.refresh({});
  expect(seats.userMap.size).toBe(0);
});

it('collects what the players declare', () => {
  const declared = new Common.DeclearData({
    user_card_data: { 7: [[1, 2, 3]] },
    user_data: { 7: { uid: 7 } },
  });
  declared.refresh({ user_card_data: { 8: [[4], [5]] } });
  expect([7, 8, 9].map((uid) => declared.getDeclearCards(uid))).toEqual([[[1, 2, 3]], [[4], [5]], []]);
  declared.refresh({ user_card_data: { 8: {} } });
  expect(declared.getDeclearCards(8)).toEqual([]);
  expect(declared.userData.getUserData(7)).toEqual({ uid: 7 });
});

it('records the cards that are discarded to the open pile and drawn from it', () => {
  const pile = new Common.RecordData({ 0: { 23: false }, 7: { 45: true, 5: false } });
  expect([pile.firstCard, pile.firstDraw, pile.getDiscardCount()]).toEqual([23, false, 2]);
  expect(pile.getRecords(7)).toMatchObject([
    { card: 5, isDraw: false },
    { card: 45, isDraw: true },
  ]);

  pile.onDiscard(8, 30);
  pile.onDraw(8, 31);
  pile.onDiscard(8, 32);
  pile.onDraw(8, 32);
  pile.onDraw(9, 33);
  const taken = [8, 9].map((uid) => pile.getRecords(uid).map(({ card, isDraw }) => [card, isDraw]));
  expect(taken).toEqual([
    [
      [30, false],
      [32, true],
    ],
    [[33, true]],
  ]);
  pile.refresh({});
  expect([pile.getDiscardCount(), pile.firstCard]).toEqual([0, 23]);
});
