import { onRestart } from '#engine';
import { onceAnswered } from '../../../global/overLobby';
import { say } from '../../../global/say';
import { toList, toNumber, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import { ask, isNoAnswer } from '../../../model/wallet/service';
import type { GiftData } from '../NewPlayerGift/NewPlayerGiftModel';

interface Shop {
  /** The new player's gift while it is on offer. */
  NewShopUseNewPlayerData: GiftData | null;
}
/** What the shop keeps for itself. */
export const shop: Shop = { NewShopUseNewPlayerData: null };
onRestart(() => {
  shop.NewShopUseNewPlayerData = null;
});

/** The service's codes of the ways to pay, in order. `unknown`: it could not say. */
export function getPayTypeList(answered: (codes: readonly number[]) => void, unknown: () => void): void {
  ask('getPaymentList', { player_index: user.uid }, ({ code, data }) => {
    if (data || !isNoAnswer(code)) answered(toList(data).map(toNumber));
    else unknown();
  });
}

/**
 * The deposit, in units, with which a month card comes as a gift; undefined: it is not to be had that way. A busy service
 * is no reason to pay its price.
 */
export function getMonthCardGiftInfo(card: number, answered: (deposit: number | undefined) => void): void {
  const goOn = onceAnswered((isTold: boolean, deposit?: number) =>
    isTold ? answered(deposit) : say('ERROR_CODE_TIP_507'),
  );
  ask(
    'getMonthlyCardGiveRechargeInfo',
    { uid: user.uid, month_card_id: card },
    ({ data }) => goOn(true, toNumber(toRecord(data).give_need_recharge_amount)),
    (code) => goOn(!isNoAnswer(code)),
  );
}
