import type { Button, Label, Node, Prefab, ProgressBar, Seconds, Toggle } from '#engine';
import { flyCoins } from '#src/Game/client/component/flyCoins';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { say } from '#src/Game/client/global/say';
import type { Common } from '#src/Game/client/model/CommonModel';
import { type Sent, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { ReferearnProxy } from '#src/Game/client/model/ReferearnProxy';
import { updateWallet, walletData } from '#src/Game/client/model/wallet';
import { takeCommissions } from '#src/Game/client/model/wallet/balances';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import * as TFloat from '#src/Game/fromework/global/TFloat';
import * as TStr from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { shareLink } from '../../referral';
import type { ReferLevel } from './ReferLevel';

/** How a claim went. */
const [REFUSED, PAID, MAINTENANCE] = [0, 1, 2];
/** How many games a friend has to play to count as activated. */
const GAMES = 5;
const LONGEST_LINK = 18;
const PATIENCE: Seconds = 3;
const WHATSAPP = 'com.whatsapp';

/** Refer and earn: the friends whom the player has invited, the commission for them, and ways to share. */
export class ReferAndEarn extends Listener {
  TeamTab!: Toggle;
  LevelTab!: Toggle;
  Team!: ListView;
  /** The team, with the headings of its columns. */
  TeamPanel!: Node;
  Heads!: Node;
  Empty!: Node;
  LevelPanel!: Node;
  Current!: ReferLevel;
  Next!: ReferLevel;
  Progress!: Label;
  ProgressBar!: ProgressBar;
  Link!: Label;
  Total!: Label;
  Claimable!: Label;
  ClaimButton!: Button;
  /** The coin that flies to the wallet, and the glow that it leaves. */
  jingbi!: Node;
  light!: Node;
  /** What a friend still has to do. */
  Condition!: Node;
  ConditionPanel!: Node;
  Deposit!: Label;
  Phone!: Label;
  Games!: Label;
  explainPrefab!: Prefab;

  private shareLink = '';
  private explainNode: Node | null = null;

  protected override readonly messages = {
    [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE]: this.onBalance,
  };

  InitView(): void {
    ReferearnProxy.Instance.sendGetTeamInfo((team) => {
      if (this.isValid) this.showMembers(team);
    });
    this.shareLink = shareLink();
    this.Link.text = TStr.ellipsisString(this.shareLink, LONGEST_LINK);
    this.balanceRefresh();
  }
  onCloseClick(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.ReferAndEarn, this.node);
  }

  // ---- the team

  private showMembers(team: Common.Team): void {
    const { team_member_list: members } = team;
    this.Team.datas = [...members];
    this.Empty.active = members.length === 0;
    this.Heads.active = members.length > 0;
    this.showLevel(team, members.filter(({ charge_status }) => charge_status).length);
  }
  private showLevel(team: Common.Team, deposited: number): void {
    const { current_level, next_level, upgrade_need_user_count: needed } = team;
    this.Current.show(current_level);
    this.Next.show(next_level);
    this.Progress.text = `${deposited}/${needed}`;
    this.ProgressBar.progress = needed > 0 ? deposited / needed : 1;
  }

  onMyTeamClick(): void {
    this.showTeam(true);
  }
  onRankClick(): void {
    this.showTeam(false);
  }
  private showTeam(isTeam: boolean): void {
    (isTeam ? this.TeamTab : this.LevelTab).checked = true;
    this.TeamPanel.active = isTeam;
    this.LevelPanel.active = !isTeam;
    this.onCloseConditionClick();
  }

  /** Opens the panel with what the friend still has to do, its lower right corner beside the button. */
  onWarningClick({ charge_status, bind_phone, game_count }: Common.TeamMember, button: Node): void {
    const { x, y } = this.node.toLocal(button.toWorld());
    this.Deposit.text = charge_status ? '(1/1)' : '(0/1)';
    this.Phone.text = bind_phone ? '(1/1)' : '(0/1)';
    this.Games.text = `(${game_count}/${GAMES})`;
    Object.assign(this.ConditionPanel, { x: x + 10, y: y + 30 });
    this.Condition.active = true;
  }
  onCloseConditionClick(): void {
    this.Condition.active = false;
  }

  // ---- the commission

  private onBalance({ detail }: BusEvent): void {
    this.balanceRefresh(toRecord(detail));
  }
  balanceRefresh({ user_wallet }: Sent = {}): void {
    const amounts = toRecord(user_wallet);
    takeCommissions(amounts);
    if (toNumber(amounts[MoneyType.REFERANDEARN_CAN_RECEIVE])) this.ClaimButton.interactable = true;
    const { referAndEardCanReceive, referAndEardReceived } = walletData;
    this.Total.text = TFloat.add(referAndEardCanReceive, referAndEardReceived);
    this.Claimable.text = referAndEardCanReceive;
  }

  onReceiveClick(): void {
    const { referAndEardCanReceive: amount } = walletData;
    if (amount <= 0) {
      say('REFER_NO_BALANCE');
      return;
    }
    this.ClaimButton.interactable = false;
    ReferearnProxy.Instance.sendReceiveCommission(amount, (claim) => {
      if (this.isValid) this.ClaimButton.interactable = true;
      if (claim) this.takeClaim(claim);
    });
  }

  private takeClaim({ status, msg, wait_amount_total, amount_total }: Common.Commission): void {
    if (status === REFUSED) PopHelper.Instance.showTips(msg || LanguageModel.getString('REFER_MAINTENANCE'));
    if (status === MAINTENANCE && this.isValid) this.tellOfMaintenance();
    if (status !== PAID) return;
    updateWallet({
      referAndEardCanReceive: wait_amount_total,
      referAndEardReceived: amount_total,
    });
    if (!this.isValid) return;
    this.balanceRefresh();
    flyCoins(this.ClaimButton.node, this.jingbi, this.light);
    // the button is disabled until there is more to claim
    this.ClaimButton.interactable = walletData.referAndEardCanReceive > 0;
  }

  private tellOfMaintenance(): void {
    PopHelper.Instance.showWaiting(0, LanguageModel.getString('COMMON_LOADING'));
    this.scheduleOnce(() => {
      PopHelper.Instance.hideWaiting();
      const options = {
        title: LanguageModel.getString('PROMPT_NOTICE'),
        content: LanguageModel.getString('REFER_MAINTENANCE_LONG'),
        rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
      };
      PopHelper.Instance.showAlert(options, this.node);
    }, PATIENCE);
  }

  // ---- ways to share; without a link they do nothing

  onCopyLinkClick(): void {
    if (!this.shareLink) return;
    say('REFER_COPIED');
    Platform.copyTextToClipboard(this.shareLink);
  }
  onWhatsappClick(): void {
    if (this.shareLink) Platform.shareTextToPackage(this.shareLink, WHATSAPP);
  }
  onFaceBookClick(): void {
    if (this.shareLink)
      Platform.shareFb(JSON.stringify({ shareType: 0, shareUrl: this.shareLink, imgPath: '' }));
  }
  onShareClick(): void {
    if (this.shareLink) Platform.shareToPhoneText(this.shareLink, LanguageModel.getString('SHARE_TITLE'));
  }

  // ---- help

  onHelpClick(): void {
    this.explainNode ??= this.node.add(this.explainPrefab.instantiate());
    this.explainNode.active = true;
  }
  onCloseExplainClick(): void {
    if (this.explainNode) this.explainNode.active = false;
  }
}
