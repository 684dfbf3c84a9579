import { Component, type Node } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { askForPhone } from '../logic/Wallet/askForPhone';
import { WalletHelper } from '../logic/Wallet/WalletHelper';
import { WalletProxy } from '../model/WalletProxy';
import { walletData } from '../model/wallet';
import { slideIn, slideOut } from './pop/slide';

const WON = 1;
const LOST = 2;

type Closed = (accepted: boolean) => void;

/** Reminds a player, after a win or a loss, that there are winnings to withdraw. */
export class WithdrawAlert extends Component {
  AlertPanel!: Node;
  WinNode!: Node;
  LoseNode!: Node;

  private _callFunc: Closed | undefined;

  showAlert(kind: number, closed?: Closed): void {
    this._callFunc = closed;
    this.WinNode.active = kind === WON;
    this.LoseNode.active = kind === LOST;
    slideIn(this.node, this.AlertPanel);
  }
  refreshAlert(kind: number, closed?: Closed): void {
    slideOut(this.node, this.AlertPanel, () => this.showAlert(kind, closed));
  }

  onWithdrawClicked(): void {
    WalletProxy.Instance.sendSystemTipsWithdraw();
    this.leave(() => {
      if (walletData.userPhone) WalletHelper.Instance.openWithdraw();
      else askForPhone();
    });
  }
  onBackClicked(): void {
    const { _callFunc } = this;
    this.leave(() => _callFunc?.(false));
  }

  private leave(then: () => void): void {
    slideOut(this.node, this.AlertPanel, () => {
      UIHelper.Instance.removeMaskLayer(this.node);
      then();
    });
  }
}
