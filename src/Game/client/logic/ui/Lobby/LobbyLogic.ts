import { app, bindings, type Node, type NodeEvent, ports } from '#engine';
import { say } from '#src/Game/client/global/say';
import { DoubleLoseManager } from '#src/Game/client/logic/active/DoubleLoseManager';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent, BusHandler } from '#src/Game/fromework/global/event/EventWorker';
import { ConfigHelper, type TimedActivity } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { UIPath } from '../../../global/enum/game/Const';
import {
  GameEvent,
  GameUIEvent,
  LobbyEvent,
  PlatformEvent,
  SEVEN_DAYS_TASK,
  SignEvent,
  UserEvent,
  WalletEvent,
} from '../../../global/enum/game/Event';
import { GameType, MoneyType, PlayType } from '../../../global/enum/game/Game';
import { S2C } from '../../../global/enum/net/S2C';
import { PopHelper } from '../../../global/PopHelper';
import { restartGame } from '../../../global/restartGame';
import { tellOfTooLittle } from '../../../global/tellOfTooLittle';
import { toInteger, toNumber, toRecord } from '../../../model/common/record';
import { LanguageModel } from '../../../model/LanguageModel';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';
import { UpdateModel } from '../../../model/UpdateModel';
import { UserModel } from '../../../model/UserModel';
import { ClientSwitch, checkSwitch, toAmounts, updateUser, user } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import { walletData } from '../../../model/wallet';
import { BrokeEvent } from '../../active/ActiveEvent';
import { ActiveProxy } from '../../active/ActiveProxy';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { state as giftState } from '../NewPlayerGift/NewPlayerGiftModel';
import { updatePlayerAvatarFrame } from '../NewVip/NewVipModel';
import { TurnTableModel } from '../TurnTable/TurnTableModel';
import type { LobbyView } from './LobbyView';
import { FAMILIES } from './roomFamilies';

/** The lobby's controller: turns a chosen room into a join, and events into what the view shows. */
export class LobbyLogic {
  /** The UI layer: a screen above the lobby closes there. */
  private layer: Node | null = null;

  /** The service has not said yet whether the player gets a seat there. */
  private joining: Play | null = null;

  constructor(private readonly view: LobbyView) {}

  // ---- what it listens to

  /** As long as the view lives. */
  onLoad(): void {
    const { Global } = EventHelper.Instance;
    Global.bind(PlatformEvent.PLATFORM_ADMOB, this.onAdvertPlayed, this);
    Global.bind(LobbyEvent.LOBBY_ADVERT_REWARD, this.onAdvertReward, this);
    app.add('shown', this.onRechargeBack, this);
  }
  onDestroy(): void {
    const { Global } = EventHelper.Instance;
    Global.unbind(PlatformEvent.PLATFORM_ADMOB, this.onAdvertPlayed, this);
    Global.unbind(LobbyEvent.LOBBY_ADVERT_REWARD, this.onAdvertReward, this);
    app.remove('shown', this.onRechargeBack, this);
  }

  /** While the view is on. */
  bindEvent(): void {
    const { Global, Net } = EventHelper.Instance;
    for (const [event, handler] of this.events) Global.bind(event, handler, this);
    for (const [message, handler] of this.messages) Net.bind(message, handler, this);
    bindings.watch('user.headUrl', this.refreshHead, this);
    this.layer = this.view.node.parent;
    this.layer?.on('child-removed', this.onScreenClosed, this);
  }
  unbindEvent(): void {
    const { Global, Net } = EventHelper.Instance;
    for (const [event, handler] of this.events) Global.unbind(event, handler, this);
    for (const [message, handler] of this.messages) Net.unbind(message, handler, this);
    bindings.unwatch('user.headUrl', this.refreshHead, this);
    this.layer?.off('child-removed', this.onScreenClosed, this);
    this.layer = null;
  }

  private readonly events: readonly (readonly [string, BusHandler])[] = [
    [GameUIEvent.LOBBY_CASH_JOIN, this.onCashJoin],
    [GameUIEvent.LOBBY_PRACTICE_JOIN, this.onPracticeJoin],
    [LobbyEvent.LOBBY_JOIN, () => void (this.joining = null)],
    ['ErrorCode13', this.onTooLittle],
    [LobbyEvent.LOBBY_GET_GAMES, () => this.view.onGames()],
    [LobbyEvent.LOBBY_OPEN_ROOM_LIST, this.openRoomList],
    [LobbyEvent.LOBBY_OPEN_TP, this.withdrawlLayerRequestTP],
    [LobbyEvent.LOBBY_OPEN_NOTICE, ({ detail }) => this.view.onBannerClicked(toRecord(detail))],
    [SEVEN_DAYS_TASK.OPEN_GAME, this.sevenDaysTaskOpenGame],
    [UserEvent.USER_UPDATE_REWARD, this.onUpdateReward],
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW, this.onRechargeBack],

