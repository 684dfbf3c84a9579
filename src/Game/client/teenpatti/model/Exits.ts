import { assets, Prefab, type Seconds } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { ActiveManager } from '#src/Game/client/logic/active/ActiveManager';
import { returnToLobby } from '#src/Game/client/logic/leaveTable';
import { openScreen } from '#src/Game/client/logic/ui/Lobby/opening';
import { openAddCash } from '#src/Game/client/logic/Wallet/opening';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { updateLobby } from '#src/Game/client/model/lobby';
import { user } from '#src/Game/client/model/user';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import type { TeenPattiLogic } from './TeenPattiLogic';
import { TeenPattiModel } from './TeenPattiModel';
import { TeenPattiProxy } from './TeenPattiProxy';

/** Reasons for which the service puts players out. */
const [IS_POOR, MAY_WITHDRAW] = [2, 6];
/** Of a room that closes: the player's money does not last. */
const MONEY_IS_OUT = 4;
/** The player still sees how the deal ended. */
const FAREWELL: Seconds = 3;

/** The ways from the table to the lobby. */
export class Exits {
  /** The player has to go, or goes already; nothing is drawn any more. */
  isLeaving = false;
  private hasLeft = false;

  constructor(private readonly logic: TeenPattiLogic) {}

  /** True: the service has put the player out, or has no seat for them. */
  followKick(): boolean {
    const { optData, allUserData } = this.logic.model;
    const reason = allUserData.getKickReason(user.uid);
    if (optData.join_order?.includes(user.uid) && reason === 0) return false;
    if (reason === IS_POOR) this.leaveForMoney();
    else if (reason === MAY_WITHDRAW) this.offerWithdrawal();
    else this.leaveRoom();
    return true;
  }

  _onLeaveSingle({ detail }: BusEvent): void {
    const { time_out, lose_fee } = toRecord(detail);
    if (time_out === true) {
      const fee = toNumber(lose_fee);
      TeenPattiProxy.Instance.lose_fee = fee;
      // in cash mode the lobby has an alert for it
      LobbyModel.Instance.isTableLost = fee === 0 || !GlobalValue.getInstance().isCashGame;
    }
    if (!this.isLeaving && !this.followKick()) this.leaveRoom();
  }
  _onDismiss({ detail }: BusEvent): void {
    if (this.isLeaving) return;
    if (toNumber(toRecord(detail).state) === MONEY_IS_OUT) this.leaveForMoney();
    else {
      LobbyModel.Instance.isTableLost = true;
      this.leaveRoom();
    }
  }

  readonly tellOfTimeLimit = (): void => {
    PopHelper.Instance.showAlert({
      content: LanguageModel.getString('TP_TIME_LIMIT'),
      rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
      rightCallFunc: () => this.leaveRoom(),
    });
  };

  /** To the lobby, once, where the shop or the withdrawals open if wanted. */
  leaveRoom(toShop = false, toWithdrawal = false): void {
    if (this.hasLeft) return;
    this.hasLeft = true;
    this.isLeaving = true;
    this.logic.closeCountdown();
    updateLobby({ roomID: 0 });
    TeenPattiModel.clear();
    returnToLobby(() => {
      if (toShop) openAddCash();
      if (toWithdrawal) openWithdrawals();
    });
  }

  /** The lobby offers a deposit for this kind of room. */
  private leaveForMoney(): void {
    LobbyModel.Instance.kickRoomType = this.logic.model.roomData.rtype ?? '';
    this.stay(() => this.leaveRoom());
  }

  /** The player leaves by the prompt's button. */
  private offerWithdrawal(): void {
    const leave = (toShop?: boolean, toWithdrawal?: boolean) => this.leaveRoom(toShop, toWithdrawal);
    // it keeps the lobby's pop-ups away only if it is there first
    assets.resources.load(UIPath.WalletWithdraw, Prefab, () => {});
    this.stay(() => this.logic.view.openOrCloseWithDrawTips(true, leave));
  }

  /** For a last look at the table, where nothing can be done any more. */
  private stay(then: () => void): void {
    const { view } = this.logic;
    this.isLeaving = true;
    for (const part of [view.Bottom, view.SeeButton.node]) part.active = false;
    view.scheduleOnce(then, FAREWELL);
  }
}

/** Without the pop-ups that greet players in the lobby. */
function openWithdrawals(): void {
  openScreen(UIPath.WalletWithdraw, () => {
    ActiveManager.Instance.isShowTpWithdrwaTips = true;
    WalletHelper.Instance.openWithdraw(true);
  });
}
