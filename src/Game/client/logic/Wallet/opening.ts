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

// What a tap opens of the player's money, and the support.

/** `place`: where the player was, for those who count it. */
export function openAddCash(place?: string): void {
  openScreen(UIPath.AddCash, () => WalletHelper.Instance.openRecharge());
  if (place) Platform.sendOpenRechargeViewEvent(place);
}
export function openWithdraw(): void {
  openScreen(UIPath.WalletWithdraw, () => WalletHelper.Instance.openWithdraw());
}

/**
 * Over all that is open: the service may have refused the withdrawal when the player was elsewhere. It begins with
 * what is missing.
 */
export function openIdentity(): void {
  openPanel(UIPath.WalletKYC, (screen) => {
    calling<WalletKYC>('InitView')(screen);
    if (walletData.userPhone && walletData.userEmail) tell(WalletEvent.KYC_SELECT_TOGGLE, 1);
  });
}

/** The player's deposits and withdrawals; once, though a return from a payment may ask for them twice. */
export function openBill(): void {
  if (!UIHelper.Instance.isOpenMaskLayer(UIPath.WaterBill)) openPanel(UIPath.WaterBill);
}

/** `button`: the way to the bill, which shows once there are orders. */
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
