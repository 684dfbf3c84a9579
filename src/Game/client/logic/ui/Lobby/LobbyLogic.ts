import { app, type Node, type NodeEvent } from '#engine';
import { type Events, hear, hearNoMore } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent, Handlers } from '#src/Game/fromework/global/event/EventWorker';
import { ConfigHelper, type TimedActivity } from '#src/Game/fromework/helper/ConfigHelper';
import { UIPath } from '../../../global/enum/game/Const';
import {
  GameEvent,
  GameUIEvent,
  LobbyEvent,
  SEVEN_DAYS_TASK,
  SignEvent,
  UserEvent,
  WalletEvent,
} from '../../../global/enum/game/Event';
import { GameType, PlayType } from '../../../global/enum/game/Game';
import { S2C } from '../../../global/enum/net/S2C';
import { toNumber, toRecord } from '../../../model/common/record';
import { LobbyModel } from '../../../model/LobbyModel';
import { ClientSwitch, checkSwitch } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import { BrokeEvent } from '../../active/ActiveEvent';
import { ActiveProxy } from '../../active/ActiveProxy';
import { hideOrdered } from '../../active/resultOffers';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { state as giftState } from '../NewPlayerGift/NewPlayerGiftModel';
import { updatePlayerAvatarFrame } from '../NewVip/NewVipModel';
import { TurnTableModel } from '../TurnTable/TurnTableModel';
import { LobbyRewards } from './LobbyRewards';
import type { LobbyView } from './LobbyView';
import { openPanel } from './opening';
import { RoomJoins } from './RoomJoins';
import { FAMILIES } from './roomFamilies';

/** The lobby's controller: passes what happens elsewhere to the parts of the lobby that it concerns. */
export class LobbyLogic {
  readonly joins: RoomJoins;
  private readonly rewards = new LobbyRewards();
  /** The UI layer, which tells when a screen above the lobby closes. */
  private layer: Node | null = null;

  constructor(private readonly view: LobbyView) {
    this.joins = new RoomJoins(view);
  }

  // ---- what it listens to

  /** These listeners stay as long as the view exists. */
  onLoad(): void {
    this.rewards.onLoad();
    app.add('shown', this.onRechargeBack, this);
    app.add('shown', this.view.news.onShown, this.view.news);
  }
  onDestroy(): void {
    this.rewards.onDestroy();
    app.remove('shown', this.onRechargeBack, this);
    app.remove('shown', this.view.news.onShown, this.view.news);
  }

  /** These listeners stay as long as the view is active. */
  bindEvent(): void {
    hear(this, this.events, this.messages);
    this.layer = this.view.node.parent;
    this.layer?.on('child-removed', this.onScreenClosed, this);
  }
  unbindEvent(): void {
    hearNoMore(this);
    this.layer?.off('child-removed', this.onScreenClosed, this);
    this.layer = null;
  }

