import { type Seconds, tween } from '#engine';
import * as Platform from '#src/Game/platform/Platform';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { walletData } from '../../../model/wallet';
import { WalletHelper } from '../../Wallet/WalletHelper';
import type { LobbyView } from './LobbyView';
import { openAddCash, openPanel, openScreen, openWithdraw } from './opening';

// The player's money in the top bar.

/** As `InitView` of the profile takes it: the withdraw screen follows once a phone is bound. */
const TO_WITHDRAW = 1;

export function onAddCashClicked(this: LobbyView): void {
  openAddCash();
  Platform.sendOpenRechargeViewEvent('Lobby');
}

/** Money goes out only to players whose phone is known. */
export function onWalletClicked(this: LobbyView): void {
  if (walletData.userPhone) {
    openWithdraw();
    return;
  }
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('WITHDRAW_PHONE_TIPS'),
    leftTitle: LanguageModel.getString('WALLET_SEL_IMG_TITLE3'),
    rightTitle: LanguageModel.getString('LOBBY_BIND'),
    rightCallFunc: () => openPanel(UIPath.UserInfo, calling('InitView', TO_WITHDRAW)),
    isBanCancel: true,
  });
}

export function onBonusClicked(this: LobbyView): void {
  openRecords();
}
export function onRecentClicked(this: LobbyView): void {
  openRecords();
}
function openRecords(): void {
  openScreen(UIPath.WalletRecent, () => WalletHelper.Instance.openRecent());
}

// ---- what the balance is made of

const SLIDE: Seconds = 0.1;
const WAY = 20;

export function onCashClicked(this: LobbyView): void {
  const { CardDropView, CardDropPanel } = this;
  if (CardDropView.active) return;
  CardDropView.active = true;
  const { y } = CardDropPanel;
  Object.assign(CardDropPanel, { y: y + WAY, opacity: 0 });
  tween(CardDropPanel).to(SLIDE, { y, opacity: 255 }).start();
}

export function onCashDropCloseClicked(this: LobbyView): void {
  tween(this.CardDropPanel)
    .to(SLIDE, { opacity: 0 })
    .call(() => {
      this.CardDropView.active = false;
    })
    .start();
}
