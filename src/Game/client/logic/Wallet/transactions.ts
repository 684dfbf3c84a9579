import type { Common } from '#src/Game/client/model/CommonModel';
import { format } from '#src/Game/fromework/global/TDate';
import { money } from './texts';

// What the player reads about a transaction, in the list as in its details.

export type Transaction = Common.WalletRecentLog;

export const Kind = {
  WON: 1,
  LOST: 2,
  PAYMENT: 3,
  WITHDRAWAL: 4,
  SPENT: 15,
  SPENT_ELSEWHERE: 16,
  FEE: 33,
} as const;

/** How a payment or a withdrawal stands. */
export type Outcome = 'done' | 'pending' | 'cancelled' | 'failed';
export const outcomeOf = ({ status }: Transaction): Outcome => outcomes[status ?? 0] ?? 'failed';
const outcomes: Readonly<Record<number, Outcome>> = { 1: 'done', 2: 'cancelled', 99: 'pending' };

/** The amount as the list shows it. `colorKey` is a key of the colour table. */
export function amountOf(of: Transaction): { readonly text: string; readonly colorKey: string } {
  if (of.type === Kind.WITHDRAWAL) return { text: sum(of), colorKey: colorKeys[outcomeOf(of)] };
  return outflows.includes(of.type ?? 0)
    ? { text: `-${sum(of)}`, colorKey: colorKeys.failed }
    : { text: `+${sum(of)}`, colorKey: colorKeys.done };
}
const outflows: readonly number[] = [Kind.LOST, Kind.SPENT, Kind.SPENT_ELSEWHERE, Kind.FEE];
const colorKeys: Readonly<Record<Outcome, string>> = {
  done: 'WALLET_TRANSACTION_ITEM_WIN',
  pending: 'WALLET_TRANSACTION_ITEM_FAILD',
  cancelled: 'WALLET_TRANSACTION_ITEM_FAILD',
  failed: 'WALLET_TRANSACTION_ITEM_LOSE',
};

export const sum = ({ amount }: Transaction): string => money(amount ?? 0);
export const timeOf = ({ time }: Transaction): string => format(time ?? 0, 'MM/dd/yyyy hh:mm:ss');
