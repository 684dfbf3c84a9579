import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, HOUR, today } from '../clock';
import { tellMails } from '../controllers/Email';
import { oneTimeCode } from '../controllers/User';
import { tellBalance, tellOrder } from '../news';
import {
  type Bank,
  Booking,
  credit,
  type Player,
  settleGame,
  type Thousandths,
  type Withdrawal,
  type WithdrawalEnd,
} from '../players';
import { progressOf } from '../progress';
import { number, text } from '../wire';
import { type Controller, Refusal, type World } from '../world';
import { commissionOn, commissionRule, isBack } from './commission';
import { checkPapers } from './identity';
import { isAllowed } from './orders';
import type { States } from './states';
import { vipLevelOf } from './vip';

const DONE = 200;
const WRONG_CODE = 3002;
const WRONG_AMOUNT = 4002;
const NO_BANK = 4003;
const TOO_MUCH = 4005;
const WRONG_IFSC = 1025;

const limits = { min: 100, max: 5000 };
/** Browsers repeat a request whose connection was cut: within this time, the same amount is a repetition. */
const REPEATED = 1000;

/** How long after the order a withdrawal has been checked, and paid by the bank. */
const TIMES = { checked: HOUR / 6, paid: HOUR };

export const withdrawals: Controller = {
  bankAccount: ({ player }) => (player.bank ? { code: 1, data: player.bank } : { code: NO_BANK }),

  setBankAccount({ data, player, world }) {
    if (text(data.opt) !== oneTimeCode) throw new Refusal(WRONG_CODE);
    if (!isIfsc(data.ifsc)) throw new Refusal(WRONG_IFSC);
    player.bank = {
      true_name: text(data.true_name),
      bank_account: text(data.bank_account),
      ifsc: text(data.ifsc),
      create_time: Math.floor(world.clock.now() / 1000),
    };
    return { code: 1, data: player.bank };
  },

  verifyifscapi: ({ data }) => (isIfsc(data.ifsc) ? 1 : 0),

  getWithNum({ player, world }) {
    const begin = today(world.clock) * DAY;
    return player.withdrawals.filter(({ time }) => time >= begin).length;
  },

  withdlg({ data, player, world }) {
    const amount = number(data.amount);
    const { bank } = player;
    if (!bank) throw new Refusal(NO_BANK);
    const time = world.clock.now();
    const last = player.withdrawals.at(-1);
    if (last?.amount === amount * 1000 && time - last.time < REPEATED) return accepted(bank, last);
    checkPapers(player, world);
    if (!isAllowed(amount, limits)) throw new Refusal(WRONG_AMOUNT);
    if (amount * 1000 > Math.min(balance(player), world.rooms.free(player))) throw new Refusal(TOO_MUCH);
    const order = `W${player.uid}-${player.withdrawals.length + 1}`;
    const withdrawal: Withdrawal = {
      order,
      amount: amount * 1000,
      fee: commissionOn(amount * 1000, player, vipLevelOf(player)),
      time,
      status: 'withdraw_pending_wait_check',
      bank,
    };
    book(player, withdrawal);
    pay(player, -amount * 1000);
    tellBalance(world, player);
    world.clock.after(TIMES.checked, () => {
      if (isPending(withdrawal)) withdrawal.status = 'withdraw_pending_wait_pay';
    });
    world.clock.after(TIMES.paid, () => answer(world, player, withdrawal, 'withdraw_success'));
    return accepted(bank, withdrawal);
  },

  'withdraw/rule': ({ namedPlayer: player }) => ({
    code: DONE,
    data: {
      ...commissionRule(player, vipLevelOf(player)),
      is_recharged: player.wallet.get(MoneyType.TOTAL_CASH) ? 1 : 0,
    },
  }),

  'withdraw/detail'({ namedPlayer: player }) {
    const left = balance(player);
    const { bet, won } = progressOf(player, { since: 0 });
    const withdrawn = sumOf(player.withdrawals.filter(({ status }) => !isBack(status)));
    const amounts: readonly Thousandths[] = [bet, withdrawn, won, left + withdrawn, left];
    const rows = amounts.map((amount, index) => [index + 1, { amount }]);
    return { code: DONE, data: { withdraw_amount_detail: Object.fromEntries(rows) } };
  },

  'withdraw/retract'({ data, namedPlayer: player, world }) {
    const found = player.withdrawals.find(({ order }) => order === text(data.order_id));
    if (!found || !isPending(found)) throw new Refusal(TOO_MUCH);
    end(world, player, found, 'cancel_withdrawal');
    return { code: DONE, data: {} };
  },
};

