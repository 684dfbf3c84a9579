import type { Seconds } from '#engine';
import { type Sent, toList, toNumber, toRecord } from '#src/Game/client/model/common/record';

// The player's deposits and withdrawals, as the bill lists them.

export const OrderKind = { DEPOSIT: 0, WITHDRAWAL: 1 } as const;
export type OrderKind = (typeof OrderKind)[keyof typeof OrderKind];

/** The service's names for the states of an order. */
const statuses = [
  'Success',
  'Failed',
  'pay_pending',
  'withdraw_pending_wait_check',
  'withdraw_pending_wait_pay',
  'cancel_withdrawal',
] as const;
export type OrderStatus = (typeof statuses)[number];

export interface Order {
  readonly kind: OrderKind;
  readonly id: string;
  readonly amount: string;
  /** Undefined if the client doesn't know the service's name for it. */
  readonly status: OrderStatus | undefined;
  readonly canCancel: boolean;
  readonly created: Seconds;
  /** 0: not paid. */
  readonly paid: Seconds;
  /** The name of the offer that was bought, or the commission. */
  readonly tag: string;
  readonly bank: { readonly card: string; readonly name: string } | undefined;
  readonly hint: string;
}

const MOST_DEPOSITS = 70;
const MOST_WITHDRAWALS = 30;

/** The newest first; of two at the same time the deposit. */
export function readOrders(sent: Sent): Order[] {
  const read = (kind: OrderKind, list: unknown, most: number) =>
    toList(list)
      .slice(0, most)
      .map((row) => readOrder(kind, toRecord(row), sent));
  return [
    ...read(OrderKind.DEPOSIT, sent.pay_order_list, MOST_DEPOSITS),
    ...read(OrderKind.WITHDRAWAL, sent.withdraw_order_list, MOST_WITHDRAWALS),
  ].sort((a, b) => b.created - a.created);
}

function readOrder(kind: OrderKind, row: Sent, { withdraw_is_can_retract, text_map }: Sent): Order {
  const { order_num, amount, status, sub_status, created_at, pay_time, order_name, user_bank_info } = row;
  const { title } = toRecord(toRecord(text_map)[text(sub_status)]);
  const { bank_card_no, name } = toRecord(user_bank_info);
  return {
    kind,
    id: text(order_num),
    amount: text(amount),
    status: statusOf(text(status), text(sub_status)),
    canCancel: kind === OrderKind.WITHDRAWAL && status === 'Pending' && Boolean(withdraw_is_can_retract),
    created: toNumber(created_at),
    paid: toNumber(pay_time),
    tag: text(order_name),
    bank: user_bank_info ? { card: text(bank_card_no), name: text(name) } : undefined,
    hint: sub_status === 'pay_success' ? '' : text(title),
  };
}

/** While an order is pending or has been cancelled, its second status says more. */
function statusOf(status: string, more: string): OrderStatus | undefined {
  if (status === 'Pending' && more === 'withdraw_fail') return 'Failed';
  const name = status === 'Pending' || status === 'Cancel' ? more : status;
  return statuses.find((known) => known === name);
}

const text = (sent: unknown): string => String(sent ?? '');

const INDIA: Seconds = 5.5 * 3600;
/** The time in India, wherever the phone is: "05/09/2024 19:37"; '' for an invalid time. */
export function indiaTime(time: Seconds): string {
  const date = new Date((time + INDIA) * 1000);
  if (!time || Number.isNaN(date.getTime())) return '';
  const [day = '', hours = ''] = date.toISOString().split('T');
  return `${day.split('-').reverse().join('/')} ${hours.slice(0, 5)}`;
}
