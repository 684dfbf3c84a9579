import { balancesInUnits, type Transaction } from '../players';
import { number, pageFrom } from '../wire';
import type { Controller } from '../world';

const PAGE = 20;

export const Wallet: Controller = {
  get_user_wallet: ({ player }) => balancesInUnits(player),

  /** The player's transactions, latest first. */
  get_user_wallet_log({ data, player }) {
    const [type, start, end] = [data.tt, data.s, data.e].map(number);
    const isWanted = ({ type: kind, time }: Transaction) =>
      (!type || kind === type) && time >= Number(start) * 1000 && time < (Number(end) + 1) * 1000;
    const found = player.transactions.filter(isWanted).reverse();
    const rows = pageFrom(found, data.i, PAGE).map((transaction) => ({
      subject: transaction.subject,
      uid: player.uid,
      room_id: 0,
      wallet_sn: `T${player.uid}-${player.transactions.indexOf(transaction) + 1}`,
      total: transaction.amount / 1000,
      amount: transaction.amount / 1000,
      bonus: 0,
      currency: transaction.kind,
      play: 0,
      type: transaction.type,
      status: statusOf(transaction),
      time: Math.floor(transaction.time / 1000),
      fail_message: '',
    }));
    return { total: found.length, data: rows };
  },
};

const DONE = 1;
const statuses = {
  withdraw_pending_wait_check: 99,
  withdraw_pending_wait_pay: 99,
  withdraw_success: DONE,
  withdraw_fail: 0,
  cancel_withdrawal: 2,
} as const;

const statusOf = ({ withdrawal }: Transaction): number => (withdrawal ? statuses[withdrawal.status] : DONE);
