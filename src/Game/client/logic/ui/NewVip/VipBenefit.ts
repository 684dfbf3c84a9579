import { Component, type Label } from '#engine';
import { LanguageModel } from '../../../model/LanguageModel';
import type { VipLevel } from './records';

/** What a level may bring: the fields of its row that say whether and how much, and the id of the text. */
export const benefits = {
  extra: { status: 'extra_withdraw_status', num: 'extra_withdraw_num', text: 'VIP_EXTRA_WITHDRAWALS' },
  free: { status: 'free_withdraw_num_status', num: 'free_withdraw_num', text: 'VIP_FREE_WITHDRAWALS' },
  discount: {
    status: 'charges_fee_discount_status',
    num: 'charges_fee_discount_percent',
    text: 'VIP_FEE_DISCOUNT',
  },
  frame: { status: 'avatar_frame_status', num: null, text: 'VIP_FRAME' },
  entry: { status: 'join_show_status', num: null, text: 'VIP_ROOM_ENTRY' },
  service: { status: 'dedicated_customer_service_status', num: null, text: 'VIP_SERVICE' },
} as const;
export type Benefit = keyof typeof benefits;

/** One benefit, hidden if the level doesn't have it. */
export class VipBenefit extends Component {
  Text!: Label;
  kind: Benefit = 'extra';

  show(level: VipLevel): void {
    const { status, num, text } = benefits[this.kind];
    this.node.active = level[status];
    this.Text.text = LanguageModel.getString(text, { num: num && level[num] });
  }
}
