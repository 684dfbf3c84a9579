import { assets, Label, later, type Node, Prefab, ports, SceneAsset, type Seconds } from '#engine';
import { say } from '#src/Game/client/global/say';
import type { ReferBindAlert } from '#src/Game/client/logic/ui/Referearn/ReferBindAlert';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import * as TStr from '#src/Game/fromework/global/TStr';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { calling } from '../global/calling';
import { BundleConfig, Scene, SoundPath, UIPath } from '../global/enum/game/Const';
import { LobbyEvent, UserEvent } from '../global/enum/game/Event';
import { MoneyType } from '../global/enum/game/Game';
import { gameOf, games } from '../global/games';
import { heldTable, openTable } from '../global/heldRooms';
import { PopHelper } from '../global/PopHelper';
import { logOut } from '../global/restartGame';
import { tellOfTooLittle } from '../global/tellOfTooLittle';
import { toRecord } from '../model/common/record';
import { GameModel } from '../model/GameModel';
import { LanguageModel } from '../model/LanguageModel';
import { type Joined, LobbyModel } from '../model/LobbyModel';
import { isInRoom, lobby, updateLobby } from '../model/lobby';
import { MailModel } from '../model/MailModel';
import { MonthCardProxy } from '../model/MonthCardProxy';
import { RedDotProxy } from '../model/RedDotProxy';
import { ReferearnProxy } from '../model/ReferearnProxy';
import { SingModel } from '../model/SingModel';
import { UserModel } from '../model/UserModel';
import { ClientSwitch, checkSwitch } from '../model/user';
import { VIPProxy } from '../model/VIPProxy';
import { WalletProxy } from '../model/WalletProxy';
import { TeenPattiProxy } from '../teenpatti/model/TeenPattiProxy';
import { ActiveProxy } from './active/ActiveProxy';
import { LobbyView } from './ui/Lobby/LobbyView';
import { WalletHelper } from './Wallet/WalletHelper';

/** How long the lobby waits before it asks again for the player's rooms. */
const PAUSE: Seconds = 5;

/** The bundles to fetch ahead: the games in the order of their tiles, then the pages. */
const BUNDLES = new Set([...games.flatMap(({ bundle = [] }) => bundle), ...Object.values(BundleConfig)]);

/** Where the player arrives after a login and after every game; a confirmed join leads to the table. */
export class LobbyScene extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  /** A table is being opened. */
  private isLeaving = false;
  /** Counts the runs of fetchGames(): a new run ends the one before. */
  private round = 0;

  protected override readonly events = {
    [LobbyEvent.LOBBY_JOIN]: this._onJoinRoom,
    [LobbyEvent.LOBBY_GET_ROOMS]: this.onRooms,
    [NetState.NET_WEBSOCKET_CONNECT_OPEN]: this.onConnected,
    [UserEvent.USER_BIND_INVITE]: this.onBindInvite,
  };

  override onLoad(): void {
    if (lobby.roomID_slot777 !== 0) {
      GameModel.Instance.sendLeave777(lobby.roomID_slot777);
      updateLobby({ roomID_slot777: 0 });
    }
    AudioHelper.Instance.stopBGM();
    LobbyModel.Instance.sendHome();
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
    UIHelper.Instance.addLayer(UIPath.LobbyView, () => this.onShown());
    if (!LobbyModel.Instance.isFresh) askForMoney();
    LobbyModel.Instance.isFresh = false;
    this.scheduleOnce(GlobalValue.getInstance().isCashGame ? tellOfRemoval : sayOfTooLittle);
    if (UserModel.Instance.phoneTokenIsTimeOut) tellOfPhoneLogin();
    // a player who still has a seat is here because the table could not be opened
    if (LobbyModel.Instance.isTableLost || !LobbyModel.Instance.areRoomsKnown || isInRoom())
      LobbyModel.Instance.sendGetRooms();
    this.schedule(this.askAgain, PAUSE);
  }
  /** Loads what would have delayed the lobby, beginning with the table that most players open next. */
  private onShown(): void {
    if (!this.isValid) return;
    later(refreshRedDot);
    later(() => assets.resources.load(Scene.Game, SceneAsset, () => {}));
    later(() => ResLoader.Instance.loadRes(UIPath.TableBoard, Prefab));
    later(() => {
      if (this.isValid) AudioHelper.Instance.playBGM(SoundPath.bgm_lobby);
    });
    for (const path of [UIPath.ShopNode, UIPath.VipBroadcast, UIPath.TheCharits])
      later(() => ResLoader.Instance.loadRes(path, Prefab));
    later(() => void ports().text.loadHindi());
    later(() => void this.fetchGames());
  }

  /** Loads the games before they are tapped. After a failure, the next connection or lobby goes on. */
  private async fetchGames(): Promise<void> {
    const round = ++this.round;
    const isWanted = () => this.isValid && this.round === round;
    for (const bundle of BUNDLES) if (!(await ResLoader.of(bundle).fetchAhead(isWanted))) return;
  }

  /** A game in a window over the lobby opens by itself. If it doesn't, the lobby's cover times out. */
  private _onJoinRoom({ detail }: BusEvent<Joined>): void {
    const cls = detail?.play?.cls;
    if (!gameOf(cls)?.window) this.openTable(cls);
  }

  /** Doesn't ask while the player waits for a seat: a refusal by a busy service would take the cover off. */
  private readonly askAgain = (): void => {
    const isConnected = NetHelper.Instance.getConnectState() === SocketState.OPEN;
    if (LobbyModel.Instance.areRoomsKnown || !isConnected) return;
    if (!this.UILayer.getBelow(LobbyView)?.loadingSub.active) LobbyModel.Instance.sendGetRooms();
  };
  /** The message that seats the player may have been lost with the old connection. */
  private onConnected(): void {
    LobbyModel.Instance.sendGetRooms();
    void this.fetchGames();
  }
  private onRooms({ detail }: BusEvent): void {
    const { Instance } = LobbyModel;
    const cls = heldTable(Object.keys(toRecord(detail)).map(Number));
    if (cls !== undefined) this.openTable(cls);
    else if (Instance.isTableLost) sayOfLostTable(Instance.missedWin);
    Instance.isTableLost = false;
  }

  private openTable(cls: number | undefined): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    tell(LobbyEvent.WAITING_SUB, { show: true });
    openTable(cls, () => {
      this.isLeaving = false;
    });
  }

  /** Without a payload, the service has refused the invitation code. */
  private onBindInvite({ detail }: BusEvent): void {
    if (!detail) openInvitation();
  }

  /** Takes an invitation from the clipboard, or lets the player type one. */
  checkBind(): void {
    if (!checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_REFER)) return;
    const code = TStr.getQueryString('code', Platform.getTextFromClipboard());
    if (code) ReferearnProxy.Instance.sendBindInvite(code);
    else openInvitation();
  }
}

