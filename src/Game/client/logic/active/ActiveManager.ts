import type { Node } from '#engine';
import type { WithdrawAlert } from '#src/Game/client/component/WithdrawAlert';
import { say } from '#src/Game/client/global/say';
import type { FirstCharge } from '#src/Game/client/logic/active/FirstCharge/FirstCharge';
import type { MonthCardUpdate } from '#src/Game/client/logic/ui/MonthCard/MonthCardUpdate';
import type { Notice } from '#src/Game/client/logic/ui/Notice/Notice';
import { hear, hearNoMore } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { calling } from '../../global/calling';
import { UIPath } from '../../global/enum/game/Const';
import { TipsEvent } from '../../global/enum/game/Event';
import { openInTurn, takeBack } from '../../global/openInTurn';
import { onceAnswered, openOverLobby } from '../../global/overLobby';
import { PopZindex } from '../../global/PopHelper';
import { isMarkedToday, markToday } from '../../global/today';
import { lobby } from '../../model/lobby';
import { MonthCardProxy } from '../../model/MonthCardProxy';
import { SingModel } from '../../model/SingModel';
import { ClientSwitch, checkSwitch, user } from '../../model/user';
import { WalletProxy } from '../../model/WalletProxy';
import { walletData } from '../../model/wallet';
import * as JuniorSecretaryModel from '../ui/JuniorSecretary/JuniorSecretaryModel';
import { openPanel } from '../ui/Lobby/opening';
import * as NewPlayerGiftModel from '../ui/NewPlayerGift/NewPlayerGiftModel';
import { ActiveModel } from './ActiveModel';
import { ActiveProxy } from './ActiveProxy';
import type { BrokeOffer } from './BrokeOffer';

/** Types of the recharge activities that have a pop-up. */
const FIRST_CHARGE = 1;
const DAILY_RECHARGE = 5;
/** Type of the notice screen's pictures that are shown after a login. */
const LOGIN_PICTURES = 1;
/** Less than this cannot be withdrawn. */
const SMALLEST_WITHDRAWAL = 100;
const DEAREST = 99_999;

/** Decides which promotion opens, and when: after a login, on the service's call, or by a lobby button. */
export class ActiveManager {
  static get Instance(): ActiveManager {
    return single(ActiveManager);
  }

  /** A Teen Patti table has opened the withdraw screen as the player left: the pop-ups after a login wait. */
  isShowTpWithdrwaTips = false;
  private isInSlot = false;
  /** Whether each of the two stages after a login has begun. They come once per run. */
  private _loginFuncBool = false;
  private _loginActiveBool = false;

  Init(): void {
    hear(this, { [TipsEvent.TIPS_SYSTEM_WITHDRAW_ALERT]: this._onCheckWithdrawAlert });
    ActiveProxy.Instance.onBroke = () => this.openBrokeAlert();
  }
  clear(): void {
    hearNoMore(this);
    this._loginFuncBool = false;
    this._loginActiveBool = false;
  }

  // ---- after a login

  /** The first stage, called whenever the lobby starts. When its pop-up closes, that calls the second. */
  openLoginFuncAlert(): void {
    if (this.isShowTpWithdrwaTips) return;
    const hasGift = NewPlayerGiftModel.CheckoutNewPlayerGift();
    if (this._loginFuncBool && !hasGift) {
      remind();
      return;
    }
    this._loginFuncBool = true;
    // the shop opens the new player's gift
    if (this.checkFirstAward() || hasGift) return;
    if (this.checkMonthCardUpdate()) this.openMonthCardUpdate();
    else if (this.checkSign()) this.openSignin();
    else this.openLoginActiveAlert();
  }

  /** The player went to a table before the pop-up came, so the next lobby begins again. */
  readonly missLogin = (): void => {
    this._loginFuncBool = false;
    this._loginActiveBool = false;
  };

  /** The second stage: the news. */
  openLoginActiveAlert(): void {
    if (this.isShowTpWithdrwaTips) return;
    if (this._loginActiveBool) {
      remind();
      return;
    }
    this._loginActiveBool = true;
    if (this.checkDailyRecharge() && !WalletProxy.Instance.isHaveRechargeNotice) return;
    JuniorSecretaryModel.getSecretaryGlobal();
    if (this.checkNoticeImage()) this.openNoticeImage();
  }