const isPending = ({ status }: Withdrawal): boolean => status.includes('pending');

function end(world: World, player: Player, withdrawal: Withdrawal, status: WithdrawalEnd): void {
  Object.assign(withdrawal, { status, ended: world.clock.now() });
  if (!isBack(status)) return;
  pay(player, withdrawal.amount);
  tellBalance(world, player);
}

/** The bank's answer. It has no effect if the player has taken the withdrawal back. */
function answer(world: World, player: Player, withdrawal: Withdrawal, status: WithdrawalEnd): void {
  if (!isPending(withdrawal)) return;
  end(world, player, withdrawal, status);
  tellMails(world, player);
  tellOrder(world, player, { type: 2, order_id: withdrawal.order, status });
}

const accepted = ({ bank_account }: Bank, { order, amount, time }: Withdrawal) => ({
  code: 1,
  data: { order_id: order, amount: amount / 1000, bank_account, create_time: Math.floor(time / 1000) },
});

function book(player: Player, withdrawal: Withdrawal): void {
  const { amount, time } = withdrawal;
  player.withdrawals.push(withdrawal);
  player.transactions.push({
    type: Booking.WITHDRAWAL,
    subject: 'Withdrawal',
    kind: MoneyType.WITHDRAW,
    amount,
    time,
    withdrawal,
  });
}

const sumOf = (rows: readonly { readonly amount: Thousandths }[]) =>
  rows.reduce((sum, { amount }) => sum + amount, 0);
const balance = ({ wallet }: Player): Thousandths => wallet.get(MoneyType.WITHDRAW) ?? 0;
const pay = (player: Player, amount: Thousandths) => credit(player, MoneyType.WITHDRAW, amount);
const isIfsc = (code: unknown) => /^[A-Z]{4}0[A-Z0-9]{6}$/i.test(text(code));

// ---- states to try out

const account = { true_name: 'Aarav Kumar Sharma', bank_account: '50100482194821', ifsc: 'ABCD0123456' };

export const walletStates: States = {
  /** With winnings, a phone and a bank account. */
  winner(player, world) {
    player.bank = { ...account, create_time: Math.floor(world.clock.now() / 1000) };
    player.phone ||= '9876543210';
    player.wallet.set(MoneyType.WITHDRAW, 18_450_500);
    world.push('User', 'check_exist', { pn: player.phone, e: player.email }, player);
    tellBalance(world, player);
  },

  /** The bank refuses all withdrawals that are pending. */
  refused(player, world) {
    for (const withdrawal of player.withdrawals) answer(world, player, withdrawal, 'withdraw_fail');
  },

  /** Deposits and withdrawals of every kind, and games between them. */
  orders(player, world) {
    walletStates.winner?.(player, world);
    const now = world.clock.now();
    for (const [i, status] of statuses.entries()) {
      const time = now - 30 * HOUR * (i + 1);
      const amount = 500_000 * (i + 1);
      const paid = i % 2 ? time + 60_000 : undefined;
      const until = i === 0 ? now + HOUR : time;
      const goods = { cash: amount, bonus: 0 };
      world.deposits.set(`${player.uid}${i}`, { player, amount, goods, time, until, paid });
      settleGame(player, MoneyType.CASH, i % 2 ? 640_500 : -120_000, time - HOUR);
      book(player, {
        order: `W${player.uid}-${i}`,
        amount,
        fee: 10_000,
        time: time - 2 * HOUR,
        status,
        ended: time - HOUR,
        bank: player.bank,
      });
    }
    player.transactions.sort((a, b) => a.time - b.time);
    tellBalance(world, player);
  },
};

const statuses = [
  'withdraw_pending_wait_pay',
  'withdraw_pending_wait_check',
  'withdraw_success',
  'withdraw_fail',
  'cancel_withdrawal',
] as const;
