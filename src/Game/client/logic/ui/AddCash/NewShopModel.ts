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
/** The shop's own state. */
export const shop: Shop = { NewShopUseNewPlayerData: null };
onRestart(() => {
  shop.NewShopUseNewPlayerData = null;
});

/** Asks for the codes of the ways to pay, in order, and calls `unknown` if the service can't tell them. */
export function getPayTypeList(answered: (codes: readonly number[]) => void, unknown: () => void): void {
  ask('getPaymentList', { player_index: user.uid }, ({ code, data }) => {
    if (data || !isNoAnswer(code)) answered(toList(data).map(toNumber));
    else unknown();
  });
}

/**
 * Asks which deposit, in units, brings a month card as a gift; undefined if none does. A busy service is
 * not taken for "none": the player would then see only the card's full price.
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
