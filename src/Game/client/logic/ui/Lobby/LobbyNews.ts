import { later, loop, type Milliseconds, ports } from '#engine';
import type { AntiLose } from '#src/Game/client/logic/ui/AntiLose/AntiLose';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { Thousandths } from '#src/Game/fromework/global/TNumber';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { SilentConfig } from '#src/Game/Silent/SilentConfig';
import { GameConfig } from '#src/GameConfig';
import { awaitNext, endCountDown } from '../../../component/countDown';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { LobbyEvent, TipsEvent } from '../../../global/enum/game/Event';
import { C2S } from '../../../global/enum/net/C2S';
import { isLobbyCovered } from '../../../global/overLobby';
import { PopHelper } from '../../../global/PopHelper';
import { MonthCardProxy } from '../../../model/MonthCardProxy';
import { sendPlain } from '../../../model/requests';
import { SingModel } from '../../../model/SingModel';
import { UserModel } from '../../../model/UserModel';
import { user } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import { ActiveManager } from '../../active/ActiveManager';
import * as JuniorSecretaryModel from '../JuniorSecretary/JuniorSecretaryModel';
import * as NewPlayerGiftModel from '../NewPlayerGift/NewPlayerGiftModel';
import * as NewVipModel from '../NewVip/NewVipModel';
import * as SevenDaysTaskModel from '../scripts/SevenDaysTaskModel';
import { TurnTableModel } from '../TurnTable/TurnTableModel';
import type { LobbyView } from './LobbyView';

/** Rewards that were asked for longer ago than this are asked for again when the player comes back. */
const LONGEST: Milliseconds = 3_600_000;
/** When a day begins, all open lobbies ask for its rewards. Their requests are spread over this time. */
const SPREAD: Milliseconds = 60_000;

/** Asks for all that the lobby needs once it is open, and opens the windows that then come by themselves. */
export class LobbyNews {
  private isChainDue = false;
  /** When the service was last asked which rewards wait. */
  private asked: Milliseconds = 0;
  private isDayAwaited = false;

  constructor(private readonly view: LobbyView) {}

  ask(): void {
    const { view } = this;
    const { Instance } = WalletProxy;
    Instance.getAcivityList();
    Instance.sendGetNotice();
    this.askOrders();
    Instance.getNoticeList('Lobby');

    NewVipModel.updateUserLastLoginTime();
    NewVipModel.getVipConfig(this.ifHere(NewVipModel.showUpgradeOfTable));
    NewVipModel.getUserWp();

    SilentConfig.getInstance().HotUpdateFinish();
    // the table that most players open next is loaded first
    later(this.ifHere(() => PopHelper.Instance.addDozoZoduMarquee()));
    JuniorSecretaryModel.RegistJuniorSecretaryEvent();
    view.requestNewPlayerInfo(true);
    this.isChainDue = true;
    this.openLoginChain();
    sendTaskInfo();
    view.scheduleOnce(() => tell(TipsEvent.TIPS_SYSTEM_WITHDRAW_ALERT));
    this.askRewards();
    if (!GameConfig.isImagePackage) {
      UserModel.Instance.postAntiLose((reward) => view.isValid && offerNewVersion(reward));
    }
  }

  /** Asks whether the player has ordered anything: from the first order on, a button leads to the bill. */
  askOrders(): void {
    const { Instance } = WalletProxy;
    if (!Instance.haveWaterBill)
      Instance.getRechargeAndWithDrawOrderList(undefined, this.ifHere(this.view.showShortcuts));
  }

  /** The player is back in the app, perhaps on another day. */
  onShown(): void {
    if (loop.time - this.asked < LONGEST) return;
    tell(LobbyEvent.LOBBY_NEW_DAY);
    this.askAgain();
  }
  /**
   * The sign-in's first answer says when the next day begins; a later answer may be of that day already. Open
   * windows show the new day at once. A lobby without windows asks at a random moment of the first minute.
   */
  awaitNextDay(): void {
    const { current_time: left } = SingModel.Instance;
    if (this.isDayAwaited || left <= 0) return;
    this.isDayAwaited = true;
    const moment = loop.time + left * 1000 + ports().random() * SPREAD;
    awaitNext(this.view, left, () => {
      tell(LobbyEvent.LOBBY_NEW_DAY);
      const wait = isLobbyCovered() ? 0 : Math.max(0, moment - loop.time);
      this.view.scheduleOnce(this.askAgain, wait / 1000);
    });
  }
  private readonly askAgain = (): void => {
    this.view.unschedule(this.askAgain);
    endCountDown(this.view);
    this.isDayAwaited = false;
    SingModel.Instance.sendGetUserSigned();
    MonthCardProxy.Instance.sendGetMonthCardList();
    this.view.requestNewPlayerInfo(false, () => NewPlayerGiftModel.state.NewPlayerGiftTs?.initView());
    this.askRewards();
  };

  private askRewards(): void {
    const { view, ifHere } = this;
    this.asked = loop.time;
    NewVipModel.getVipInfo(ifHere(() => view._logic.updateHeadFrame()));
    void TurnTableModel.Instance.getDrawData();
    SevenDaysTaskModel.get7DaysTaskData(ifHere(() => view.set7DaysTaskRedPotStatus()));
    SevenDaysTaskModel.receiveWeekTaskList(ifHere(() => view.setWeekTaskRedPotStatus()));
    view.refreshLoseBackDot();
  }

  private readonly ifHere = (refresh: () => void) => () => {
    if (this.view.isValid) refresh();
  };

  /** Opens the pop-ups that follow a login, once it is known whether there is a reward to sign in for. */
  openLoginChain(): void {
    if (!this.isChainDue || !SingModel.Instance.isAnswered) return;
    this.isChainDue = false;
    ActiveManager.Instance.openLoginFuncAlert();
  }
}

function sendTaskInfo(): void {
  sendPlain(C2S.TASK_INFO, { imei: Platform.getImei(), source: GameConfig.Channel, uid: user.uid });
}

/** Opens above everything else, and only when the lobby opens for the second time in a run. */
function offerNewVersion(reward: Thousandths): void {
  if (GlobalValue.getInstance().firstLogin !== 2) return;
  UIHelper.Instance.addMaskLayer(UIPath.AntiLose, calling<AntiLose>('refreshUi', false, reward), 9999);
}
