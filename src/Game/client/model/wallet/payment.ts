import { type Device, ports } from '#engine';
import type { HttpReply } from '../../../fromework/net/HttpClient';
import { NetHttp } from '../../../fromework/net/NetHttp';
import * as Platform from '../../../platform/Platform';
import { type Sent, toInteger } from '../common/record';
import { user } from '../user';
import { account, player, urlOf } from './service';

const mobileTypes: Readonly<Record<Device['system'], number>> = { android: 1, ios: 2, browser: 3 };

/** Orders a deposit of so many units. An offer that brings it about is named by its id or mark, the others are 0. */
export function sendPayment(
  amount: number,
  giftId: number,
  cashback = 0,
  bonus = 0,
  answered?: (reply: HttpReply) => void,
  monthCardId = 0,
  isBankruptcy = 0,
  noviceGiftId = 0,
  paymentType = 0,
  givenMonthCardId = 0,
  doubleGiftType = 0,
  vipGiftId = 0,
): void {
  const order = {
    ...player(),
    gift_id: giftId,
    amount,
    user_name: '',
    mobile_type: mobileTypes[Platform.isNative() ? ports().device.system : 'browser'],
    tel_phone: '',
    email: '',
    idCard: '',
    payType: 0,
    cashback,
    bonus,
    monthly_card_id: monthCardId,
    is_bankruptcy: isBankruptcy,
    novice_gift_id: noviceGiftId,
    payment_type: paymentType,
    give_monthly_card_id: givenMonthCardId,
    double_gift_type: doubleGiftType,
    vip_gift_id: vipGiftId,
  };
  NetHttp.Instance.get(urlOf('payV2'), order, (reply) => answered?.(reply), true);
}

/** The payment page is done; what the service has to say comes like any message of the game server. */
export function sendAppWeb(): void {
  NetHttp.Instance.post(urlOf('appweb'), account());
}

/** After a deposit the room lists suggest rooms by the new balance. */
export function noteRecharge({ recharge_amt }: Sent): void {
  if (toInteger(recharge_amt)) ports().store.set(`isRecharge${user.uid}`, JSON.stringify(true));
}
