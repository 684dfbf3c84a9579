import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { Booking, credit, type Player, type Thousandths, type Withdrawal } from '../players';
import { unreadAnswers } from '../sites/support';
import type { Controller, Deposit } from '../world';
import { isBack } from './commission';
import { notices } from './notices';
import { COLLECTED } from './rewards';

const MONTH = 30 * 86_400;

/** What the player reads under an order that hasn't gone through. */
const hints = {
  pay_pending: { title: 'The bank has not confirmed your payment yet.' },
  pay_fail: { title: 'Nothing was paid for this order.' },
  withdraw_pending_wait_check: { title: 'Your withdrawal is being checked.' },
  withdraw_pending_wait_pay: { title: 'On its way to your bank account.' },
  withdraw_fail: { title: 'Your bank has refused the money. It is back in your wallet.' },
  cancel_withdrawal: { title: 'Cancelled: the money is back in your wallet.' },
};

export const records: Controller = {
  walletList({ namedPlayer: player, world }) {
    const now = world.clock.now();
    const deposits = [...world.deposits].filter(([, deposit]) => deposit.player === player);
    deposits.sort(([, a], [, b]) => b.time - a.time);
    const withdrawals = [...player.withdrawals].sort((a, b) => b.time - a.time);
    return {
      code: 1,
      data: {
        pay_order_list: deposits.map(([order, deposit]) => depositRow(order, deposit, now)),
        withdraw_order_list: withdrawals.map(withdrawalRow),
        withdraw_is_can_retract: true,
        text_map: hints,
      },
    };
  },

  /** How much of the bonus has become cash, and how much is left. */
  bonusList({ player, world }) {
    const now = Math.floor(world.clock.now() / 1000);
    const collected = player.transactions.filter(({ subject }) => subject === COLLECTED);
    const credited = collected.reduce((sum, { amount }) => sum + amount, unclaimed(player));
    const left = player.wallet.get(MoneyType.BONUS) ?? 0;
    const bonus = {
      title: 'Bonus',
      bonus_all_amount_qf: (credited + left) / 1000,
      bonus_pay_amount_qf: credited / 1000,
      bonus_left_amount_qf: left / 1000,
      start_time: now,
      end_time: now + MONTH,
    };
    return { code: 1, data: [bonus] };
  },

  getbonusunaccalimed: ({ player }) => ({ code: 1, data: unclaimed(player) / 1000 }),

  bonusreceive({ player, world }) {
    const amount = unclaimed(player);
    if (amount === 0) return { code: 1, data: 0 };
    credit(player, MoneyType.UNCLAIMEDBONUS, -amount);
    credit(player, MoneyType.CASH, amount);
    const time = world.clock.now();
    player.transactions.push({
      type: Booking.BONUS,
      subject: COLLECTED,
      kind: MoneyType.CASH,
      amount,
      time,
    });
    return { code: 1, data: amount };
  },

  'active/active.json': ({ origin }) => notices(origin),

  userUnprocessedNum: ({ player }) => ({ code: 1, num: unreadAnswers(player) }),
};

const unclaimed = ({ wallet }: Player): Thousandths => wallet.get(MoneyType.UNCLAIMEDBONUS) ?? 0;

function depositRow(order: string, { amount, time, until, paid }: Deposit, now: number) {
  const unpaid = now < until ? ['Pending', 'pay_pending'] : ['Failed', 'pay_fail'];
  const [status, sub_status] = paid === undefined ? unpaid : ['Success', 'pay_success'];
  return {
    order_num: `D${order}`,
    amount: amount / 1000,
    status,
    sub_status,
    created_at: Math.floor(time / 1000),
    pay_time: Math.floor((paid ?? 0) / 1000),
    order_name: '',
  };
}

const words = {
  withdraw_pending_wait_check: 'Pending',
  withdraw_pending_wait_pay: 'Pending',
  withdraw_success: 'Success',
  withdraw_fail: 'Failed',
  cancel_withdrawal: 'Cancel',
} as const;

function withdrawalRow({ order, amount, fee, time, status, ended = 0, bank }: Withdrawal) {
  const commission = fee ? `Commission: ${fee / 1000}` : 'Free of commission';
  return {
    order_num: order,
    amount: amount / 1000,
    status: words[status],
    sub_status: status,
    created_at: Math.floor(time / 1000),
    pay_time: status === 'withdraw_success' ? Math.floor(ended / 1000) : 0,
    order_name: isBack(status) ? '' : commission,
    user_bank_info: { bank_card_no: bank?.bank_account, name: bank?.true_name },
  };
}
