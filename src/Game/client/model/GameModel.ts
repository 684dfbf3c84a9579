import * as Countdown from '#src/Game/client/global/Countdown';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import type { CardCode } from '../global/cards';
import { LUDO } from '../global/games';
import { OVER } from '../global/rounds';
import { type Sent, toInteger, toReal, toRecord, toUnits } from './common/record';
import { isSameRoom, lobby } from './lobby';
import { type Messages, RoomLine, tells, wallet } from './RoomLine';
import type { RoomModel } from './RoomModel';
import { RoomModelManager } from './RoomModelManager';
import { sendPlain } from './requests';
import { takeBalances } from './roomChanges';
import { orderShown, roomMessages } from './roomMessages';
import { user } from './user';
import { purses, updateWallet } from './wallet';

export { RoomModel } from './RoomModel';
export { RoomModelManager } from './RoomModelManager';
export { ScoreRecord } from './ScoreRecord';

type Groups = readonly (readonly CardCode[])[];

/** The rummy table's line to the game service. */
export class GameModel extends RoomLine<RoomModel> {
  static get Instance(): GameModel {
    return single(GameModel);
  }

  /** The countdown after which the toss is answered. */
  private _orderShowTime: number | undefined;

  protected readonly messages: Messages<RoomModel> = {
    ...roomMessages,
    [S2C.GAME.ROOM_ORDER_SHOW]: [...orderShown, () => this.answerToss()],
    [S2C.GAME.ROOM_SWITCH_ROOM]: [tells(GameEvent.S2C_SWITCH_ROOM, ({ r }) => r)],
    [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE]: [
      otherBalance,
      wallet,
      tells(GameEvent.S2C_SEND_AVAILABLE_BALANCE),
    ],
  };
  protected get model(): RoomModel {
    return RoomModelManager.Instance.getModel();
  }
  protected override get isOver(): boolean {
    return this.model.optData.state === OVER;
  }

  clear(): void {
    if (this._orderShowTime !== undefined) Countdown.deleta(this._orderShowTime, false);
    this._orderShowTime = undefined;
  }

  checkRoomIDLudo(rid: unknown): boolean {
    return isSameRoom(rid, lobby.roomID_ludo);
  }

  refreshWallet(data: unknown): void {
    takeBalances(toRecord(data));
  }

  // ---- requests; the answers come as messages

  /** Asks for another table, of the type `rtype`. */
  sendSwitchRoom(rtype: string): void {
    this.send(C2S.ROOM_SWITCH_ROOM, { rtype, lng: 0, lat: 0 });
  }
  sendOrderCongirm(): void {
    this.send(C2S.ROOM_ORDER_CONFIRM);
  }
  sendCardConfirm(groups: Groups): void {
    this.send(C2S.ROOM_CARD_CONFIRM, { dc: groups });
  }
  /** 0 from the closed pile, 1 from the open one. */
  sendDraw(dt: number): void {
    this.send(C2S.ROOM_DRAW, { dt });
  }
  /** `groups`: the hand that is left. */
  sendDiscard(card: CardCode, groups: Groups): void {
    this.send(C2S.ROOM_DISCARD, { c: card, dc: groups });
  }
  sendFinish(card: CardCode, groups: Groups): void {
    this.send(C2S.ROOM_FINISH, { c: card, dc: groups });
  }
  sendDeclear(groups: Groups): void {
    this.send(C2S.ROOM_DECLEAR, { dc: groups });
  }
  sendSyncCard(groups: Groups): void {
    this.send(C2S.ROOM_SYNC_CARD, { sync_card: groups });
  }
  /** Only a new order of the hand is unanswered, so a refusal can't concern a move. */
  get isOnlySorting(): boolean {
    const { unanswered } = this;
    return unanswered.length > 0 && unanswered.every((action) => action === C2S.ROOM_SYNC_CARD[1]);
  }
  /** The table has been asked for its state, and hasn't answered yet. */
  get isEntering(): boolean {
    return this.unanswered.includes(C2S.ROOM_ENTER_ROOM[1]);
  }
  sendAutoSort(): void {
    this.send(C2S.ROOM_AUTOSORT);
  }
  sendAutoSortSwitch(on: boolean): void {
    this.send(C2S.ROOM_AUTOSORT_SWITCH, { s: on ? 1 : 0 });
  }
  /** Takes the player's seat back from the automatic play. */
  sendAutoPlay(): void {
    this.send(C2S.ROOM_AUTOPLAY);
  }
  sendDrop(): void {
    this.send(C2S.ROOM_DROP);
  }
  /** `is_deduct`: the player knows that leaving the running round costs money. */
  override sendLeave(is_deduct = false, rid: number = lobby.roomID): void {
    if (!this.passExit(rid)) return;
    this.send(C2S.ROOM_LEAVE, { r: rid, is_deduct });
    tell(GameEvent.REFRESH_DOUBLEFREE_ICON);
  }
  sendLeave777(rid: number): void {
    this.send(C2S.ROOM_LEAVE, lobby.roomID ? { r: rid, index_room_id: lobby.roomID } : { r: rid });
  }
  sendReady(): void {
    this.send(C2S.ROOM_READY);
  }
  sendRejoin(): void {
    this.send(C2S.ROOM_REJOIN);
  }
  sendScoreBoard(): void {
    this.send(C2S.ROOM_SCORE_WINDOW);
  }
  sendInitiateSplit(): void {
    this.send(C2S.ROOM_INITIATE_SPLIT);
  }
  sendSplit(accept: boolean): void {
    this.send(C2S.ROOM_SPLIT, { s: accept ? 1 : 0 });
  }
  sendEmoji(receive_uid: number, expression_index: number): void {
    sendEmoji(lobby.roomID, receive_uid, expression_index);
  }
  sendLodoEmoji(receive_uid: number, expression_index: number): void {
    sendEmoji(lobby.roomID_ludo, receive_uid, expression_index);
  }

  private answerToss(): void {
    this._orderShowTime = Countdown.creat(3, (done) => {
      if (!done) return;
      this._orderShowTime = undefined;
      this.sendOrderCongirm();
      tell(GameEvent.TABLE_HEAD_SORT);
    });
  }

  protected override move(data: Sent): void {
    super.move(data, LUDO.includes(toInteger(data.cls) ?? 0) ? 'roomID_ludo' : 'roomID');
  }
}

/** The pushed balance, in its own currency; cut, not rounded, to two decimals. */
function otherBalance(_room: RoomModel, { currency, total_fee }: Sent): void {
  const purse = purses[toReal(currency) ?? 0];
  if (purse && toReal(total_fee) !== undefined) updateWallet({ [purse]: inHundredths(toUnits(total_fee)) });
}

function sendEmoji(r: number, receive_uid: number, expression_index: number): void {
  const emoji = { send_uid: user.uid, receive_uid, expression_index, r };
  sendPlain(C2S.ROOM_EMOJI, emoji);
}
