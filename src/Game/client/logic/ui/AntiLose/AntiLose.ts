import { Component, ease, type Label, type Node, tween } from '#engine';
import { num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { openAddress } from '../../../global/openAddress';
import { LanguageModel } from '../../../model/LanguageModel';

/** Asks the player to install a new version of the app, and promises a reward. The update may be forced. */
export class AntiLose extends Component {
  AlertPanel!: Node;
  Title1!: Node;
  Title2!: Node;
  rewardTxt!: Label;
  /** Hidden if the update is forced. */
  CloseButton!: Node;
  LaterButton!: Node;

  override onLoad(): void {
    this.AlertPanel.scale = 0.98;
    tween(this.AlertPanel).to(0.8, { scale: 1 }, ease.elasticOut).start();
  }

  refreshUi(isForced: boolean, reward: Thousandths): void {
    this.rewardTxt.text = LanguageModel.getString('VERSION_REWARD', { num: num2single(reward) });
    this.Title1.active = this.CloseButton.active = this.LaterButton.active = !isForced;
    this.Title2.active = isForced;
  }

  onCloseClick(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
  onDownloadClick(): void {
    openAddress(GlobalValue.getInstance().ApkUrl);
  }
}
