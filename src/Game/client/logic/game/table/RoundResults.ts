import { offerRejoin } from '#src/Game/client/component/offerRejoin';
import type { ScoreWindowClosed } from '#src/Game/client/component/ScoreWindow';
import { DealsResult, ScoreMode } from '#src/Game/client/component/scoreRules';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import {
  DECLARE,
  DROPPED,
  FINISH,
  HAS_LEFT,
  IS_AWAY,
  IS_OUT,
  MATCH,
  OUT,
  OVER,
  TURNS,
  WATCHES,
  WON,
} from '#src/Game/client/global/rounds';
import { DoubleLoseManager } from '#src/Game/client/logic/active/DoubleLoseManager';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { isTournament } from '#src/Game/client/model/Play';
import { user } from '#src/Game/client/model/user';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { offerFundsOrLeave } from '../../leaveTable';
import type { TableBoard } from '../TableBoard';
import { warningOf } from './exitRules';

const { RUMMY_POOL, RUMMY_DEALS } = PlayType;
const REFUSED = 3;
const IS_BACK = 1;
/** y of a text that stands above the countdown to the next round and the prize. */
const ABOVE_COUNTDOWN = 150;
/** Why a table is closed. */
const [NO_OPPONENTS, TOO_POOR] = [2, 4];

/** Shows results: of a player who drops or declares falsely, of a round, and of the table. */
export class RoundResults {
  constructor(private readonly table: TableBoard) {}

  // ---- within a round

  _onDeclearFail(): void {
    const { table } = this;
    const { state } = table.room.own ?? {};
    table.panel.showDeclare(false);
    if (state === undefined || state === HAS_LEFT) return;
    const { uid = 0 } = table.room.finishData;
    table.round._refreshRoomOpt();
    if (uid === user.uid) {
      table.showOutcome(LanguageModel.getString('TIPS_YMAID'));
      this.updateDeclareFail(true);
    } else if (state !== WATCHES) {
      const { name = '' } = table.room.allUserData.getUserData(uid) ?? {};
      table.showOutcome(LanguageModel.getString('TIPS_OTHER_INVALID_DECLARE', { name }));
    }
    this.returnFinishCard();
  }

  private returnFinishCard(): void {
    const { table } = this;
    const card = table._operateCard;
    table._operateCard = undefined;
    if (!card?.isValid) return;
    const to = table.OpenDeck.getOpenDeckPosInTarget(table.Table);
    table.openPile.receive(card, (land) => table.FinishDeck.finishMoveToOpen(card, to, land));
  }

  _onDrop(): void {
    const { table } = this;
    const { uid = 0 } = table.room.dropData;
    const { name = '', state, score = 0 } = table.room.allUserData.getUserData(uid) ?? {};
    const isHere = state !== undefined && state !== HAS_LEFT;
    table.round._refreshRoomOpt();
    if (uid !== user.uid) {
      if (state !== undefined && state !== IS_AWAY)
        table.showTips('TIPS_OTHER_DROPPED', { name, num: score });
    } else if (isHere) this.updateDeclareFail(true);
    else PopHelper.Instance.showScoreWindow(ScoreMode.LEFT);
  }

  private get isRunning(): boolean {
    return [TURNS, FINISH, DECLARE].some((phase) => phase === this.table.room.optData.state);
  }

  /** Updates the notice of being out of the round. `openWindow` also opens the scores at a table for six. */
  updateDeclareFail(openWindow = false): void {
    const { DeclareFail, DropLabel, DropSwitchButton, room, play } = this.table;
    const { state, res } = room.own ?? {};
    const canSwitch = !isTournament(play?.cls);
    const isLost = canSwitch ? res === DROPPED : (res === DROPPED || res === OUT) && state !== IS_AWAY;
    DeclareFail.active = this.isRunning && isLost;
    const isFalse = room.own !== null && room.hasDeclaredFalsely(room.own);
    DropLabel.text = LanguageModel.getString(isFalse ? 'END_LOST' : 'TABLE_DROPPED');
    DropSwitchButton.node.active = canSwitch;
    if (DeclareFail.active && canSwitch && openWindow && play?.max === 6) {
      PopHelper.Instance.showScoreWindow(ScoreMode.DROPPED);
    }
  }

  // ---- the end of a round

  _onReset(): void {
    const { table } = this;
    const { own } = table.room;
    if (!own) {
      table.resetAll();
      table.leaveRoom();
      return;
    }
    if (own.res === WON) AudioHelper.Instance.playEffect(SoundPath.common_win);
    table.panel.refreshPoints();
    if (own.state === HAS_LEFT) PopHelper.Instance.showScoreWindow(ScoreMode.LEFT);
    else {
      PopHelper.Instance.showScoreWindow(ScoreMode.OVER);
      table.round._refreshRoomOpt();
    }
    table.resetAll();
  }

  _onScoreWindowClose({ detail: closed }: BusEvent<ScoreWindowClosed>): void {
    // another score window may have opened while this one slid out
    this.table.Notices.active = !PopHelper.Instance.areScoresOpen;
    if (closed) this.afterWindow[closed.type]?.(closed);
    DoubleLoseManager.Instance.endPopUps();
  }