/** The login sends the same requests, so the first lobby after it leaves them out. */
function askForMoney(): void {
  WalletProxy.Instance.sendGetUserWallet();
  WalletProxy.Instance.sendGetActivityList();
  WalletProxy.Instance.sendPhoneMailState();
  MonthCardProxy.Instance.sendGetMonthCardList();
  ActiveProxy.Instance.sendGetBrokeActive();
}

/** The requests go out in this order. */
function refreshRedDot(): void {
  ReferearnProxy.Instance.sendGetRules();
  MailModel.Instance.sendEmailList();
  RedDotProxy.Instance.sendGetRedDotStatus();
  SingModel.Instance.sendGetUserSigned();
  WalletProxy.Instance.sendGetRechargeGoods(0, []);
  LobbyModel.Instance.sendAdvertGet();
  VIPProxy.Instance.sendGetGiftList();
  WalletHelper.Instance.getServiceUnreadCount();
  WalletProxy.Instance.sendGetBonusUnaccalimed();
}

/** If the panel is still open with the refused code, it stays as it is. */
function openInvitation(): void {
  if (!UIHelper.Instance.isOpenMaskLayer(UIPath.ReferBindAlert))
    UIHelper.Instance.addMaskLayer(UIPath.ReferBindAlert, calling<ReferBindAlert>('show'));
}

/** Tells why the last table removed the player. */
function tellOfRemoval(): void {
  const play = LobbyModel.Instance.getGamePlay(LobbyModel.Instance.kickRoomType);
  if (play) {
    LobbyModel.Instance.kickRoomType = '';
    if (play.currency === MoneyType.GOLD) tellOfTooLittle();
    else WalletHelper.Instance.openRechargeAlert(play.min_entry, 0, true, sayWhy);
  }
  const { lose_fee } = TeenPattiProxy.Instance;
  if (lose_fee === 0) return;
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('TP_TIMEOUT_CONTENT', { num: lose_fee }),
    rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
  });
  TeenPattiProxy.Instance.lose_fee = 0;
}

function sayOfLostTable(win: number): void {
  const text = win < 0 ? 'TABLE_LOST_LOSS' : win > 0 ? 'TABLE_LOST_WIN' : 'TABLE_LOST';
  say(text, { num: inHundredths(Math.abs(win)) });
}

/** Gold mode shows a tip instead of the alerts. */
function sayOfTooLittle(): void {
  if (LobbyModel.Instance.kickRoomType) say('COMMON_TIPS_CASH');
  LobbyModel.Instance.kickRoomType = '';
}

function sayWhy(alert: unknown): void {
  const { Tips_1: tip } = toRecord(alert);
  if (!(tip instanceof Label)) return;
  tip.text = LanguageModel.getString('RECHARGE_ALERT_TIP_4');
  tip.node.active = true;
}

function tellOfPhoneLogin(): void {
  PopHelper.Instance.showAlert({
    content: LanguageModel.getString('LONGIN_PHONE_TOKEN_FAILED'),
    rightTitle: LanguageModel.getString('LOGIN_AGAIN'),
    rightCallFunc: logOut,
  });
}
