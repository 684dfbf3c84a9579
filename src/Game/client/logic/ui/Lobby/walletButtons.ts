import { type Seconds, tween } from '#engine';
import { UIPath } from '../../../global/enum/game/Const';
import { walletData } from '../../../model/wallet';
import { askForPhone } from '../../Wallet/askForPhone';
import { openAddCash, openWithdraw } from '../../Wallet/opening';
import { WalletHelper } from '../../Wallet/WalletHelper';
import type { LobbyView } from './LobbyView';
import { openScreen } from './opening';

// The player's money in the top bar.

export function onAddCashClicked(this: LobbyView): void {
  openAddCash('Lobby');
}

export function onWalletClicked(this: LobbyView): void {
  if (walletData.userPhone) openWithdraw();
  else askForPhone();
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
