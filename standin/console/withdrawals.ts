import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { oneTimeCode } from '../controllers/User';
import { balanceNews, credit, type Player, type Thousandths } from '../players';
import { number, text } from '../wire';
import { type Controller, Refusal } from '../world';

const DONE = 200;
const WRONG_CODE = 3002;
const WRONG_AMOUNT = 4002;
const NO_BANK = 4003;
const TOO_MUCH = 4005;
const WRONG_IFSC = 1025;

const fee = { critical_amount: 500_000, lt_single_fee: 10_000, get_fee_percentage: 2 };
const limits = { min: 100, max: 5000 };
const DAY = 86_400_000;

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
    const dayOf = (time: number) => Math.floor(time / DAY);
    return player.withdrawals.filter(({ time }) => dayOf(time) === dayOf(world.clock.now())).length;
  },

  withdlg({ data, player, world }) {
    const amount = number(data.amount);
    if (!player.bank) throw new Refusal(NO_BANK);
    if (amount < limits.min || amount > limits.max) throw new Refusal(WRONG_AMOUNT);
    if (amount * 1000 > balance(player)) throw new Refusal(TOO_MUCH);
    const time = world.clock.now();
    const order = `W${player.uid}-${player.withdrawals.length + 1}`;
    player.withdrawals.push({ order, amount: amount * 1000, time, cancelled: false });
    player.transactions.push({
      type: 4,
      subject: 'Withdrawal',
      kind: MoneyType.WITHDRAW,
      amount: amount * 1000,
      time,
    });
    pay(player, -amount * 1000);
    world.push('Room', 'send_available_balance', balanceNews(player), player);
    const { bank_account } = player.bank;
    return { code: 1, data: { order_id: order, amount, bank_account, create_time: Math.floor(time / 1000) } };
  },

  'withdraw/rule': ({ namedPlayer: { wallet } }) => ({
    code: DONE,
    data: { ...fee, is_recharged: wallet.get(MoneyType.TOTAL_CASH) ? 1 : 0 },
  }),

  'withdraw/detail'({ namedPlayer: player }) {
    const left = balance(player);
    const amounts: readonly Thousandths[] = [4 * left, left, 0, left, left];
    const rows = amounts.map((amount, index) => [index + 1, { amount }]);
    return { code: DONE, data: { withdraw_amount_detail: Object.fromEntries(rows) } };
  },

  'withdraw/retract'({ data, namedPlayer: player, world }) {
    const found = player.withdrawals.find(
      ({ order, cancelled }) => order === text(data.order_id) && !cancelled,
    );
    if (!found) throw new Refusal(TOO_MUCH);
    found.cancelled = true;
    pay(player, found.amount);
    world.push('Room', 'send_available_balance', balanceNews(player), player);
    return { code: DONE, data: {} };
  },
};

const balance = ({ wallet }: Player): Thousandths => wallet.get(MoneyType.WITHDRAW) ?? 0;
const pay = (player: Player, amount: Thousandths) => credit(player, MoneyType.WITHDRAW, amount);
const isIfsc = (code: unknown) => /^[A-Z]{4}0[A-Z0-9]{6}$/i.test(text(code));