    [WalletEvent.REFRESH_NOTICE_REFRESH, () => this.view.refreshBanner()],
    [WalletEvent.BONUS_GET_UNREWARD, () => this.view.refreshBonusButton()],
    [BrokeEvent.BROKE_GET_BROKE_DATA, () => this.view.refreshBrokeButton()],
    [WalletEvent.REFRESH_WATER_BILL_STATUS, ({ detail }) => this.showWaterBill(Boolean(detail))],
    [WalletEvent.GET_NEW_PLAYER_GIFT_INFO, () => this.view.requestNewPlayerInfo(true)],
    [WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS, this.refreshNewPlayerGift],
    [SignEvent.SIGN_GET_USER_SIGNED, () => this.view.refreshSigninButton()],
    [SignEvent.SIGN_GET_USER_SIGNED, () => this.view.openLoginChain()],
    [WalletEvent.REFRESH_TURNTABLE_RED_STATUS, this.refreshTurnTableButtonStatus],
    [LobbyEvent.REFRESH_ROT, this.refreshTask],
    [GameEvent.S2C_SEND_AVAILABLE_BALANCE, this.hideOrderedOffers],
    [LobbyEvent.LOBBY_UPDATE_FRAME, this.updateHeadFrame],
    [LobbyEvent.LOBBY_UPDATE_VIP_BTN_STATUS, this.hideVip],

