import { after, type Device, loop, type Milliseconds, type Node, onRestart, ports, scenes } from '#engine';
import { say } from '#src/Game/client/global/say';
import { NetHttp } from '../../../fromework/net/NetHttp';
import * as Platform from '../../../platform/Platform';
import { type Sent, toInteger, toRecord } from '../common/record';
import { user } from '../user';
import { account, moveMoney, type Outcome, player, urlOf } from './service';

const mobileTypes: Readonly<Record<Device['system'], number>> = { android: 1, ios: 2, browser: 3 };
export const mobileType = (): number => mobileTypes[Platform.isNative() ? ports().device.system : 'browser'];

/** What comes on top of a deposit, in units, and the id or mark of the offer behind it; 0: none. */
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

/** How long the payment page may take to cover the button. */
const OPENING: Milliseconds = 1000;
/** The same order within this time is a double tap. Later, the player is told that the order is under way. */
const PATIENCE: Milliseconds = 2000;
/** The order that waits for its answer, or for its payment page to open. */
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

/** Orders a deposit, in units; false: another order still waits for its answer or its page. */
export function sendPayment(amount: number, offer: Offer, answered: Answered): boolean {
  const { gift_id = 0, ...more } = offer;
  return send('payV2', { ...payer(gift_id, amount), ...noOffer, ...more }, answered);
}

/** Orders a deposit while the player's table waits; `serialize_id` is the table's id for it. */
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

/** Something other than a table's deposit is being ordered in this scene, so the table can't order yet. */
export const isOtherOrdered = (): boolean => current?.scene === scenes.current && current.action !== 'pay';

/** Called when the screen that ordered has closed: the payment page doesn't open any more. */
export function forgetOrder(): void {
  if (current) current.answered = () => {};
  current = undefined;
}

function send(action: 'payV2' | 'pay', order: object, answered: Answered): boolean {
  const wish = JSON.stringify(order);
  const scene = scenes.current;
  // an order from an earlier scene doesn't count: its page won't open here
  if (current?.scene === scene) {
    // the same order within moments is a double tap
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

/** Tells the service that the player has finished the payment page. The result comes as a message. */
export function sendAppWeb(): void {
  NetHttp.Instance.post(urlOf('appweb'), account());
}

/** Stores that a deposit has arrived: the room lists then suggest rooms by the new balance. */
export function noteRecharge({ recharge_amt }: Sent): void {
  if (toInteger(recharge_amt)) ports().store.set(`isRecharge${user.uid}`, JSON.stringify(true));
}