  private readonly events: Events = {
    [GameUIEvent.LOBBY_CASH_JOIN]: ({ detail }) => this.joins.onCashJoin(detail),
    [GameUIEvent.LOBBY_PRACTICE_JOIN]: ({ detail }) => this.joins.onPracticeJoin(detail),
    [LobbyEvent.LOBBY_JOIN]: () => this.joins.onJoined(),
    [LobbyEvent.LOBBY_GET_ROOMS]: ({ detail }) => this.joins.onRooms(toRecord(detail)),
    ErrorCode13: () => this.joins.onTooLittle(),
    [LobbyEvent.LOBBY_GET_GAMES]: () => this.view.games.onGames(),
    [LobbyEvent.LOBBY_OPEN_ROOM_LIST]: () => this.view.PlayList.onRooms(),
    /** The list stays hidden and joins the room that suits the player best. */
    [LobbyEvent.LOBBY_OPEN_TP]: () => this.view.openPlayList(GameType.TeenPatti, PlayType.TP_3PATTI, true),
    [SEVEN_DAYS_TASK.OPEN_GAME]: ({ detail }) => this.view.onPlayClicked(null, String(detail)),

    [LobbyEvent.LOBBY_OPEN_NOTICE]: ({ detail: notice }) => notice && this.view.onBannerClicked(notice),
    [WalletEvent.REFRESH_NOTICE_REFRESH]: () => this.view.refreshBanner(),
    [WalletEvent.BONUS_GET_UNREWARD]: () => this.view.refreshBonusButton(),
    [BrokeEvent.BROKE_GET_BROKE_DATA]: () => this.view.refreshBrokeButton(),
    [WalletEvent.GET_NEW_PLAYER_GIFT_INFO]: () => this.view.requestNewPlayerInfo(true),
    [WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS]: ({ detail }) => {
      this.view.showShortcuts();
      if (detail) this.view.switchNewPlayerGiftRedDotStatus();
      this.view.newPlayerCountDown();
    },
    [GameEvent.S2C_SEND_AVAILABLE_BALANCE]: () => hideOrdered(this.view),
    [WalletEvent.REFRESH_WATER_BILL_STATUS]: ({ detail = false }) => {
      WalletProxy.Instance.haveWaterBill = detail;
      this.view.showShortcuts();
    },
    [SignEvent.SIGN_GET_USER_SIGNED]: () => {
      this.view.showShortcuts();
      this.view.news.openLoginChain();
      this.view.news.awaitNextDay();
    },
    [WalletEvent.REFRESH_TURNTABLE_RED_STATUS]: this.refreshTurnTableButtonStatus,
    [LobbyEvent.REFRESH_ROT]: this.refreshTask,
    [LobbyEvent.LOBBY_UPDATE_FRAME]: this.updateHeadFrame,
    [LobbyEvent.LOBBY_UPDATE_VIP_BTN_STATUS]: () => {
      this.view.VIPButton.active = false;
    },
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: () => {
      this.onRechargeBack();
      this.view.news.askOrders();
    },
    [WalletEvent.RECHARGE_BROWSER_END]: () => this.view.news.askOrders(),

    [UserEvent.USER_UPDATE_REWARD]: ({ detail }) => this.rewards.onUpdateReward(detail),
    LobbyButtonClicked_Update: () => this.rewards.onUpdateClicked(),
    LobbyButtonClicked_UpdateReceive: () => this.rewards.onUpdateClicked(),
    LobbyButtonClicked_Advert: () => this.rewards.onAdvertClicked(),
    LobbyButtonClicked_Shop: () => WalletHelper.Instance.openShop(),
    LobbyButtonClicked_Help: () => openPanel(UIPath.HelpView),
  };
  private readonly messages: Handlers = {
    [S2C.GAME.ROOM_FREE_LOSE_RECHARGE_SUCCESS]: (event) => this.view._onFinishRecharge(event),
    [S2C.USER.ACTIVITY_LIST]: this.takeActivities,
    /** How the payment for the new player's gift went. The gift's page, if open, hears of it itself. */
    [S2C.USER.NOVICE_GIFT]: () => {
      if (!giftState.NewPlayerGiftTs) this.view.requestNewPlayerInfo(false);
    },
    [S2C.ERROR.ERROR_CODE]: ({ detail }) => this.joins.onRefused(toRecord(detail)),
  };

  /** Asks for the next advert once nothing lies above the lobby. */
  private onScreenClosed(event: NodeEvent<Node>): void {
    if (event.current.children.at(-1)?.name === this.view.node.name) LobbyModel.Instance.sendAdvertGet();
  }

  /** The player is back from a payment page or from another app. */
  private onRechargeBack(): void {
    if (checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_WEB)) {
      WalletProxy.Instance.startRechargeAmtTime(30);
      WalletProxy.Instance.sendGetUserWallet();
    }
    ActiveProxy.Instance.sendGetBrokeActive();
    WalletProxy.Instance.sendGetActivityList();
    this.view.refreshDoubleLoseButton();
    this.view.newPlayerCountDown();
    giftState.NewPlayerGiftTs?.showCountDown();
  }

  private takeActivities({ detail }: BusEvent): void {
    const { stime, activity_time_list } = toRecord(detail);
    ConfigHelper.Instance.serviceTime = toNumber(stime);
    ConfigHelper.Instance.activityList = Array.isArray(activity_time_list)
      ? activity_time_list.map(toActivity)
      : [];
    this.showTimes();
  }
  /** Called once the service's clock is known: refreshes all that ends at a certain time. */
  private showTimes(): void {
    const { view } = this;
    view.refreshDoubleLoseButton();
    view.showShortcuts();
    view.newPlayerCountDown();
    view.refreshBonusButton();
  }

  // ---- what the view shows

  updateHeadFrame(): void {
    const { UserHeadImage, HeadBorder } = this.view;
    updatePlayerAvatarFrame(UserHeadImage.node, HeadBorder);
    this.view.refreshVipRedDot();
  }

  refreshTurnTableButtonStatus(): void {
    this.view.showShortcuts();
    this.view.setTrunTableRedPotStatus(TurnTableModel.Instance.drawCount > 0);
  }

  private refreshTask({ detail }: BusEvent<{ taskType: number }>): void {
    const type = detail?.taskType;
    if (type === 1) this.view.setWeekTaskRedPotStatus();
    if (type === 2) this.view.set7DaysTaskRedPotStatus();
    if (type === 3) this.view.refreshLoseBackDot();
  }

  /** The play types to choose from in a family: Ludo's always, others only if the service has rooms. */
  getPlayTypes(family: GameType): readonly PlayType[] {
    const types = FAMILIES[family]?.types ?? [];
    const isLudo = family === GameType.Game_LuDo || family === GameType.Game_LuDo_Fast;
    return isLudo ? types : types.filter((cls) => LobbyModel.Instance.checkGamePlay(cls));
  }
}

function toActivity(sent: unknown): TimedActivity {
  const { name, end_time } = toRecord(sent);
  return { name: String(name ?? ''), end_time: toNumber(end_time) };
}
