import { addMoney, inHundredths } from '../../../fromework/global/TNumber';
import { MoneyType } from '../../global/enum/game/Game';
import { type Sent, toNumber, toReal, toUnits } from '../common/record';
import { updateWallet, type Wallet } from '../wallet';

const balances = {
  cash: MoneyType.CASH,
  practice: MoneyType.PRACTICE,
  withdraw: MoneyType.WITHDRAW,
  bonus: MoneyType.BONUS,
  gold: MoneyType.GOLD,
  totalRecharge: MoneyType.TOTAL_CASH,
  referAndEardCanReceive: MoneyType.REFERANDEARN_CAN_RECEIVE,
  referAndEardReceived: MoneyType.REFERANDEARN_RECEIVED,
} as const satisfies Partial<Record<keyof Wallet, MoneyType>>;

/** In a room's message, a 0 for one of these two is no balance, and is ignored. */
const commissions: readonly MoneyType[] = [balances.referAndEardCanReceive, balances.referAndEardReceived];

/** Takes over all balances, in units by money type. */
export function takeBalances(amounts: Sent): void {
  const total = addMoney(toNumber(amounts[MoneyType.CASH]), toNumber(amounts[MoneyType.WITHDRAW]));
  updateWallet({ ...mapped((type) => toNumber(amounts[type])), total: inHundredths(total) });
}

/** Takes over what a room's message carries; the rest stays. */
export function takeRoomBalances(amounts: Sent, total: unknown): void {
  const sent = mapped((type) => {
    const amount = toReal(amounts[type]);
    return amount === undefined || (!amount && commissions.includes(type)) ? undefined : toUnits(amount);
  });
  updateWallet(toReal(total) === undefined ? sent : { ...sent, total: toUnits(total) });
}
/** Takes over only what inviting friends has earned. Here a 0 counts. */
export function takeCommissions(amounts: Sent): void {
  const isSent = (type: MoneyType) => commissions.includes(type) && toReal(amounts[type]) !== undefined;
  updateWallet(mapped((type) => (isSent(type) ? toUnits(amounts[type]) : undefined)));
}

function mapped(amountOf: (type: MoneyType) => number | undefined): Partial<Wallet> {
  const amounts = Object.entries(balances).map(([field, type]) => [field, amountOf(type)] as const);
  return Object.fromEntries(amounts.filter(([, amount]) => amount !== undefined));
}
