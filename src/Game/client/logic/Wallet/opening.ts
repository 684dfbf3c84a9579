import type { Component, Node } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { calling } from '../../global/calling';
import { UIPath } from '../../global/enum/game/Const';
import { WalletEvent } from '../../global/enum/game/Event';
import { WalletProxy } from '../../model/WalletProxy';
import { walletData } from '../../model/wallet';
import { openPanel, openScreen } from '../ui/Lobby/opening';
import { WalletHelper } from './WalletHelper';
import type { WalletKYC } from './WalletKYC';

// Opens the screens for the player's money, and the support.

/** `place`: the screen that the player comes from, for statistics. */
export function openAddCash(place?: string): void {
  openScreen(UIPath.AddCash, () => WalletHelper.Instance.openRecharge());
  if (place) Platform.sendOpenRechargeViewEvent(place);
}
export function openWithdraw(): void {
  openScreen(UIPath.WalletWithdraw, () => WalletHelper.Instance.openWithdraw());
}

/**
 * Opens above everything: when the service refuses a withdrawal, the player may be on another screen by then.
 * Begins with what is missing, the contacts or the documents.
 */
export function openIdentity(): void {
  openPanel(UIPath.WalletKYC, (screen) => {
    calling<WalletKYC>('InitView')(screen);
    if (walletData.userPhone && walletData.userEmail) tell(WalletEvent.KYC_SELECT_TOGGLE, 1);
  });
}

/** Opens the list of deposits and withdrawals, but only once: after a payment this may be called twice. */
export function openBill(): void {
  if (!UIHelper.Instance.isOpenMaskLayer(UIPath.WaterBill)) openPanel(UIPath.WaterBill);
}

/** `button` opens the same list, and is shown once there are orders. */
export function openBillAfterPayment(screen: Component, button: Node): void {
  if (button.active) {
    openBill();
    return;
  }
  WalletProxy.Instance.getRechargeAndWithDrawOrderList(button, (orders) => {
    if (orders && screen.isValid) openBill();
  });
}

export function openService(): void {
  openScreen(UIPath.ServiceView, () => WalletHelper.Instance.openSerciveView());
}
