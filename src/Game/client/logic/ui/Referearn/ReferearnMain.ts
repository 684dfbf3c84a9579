import type { Button, EditBox, Label, Node, Toggle } from '#engine';
import { LobbyEvent, ReferEvent, UserEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { RedDotProxy } from '#src/Game/client/model/RedDotProxy';
import { ReferearnProxy } from '#src/Game/client/model/ReferearnProxy';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { submitInvite, tellBinding } from './binding';
import type { ReferGuide } from './ReferGuide';

const VIEWS = { RULES: 0, BONUS: 1, REFERRALS: 2, RANK: 3 } as const;
const WEEK = 7;
/** What a deposit or a withdrawal of a friend is called in the rules. */
const CURRENCIES: Readonly<Record<number, string>> = { 1: 'REFER_RULE_DEPOSIT', 2: 'REFER_RULE_WITHDRAWAL' };

/** The older page of refer and earn, to which no button leads: rules, bonuses, friends and a ranking. */
export class ReferearnMain extends Listener {
  CommonView!: Node[];
  CommonToggle!: Toggle[];
  ReferGuide!: ReferGuide;

  // ---- rules
  RuleLabel1!: Label;
  RuleLabel2!: Label;
  RuleStep1!: Node;
  MyCode!: Label;
  /** For players without an inviter. */
  SubmitNode!: Node;
  SubmitInput!: EditBox;

  // ---- bonuses
  BonusListView!: ListView;
  BonusNowSelect!: Label;
  BonusSelect!: Node;

  // ---- friends
  RalsListView!: ListView;
  RalsListNone!: Node;
  RalsTodaySort!: Node;
  RalsTotalSort!: Node;
  RalsPageLabel!: Label;

  // ---- ranking
  RankListView!: ListView;

  private _bonusDays = WEEK;
  private _ralsTodaySort = false;
  private _ralsTotalSort = false;
  private _ralsPage = 1;
  private readonly _ralsPageNum = 10;

  protected override readonly events = {
    [ReferEvent.REFER_GETRULE_SUCCESS]: this.showRules,
    [ReferEvent.REFER_GETBONUS_SUCCESS]: this.showBonus,
    [ReferEvent.REFER_GETRALS_SUCCESS]: this.showReferrals,
    [ReferEvent.REFER_GETRANK_SUCCESS]: this.showRank,
    [UserEvent.USER_BIND_INVITE]: this.onBound,
    [UserEvent.USER_GET_SHARE_URL]: this.refreshChosen,
    [LobbyEvent.LOBBY_NEW_DAY]: this.refreshChosen,
  };

  override onLoad(): void {
    this.ReferGuide.setStep3MaskPos(this.RuleStep1.toWorld());
  }

  InitView(): void {
    this.SubmitNode.active = !user.isBinding;
    this.MyCode.text = LanguageModel.getString('REFER_MY_INVITE_CODE', { num: user.uid });
    ReferearnProxy.Instance.sendGetShareUrl();
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }
  onServiceClicked(): void {
    WalletHelper.Instance.openSerciveView();
  }
  onGuideClicked(): void {
    this.ReferGuide.startGuide();
  }

  // ---- views

  onToggleClicked(_: Toggle, text: string): void {
    const view = Number(text);
    if (view === VIEWS.BONUS) RedDotProxy.Instance.sendReadRedDot('invite_status');
    this.refreshView(view);
  }
  setViewIndex(view: number): void {
    const toggle = this.CommonToggle[view];
    if (!toggle) return;
    toggle.checked = true;
    this.refreshView(view);
  }
  private refreshChosen(): void {
    this.refreshView(this.CommonToggle.findIndex((tab) => tab.checked));
  }
  refreshView(view: number): void {
    for (const [i, node] of this.CommonView.entries()) node.active = i === view;
    this.BonusSelect.active = false;
    this.requests[view]?.();
  }
  private readonly requests: Readonly<Record<number, () => void>> = {
    [VIEWS.RULES]: () => {
      ReferearnProxy.Instance.sendGetTotalAmount();
      ReferearnProxy.Instance.sendGetRules();
    },
    [VIEWS.BONUS]: () => {
      ReferearnProxy.Instance.sendGetTotalAmount();
      ReferearnProxy.Instance.sendGetMyBonus(this._bonusDays);
    },
    [VIEWS.REFERRALS]: () => this.askReferrals(),
    [VIEWS.RANK]: () => ReferearnProxy.Instance.sendGetRank(),
  };

  // ---- rules

  private showRules(): void {
    const { kyc_config, pay_config } = ReferearnProxy.Instance.referRuleData.data;
    const str = LanguageModel.getString(CURRENCIES[pay_config.currency] ?? '');
    this.RuleLabel1.text = LanguageModel.getString('REFER_RULE_STEP1', { num: kyc_config.amount });
    this.RuleLabel2.text = LanguageModel.getString('REFER_RULE_STEP2', { num: pay_config.amount, str });
  }

  onSubmitClicked(): void {
    submitInvite(this.SubmitInput.text);
  }
  private onBound({ detail }: BusEvent): void {
    if (this.SubmitNode.active) this.SubmitNode.active = !tellBinding(detail);
  }
  onCopyClicked(): void {
    Platform.copyTextToClipboard(String(user.uid));
    say('COMMON_SUCCESS');
  }

  private get shared(): string {
    const { shareContent, shareUrl } = ReferearnProxy.Instance;
    return `${shareContent}\n${shareUrl}`;
  }
  onFacebookClicked(): void {
    Platform.shareFb(JSON.stringify({ shareType: 0, shareUrl: this.shared, imgPath: '' }));
    noteShare();
  }
  onWhatsappClicked(): void {
    Platform.shareTextToPackage(this.shared, 'com.whatsapp');
    noteShare();
  }
  onShareClicked(): void {
    Platform.shareToPhoneText(this.shared, LanguageModel.getString('SHARE_TITLE'));
    noteShare();
  }

  // ---- bonuses

  onBonusSelectClicked(): void {
    this.BonusSelect.active = !this.BonusSelect.active;
  }
  onBonusSelect(_: Button, days: string): void {
    this._bonusDays = Number(days);
    this.BonusSelect.active = false;
    this.BonusNowSelect.text = LanguageModel.getString(
      this._bonusDays === WEEK ? 'REFER_WEEK' : 'REFER_MONTH',
    );
    ReferearnProxy.Instance.sendGetMyBonus(this._bonusDays);
  }
  private showBonus(): void {
    this.BonusListView.datas = [...ReferearnProxy.Instance.referMyBonusData.data];
  }

  // ---- friends

  private askReferrals(): void {
    const orders = { id: true, total_amount: this._ralsTotalSort };
    ReferearnProxy.Instance.sendGetReferrals(this._ralsPage, orders);
  }
  onTodaySortClicked(): void {
    this._ralsTodaySort = !this._ralsTodaySort;
    this.RalsTodaySort.angle = this._ralsTodaySort ? 180 : 0;
    this.askReferrals();
  }
  onTotalSortClicked(): void {
    this._ralsTotalSort = !this._ralsTotalSort;
    this.RalsTotalSort.angle = this._ralsTotalSort ? 180 : 0;
    this.askReferrals();
  }
  onRalsPageClicked(_: Button, step: string): void {
    const wanted = this._ralsPage + Number(step);
    this._ralsPage = Math.max(1, Math.min(wanted, this.pageCount));
    if (this._ralsPage === wanted) this.askReferrals();
  }
  private get pageCount(): number {
    return Math.ceil(ReferearnProxy.Instance.referralsData.data.total_count / this._ralsPageNum);
  }
  private showReferrals(): void {
    const { list, page } = ReferearnProxy.Instance.referralsData.data;
    this.RalsListView.datas = [...list];
    this.RalsListNone.active = list.length === 0;
    this.RalsPageLabel.text = `${page}/${this.pageCount}`;
  }

  // ---- ranking

  private showRank(): void {
    const { selfList, rankList } = ReferearnProxy.Instance.referRankData.data;
    this.RankListView.datas = [selfList, ...rankList];
  }
}

function noteShare(): void {
  Platform.logEvent('share');
  Platform.fbNewLogger('share');
}
