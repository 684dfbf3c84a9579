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

/** Reasons for which the service removes players. */
const [IS_POOR, MAY_WITHDRAW] = [2, 6];
/** The `state` of a room that closes because the player has too little money. */
const MONEY_IS_OUT = 4;
/** How long the player still sees how the deal ended. */
const FAREWELL: Seconds = 3;

/** The ways from the table to the lobby. */
export class Exits {
  /** The player has to leave, or is leaving: the table isn't drawn any more. */
  isLeaving = false;
  private hasLeft = false;

  constructor(private readonly logic: TeenPattiLogic) {}

  /** Leaves if the service has removed the player, or has no seat for them. Returns whether that is so. */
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
      // if the player lost money, the lobby has an alert of its own for that in cash mode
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

  /** Leads to the lobby, once. The shop or the withdrawals open there, if wanted. */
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
    // loaded early: withdrawals keep the lobby's pop-ups away only if they open first
    assets.resources.load(UIPath.WalletWithdraw, Prefab, () => {});
    this.stay(() => this.logic.view.openOrCloseWithDrawTips(true, leave));
  }

  /** Gives the player a last look at the table, without its buttons. */
  private stay(then: () => void): void {
    const { view } = this.logic;
    this.isLeaving = true;
    for (const part of [view.Bottom, view.SeeButton.node]) part.active = false;
    view.scheduleOnce(then, FAREWELL);
  }
}

/** Opens the withdrawals in the lobby, without the pop-ups that greet players there. */
function openWithdrawals(): void {
  openScreen(UIPath.WalletWithdraw, () => {
    ActiveManager.Instance.isShowTpWithdrwaTips = true;
    WalletHelper.Instance.openWithdraw(true);
  });
}
