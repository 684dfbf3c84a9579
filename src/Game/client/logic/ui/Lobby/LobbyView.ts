import {
  type Button,
  bindings,
  type Component,
  type EditBox,
  type Label,
  later,
  type Node,
  type PageView,
  type ProgressBar,
  type ScrollView,
  type SkeletonPlayer,
  type Sprite,
} from '#engine';
import type { Pill } from '#kit';
import { say } from '#src/Game/client/global/say';
import type { Notice } from '#src/Game/client/logic/ui/Notice/Notice';
import type { UserInfo } from '#src/Game/client/logic/ui/UserInfo/UserInfo';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import * as TStr from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Pairmark from '#src/Game/platform/Pairmark';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { SilentConfig } from '#src/Game/Silent/SilentConfig';
import { showOwnHead } from '../../../component/ownHead';
import { calling } from '../../../global/calling';
import { BundleConfig, UIPath, UIPath2 } from '../../../global/enum/game/Const';
import { HeadChangeEvent, LobbyEvent } from '../../../global/enum/game/Event';
import type { GameType, PlayType } from '../../../global/enum/game/Game';
import type { Common } from '../../../model/CommonModel';
import { user } from '../../../model/user';
import { walletData } from '../../../model/wallet';
import { ActiveManager } from '../../active/ActiveManager';
import { hidePaid, refreshOffers } from '../../active/resultOffers';
import { askForPhone } from '../../Wallet/askForPhone';
import { openAddCash, openBill, openService, openWithdraw } from '../../Wallet/opening';
import { WalletHelper } from '../../Wallet/WalletHelper';
import * as JuniorSecretaryModel from '../JuniorSecretary/JuniorSecretaryModel';
import * as NewVipModel from '../NewVip/NewVipModel';
import { BalancePanel } from './BalancePanel';
import { BonusButton } from './BonusButton';
import { DepositOffers } from './DepositOffers';
import { GameTiles } from './GameTiles';
import { isOver18, KycForm } from './KycForm';
import { LobbyBanner } from './LobbyBanner';
import { LobbyLogic } from './LobbyLogic';
import { LobbyNews } from './LobbyNews';
import type { LobbyRoomList } from './LobbyRoomList';
import { openPage, openPanel, openScreen, uncover } from './opening';
import { ShortcutBar } from './ShortcutBar';
import { showShortcuts } from './shownShortcuts';
import { TaskMarks } from './TaskMarks';

/** After this many seconds the lobby is uncovered, and the player is told that joining has failed. */
const LONGEST_JOIN = 15;
const LONGEST_NAME = 12;

/** The lobby's screen: the nodes of its prefab, and the parts that work with them, each with one task. */
export class LobbyView extends Listener {
  /** The manifest among the build's data files. */
  project = 'project.manifest';
  PlayList!: LobbyRoomList;

  // ---- the player and the money
  UserHeadImage!: Sprite;
  HeadBorder!: Node;
  UserName!: Label;
  lab_uid!: Label;
  CardDropView!: Node;
  CardDropPanel!: Node;

  // ---- the games
  /** All tiles. Some are also properties of their own. */
  Tiles: ReadonlyMap<PlayType, Node> = new Map();
  PlayRummy!: Node;
  Play3Patti!: Node;
  PlayRedBlack!: Node;
  PlayTraditionAB!: Node;
  PlayAndarBahar!: Node;
  PlayLuckyDice!: Node;
  PlayDragonTiger!: Node;
  Play7Up7Down!: Node;
  PlayJoker!: Node;

  // ---- the banner
  Banner!: PageView;
  BannerItem!: Node;
  BannerDots!: Node[];

  // ---- the shortcuts
  ScrollBR!: ScrollView;
  LayoutBR!: Node;
  WayNode!: Node;
  BonusButton!: Node;
  BonusTitle!: Pill;
  BonusTime!: Pill;
  BrokeButton!: Node;
  BrokeTime!: Label;
  DoubleCharge!: Node;
  FreeLoseCharge!: Node;
  CouponsButton!: Node;
  NewPlayerGiftButton!: Node;
  GiftRedDot!: Node;
  GiftTime!: Pill;
  TurnTableButton!: Component;
  WheelRedDot!: Node;
  SevenDaysTaskButton!: Node;
  SevenDaysRedDot!: Node;
  WeekTaskButton!: Node;
  WeekRedDot!: Node;
  WeekNumber!: Label;
  WeekProgress!: ProgressBar;
  WeekChest!: SkeletonPlayer;
  VIPButton!: Node;
  VIPRedDot!: Node;
  LoseBackButton!: Node;
  LoseBackRedDot!: Node;
  SigninButton!: Node;
  ReferButton!: Node;
  SupportButton!: Node;
  WaterBillButton!: Node;