    ['LobbyButtonClicked_Update', this.onUpdateClicked],
    ['LobbyButtonClicked_UpdateReceive', this.onUpdateClicked],
    ['LobbyButtonClicked_Shop', () => WalletHelper.Instance.openShop()],
    ['LobbyButtonClicked_Help', () => UIHelper.Instance.addMaskLayer(UIPath.HelpView)],
    ['LobbyButtonClicked_Advert', this.onAdvertClicked],
  ];
  private readonly messages: readonly (readonly [string, BusHandler])[] = [
    [S2C.GAME.ROOM_FREE_LOSE_RECHARGE_SUCCESS, (event) => this.view._onFinishRecharge(event)],
    [S2C.USER.ACTIVITY_LIST, this.takeActivities],
    [S2C.ERROR.ERROR_CODE, this.onRefused],
  ];

  // ---- joining

  /** Only a player who can pay the room's entry is seated. */
  private onCashJoin({ detail }: BusEvent): void {
    const play = findPlay(detail);
    if (!play) return;
    const entry = entryOf(play);
    if (play.currency === MoneyType.GOLD && entry > walletData.gold) {
      tellOfTooLittle();
      return;
    }
    const stake = play.cls === PlayType.LUDO_GAME ? play.base * play.rate : 0;
    const missing = [entry, stake].find((need) => need > walletData.total);
    if (play.currency === MoneyType.CASH && missing !== undefined) {
      WalletHelper.Instance.openRechargeAlert(missing);
      return;
    }
    this.join(play);
  }

  private onPracticeJoin({ detail }: BusEvent): void {
    const play = findPlay(detail);
    if (play) this.join(play);
  }

  /** The lobby is covered until the table opens; by its end the request no longer waits for a connection. */
  private join(play: Play): void {
    this.joining = play;
    this.view.showWaiting(true);
    LobbyModel.Instance.sendJoinRoom(play.rtype);
  }
  private onRefused(): void {
    if (this.joining) this.view.showWaiting(false);
    this.joining = null;
  }
  /** Only the service checks what fast Ludo takes. */
  private onTooLittle(): void {
    const { joining } = this;
    if (joining?.cls === PlayType.LUDO_GAME_FAST)
      WalletHelper.Instance.openRechargeAlert(joining.base * joining.rate);
    else tellOfTooLittle();
  }

  /** What the room list offers within a family. Ludo's two kinds are always there. */
  getPlayTypes(family: GameType): readonly PlayType[] {
    const types = FAMILIES[family]?.types ?? [];
    const isLudo = family === GameType.Game_LuDo || family === GameType.Game_LuDo_Fast;
    return isLudo ? types : types.filter((cls) => LobbyModel.Instance.checkGamePlay(cls));
  }

  /** The rooms that the view has asked for are here, or come late into a list that is open. */
  private openRoomList(): void {
    const { view } = this;
    const { _curOpenGameType: family, _curOpenGameCls: cls } = view;
    if (family === null || cls === null) {
      if (view.PlayList.node.active) view.PlayList.refreshRooms();
      return;
    }
    view.PlayList.node.active = true;
    view.PlayList.refreshData(family, cls);
    view._curOpenGameType = null;
    view._curOpenGameCls = null;
  }

  /** The list joins the room that suits the player best, unseen. */
  private withdrawlLayerRequestTP(): void {
    this.view.openPlayList(GameType.TeenPatti, PlayType.TP_3PATTI, true);
  }
  private sevenDaysTaskOpenGame({ detail }: BusEvent): void {
    this.view.onPlayClicked(null, String(detail));
  }

  // ---- rewards

  private onUpdateReward({ detail }: BusEvent): void {
    const { result, reward, msg } = toRecord(detail);
    if (result) showReward(toAmounts(reward), 'GENG_CHENGGONG');
    else PopHelper.Instance.showTips(String(msg ?? ''));
  }

  /** Nothing lies above the lobby any more. */
  private onScreenClosed(event: NodeEvent<Node>): void {
    if (event.current.children.at(-1)?.name === this.view.node.name) LobbyModel.Instance.sendAdvertGet();
  }
  /** 0: watched; 2: there was none. */
  private onAdvertPlayed({ detail }: BusEvent): void {
    if (!GameConfig.ShowAdMob) return;
    const code = toInteger(toRecord(detail).code);
    if (code === 0) LobbyModel.Instance.sendAdvertReward();
    if (code === 2) say('ADCERTISE_FAILED_TIPS');
  }
  private onAdvertReward({ detail }: BusEvent): void {
    const { currency, reward } = toRecord(detail);
    showReward({ [toNumber(currency)]: toNumber(reward) }, 'ADVERT_REWARD_TITLE');
  }
  private onAdvertClicked(): void {
    if (!Platform.isNative()) LobbyModel.Instance.sendAdvertReward();
  }

  /** Of a day's login, in gold. */
  checkGoldLoginReward(): void {
    if (GlobalValue.getInstance().isCashGame || !user.daily_reward[MoneyType.GOLD]) return;
    PopHelper.Instance.showReward(user.daily_reward, undefined, 'Login Reward');
    updateUser({ daily_reward: {} });
  }

  /** An update that was put off comes with the next start, without a question. */
  private onUpdateClicked(): void {
    if (!UpdateModel.Instance.isJumpHotUpdate) {
      UserModel.Instance.sendUpdateReward();
      return;
    }
    ports().store.set('isUpdateInLobby', 'true');
    restartGame();
  }

  // ---- back from a payment page, or from another app

  private onRechargeBack(): void {
    if (checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_WEB)) {
      WalletProxy.Instance.startRechargeAmtTime(30);
      WalletProxy.Instance.sendGetUserWallet();
    }
    ActiveProxy.Instance.sendGetBrokeActive();
    WalletProxy.Instance.sendGetActivityList();
    this.view.newPlayerCountDown();
    giftState.NewPlayerGiftTs?.showCountDown();
  }

  // ---- what the view shows

  private refreshHead(): void {
    this.view.refreshHeadImage();
  }
  updateHeadFrame(): void {
    const { UserHeadImage, HeadBorder } = this.view;
    updatePlayerAvatarFrame(UserHeadImage.node, HeadBorder);
    this.view.refreshVipRedDot();
  }

  refreshTurnTableButtonStatus(): void {
    const { isOn, drawCount } = TurnTableModel.Instance;
    this.view.TurnTableButton.node.active = isOn;
    this.view.setTrunTableRedPotStatus(drawCount > 0);
  }

  private refreshNewPlayerGift({ detail }: BusEvent): void {
    this.view.switchNewPlayerGiftBtnStatus();
    if (detail) this.view.switchNewPlayerGiftRedDotStatus();
    this.view.newPlayerCountDown();
  }

  private refreshTask({ detail }: BusEvent): void {
    const type = toInteger(toRecord(detail).taskType);
    if (type === 1) this.view.setWeekTaskRedPotStatus();
    if (type === 2) this.view.set7DaysTaskRedPotStatus();
    if (type === 3) this.view.refreshLoseBackDot();
  }

  /** The money of an offer has come. */
  private hideOrderedOffers(): void {
    const { isOpenDouble, isOpenLose } = DoubleLoseManager.Instance;
    if (isOpenDouble) this.view.DoubleCharge.active = false;
    if (isOpenLose) this.view.FreeLoseCharge.active = false;
  }

  private showWaterBill(hasOrders: boolean): void {
    this.view.WaterBillButton.active = hasOrders;
  }
  private hideVip(): void {
    this.view.VIPButton.active = false;
  }

  private takeActivities({ detail }: BusEvent): void {
    const { stime, activity_time_list } = toRecord(detail);
    ConfigHelper.Instance.serviceTime = toNumber(stime);
    ConfigHelper.Instance.activityList = Array.isArray(activity_time_list)
      ? activity_time_list.map(toActivity)
      : [];
  }
}

function findPlay(rtype: unknown): Play | undefined {
  const play = LobbyModel.Instance.getGamePlay(String(rtype));
  if (!play) console.log('Can not find room');
  return play;
}

/** Teen Patti rooms admit by balance. The two Ludo classes have the same first digit, and ask nothing. */
const entryOf = ({ rtype, access_limit_lower, min_entry }: Play): number =>
  /^[57]/.test(rtype) ? access_limit_lower : min_entry;

function showReward(amounts: Readonly<Record<string, number>>, heading: string): void {
  PopHelper.Instance.showReward(amounts, undefined, LanguageModel.getString(heading));
}

function toActivity(sent: unknown): TimedActivity {
  const { name, end_time } = toRecord(sent);
  return { name: String(name ?? ''), end_time: toNumber(end_time) };
}
