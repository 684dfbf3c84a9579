import type { ClipPlayer, Label, Node, ProgressBar } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UserEvent } from '#src/Game/client/global/enum/game/Event';
import type { UserInfo } from '#src/Game/client/logic/ui/UserInfo/UserInfo';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { ClientSwitch, UserModel, user } from '#src/Game/client/model/UserModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { openPanel, openScreen } from '../Lobby/opening';
import { VIPLogic } from '../VIP/VIPLogic';

const { CLIENT_FUNC_SWITCH_REFER, CLIENT_FUNC_SWITCH_VIP_STORE } = ClientSwitch;

/** The menu of the player's account, in a panel from the left. It slides out before an entry opens. */
export class UserSetting extends Listener {
  MainPanel!: ClipPlayer;
  VIPNode!: Node;
  KYCNode!: Node;
  ReferNode!: Node;
  VIPShopButton!: Node;
  VIPUpgrade!: Label;
  VIPExpProgress!: ProgressBar;
  VIPExp!: Label;

  protected override readonly events = {
    [UserEvent.USER_UPDATE_VIP_INFO]: this.refreshVIP,
  };

  override start(): void {
    const { isCashGame } = GlobalValue.getInstance();
    UserModel.Instance.sendGetVIPInfo();
    this.VIPNode.active = this.KYCNode.active = isCashGame;
    this.ReferNode.active = isCashGame && UserModel.checkSwitch(CLIENT_FUNC_SWITCH_REFER);
    this.VIPShopButton.active = isCashGame && UserModel.checkSwitch(CLIENT_FUNC_SWITCH_VIP_STORE);
    this.MainPanel.node.active = true;
    this.slide('SettingLeftIn');
  }

  /** The bar stands at 0 as long as the next level is not known. */
  refreshVIP(): void {
    const { Instance } = VIPLogic;
    const isTop = Instance.isMaxLevel();
    const next = Instance.getVipConfig(user.vip_level + 1)?.exp;
    this.VIPUpgrade.text = next
      ? LanguageModel.getString('VIP_USER_UPGRADE_TIPS', { recharge: Instance.nextExp })
      : '';
    this.VIPExpProgress.progress = isTop ? 1 : next ? user.vip_exp / next : 0;
    this.VIPExp.text = isTop
      ? LanguageModel.getString('COMMON_TEXT_MAX')
      : next
        ? `${user.vip_exp}/${next}`
        : '';
  }

  onVIPPrivilegeClicked(): void {
    this.leave(() => openPanel(UIPath.VIPDetail));
  }
  onVIPShopClicked(): void {
    this.leave(() => openPanel(UIPath.VIPShop));
  }
  onChangeUserClicked(): void {
    this.leave(() => openPanel(UIPath.UserInfo, calling<UserInfo>('InitView', 0)));
  }
  onKYCClicked(): void {
    this.leave(() => WalletHelper.Instance.openKYC());
  }
  onBonusBalanceClicked(): void {
    this.leave(() => openScreen(UIPath.BonusRecord, () => WalletHelper.Instance.openBonusRecord()));
  }
  onReferClicked(): void {
    this.leave(() => WalletHelper.Instance.openReferearn());
  }
  onCloseClicked(): void {
    this.leave();
  }

  private leave(then = () => {}): void {
    this.slide('SettingLeftOut', () => {
      UIHelper.Instance.removeMaskLayer(this.node);
      then();
    });
  }

  /** Does nothing while the panel is still sliding. */
  private slide(clip: 'SettingLeftIn' | 'SettingLeftOut', done = () => {}): void {
    if (!this.MainPanel.isPlaying) this.MainPanel.play(clip, done);
  }
}