  // ---- the identity papers
  kycLayer!: Node;
  editbox1!: EditBox;
  editbox2!: EditBox;
  editbox3!: EditBox;
  editbox4!: EditBox;
  editbox5!: EditBox;

  /** The cover while a table is being opened. */
  loadingSub!: Node;

  readonly games = new GameTiles(this);
  readonly balance = new BalancePanel(this);
  readonly banner = new LobbyBanner(this);
  readonly bar = new ShortcutBar(this);
  readonly bonus = new BonusButton(this);
  readonly offers = new DepositOffers(this);
  readonly marks = new TaskMarks(this);
  readonly news = new LobbyNews(this);
  readonly papers = new KycForm(this);

  _logic!: LobbyLogic;

  protected override readonly events = {
    [HeadChangeEvent.HEAD_CHANGE]: this.refreshHeadImage,
    [LobbyEvent.WAITING_SUB]: this.onWaiting,
  };

  // ---- life

  override onLoad(): void {
    SilentConfig.getInstance().StartUpFunc(this.project);
    this._logic = new LobbyLogic(this);
    this._logic.onLoad();
    this.PlayList.init(this, this._logic);
    this.initLobby();
    this.bar.open();
    bindings.watch('user.name', this.refreshName, this);
    bindings.watch('user.headUrl', this.refreshHeadImage, this);
    this.node.on('size-changed', this.onWidthChange, this);
    GlobalValue.getInstance().firstLogin++;
    later(() => {
      if (this.isValid) this.news.ask();
    });
  }
  override onEnable(): void {
    super.onEnable();
    this._logic.bindEvent();
  }
  override onDisable(): void {
    super.onDisable();
    this._logic.unbindEvent();
  }
  override onDestroy(): void {
    this._logic.onDestroy();
    this.banner.stop();
  }

  /** Shows everything as the models have it. Later changes arrive as events. */
  initLobby(): void {
    this.SupportButton.active = GlobalValue.getInstance().isCashGame;
    this.showShortcuts();
    this.refreshBrokeButton();
    this.refreshHeadImage();
    this.banner._bindTouchFunc();
    this.refreshBanner();
    this.refreshPlayButton();
    this.refreshBonusButton();
    this.marks.showKnown();
    this._logic.refreshTurnTableButtonStatus();

    this.refreshName();
    this.lab_uid.text = `uid${user.uid}`;
    JuniorSecretaryModel.state.enterGameNum++;
    NewVipModel.VipDataInit();
  }

  // ---- the cover

  private onWaiting({ detail }: BusEvent<{ show: boolean }>): void {
    this.showWaiting(detail?.show ?? false);
  }
  showWaiting(isWaiting: boolean): void {
    this.loadingSub.active = isWaiting;
    this.unschedule(this.giveUpJoin);
    if (isWaiting) this.scheduleOnce(this.giveUpJoin, LONGEST_JOIN);
  }
  readonly giveUpJoin = (): void => {
    this.showWaiting(false);
    this.games.giveUp();
    this._logic.joins.giveUp();
    say('LOBBY_JOIN_FAILED');
  };

  // ---- the player

  private refreshName(): void {
    this.UserName.text = TStr.ellipsisString(user.name, LONGEST_NAME);
  }

  refreshHeadImage(): void {
    showOwnHead(this.UserHeadImage, ({ message }) => console.log('Lobby load head error:', message));
  }

  // ---- what the parts do

  readonly refreshPlayButton = (): void => this.games.refreshPlayButton();
  readonly onPlayClicked = (tile: Button | null, cls: string): void => this.games.onPlayClicked(tile, cls);
  readonly playLoad = (cls: PlayType, rtype: string, tile: Node): void =>
    this.games.playLoad(cls, rtype, tile);
  readonly openPlayList = (family: GameType, cls?: PlayType, hidden?: boolean): void =>
    this.PlayList.open(family, cls, hidden);
  readonly closePlayList = (): void => void (this.PlayList.node.active = false);

  readonly refreshBanner = (): void => this.banner.refreshBanner();
  readonly onBannerTurning = (): void => this.banner.onBannerTurning();
  readonly onBannerClicked = (notice: Common.NoticeData): void => this.banner.onBannerClicked(notice);

  readonly refreshBonusButton = (): void => this.bonus.refreshBonusButton();
  readonly onBonusRewardClicked = (): void => this.bonus.onBonusRewardClicked();

