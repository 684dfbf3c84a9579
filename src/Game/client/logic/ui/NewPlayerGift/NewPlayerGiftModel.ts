import { onRestart, ports, type Seconds } from '#engine';
import { addMoney, num2single } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { GameConfig } from '#src/GameConfig';
import {
  converted,
  inner,
  numberOr,
  record,
  refilled,
  thousandths,
  toRecord,
} from '../../../model/common/record';
import { WalletProxy } from '../../../model/WalletProxy';
import { afterNotice } from '../../../model/wallet/notices';
import { account, ask, isNoAnswer, moveMoney } from '../../../model/wallet/service';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { shop } from '../AddCash/NewShopModel';
import type { NewPlayerGiftLayer } from './NewPlayerGiftLayer';

// A new player's gift: one deposit buys it, and it is paid out day by day.

/** The states of an instalment. */
export const GIFT_STATUS = { NO_BUY: 0, RECEIVED: 1, OVERDUE: 2, CAN_RECEIVE: 3, WAITING: 4 } as const;

export class Instalment extends record({
  id: numberOr(0),
  /** Its number, from 1. */
  type: numberOr(0),
  cash: thousandths(),
  bonus: thousandths(),
  /** `GIFT_STATUS` */
  receive_status: numberOr(0),
}) {}

class GiftInfo extends record({
  git_id: numberOr(0),
  /** The deposit that buys it, in units. */
  price: numberOr(0),
  /** The instalments, one for each day. */
  details: refilled((day) => new Instalment(day)),
}) {}

export class GiftData extends record({
  /** Anything but "open" means that the gift is over. */
  status: converted<'open' | 'close'>('close', (sent) => (sent === 'open' ? sent : 'close')),
  can_buy: converted(false, Boolean),
  /** In seconds, by the service's clock. */
  can_buy_deadline: numberOr(0),
  can_receive: converted(false, Boolean),
  gift_info: inner(GiftInfo),
}) {}

interface GiftState {
  /** The gift as the service last described it. */
  GiftData: GiftData | null;
  /** The open page. */
  NewPlayerGiftTs: NewPlayerGiftLayer | null;
}
const start: GiftState = { GiftData: null, NewPlayerGiftTs: null };
export const state: GiftState = { ...start };
onRestart(() => Object.assign(state, start));

export const IsAutoShowGiftKey = 'newPlayerGiftIsOpen';

const OPEN = 'open';
const TO_COME: readonly number[] = [GIFT_STATUS.CAN_RECEIVE, GIFT_STATUS.WAITING];
const SUCCESS: readonly unknown[] = [undefined, null, 0, 200];

/** Whether there is something to buy or to collect. */
export function CheckoutNewPlayerGift(): boolean {
  const { GiftData: gift } = state;
  if (!gift) return false;
  return (gift.can_buy && gift.status === OPEN) || claimable(gift).length > 0;
}

/** The instalments that can be collected now. */
export const claimable = (gift: GiftData | null): readonly Instalment[] =>
  gift?.gift_info.details.filter(({ receive_status }) => receive_status === GIFT_STATUS.CAN_RECEIVE) ?? [];

/** Whether the gift can neither be bought nor claimed any more. */
export function isOver({ status, can_buy, gift_info }: GiftData): boolean {
  if (status !== OPEN) return true;
  return can_buy
    ? giftTimeLeft() <= 0
    : !gift_info.details.some(({ receive_status }) => TO_COME.includes(receive_status));
}

/**
 * Asks for the gift's state. `answered` is told whether the gift is open; if the service is busy or its
 * answer can't be read, `unknown` is called instead.
 */
export function selectNewPlayerGift(
  answered?: (isOpen: boolean) => void,
  unknown = () => answered?.(false),
): void {
  ask('noviceGift', { source: GameConfig.Channel, ...account() }, ({ code, data }) => {
    if (!SUCCESS.includes(code) || (isNoAnswer(code) && !isRecord(data))) {
      console.error(`Select new player gift info is failed,error code:${code}`);
      if (isNoAnswer(code)) unknown();
      else {
        // a refusal means that there is no gift, unless one is known already
        state.GiftData ??= new GiftData();
        answered?.(false);
      }
      return;
    }
    const gift = new GiftData(data);
    const isOpen = gift.status === OPEN;
    shop.NewShopUseNewPlayerData = isOpen ? gift : null;
    state.GiftData = gift;
    answered?.(isOpen);
  });
}

/** Orders the deposit that buys the gift, asks for the gift's new state, and then calls `ordered`. */
export function buyNewPlayerGift(ordered: () => void): void {
  const info = state.GiftData?.gift_info;
  if (!info) return;
  const { git_id, price, details } = info;
  const offer = {
    gift_id: null,
    cashback: addMoney(sumOf(details, 'cash'), -price),
    bonus: sumOf(details, 'bonus'),
    monthly_card_id: null,
    is_bankruptcy: null,
    novice_gift_id: git_id,
  };
  const pay = () =>
    WalletProxy.Instance.sendPayment(price, offer, (outcome) => {
      WalletHelper.Instance.onPayment(outcome);
      if (outcome.kind === 'done') selectNewPlayerGift(ordered);
    });
  const page = state.NewPlayerGiftTs;
  WalletProxy.Instance.getNoticeList('AddCash', (notice) => {
    // a player who has closed the page meanwhile buys nothing
    if (page === state.NewPlayerGiftTs) afterNotice(notice, pay);
  });
}

/** Claims instalments by their ids. */
export function receiveNewPlayerGift(ids: readonly number[], done: () => void, refused = () => {}): void {
  const claim = {
    source: GameConfig.Channel,
    ...account(),
    gift_id: state.GiftData?.gift_info.git_id,
    gift_detail_ids: ids,
  };
  moveMoney('getDailyNoviceGift', claim, (outcome) => {
    if (outcome.kind === 'done' && toRecord(outcome.reply.data).result) done();
    else refused();
  });
}

export function SetShowNewPlayerGiftStatus(isShown: boolean): void {
  ports().store.set(IsAutoShowGiftKey, String(isShown));
}

/** In units. */
export const sumOf = (days: readonly Instalment[], kind: 'cash' | 'bonus'): number =>
  addMoney(...days.map((day) => num2single(day[kind])));

/** For how long the gift can still be bought, by the service's clock. */
export function giftTimeLeft(): Seconds {
  const deadline = state.GiftData?.can_buy_deadline ?? 0;
  return deadline - Math.floor(ConfigHelper.Instance.serviceTime / 1000);
}
