import { beforeEach, expect, test } from 'vitest';
import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { indiaTime } from '#src/Game/client/logic/ui/WaterBill/orders';
import { DAY, HandClock, HOUR } from '../clock';
import { Email } from '../controllers/Email';
import { newWorld } from '../newWorld';
import { Booking, credit, type Player, settleGame } from '../players';
import { bindInviter } from '../referrals';
import { payment } from '../sites/payment';
import { type Fields, number } from '../wire';
import { Call, Refusal, settle, type World } from '../world';
import { consoleActions, states } from './index';

let clock: HandClock;
let world: World;
let player: Player;
/** The last message of each name that the service has sent without being asked. */
let news: Map<string, Fields>;

beforeEach(() => {
  clock = new HandClock();
  news = new Map();
  const push: World['push'] = (controller, action, data) => news.set(`${controller}.${action}`, Object(data));
  world = newWorld({ clock, random: Math.random, log: () => {}, push });
  player = world.players.login('asha');
});

function ask(action: string, data: Fields = {}): Fields {
  const { uid, token } = player;
  const answer = settle(action, consoleActions[action], new Call(world, { uid, token, ...data }, ''));
  return answer instanceof Refusal ? { code: answer.code } : Object(answer);
}
const good = ({ code }: Fields) => code === 1 || code === 200;
const bring = (state: string) => states[state]?.(player, world);
/** What the player's cash and bonus grow by, in units. */
async function gain(act: () => unknown) {
  const [cash, bonus] = [1, 4].map((kind) => player.wallet.get(kind) ?? 0);
  await act();
  return [1, 4].map((kind, i) => ((player.wallet.get(kind) ?? 0) - ([cash, bonus][i] ?? 0)) / 1000);
}
/** The same sums, by the player's records. */
const recorded = () =>
  [MoneyType.CASH, MoneyType.BONUS].map((money) =>
    player.transactions
      .filter(({ kind }) => kind === money)
      .reduce((sum, { type, amount }) => sum + (type === Booking.SPENT ? -amount : amount) / 1000, 0),
  );
const visit = (method: string, order: string) =>
  payment({ world, method, address: '', path: `/${order}`, query: {}, headers: {}, body: '', origin: '' });
async function buy(amount: number, named: Fields): Promise<unknown> {
  const { code } = ask('payV2', { amount, ...named });
  return code === 1 ? visit('POST', String(world.deposits.size)) : code;
}

test.each([
  ['signIn', 'userSigned', {}, [0, 20]],
  ['cardEnded', 'monthlycardrewards', { type: 4 }, [45, 12.5]],
  ['cardMissed', 'monthlycardrewards', { type: 0 }, [25, 0]],
  ['cards', 'monthlycardrewards', { type: 1, monthly_card_id: 9 }, [5, 0]],
  ['cards', 'monthlycardrewards', { type: 2 }, [30, 0]],
  ['giftBought', 'getDailyNoviceGift', { gift_detail_ids: [13] }, [100, 150]],
  ['cashBack', 'receiveReturnLoseAmount', {}, [37.25, 0]],
  ['vip', 'acceptPrize', { level: '8', type: '1' }, [0, 500]],
  ['vip', 'acceptPrize', { level: '8', type: '2' }, [0, 80]],
  ['vip', 'withdrawPrize2WalletFromPot', {}, [1240.5, 0]],
])('%s: %s %o pays once', async (state, action, data, amounts) => {
  bring(state);
  expect(await gain(() => ask(action, data))).toEqual(amounts);
  expect(await gain(() => expect(good(ask(action, data))).toBe(false))).toEqual([0, 0]);
});

test.each([
  ['', 100, {}, [100, 0]],
  ['', 500, { monthly_card_id: 8 }, [500, 60]],
  ['', 2000, { give_monthly_card_id: 8 }, [2500, 60]],
  ['gift', 499, { novice_gift_id: 1 }, [0, 0]],
  ['rescue', 300, { is_bankruptcy: 1 }, [450, 100]],
  ['rescueWithCard', 300, { is_bankruptcy: 1 }, [600, 100]],
  ['broke', 100, { is_bankruptcy: 1 }, [100, 0]],
  ['won', 40, { double_gift_type: 1 }, [100, 0]],
  ['lost', 40, { double_gift_type: 2 }, [90, 0]],
  ['vip', 1000, { vip_gift_id: 1 }, [1000, 500]],
])(
  '%s: a deposit of %i with %o brings the cash and the bonus that were offered',
  async (state, amount, named, amounts) => {
    bring(state);
    expect(await gain(() => buy(amount, named))).toEqual(amounts);
    expect(recorded()).toEqual(amounts);
    if (Object.keys(named).length) expect(await buy(amount + 1, named)).toBeOneOf([6001, 6003]);
  },
);

