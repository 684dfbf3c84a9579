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

/** So old may be what the lobby shows when the player comes back to the app: a new day brings new rewards. */
const LONGEST: Milliseconds = 3_600_000;
/** As a day begins all open lobbies want to know the same. */
const SPREAD: Milliseconds = 60_000;

/** What the lobby asks for once it shows, and the windows that may open by themselves then. */
export class LobbyNews {
  private isChainDue = false;
  /** When the rewards that wait were asked for. */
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
    // not before the table that most players open next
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

  /** The player's first order brings the way to the bill. */
  askOrders(): void {
    const { Instance } = WalletProxy;
    if (!Instance.haveWaterBill)
      Instance.getRechargeAndWithDrawOrderList(undefined, this.ifHere(this.view.showShortcuts));
  }

  /** The player is back from elsewhere, perhaps after a night. */
  onShown(): void {
    if (loop.time - this.asked < LONGEST) return;
    tell(LobbyEvent.LOBBY_NEW_DAY);
    this.askAgain();
  }
  /**
   * The sign-in's first answer tells when; a later one may be of the next day already. What is open shows the new day at
   * once, the lobby alone at a moment of its own in its first minute.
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

  /** Only once it is known whether there is a reward to sign in for. */
  openLoginChain(): void {
    if (!this.isChainDue || !SingModel.Instance.isAnswered) return;
    this.isChainDue = false;
    ActiveManager.Instance.openLoginFuncAlert();
  }
}

function sendTaskInfo(): void {
  sendPlain(C2S.TASK_INFO, { imei: Platform.getImei(), source: GameConfig.Channel, uid: user.uid });
}

/** Above everything, and not before the player comes back to the lobby. */
function offerNewVersion(reward: Thousandths): void {
  if (GlobalValue.getInstance().firstLogin !== 2) return;
  UIHelper.Instance.addMaskLayer(UIPath.AntiLose, calling<AntiLose>('refreshUi', false, reward), 9999);
}
