import {
  bindings,
  Component,
  type EditBox,
  type Label,
  type Layout,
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
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import * as TStr from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { SilentConfig } from '#src/Game/Silent/SilentConfig';
import { GameConfig } from '#src/GameConfig';
import { showOwnHead } from '../../../component/ownHead';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { HeadChangeEvent, LobbyEvent, TipsEvent } from '../../../global/enum/game/Event';
import type { GameType, PlayType } from '../../../global/enum/game/Game';
import { C2S } from '../../../global/enum/net/C2S';
import { PopHelper } from '../../../global/PopHelper';
import type { Common } from '../../../model/CommonModel';
import { toRecord } from '../../../model/common/record';
import { sendPlain } from '../../../model/requests';
import { SingModel } from '../../../model/SingModel';
import { UserModel } from '../../../model/UserModel';
import { user } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import { ActiveManager } from '../../active/ActiveManager';
import * as JuniorSecretaryModel from '../JuniorSecretary/JuniorSecretaryModel';
import * as NewVipModel from '../NewVip/NewVipModel';
import * as SevenDaysTaskModel from '../scripts/SevenDaysTaskModel';
import { TurnTableModel } from '../TurnTable/TurnTableModel';
import * as banner from './banner';
import * as bonus from './bonus';
import * as games from './gameButtons';
import * as kyc from './kyc';
import { LobbyLogic } from './LobbyLogic';
import type { LobbyRoomList } from './LobbyRoomList';
import * as offers from './offers';
import * as shortcuts from './shortcuts';
import * as tasks from './tasks';
import * as wallet from './walletButtons';

/** How long the cover waits for a table. */
const LONGEST_JOIN = 15;
const LONGEST_NAME = 12;

/** The lobby's screen. Each of its concerns is in a file of its own; here is what they share, and its start. */
export class LobbyView extends Component {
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
  /** All of them; some have names as well. */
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
  LayoutBR!: Layout;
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

  /** The room list that has been asked for and is not shown yet. */
  _curOpenGameType: GameType | null = null;
  _curOpenGameCls: PlayType | null = null;
  /** The game that was tapped before there was a list of games. */
  awaitedGame: (() => void) | null = null;
  _bannerList: readonly Common.NoticeData[] = [];
  _bannerIndex = 0;
  _bannerTimeID: number | undefined;
  bonusCDISRun = false;
  /** Counts the attempts to have the papers confirmed. */
  kycTry = 0;
  private isChainDue = false;
  private _logic!: LobbyLogic;

  // ---- life

  override onLoad(): void {
    SilentConfig.getInstance().StartUpFunc(this.project);
    this._logic = new LobbyLogic(this);
    this._logic.onLoad();
    this.PlayList.init(this, this._logic);
    this.initLobby();
    const { Global } = EventHelper.Instance;
    Global.bind(HeadChangeEvent.HEAD_CHANGE, this.refreshHeadImage, this);
    Global.bind(LobbyEvent.WAITING_SUB, this.onWaiting, this);
    bindings.watch('user.name', this.refreshName, this);
    for (const size of [this.LayoutBR.node, this.ScrollBR.view]) {
      size.on('size-changed', this.onWidthChange, this);
    }
    GlobalValue.getInstance().firstLogin++;
    later(() => {
      if (this.isValid) this.askForNews();
    });
  }
  override onEnable(): void {
    this._logic.bindEvent();
  }
  override onDisable(): void {
    this._logic.unbindEvent();
  }
  override onDestroy(): void {
    this._logic.unbindEvent();
    this._logic.onDestroy();
    banner.stop(this);
  }

  /** Everything as the models have it now; what comes later arrives by events. */
  initLobby(): void {
    const { isCashGame, isShowReferAndEarn } = GlobalValue.getInstance();
    for (const button of [this.BonusButton, this.CouponsButton, this.SupportButton])
      button.active = isCashGame;
    this.BrokeButton.active = false;
    this.ReferButton.active = isShowReferAndEarn;
    this.refreshSigninButton();

    this.refreshBrokeButton();
    this.refreshHeadImage();
    this._bindTouchFunc();
    this.refreshBanner();
    this.refreshPlayButton();
    this.refreshBonusButton();
    this.onWidthChange();

    this.refreshName();
    this.lab_uid.text = `uid${user.uid}`;
    JuniorSecretaryModel.state.enterGameNum++;
    NewVipModel.VipDataInit();
  }

  /** What is known already shows until the answers come. */
  private askForNews(): void {
    const { Instance } = WalletProxy;
    Instance.getAcivityList();
    Instance.sendGetNotice();
    Instance.getRechargeAndWithDrawOrderList(this.WaterBillButton);
    Instance.getNoticeList('Lobby');
    this.refreshDoubleLoseButton();

    NewVipModel.updateUserLastLoginTime();
    NewVipModel.getVipInfo(() => {
      if (this.isValid) this._logic.updateHeadFrame();
    });
    NewVipModel.getVipConfig();
    NewVipModel.getUserWp();

    SilentConfig.getInstance().HotUpdateFinish();
    PopHelper.Instance.addDozoZoduMarquee();
    JuniorSecretaryModel.RegistJuniorSecretaryEvent();
    this.requestNewPlayerInfo(true);
    this.isChainDue = true;
    this.openLoginChain();
    sendTaskInfo();
    this.scheduleOnce(() => tell(TipsEvent.TIPS_SYSTEM_WITHDRAW_ALERT));
    this._logic.refreshTurnTableButtonStatus();
    void TurnTableModel.Instance.getDrawData();
    const ifHere = (refresh: () => void) => () => {
      if (this.isValid) refresh();
    };
    SevenDaysTaskModel.get7DaysTaskData(ifHere(() => this.set7DaysTaskRedPotStatus()));
    SevenDaysTaskModel.receiveWeekTaskList(ifHere(() => this.setWeekTaskRedPotStatus()));
    this.refreshLoseBackDot();
    if (!GameConfig.isImagePackage) UserModel.Instance.postAntiLose(offerNewVersion);
  }

  /** Only once it is known whether there is a reward to sign in for. */
  openLoginChain(): void {
    if (!this.isChainDue || !SingModel.Instance.isAnswered) return;
    this.isChainDue = false;
    ActiveManager.Instance.openLoginFuncAlert();
  }

  // ---- the cover

  private onWaiting({ detail }: BusEvent): void {
    this.showWaiting(Boolean(toRecord(detail).show));
  }
  showWaiting(isWaiting: boolean): void {
    this.loadingSub.active = isWaiting;
    this.unschedule(this.giveUpJoin);
    if (isWaiting) this.scheduleOnce(this.giveUpJoin, LONGEST_JOIN);
  }
  private readonly giveUpJoin = (): void => {
    this.loadingSub.active = false;
    say('LOBBY_JOIN_FAILED');
  };

  // ---- the player

  private refreshName(): void {
    this.UserName.text = TStr.ellipsisString(user.name, LONGEST_NAME);
  }

  refreshHeadImage(): void {
    showOwnHead(this.UserHeadImage, ({ message }) => console.log('Lobby load head error:', message));
  }

  // ---- the rest, by concern

  readonly refreshPlayButton = games.refreshPlayButton;
  readonly onPlayClicked = games.onPlayClicked;
  readonly onGames = games.onGames;
  readonly openGame = games.openGame;
  readonly playLoad = games.playLoad;
  readonly openPlayList = games.openPlayList;
  readonly closePlayList = games.closePlayList;

  readonly onAddCashClicked = wallet.onAddCashClicked;
  readonly onWalletClicked = wallet.onWalletClicked;
  readonly onBonusClicked = wallet.onBonusClicked;
  readonly onRecentClicked = wallet.onRecentClicked;
  readonly onCashClicked = wallet.onCashClicked;
  readonly onCashDropCloseClicked = wallet.onCashDropCloseClicked;

  readonly refreshBanner = banner.refreshBanner;
  readonly refreshBannerAutoPlay = banner.refreshBannerAutoPlay;
  readonly onBannerTurning = banner.onBannerTurning;
  readonly onBannerClicked = banner.onBannerClicked;
  readonly _bindTouchFunc = banner._bindTouchFunc;

  readonly refreshBonusButton = bonus.refreshBonusButton;
  readonly bonusCountDown = bonus.bonusCountDown;
  readonly onBonusRewardClicked = bonus.onBonusRewardClicked;

  readonly refreshBrokeButton = offers.refreshBrokeButton;
  readonly onBrokeClicked = offers.onBrokeClicked;
  readonly refreshDoubleLoseButton = offers.refreshDoubleLoseButton;
  readonly _onFinishRecharge = offers._onFinishRecharge;
  readonly requestNewPlayerInfo = offers.requestNewPlayerInfo;
  readonly switchNewPlayerGiftBtnStatus = offers.switchNewPlayerGiftBtnStatus;
  readonly switchNewPlayerGiftRedDotStatus = offers.switchNewPlayerGiftRedDotStatus;
  readonly newPlayerCountDown = offers.newPlayerCountDown;
  readonly onNewPlayerGiftClick = offers.onNewPlayerGiftClick;
  readonly refreshSigninButton = offers.refreshSigninButton;

  readonly setTrunTableRedPotStatus = tasks.setTrunTableRedPotStatus;
  readonly set7DaysTaskRedPotStatus = tasks.set7DaysTaskRedPotStatus;
  readonly setWeekTaskRedPotStatus = tasks.setWeekTaskRedPotStatus;
  readonly refreshVipRedDot = tasks.refreshVipRedDot;
  readonly refreshLoseBackDot = tasks.refreshLoseBackDot;

  readonly onReferClicked = shortcuts.onReferClicked;
  readonly onTurnTableClicked = shortcuts.onTurnTableClicked;
  readonly onNewVipClicked = shortcuts.onNewVipClicked;
  readonly on7DaysTaskClick = shortcuts.on7DaysTaskClick;
  readonly onWeekTaskClick = shortcuts.onWeekTaskClick;
  readonly onLoseBackClick = shortcuts.onLoseBackClick;
  readonly onUserHeadClicked = shortcuts.onUserHeadClicked;
  readonly onMonthCardClicked = shortcuts.onMonthCardClicked;
  readonly onSignInClicked = shortcuts.onSignInClicked;
  readonly onWaterBillClicked = shortcuts.onWaterBillClicked;
  readonly onSettingClicked = shortcuts.onSettingClicked;
  readonly onMailClicked = shortcuts.onMailClicked;
  readonly onServiceClicked = shortcuts.onServiceClicked;
  readonly onActivityClicked = shortcuts.onActivityClicked;
  readonly onBottomActiveClicked = shortcuts.onBottomActiveClicked;
  readonly onWidthChange = shortcuts.onWidthChange;
  readonly onBtnBottomRightMove = shortcuts.onBtnBottomRightMove;

  readonly kycClick = kyc.kycClick;
  readonly closeKycClick = kyc.closeKycClick;
  readonly checkCardID = kyc.checkCardID;
  readonly confirm = kyc.confirm;
  readonly isOver18 = kyc.isOver18;
  readonly onAddCashClick = kyc.onAddCashClick;
}

function sendTaskInfo(): void {
  sendPlain(C2S.TASK_INFO, { imei: Platform.getImei(), source: GameConfig.Channel, uid: user.uid });
}

/** Above everything, and not before the player comes back to the lobby. */
function offerNewVersion(reward: number): void {
  if (GlobalValue.getInstance().firstLogin !== 2) return;
  UIHelper.Instance.addMaskLayer(UIPath.AntiLose, calling('refreshUi', false, reward), 9999);
}