  checkFirstAward(): boolean {
    return user.isFirstLogin;
  }
  checkMonthCardUpdate(): boolean {
    const { close_not_get_deposit, close_not_get_bonus } = MonthCardProxy.Instance.monthCardAll;
    return close_not_get_deposit + close_not_get_bonus > 0;
  }
  checkSign(): boolean {
    return SingModel.Instance.getSigninDay() !== -1 && checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_SIGN);
  }
  checkFirstCharge(): boolean {
    return WalletProxy.Instance.getRechargeActiveByType(FIRST_CHARGE).length > 0;
  }
  checkDailyRecharge(): boolean {
    return WalletProxy.Instance.getRechargeActiveByType(DAILY_RECHARGE).length > 0;
  }
  checkNoticeImage(): boolean {
    return !isMarkedToday(noticesOff());
  }
  /** The player wants to see no more pictures today. */
  dismissNoticeImage(): void {
    markToday(noticesOff());
  }

  openNoticeImage(): void {
    UIHelper.Instance.addMaskLayer(UIPath.Notice, calling<Notice>('showImageView', LOGIN_PICTURES));
  }
  openSignin(): void {
    openOverLobby(UIPath.Signin, undefined, this.missLogin);
  }
  openMonthCardUpdate(): void {
    openOverLobby(UIPath.MonthCardUpdate, calling<MonthCardUpdate>('show'), this.missLogin);
  }

  /** Offers the smallest deposit that counts for the activity. */
  openFirstCharge(): void {
    const { Instance } = WalletProxy;
    const [activity] = Instance.getRechargeActiveByType(FIRST_CHARGE);
    const goods = activity && Instance.getRechargeGoods(activity.id ?? 0);
    if (!goods) return;
    const amount = Math.min(DEAREST, ...goods.map((row) => Math.trunc(row.amount)));
    openPanel(UIPath.FirstCharge, calling<FirstCharge>('show', activity, amount));
  }

  // ---- on the service's call

  _onCheckWithdrawAlert(): void {
    const { Instance } = ActiveProxy;
    if (Instance.systemTipsData && walletData.withdraw >= SMALLEST_WITHDRAWAL) {
      const kind = Instance.systemTipsData.sub_type;
      Instance.systemTipsData = undefined;
      this.openWithdrawAlert(kind);
    }
    if (!Instance.isOpenBrokeAlert) return;
    Instance.isOpenBrokeAlert = false;
    this.openBrokeAlert();
  }

  /** `kind`: 1 after a win, 2 after a loss. `closed` gets false when the player goes back. */
  openWithdrawAlert(kind: number, closed?: (accepted: boolean) => void): void {
    const open = UIHelper.Instance.getMaskLayer(UIPath.WithdrawAlert);
    if (open) calling<WithdrawAlert>('refreshAlert', kind, closed)(open);
    else openAlert(UIPath.WithdrawAlert, calling<WithdrawAlert>('showAlert', kind, closed));
  }

  /** Mode 1 shows the timed package whatever else is on offer, also inside the slot. */
  openBrokeAlert(mode?: number): void {
    if (WalletProxy.Instance.isHaveRechargeNotice) return;
    const { brokeActiveData } = ActiveModel.Instance;
    const withMonthCard = brokeActiveData.monthlyCardInfo && brokeActiveData.bankruptcyInfo;
    const isTimed = !withMonthCard && brokeActiveData.isRunning;
    if (isTimed) this.isInSlot = true;
    if (mode === 1 && this.isInSlot) {
      this.isInSlot = false;
      openRescue(UIPath.BrokeActive);
      return;
    }
    if (lobby.roomID_slot777 !== 0) return;
    if (withMonthCard) openRescue(UIPath.BrokeMonthCard);
    else openRescue(isTimed ? UIPath.BrokeActive : UIPath.BrokeNormal);
  }

  /** With a callback, opens nothing but the timed package, or tells the player that it is over. */
  openBrokeAlertAndRefreshData(answered?: () => void): void {
    const show = () => {
      if (!answered || ActiveModel.Instance.brokeActiveData.isRunning) this.openBrokeAlert();
      else say('OFFER_OVER');
    };
    const goOn = onceAnswered((isTold: boolean) => (isTold ? show() : say('ERROR_CODE_TIP_507')));
    ActiveProxy.Instance.sendGetBrokeActive(
      () => goOn(true),
      ({ code }) => {
        if (code !== 1) goOn(false);
        answered?.();
      },
    );
  }

  /** The timed package has been chosen, and mode 1 has not shown it yet. */
  isBroke(): boolean {
    return this.isInSlot;
  }
}

const noticesOff = () => `NoticeLastTime${user.uid}`;

/** The assistant's part: its own news in the first lobby, later what the player has not collected. */
function remind(): void {
  if (JuniorSecretaryModel.state.enterGameNum > 1) JuniorSecretaryModel.getIsSignIn();
  else JuniorSecretaryModel.getSecretaryGlobal();
}

/** Takes the place of the other rescue offers, which have ended. */
function openRescue(path: UIPath): void {
  const rescues = [UIPath.BrokeActive, UIPath.BrokeMonthCard, UIPath.BrokeNormal];
  takeBack(...rescues.filter((other) => other !== path));
  openAlert(path, calling<BrokeOffer>('show'));
}

function openAlert(path: UIPath, onLoaded: (alert: Node) => void): void {
  openInTurn({ path, onLoaded, z: PopZindex.Alert });
}