test('cash back is a share of the net loss of a day', async () => {
  bring('cashBack');
  settleGame(player, MoneyType.CASH, 431_250, clock.now() - DAY);
  expect(await gain(() => ask('receiveReturnLoseAmount'))).toEqual([20, 0]);
});

test('cash back is paid in whole paise', async () => {
  settleGame(player, MoneyType.CASH, -512_340, clock.now() - DAY);
  expect(await gain(() => ask('receiveReturnLoseAmount'))).toEqual([20.49, 0]);
});

test('the card in the last chest of the seven days pays at once what a bought one does', async () => {
  bring('thirdDay');
  const claim = (day: number, task_index: number) => ask('newUserTask/taskReceive', { day, task_index });
  for (const day of [1, 2, 3, 4, 5, 6, 7]) for (const task of [0, 1]) claim(day, task);
  expect(await gain(() => claim(8, 4))).toEqual([500, 60]);
  expect(await gain(() => ask('monthlycardrewards', { type: 2 }))).toEqual([25, 0]);
});

test.each([100.005, 0, 10_000])('a deposit of %d is not taken', (amount) => {
  expect(ask('payV2', { amount }).code).toBe(6003);
});

test('the bonus from games is paid once, however often it is claimed, and is listed in full', async () => {
  const claim = () => ask('bonusreceive').data;
  const row = { bonus_all_amount_qf: 162.5, bonus_pay_amount_qf: 112.5, bonus_left_amount_qf: 50 };
  credit(player, MoneyType.UNCLAIMEDBONUS, 100_000);
  expect(ask('bonusList').data).toMatchObject([row]);
  expect(await gain(() => expect([claim(), claim()]).toEqual([112_500, 0]))).toEqual([112.5, 0]);
  expect([ask('bonusList').data, player.transactions.length]).toMatchObject([[row], 1]);
});

test('buying a card again adds its full time to the days that are left', async () => {
  const left = () => {
    const cards: Fields[] = Object(ask('monthlycardlist').data).all_month_card;
    return cards.find(({ id }) => id === 8)?.remaining_days;
  };
  await buy(500, { monthly_card_id: 8 });
  const days = Number(left());
  clock.advance(3 * DAY);
  await buy(500, { monthly_card_id: 8 });
  expect([days, left()]).toEqual([30, 57]);
});

test('what comes on top of a deposit is booked to the paisa', async () => {
  expect(await gain(() => buy(161, { gift_id: 1 }))).toEqual([169.05, 16.1]);
});

test.each([
  ['gift', 499, { novice_gift_id: 1 }],
  ['rescue', 300, { is_bankruptcy: 1 }],
  ['won', 40, { double_gift_type: 1 }],
  ['lost', 40, { double_gift_type: 2 }],
  ['vip', 1000, { vip_gift_id: 1 }],
])(
  '%s: of two orders for the same offer, the one that is paid last brings only the deposit',
  async (state, amount, named) => {
    bring(state);
    for (const _ of [1, 2]) ask('payV2', { amount, ...named });
    await visit('POST', '2');
    clock.advance(1000);
    expect(await gain(() => visit('POST', '1'))).toEqual([amount, 0]);
    expect(mail()).toMatchObject({ joined_activity: 'None', total_get: `₹${amount}` });
  },
);

test('the page of an order that was cancelled or has expired pays neither it nor another one', async () => {
  const bill = () =>
    Object(ask('walletList').data).pay_order_list.map((row: Fields) => [row.order_num, row.status]);
  ask('payV2', { amount: 100 });
  await visit('DELETE', '1');
  world = newWorld(world, { former: world });
  clock.advance(1000);
  ask('payV2', { amount: 300 });
  expect(await gain(() => visit('POST', '1'))).toEqual([0, 0]);
  clock.advance(HOUR);
  expect(await gain(() => visit('POST', '2'))).toEqual([0, 0]);
  ask('payV2', { amount: 500 });
  expect(bill()).toEqual([
    ['D3', 'Pending'],
    ['D2', 'Failed'],
    ['D1', 'Failed'],
  ]);
});

/** The body of the newest mail. */
const mail = (): Fields => {
  const { data } = Object(Email.list?.(new Call(world, {}, '', player)));
  return data.sort((a: Fields, b: Fields) => number(b.send_time) - number(a.send_time))[0].body;
};

test.each([
  ['', 500, {}, ['None', '₹500', '₹500']],
  ['', 500, { gift_id: 1 }, ['First deposit', '₹575', '₹525']],
  ['', 500, { monthly_card_id: 8 }, ['Gold coupon', '₹1310', '₹1250']],
  ['gift', 499, { novice_gift_id: 1 }, ["New player's gift", '₹2750', '₹1250']],
])(
  '%s: the receipt of %i for %o says what was bought, with what comes later',
  async (state, amount, named, told) => {
    bring(state);
    clock.advance(HOUR);
    await buy(amount, named);
    const { joined_activity, total_get, cash } = mail();
    expect([joined_activity, total_get, cash]).toEqual(told);
  },
);

