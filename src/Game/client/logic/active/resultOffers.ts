import type { Node } from '#engine';
import { toInteger, toRecord } from '../../model/common/record';
import { isNoAnswer } from '../../model/wallet/service';
import { DoubleLoseManager, OfferForm } from './DoubleLoseManager';

/** The buttons of the deposits that are offered after a game, in the lobby or at the rummy table. */
interface OfferButtons {
  /** Doubles a win. */
  readonly DoubleCharge: Node;
  /** Makes up for a loss. */
  readonly FreeLoseCharge: Node;
}

const DOUBLE = 1;

/** Asks the service which offers are open: the message that one is paid may have been lost. */
export function refreshOffers({ DoubleCharge, FreeLoseCharge }: OfferButtons): void {
  const hide = (button: Node) => (code: unknown) => {
    if (!isNoAnswer(code)) button.active = false;
  };
  DoubleCharge.get(DoubleLoseManager)?.sendDoubleCharge(OfferForm.BUTTON, hide(DoubleCharge));
  FreeLoseCharge.get(DoubleLoseManager)?.sendFreeLoseCharge(OfferForm.BUTTON, hide(FreeLoseCharge));
}

/** Hides the button of an offer that, as the service has told, is paid. */
export function hidePaid({ DoubleCharge, FreeLoseCharge }: OfferButtons, told: unknown): void {
  const isDouble = toInteger(toRecord(told).giftType) === DOUBLE;
  (isDouble ? DoubleCharge : FreeLoseCharge).active = false;
}

/** Called when the player's money has changed. Hides the offers that were ordered before. */
export function hideOrdered({ DoubleCharge, FreeLoseCharge }: OfferButtons): void {
  const { isOpenDouble, isOpenLose } = DoubleLoseManager.Instance;
  if (isOpenDouble) DoubleCharge.active = false;
  if (isOpenLose) FreeLoseCharge.active = false;
}
