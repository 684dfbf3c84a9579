import { Component, find, type Label, type Node } from '#engine';
import { coinAni } from '#src/Game/client/component/coinAni';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { LobbyModel } from '../../model/LobbyModel';
import { user } from '../../model/user';
import { walletData } from '../../model/wallet';
import { withSymbol } from '../Wallet/texts';
import { ActiveManager } from './ActiveManager';

/** What a new player has received, with a way to the guide's table. */
export class FirstAward extends Component {
  AlertPanel!: Node;
  PlayButton!: Node;
  Numberone!: Label;
  jingbi!: Node;
  light!: Node;

  override onLoad(): void {
    this.PlayButton.active = user.guide_rtype !== '';
    this.Numberone.text = withSymbol(walletData.total);
  }

  onCloseClicked(): void {
    this.node.active = false;
    coinAni(this.jingbi, this.light, find('Canvas/TopLayer'), () => {
      ActiveManager.Instance.openLoginActiveAlert();
      this.remove();
    });
  }
  onPlayBtnClicked(): void {
    if (user.guide_rtype) LobbyModel.Instance.sendJoinRoom(user.guide_rtype);
    this.remove();
  }

  private remove(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
