import { onRestart, type Seconds } from '#engine';
import { fix2, second2Hour } from '#src/Game/fromework/global/TDate';
import { GameConfig } from '#src/GameConfig';
import {
  always,
  converted,
  inner,
  isText,
  numberOr,
  record,
  refilled,
  toRecord,
} from '../../../model/common/record';
import { account, getAction } from '../../../model/wallet/service';
import { shop } from '../AddCash/NewShopModel';

// A new player's gift: one deposit buys it, and it is paid out day by day.

/** How an instalment stands. */
export const GIFT_STATUS = { NO_BUY: 0, RECEIVED: 1, OVERDUE: 2, CAN_RECEIVE: 3, WAITING: 4 } as const;

/** Amounts in thousandths. */
export class Instalment extends record({
  id: numberOr(0),
  /** Its number, from 1. */
  type: numberOr(0),
  cash: numberOr(0),
  bonus: numberOr(0),
  /** `GIFT_STATUS` */
  receive_status: numberOr(0),
}) {}

class GiftInfo extends record({
  git_id: numberOr(0),
  /** The deposit that buys it, in units. */
  price: numberOr(0),
  /** By day. */
  details: refilled((day) => new Instalment(day)),
}) {}

export class GiftData extends record({
  status: always(isText, () => ''),
  can_buy: converted(false, Boolean),
  /** Seconds of the service's clock. */
  can_buy_deadline: numberOr(0),
  can_receive: converted(false, Boolean),
  gift_info: inner(GiftInfo),
}) {}

interface GiftState {
  /** As it was when it was last on offer. */
  GiftData: GiftData | null;
}
export const state: GiftState = { GiftData: null };
onRestart(() => {
  state.GiftData = null;
});

const OPEN = 'open';
const SUCCESS: readonly unknown[] = [undefined, null, 0, 200];

/** Something is to be bought or collected. */
export function CheckoutNewPlayerGift(): boolean {
  const { GiftData: gift } = state;
  if (!gift) return false;
  const { CAN_RECEIVE } = GIFT_STATUS;
  const canBuy = gift.can_buy && gift.status === OPEN;
  return canBuy || gift.gift_info.details.some((day) => day.receive_status === CAN_RECEIVE);
}

/** Asks how the gift stands; the callback hears whether it is on offer. */
export function selectNewPlayerGift(answered?: (isOpen: boolean) => void): void {
  getAction('noviceGift', { source: GameConfig.Channel, ...account() }, ({ code, data }) => {
    if (!SUCCESS.includes(code)) {
      console.error(`Select new player gift info is failed,error code:${code}`);
      answered?.(false);
      return;
    }
    const isOpen = toRecord(data).status === OPEN;
    shop.NewShopUseNewPlayerData = isOpen ? new GiftData(data) : null;
    if (isOpen) state.GiftData = shop.NewShopUseNewPlayerData;
    answered?.(isOpen);
  });
}

/** "01:02:03", the hours beyond a day too. */
export function getTimeByTimeStamp(seconds: Seconds): string {
  const { hour, minu, sec } = second2Hour(seconds);
  return [hour, minu, sec].map(fix2).join(':');
}
