import type { Node, Seconds } from '#engine';
import { labelOf } from '#kit';
import * as Countdown from '#src/Game/client/global/Countdown';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { disableButton } from '#src/Game/client/global/enum/game/UIUtils';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { isTournament } from '#src/Game/client/model/Play';
import { RoomModelManager } from '#src/Game/client/model/RoomModelManager';
import { balanceIn } from '#src/Game/client/model/wallet';
import type { TableBoard } from '../TableBoard';
import { isForMoney, isFreeToSwitch, levelRoomScore, lossOf, warningOf } from './exitRules';

/** Gets whether a player with too little money goes to add some. */
type Answer = (addsFunds: boolean) => unknown;

interface Asking {
  readonly isRisky?: boolean;
  readonly parent?: Node;
}

/** How long the button rests after a request for another table. */
const PAUSE: Seconds = 3;
/** How long to wait for another table. */
const ANSWER: Seconds = 10;

/** The ways out of a round: dropping, leaving the table, and another table of the same kind. */
export class TableExits {
  constructor(private readonly table: TableBoard) {}

  onDropClicked(): void {
    const { room, game } = this.table;
    const question = this.withLoss('TIPS_DROP_LOSS') ?? LanguageModel.getString('TIPS_DROP');
    const isRisky = this.lossIn()?.text === 'LOSS_POINTS_OUT';
    if (room.checkDrop()) this.ask(question, () => game.sendDrop(), { isRisky });
  }

  onLeaveClicked(): void {
    const { table } = this;
    const options = {
      playType: table.play?.cls ?? PlayType.RUMMY_POOL,
      leaveCallFunc: () => this.leaveRoomConfirm(),
      switchCallFunc: () => this.switchTableConfirm((addsFunds) => addsFunds && table.onRechargeClicked()),
    };
    PopHelper.Instance.showTableMenu(options, table.PopLayer);
  }

  leaveRoomConfirm(): void {
    const { room, play, game, PopLayer } = this.table;
    const texts = {
      tournament: () => LanguageModel.getString('TIPS_LEAVE_TABLE_POOL'),
      money: () => this.withPrice('TIPS_LEAVE_TABLE') ?? '',
      plain: () => LanguageModel.getString('TIPS_LEAVE'),
    };
    const warning = warningOf(play, room.optData.state, room.roomData.round ?? 0, room.own);
    const isRisky = warning === 'tournament';
    if (warning) this.ask(texts[warning](), () => game.sendLeave(true), { isRisky, parent: PopLayer });
    else if (room.own) game.sendLeave(false);
    else this.leaveAtOnce();
  }
  /** Leaves without waiting for the room's answer. If leaving costs something, the lobby leads back here. */
  leaveAtOnce(): void {
    if (this.table.roomId) LobbyModel.Instance.leaveRoom(this.table.roomId);
    this.table.leaveRoom();
  }

  /** `confirm`: a player who could still win is asked before. */
  switchTableConfirm(answer: Answer, confirm = true): void {
    const { room, play, PopLayer } = this.table;
    if (!play || isFreeToSwitch(play, room.optData.state, room.own)) this.switchTable();
    else if (isForMoney(play) && balanceIn(play.currency) < play.min_entry) offerFunds(answer);
    else if (confirm) {
      const question = this.withPrice('TIPS_LEAVE_TABLE') ?? LanguageModel.getString('TIPS_SWITCH_TABLE');
      this.ask(question, () => this.switchTable(), { parent: PopLayer });
    } else this.switchTable();
  }
  /** For those who watch, have dropped or are through with the round. */
  onSwitchClicked(): void {
    this.switchTableConfirm((addsFunds) => addsFunds && this.leaveForFunds(), false);
  }

  /** Leaves for the lobby, where the shop opens. */
  leaveForFunds(): void {
    this.table._isOpenRecharge = true;
    this.leaveAtOnce();
  }

  switchTable(): void {
    const { offers, room, game, WaitSwitchButton } = this.table;
    const { rtype = '' } = room.roomData;
    offers.refreshDoubleLoseButton();
    RoomModelManager.Instance.clearModel();
    LobbyModel.Instance.awaitSwitch(rtype);
    this.table.scheduleOnce(this.stay, ANSWER);
    game.sendSwitchRoom(rtype);
    disableButton(PAUSE, WaitSwitchButton, labelOf(WaitSwitchButton));
  }
  /** There is no other table. This one is asked for anew, as its model was cleared for the switch. */
  private readonly stay = (): void => this.table._onRefreshTable();
  /** Ends the wait for another table: it has come, this room was entered again, or the player lacks money. */
  endSwitch(): void {
    this.table.unschedule(this.stay);
  }

  /** `lobby.roomID` names the new room by now. */
  _onSwitchRoom(): void {
    this.endSwitch();
    Countdown.clear();
    if (this.table.roomId) this.table.game.sendEnterRoom(this.table.roomId);
  }

  /** The question before leaving, with what leaving costs; undefined if that isn't money. */
  private withPrice(question: string): string | undefined {
    const { play, room } = this.table;
    if (!play || !isForMoney(play) || isTournament(play.cls)) return undefined;
    return LanguageModel.getString(question, { num: levelRoomScore(play, room.optData.state, room.own) });
  }

  /** The question, with what it costs to give the round up in that phase; undefined if that is nothing. */
  withLoss(question: string, phase?: number): string | undefined {
    const { text, num } = this.lossIn(phase) ?? {};
    return text && LanguageModel.getString(question, { loss: LanguageModel.getString(text, { num }) });
  }
  private lossIn(phase = this.table.room.optData.state) {
    const { play, room } = this.table;
    const { own, roomData, allUserData } = room;
    const others = [...allUserData.userMap.values()].filter((seat) => seat !== own);
    return play && lossOf(play, phase, roomData.round ?? 0, own, others);
  }

  /** `isRisky`: "Yes" ends the game for the player. */
  private ask(content: string, yes: () => void, { isRisky = false, parent }: Asking): void {
    const options = {
      content,
      isRisky,
      leftTitle: LanguageModel.getString('TABLE_BTN_NO'),
      rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
      rightCallFunc: yes,
    };
    PopHelper.Instance.showAlert(options, parent);
  }
}

function offerFunds(answer: Answer): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('COMMON_TIPS_CASH'),
    rightTitle: LanguageModel.getString('COMMON_TIPS_BTN_ADDFUNDS'),
    rightCallFunc: () => answer(true),
    cancelCallFunc: () => answer(false),
  });
}
