import type { Player, Thousandths, Withdrawal } from '../players';
import { levels } from './vipLevels';

// What withdrawals cost: a fixed sum below the critical amount, and a percentage from there on.

const usual = { critical_amount: 500_000, lt_single_fee: 10_000, get_fee_percentage: 2 };
const none = { critical_amount: 0, lt_single_fee: 0, get_fee_percentage: 0 };

/** VIP levels bring free withdrawals, and later a discount. */
export function commissionRule(player: Player, level: number): typeof usual {
  const row = levels[level];
  const isFree = row?.free_withdraw_num_status === '1' && freeWithdrawals(player) < row.free_withdraw_num;
  if (isFree) return none;
  const discount = row?.charges_fee_discount_status === '1' ? row.charges_fee_discount_percent : 0;
  const charged = (full: number) => (full * (100 - discount)) / 100;
  return {
    ...usual,
    lt_single_fee: charged(usual.lt_single_fee),
    get_fee_percentage: charged(usual.get_fee_percentage),
  };
}

/** Rounded to the paisa. */
export function commissionOn(amount: Thousandths, player: Player, level: number): Thousandths {
  const { critical_amount, lt_single_fee, get_fee_percentage } = commissionRule(player, level);
  const fee = amount < critical_amount ? lt_single_fee : (amount * get_fee_percentage) / 100;
  return 10 * Math.round(fee / 10);
}

/** How many free withdrawals the player has had, without those that were taken back or refused. */
export const freeWithdrawals = ({ withdrawals }: Player): number =>
  withdrawals.filter(({ fee, status }) => fee === 0 && !isBack(status)).length;
export const isBack = (status: Withdrawal['status']): boolean =>
  ['withdraw_fail', 'cancel_withdrawal'].includes(status);
