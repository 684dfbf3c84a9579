import { bindings, onRestart } from '#engine';
import { num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { MoneyType } from '../global/enum/game/Game';
import { toThousandths } from './common/record';

/** Stands for what may still be withdrawn until the service has answered. No amount is above it. */
export const UNKNOWN = toThousandths(Number.POSITIVE_INFINITY);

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

  // The fee of a withdrawal: fixed below `critical_amount`, from there on a percentage
  critical_amount: toThousandths(0),
  lt_single_fee: toThousandths(0),
  get_fee_percentage: 0,
  /** Not 0: the player has deposited before. */
  is_recharged: 0,

  // What the player may withdraw, and why
  total_bet: toThousandths(0),
  total_withdrawal_amount: toThousandths(0),
  total_rewards_amount: toThousandths(0),
  withdrawa_amount: toThousandths(0),
  remainingwithdraw: UNKNOWN,
};
export type Wallet = Readonly<typeof start>;

/** The player's money, which the screens watch under "wallet". Change it through `updateWallet`. */
export const walletData: Wallet = { ...start };
bindings.add('wallet', walletData);
onRestart(() => updateWallet(start));

type InThousandths = {
  [Field in keyof Wallet]: Wallet[Field] extends Thousandths ? Field : never;
}[keyof Wallet];
/** A field that the wallet holds in thousandths, in units: to show it or to compare it. */
export const inUnits = (field: InThousandths): number => num2single(walletData[field]);

/** The balance that pays for a room, by the room's currency. */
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
