import { after, type Device, loop, type Milliseconds, type Node, onRestart, ports, scenes } from '#engine';
import { say } from '#src/Game/client/global/say';
import { NetHttp } from '../../../fromework/net/NetHttp';
import * as Platform from '../../../platform/Platform';
import { type Sent, toInteger, toRecord } from '../common/record';
import { user } from '../user';
import { account, moveMoney, type Outcome, player, urlOf } from './service';

const mobileTypes: Readonly<Record<Device['system'], number>> = { android: 1, ios: 2, browser: 3 };
export const mobileType = (): number => mobileTypes[Platform.isNative() ? ports().device.system : 'browser'];

/** What brings a deposit about: its id or mark, 0 for all that does not. Amounts in units. */
const noOffer = {
  cashback: 0,
  bonus: 0,
  monthly_card_id: 0,
  is_bankruptcy: 0,
  novice_gift_id: 0,
  payment_type: 0,
  give_monthly_card_id: 0,
  /** 1 for a gift after a win, 2 after a loss. */
  double_gift_type: 0,
  vip_gift_id: 0,
};
/** `gift_id` names a recharge activity. */
export type Offer = Partial<Record<keyof typeof noOffer | 'gift_id', number | null>>;

type Answered = (outcome: Outcome) => void;

/** How long its page may take to cover the button. */
const OPENING: Milliseconds = 1000;
/** Whoever taps again after this wonders whether the first tap has counted. */
const PATIENCE: Milliseconds = 2000;
/** The order that is on its way, or its page. */
let current:
  | {
      readonly action: 'payV2' | 'pay';
      readonly wish: string;
      readonly scene: Node;
      readonly begun: Milliseconds;
      answered: Answered;
    }
  | undefined;
onRestart(() => {
  current = undefined;
});

/** Orders a deposit of so many units; false: another order is on its way, or its page is. */
export function sendPayment(amount: number, offer: Offer, answered: Answered): boolean {
  const { gift_id = 0, ...more } = offer;
  return send('payV2', { ...payer(gift_id, amount), ...noOffer, ...more }, answered);
}

/** For a player whose table waits meanwhile; `serialize_id` names the deposit there. */
export function sendTablePayment(
  amount: number,
  room_id: number,
  serialize_id: string | null,
  answered: Answered,
): boolean {
  const { cashback, bonus, monthly_card_id, is_bankruptcy } = noOffer;
  const table = { activity_type: AT_TABLE, room_id, serialize_id };
  return send(
    'pay',
    { ...payer(0, amount), cashback, bonus, monthly_card_id, is_bankruptcy, ...table },
    answered,
  );
}
const AT_TABLE = 5;

const payer = (gift_id: Offer['gift_id'], amount: number) => ({
  ...player(),
  gift_id,
  amount,
  user_name: '',
  mobile_type: mobileType(),
  tel_phone: '',
  email: '',
  idCard: '',
  payType: 0,
});

/** Something else is being ordered in this scene: until its page is there, no order of the table's goes out. */
export const isOtherOrdered = (): boolean => current?.scene === scenes.current && current.action !== 'pay';

/** Whoever ordered has left: no page opens any more. */
export function forgetOrder(): void {
  if (current) current.answered = () => {};
  current = undefined;
}

function send(action: 'payV2' | 'pay', order: object, answered: Answered): boolean {
  const wish = JSON.stringify(order);
  const scene = scenes.current;
  // in another scene no page of an earlier order opens
  if (current?.scene === scene) {
    // the same at once is a second tap
    if (current.wish !== wish || loop.time - current.begun > PATIENCE) say('ORDER_UNDER_WAY');
    return false;
  }
  const own = { action, wish, scene, begun: loop.time, answered };
  const end = () => {
    if (current === own) current = undefined;
  };
  current = own;
  moveMoney(action, order, (outcome) => {
    const hasPage = outcome.kind === 'done' && Boolean(toRecord(outcome.reply.data).payLinks);
    if (hasPage) after(OPENING, end);
    else end();
    if (scenes.current === scene) own.answered(outcome);
  });
  return true;
}

/** The payment page is done; what the service has to say comes like any message of the game server. */
export function sendAppWeb(): void {
  NetHttp.Instance.post(urlOf('appweb'), account());
}

/** After a deposit the room lists suggest rooms by the new balance. */
export function noteRecharge({ recharge_amt }: Sent): void {
  if (toInteger(recharge_amt)) ports().store.set(`isRecharge${user.uid}`, JSON.stringify(true));
}