  readonly refreshBrokeButton = (): void => this.offers.refreshBrokeButton();
  readonly refreshDoubleLoseButton = (): void => refreshOffers(this);
  readonly _onFinishRecharge = ({ detail }: BusEvent): void => hidePaid(this, detail);
  readonly requestNewPlayerInfo = (openChain: boolean, done?: () => void): void =>
    this.offers.requestNewPlayerInfo(openChain, done);
  readonly switchNewPlayerGiftRedDotStatus = (): void => this.offers.switchNewPlayerGiftRedDotStatus();
  readonly newPlayerCountDown = (): void => this.offers.newPlayerCountDown();

  readonly setTrunTableRedPotStatus = (isWaiting: boolean): void =>
    this.marks.setTrunTableRedPotStatus(isWaiting);
  readonly set7DaysTaskRedPotStatus = (): void => this.marks.set7DaysTaskRedPotStatus();
  readonly setWeekTaskRedPotStatus = (): void => this.marks.setWeekTaskRedPotStatus();
  readonly refreshVipRedDot = (): void => this.marks.refreshVipRedDot();
  readonly refreshLoseBackDot = (): void => this.marks.refreshLoseBackDot();

  readonly showShortcuts = (): void => showShortcuts(this.LayoutBR);
  readonly onWidthChange = (): void => this.bar.onWidthChange();
  readonly onBtnBottomRightMove = (): void => this.bar.onBtnBottomRightMove();
  readonly onCashClicked = (): void => this.balance.onCashClicked();
  readonly onCashDropCloseClicked = (): void => this.balance.onCashDropCloseClicked();

  readonly kycClick = (): void => this.papers.kycClick();
  readonly closeKycClick = (): void => this.papers.closeKycClick();
  readonly checkCardID = (): void => this.papers.checkCardID();
  readonly confirm = (): void => this.papers.confirm();
  readonly isOver18 = isOver18;

  // ---- what the buttons open

  readonly onAddCashClicked = (): void => openAddCash('Lobby');
  readonly onWalletClicked = (): void => (walletData.userPhone ? openWithdraw() : askForPhone());
  readonly onRecentClicked = (): void =>
    openScreen(UIPath.WalletRecent, () => WalletHelper.Instance.openRecent());
  readonly onBonusClicked = this.onRecentClicked;
  readonly onWaterBillClicked = openBill;
  readonly onUserHeadClicked = (): void => openPanel(UIPath.UserInfo, calling<UserInfo>('InitView', 0));
  readonly onMailClicked = (): void =>
    openScreen(UIPath.MailUI, () => UIHelper.Instance.addLayer(UIPath.MailUI));
  readonly onServiceClicked = openService;
  readonly onSettingClicked = (): void => openPanel(UIPath.LobbySetting);
  readonly onSignInClicked = (): void => openPanel(UIPath.Signin);
  readonly onMonthCardClicked = (): void => openPanel(UIPath.MonthCard);
  readonly onActivityClicked = (): void => openPanel(UIPath.Notice, calling<Notice>('showImageView', 2));
  readonly onBottomActiveClicked = (): void => {
    if (ActiveManager.Instance.checkFirstCharge()) ActiveManager.Instance.openFirstCharge();
  };
  readonly onBrokeClicked = (): void =>
    openScreen(UIPath.BrokeActive, () => ActiveManager.Instance.openBrokeAlertAndRefreshData());
  readonly onNewPlayerGiftClick = (): void => openPanel(UIPath.NewPlayerGift);
  /** The gateway's test page. */
  readonly onAddCashClick = (): void => Pairmark.open(1000);

  // ---- pages of asset bundles

  readonly onReferClicked = (): void =>
    openPage(BundleConfig.ReferAndEarn, UIPath.ReferAndEarn, this.ReferButton, () =>
      WalletHelper.Instance.openReferearn(),
    );
  readonly onTurnTableClicked = (): void =>
    openPage(BundleConfig.TurnTable, UIPath.TurnTable, this.TurnTableButton.node, () =>
      WalletHelper.Instance.openTurnTable(),
    );
  readonly onNewVipClicked = (): void => {
    if (!this.VIPButton.child('downtip_122')) openPage(BundleConfig.NewVip, UIPath.NewVip, this.VIPButton);
  };
  readonly on7DaysTaskClick = (): void =>
    openPage(BundleConfig.SevenDaysTask, UIPath.SevenDaysTask, this.SevenDaysTaskButton);
  readonly onWeekTaskClick = (): void =>
    openPage(BundleConfig.SevenDaysTask, UIPath.WeekDaysTask, this.WeekTaskButton);
  readonly onLoseBackClick = (): void => {
    const { Cashbacklose } = BundleConfig;
    const { CashBackLose } = UIPath2;
    const open = () => UIHelper.Instance.addMaskLayerBundle2(Cashbacklose, CashBackLose, uncover);
    openPage(Cashbacklose, CashBackLose.prefab, this.LoseBackButton, open);
  };
}