test('a withdrawal costs its commission, unless the VIP level has free ones left', () => {
  bring('winner');
  const rule = () => Object(ask('withdraw/rule').data).get_fee_percentage;
  const told = (amount: number) => {
    clock.advance(2 * HOUR);
    ask('withdlg', { amount });
    return String(mail().other_content).split('\n')[1];
  };
  expect([rule(), told(200), told(1000)]).toEqual([
    2,
    'Commission: ₹10. ₹190 for your bank account.',
    'Commission: ₹20. ₹980 for your bank account.',
  ]);
  bring('vip');
  const free = [1, 2, 3, 4, 5].map(() => told(100));
  expect([new Set(free), rule(), told(1000)]).toEqual([
    new Set(['Free of commission. ₹100 for your bank account.']),
    1.8,
    'Commission: ₹18. ₹982 for your bank account.',
  ]);
  const bill = Object(ask('walletList').data).withdraw_order_list;
  expect(bill.slice(0, 2).map((row: Fields) => row.order_name)).toEqual([
    'Commission: 18',
    'Free of commission',
  ]);
});

test('the withdraw screen tells what was staked, paid out and won, in games for money', () => {
  bring('winner');
  for (const kind of [MoneyType.CASH, MoneyType.PRACTICE])
    for (const amount of [-30_000, 50_000, -10_000]) settleGame(player, kind, amount, clock.now());
  ask('withdlg', { amount: 200 });
  const { withdraw_amount_detail: detail } = Object(ask('withdraw/detail').data);
  const amounts = [1, 2, 3, 4, 5].map((row) => detail[row].amount);
  expect(amounts).toEqual([40_000, 200_000, 50_000, 18_500_500, 18_300_500]);
});

test('a withdrawal is refused after identity papers were rejected, until new ones have been checked', () => {
  bring('winner');
  bring('papers refused');
  const withdraw = () => ask('withdlg', { amount: 200 }).code;
  const refused = withdraw();
  ask('kyc', { name: 'Asha', card_num: '123456789012' });
  const sent = withdraw();
  clock.advance(HOUR);
  expect([refused, sent, withdraw()]).toEqual([1006, 1004, 1]);
});

test('a withdrawal can be taken back whole until it is paid, within the hour', () => {
  bring('winner');
  player.wallet.set(MoneyType.WITHDRAW, 500_000);
  const order = (amount: number) => Object(ask('withdlg', { amount }).data).order_id;
  const [early, late] = [order(200), order(300)];
  const takeBack = (order_id: string) => good(ask('withdraw/retract', { order_id }));
  clock.advance(HOUR / 2);
  const taken = takeBack(early);
  clock.advance(HOUR);
  expect([taken, takeBack(early), takeBack(late)]).toEqual([true, false, false]);
  expect([player.wallet.get(MoneyType.WITHDRAW), ask('withdlg', { amount: 201 }).code]).toEqual([
    200_000, 4005,
  ]);
  const bill = Object(ask('walletList').data).withdraw_order_list;
  expect(bill.map(({ status }: Fields) => status)).toEqual(['Cancel', 'Success']);
});

test.each([
  ['', 'Success', 'Withdrawal successful', 200],
  ['refused', 'Failed', 'Withdrawal failed', 0],
])('%s: the player is told the result of a withdrawal once there is one', (state, outcome, subject, paid) => {
  bring('winner');
  const { order_id } = Object(ask('withdlg', { amount: 200 }).data);
  const money = player.wallet.get(MoneyType.WITHDRAW) ?? 0;
  clock.advance(HOUR / 2);
  expect(news.keys()).not.toContain('Notice.secretary');
  if (state) bring(state);
  else clock.advance(HOUR / 2);
  const ended = clock.now() / 1000;
  clock.advance(DAY);

  const [row] = Object(ask('walletList').data).withdraw_order_list;
  expect([row.status, row.pay_time]).toEqual([outcome, paid && ended]);
  expect(player.wallet.get(MoneyType.WITHDRAW)).toBe(money + 200_000 - 1000 * paid);
  expect(news.get('Notice.secretary')).toMatchObject({ type: 2, order_id, status: row.sub_status });
  const mails: Fields[] = Object(news.get('Email.list')).data;
  expect(mails.find((sent) => sent.subject === subject)).toMatchObject({
    send_time: ended,
    body: { transaction_id: order_id, refund_time: indiaTime(ended) },
  });
});