  /** For a player who has declared or dropped while the others play on. */
  private readonly moveOn = ({ isLeave, isSwitch }: ScoreWindowClosed): void => {
    const { game, exits, play, room } = this.table;
    // while the app was hidden, the time to switch may have run out and another round begun
    const isInNext = warningOf(play, room.optData.state, room.roomData.round ?? 0, room.own) !== null;
    if (isLeave) game.sendLeave(false);
    else if (isSwitch && !isInNext) exits.onSwitchClicked();
  };
  /** What follows when the score window closes, by its mode. */
  private readonly afterWindow: Readonly<Record<number, (closed: ScoreWindowClosed) => void>> = {
    [ScoreMode.DECLARED]: this.moveOn,
    [ScoreMode.DROPPED]: this.moveOn,
    [ScoreMode.OVER]: (closed) => this.afterRound(closed),
    [ScoreMode.LEFT]: ({ isSwitch }) => {
      const leave = (addsFunds = false) => {
        this.table._isOpenRecharge = addsFunds;
        this.table.leaveRoom();
      };
      if (isSwitch) this.table.exits.switchTableConfirm(leave, false);
      else leave();
    },
  };

  private afterRound({ isLeave, isSwitch, isKick }: ScoreWindowClosed): void {
    const { table } = this;
    const { room, exits, play } = table;
    const { own } = room;
    table.HeadManager.refresh(room);
    if (!own || own.state === HAS_LEFT || isKick) {
      // a player who was away hasn't seen why, so the lobby tells it
      LobbyModel.Instance.isTableLost = !isLeave && !LobbyModel.Instance.kickRoomType;
      table.leaveRoom();
    } else if (isLeave) table.game.sendLeave(false);
    else if (play?.cls === RUMMY_POOL) {
      const isOut = own.res === OUT && own.state === IS_OUT;
      if (isOut || (room.optData.state === OVER && own.res === WON)) this.showTotalResult();
    } else if (play?.cls === RUMMY_DEALS) {
      if (room.dealsResult === DealsResult.OVER) this.showTotalResult();
    } else if (isSwitch) exits.onSwitchClicked();
    // while the app is hidden no window slides out, so the next round may be running already
    else if (!this.isRunning) {
      room.allUserData.resetUserState();
      table.HeadManager.refresh(room);
    }
  }

  private showTotalResult(isSplit = false): void {
    const { table } = this;
    table.AutoPlayNode.active = false;
    PopHelper.Instance.showTotalResult(
      table.room,
      isSplit,
      // the service keeps the seat as long as the others play on
      () => table.exits.leaveAtOnce(),
      () => table.exits.switchTable(),
    );
  }

  // ---- the end of a table

  _onDismiss(): void {
    const { table } = this;
    const { state } = table.room.dismissData;
    const leave = () => table.leaveRoom();
    if (state === NO_OPPONENTS) {
      const options = {
        content: LanguageModel.getString('TIPS_UNABLE'),
        leftTitle: LanguageModel.getString('TABLE_BTN_NO'),
        rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
        leftCallFunc: leave,
        rightCallFunc: () => table.exits.switchTable(),
        isBanCancel: true,
      };
      PopHelper.Instance.showAlert(options, table.PopLayer);
    } else if (state === TOO_POOR) offerFundsOrLeave();
    else {
      LobbyModel.Instance.isTableLost = true;
      leave();
    }
  }

  _onSplitResult(): void {
    const { table } = this;
    PopHelper.Instance.hideSplitPrize();
    table.round._refreshRoomOpt();
    const isRefused = [...table.room.splitDataMap.values()].some(({ accepted }) => accepted === REFUSED);
    if (isRefused) table.showOutcome(LanguageModel.getString('GAME_SPLIT_FAILED'), ABOVE_COUNTDOWN);
    else {
      PopHelper.Instance.hideScoreWindow();
      this.showTotalResult(true);
    }
  }

  /** For a player who comes back after the table has ended, for everybody or for this player alone. */
  showEnd(): void {
    const { room, PopLayer } = this.table;
    const { own, optData, allUserData } = room;
    const winners = [...allUserData.userMap.values()].filter(({ res }) => res === WON);
    const isOut = own?.res === OUT && own.state === IS_OUT;
    if (optData.state === OVER && winners.length > 1) this.showTotalResult(true);
    else if (isOut && own.rejoin && optData.state === MATCH) {
      offerRejoin(room, PopLayer, () => this.showTotalResult());
    } else if (isOut || optData.state === OVER) this.showTotalResult();
  }

  _onRejoin(): void {
    const { table } = this;
    const { uid = 0, rejoin } = table.room.rejoinData;
    const { name = '' } = table.room.allUserData.getUserData(uid) ?? {};
    table.offers.refreshDoubleLoseButton();
    const text =
      rejoin === IS_BACK
        ? `${name} ${LanguageModel.getString('GAME_REJOIN_SUCCESS')}`
        : LanguageModel.getString('GAME_REJOIN_FAILED');
    table.showOutcome(text, ABOVE_COUNTDOWN);
    table.round._refreshRoomOpt();
  }
}
