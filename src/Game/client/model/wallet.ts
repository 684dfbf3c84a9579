import { bindings, onRestart } from '#engine';
import { MoneyType } from '../global/enum/game/Game';

const start = {
  /** The bound phone, 0: none. */
  userPhone: 0,
  userEmail: '',

  // Balances in units
  /** What the screens show: deposits and winnings. */
  total: 0,
  cash: 0,
  practice: 0,
  withdraw: 0,
  bonus: 0,
  gold: 0,
  totalRecharge: 0,
  referAndEardCanReceive: 0,
  referAndEardReceived: 0,

  // The fee of a withdrawal: fixed below an amount, from there on a percentage. Amounts in thousandths
  critical_amount: 0,
  lt_single_fee: 0,
  get_fee_percentage: 0,
  /** Not 0: the player has deposited before. */
  is_recharged: 0,

  // What the player may withdraw, and why. Thousandths
  total_bet: 0,
  total_withdrawal_amount: 0,
  total_rewards_amount: 0,
  withdrawa_amount: 0,
  /** Until the service has told it, nothing is judged by it. */
  remainingwithdraw: Number.POSITIVE_INFINITY,
};
export type Wallet = Readonly<typeof start>;

/** The player's money, which the screens watch under "wallet". Change it through `updateWallet`. */
export const walletData: Wallet = { ...start };
bindings.add('wallet', walletData);
onRestart(() => updateWallet(start));

/** The balance with which rooms are played, by their currency. */
export const purses: Readonly<Record<number, 'total' | 'practice' | 'gold'>> = {
  [MoneyType.CASH]: 'total',
  [MoneyType.PRACTICE]: 'practice',
  [MoneyType.GOLD]: 'gold',
};
export function balanceIn(currency: number | undefined): number {
  const purse = purses[currency ?? 0];
  return purse ? walletData[purse] : 0;
}

export function updateWallet(changes: Partial<Wallet>): void {
  for (const [field, value] of Object.entries(changes)) bindings.set(`wallet.${field}`, value);
}