test('every movement of money is a record of its kind, and the bill begins with the newest order', async () => {
  bring('signIn');
  bring('cards');
  bring('experienced');
  bring('winner');
  player.wallet.set(MoneyType.BONUS, 100_000);
  player.wallet.set(MoneyType.REFERANDEARN_CAN_RECEIVE, 5000);
  player.wallet.set(MoneyType.CASH, 9_000_000);
  player.transactions.length = 0;
  for (const [action, data] of [
    ['userSigned', {}],
    ['monthlycardrewards', { type: 2 }],
    ['receiveCommission', {}],
    ['vipGiftBuy', { vipGiftId: 2, payType: 1 }],
    ['withdlg', { amount: 200 }],
  ] as const)
    ask(action, data);
  const { SIGN_IN, COUPON, REFERRAL, SPENT, WITHDRAWAL } = Booking;
  const kinds = new Set(player.transactions.map(({ type }) => type));
  for (const kind of [SIGN_IN, COUPON, REFERRAL, SPENT, WITHDRAWAL]) expect(kinds).toContain(kind);

  const account = player.bank?.bank_account;
  ask('setBankAccount', { opt: '123456', ifsc: 'ABCD0123456', bank_account: '99' });
  clock.advance(5000);
  ask('withdlg', { amount: 300 });
  const bill = Object(ask('walletList').data).withdraw_order_list;
  expect(bill.map((row: Fields) => [row.amount, Object(row.user_bank_info).bank_card_no])).toEqual([
    [300, '99'],
    [200, account],
  ]);
});

test('a gift is paid out day by day, and a day that was missed is lost', async () => {
  const days = () =>
    Object(ask('noviceGift').data)
      .gift_info.details.map((day: Fields) => day.receive_status)
      .join('');
  expect(days()).toBe('0000000');
  await buy(499, { novice_gift_id: 1 });
  expect(days()).toBe('3444444');
  ask('getDailyNoviceGift', { gift_detail_ids: [11] });
  clock.advance(2 * DAY);
  expect(days()).toBe('1234444');
  expect(await buy(499, { novice_gift_id: 1 })).toBe(6001);
});

test("a friend's deposits earn a commission, which is paid once", async () => {
  const [inviter, friend] = [player, world.players.login('bela')];
  expect([inviter, friend, friend].map((invited) => bindInviter(invited, inviter))).toEqual([
    false,
    true,
    false,
  ]);
  player = friend;
  await buy(500, {});
  player = inviter;
  const claim = () => Object(ask('receiveCommission').result).status;
  expect(await gain(() => expect([claim(), claim()]).toEqual([1, 0]))).toEqual([25, 0]);
});

test('each list of the contest counts its own games, and none of them practice', () => {
  const { CASH, PRACTICE } = MoneyType;
  const { RUMMY_POINTS, TP_JOKER, LUDO_GAME, GAME_BLAST_SPACE } = PlayType;
  for (const [kind, cls, staked] of [
    [CASH, RUMMY_POINTS, 100],
    [CASH, TP_JOKER, 20],
    [CASH, LUDO_GAME, 3],
    [CASH, GAME_BLAST_SPACE, 5000],
    [PRACTICE, RUMMY_POINTS, 70_000],
  ] as const) {
    const round = { cls };
    for (const _ of [1, 2]) settleGame(player, kind, -staked * 500, clock.now(), round);
  }
  const points = ['Overall', 'Baccarat', 'Competition', 'Points'].map(
    (list) => Object(ask(`get${list}RankingList`).data).currentUserRank.wp,
  );
  expect(points).toEqual([5123, 5000, 123, 5 + 5 + 3 + 10]);
});

test("a period of the contest ends at noon, even at a month's end; its prize can be claimed for a day", async () => {
  const status = () => Object(ask('getRewardStatus').data).total;
  const period = () => Object(ask('getOverallRankingList').data).dateMsg;
  const claim = () => ask('acceptReward', { type: 1 }).code;
  clock.advance(new Date(2025, 1, 28, 11, 59).getTime() - clock.now());
  settleGame(player, 1, -900_000_000, clock.now());
  expect([period(), status(), claim()]).toEqual(['27 Feb 12:00 - 28 Feb 12:00', 2, 500]);
  clock.advance(60_000);
  expect([period(), status()]).toEqual(['28 Feb 12:00 - 1 Mar 12:00', 0]);
  expect(await gain(() => expect([claim(), claim(), status()]).toEqual([200, 500, 1]))).toEqual([5000, 0]);
  clock.advance(DAY);
  expect([status(), claim()]).toEqual([2, 500]);
  const { rankingList, currentUserRank } = Object(
    ask('getRankingListHistory', { type: 1, date: '20250227' }).data,
  );
  expect([rankingList[0].name, currentUserRank.rank]).toEqual([player.name, 1]);
});
