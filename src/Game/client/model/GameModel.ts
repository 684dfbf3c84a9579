import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { Countdown } from '#src/Game/client/global/GameHelper';
import { clearOnRestart } from '#src/Game/client/global/models';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent, BusHandler } from '#src/Game/fromework/global/event/EventWorker';
import { NetState } from '#src/Game/fromework/net/NetState';
import type { CardCode } from '../global/cards';
import { toInteger, toReal, toRecord } from './common/record';
import { isSameRoom, lobby, updateLobby } from './lobby';
import { send, sendPlain } from './requests';
import { takeBalances } from './roomChanges';
import { orderShown, receive, roomMessages } from './roomMessages';
import { user } from './user';
import { WalletProxy } from './WalletProxy';
import { purses, updateWallet } from './wallet';

export { RoomModel } from './RoomModel';
export { RoomModelManager } from './RoomModelManager';
export { ScoreRecord } from './ScoreRecord';

type Groups = readonly (readonly CardCode[])[];

const LUDO: readonly unknown[] = [PlayType.LUDO_GAME, PlayType.LUDO_GAME_FAST];

/**
 * The rummy table's line to the game service: messages refresh the room model and go out as events.
 * Other games share the messages' names, so their scenes take this one off the bus.
 */
export class GameModel {
  private static instance: GameModel | undefined;
  static get Instance(): GameModel {
    return (GameModel.instance ??= new GameModel());
  }

  /** The pending answer to the toss. */
  private _orderShowTime: number | undefined;
  private readonly handlers: readonly (readonly [name: string, handler: BusHandler])[] = [
    ...Object.values(roomMessages).map(
      (message) => [message.name, ({ detail }: BusEvent) => void receive(message, toRecord(detail))] as const,
    ),
    [S2C.GAME.ROOM_ORDER_SHOW, this._onOrderShow],
    [S2C.GAME.ROOM_SWITCH_ROOM, this._onSwitchRoom],
    [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE, this._onBalanceRefresh],
  ];

  private constructor() {
    clearOnRestart('GameModel', () => this.clear());
  }

  /** May be called again while bound. */
  Init(): void {
    const { Net, Global } = EventHelper.Instance;
    for (const [name, handler] of this.handlers) Net.bind(name, handler, this);
    Global.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, this._onWsContented, this);
  }

  destory(): void {
    EventHelper.Instance.Net.unbindByTarget(this);
    EventHelper.Instance.Global.unbindByTarget(this);
  }

  clear(): void {
    if (this._orderShowTime !== undefined) Countdown.deleta(this._orderShowTime, false);
    this._orderShowTime = undefined;
  }

  checkRoomID(rid: unknown): boolean {
    return isSameRoom(rid, lobby.roomID);
  }
  checkRoomIDLudo(rid: unknown): boolean {
    return isSameRoom(rid, lobby.roomID_ludo);
  }

  refreshWallet(data: unknown): void {
    takeBalances(toRecord(data));
  }

  // ---- requests; the answers come as messages

  sendEnterRoom(rid: number, is_open = true): void {
    request(C2S.ROOM_ENTER_ROOM, { r: rid, is_open });
  }
  /** To another table, of the type named. */
  sendSwitchRoom(rtype: string): void {
    request(C2S.ROOM_SWITCH_ROOM, { rtype, lng: 0, lat: 0 });
  }
  sendOrderCongirm(): void {
    request(C2S.ROOM_ORDER_CONFIRM);
  }
  sendCardConfirm(groups: Groups): void {
    request(C2S.ROOM_CARD_CONFIRM, { dc: groups });
  }
  /** 0 from the closed pile, 1 from the open one. */
  sendDraw(dt: number): void {
    request(C2S.ROOM_DRAW, { dt });
  }
  /** `groups`: the hand that is left. */
  sendDiscard(card: CardCode, groups: Groups): void {
    request(C2S.ROOM_DISCARD, { c: card, dc: groups });
  }
  sendFinish(card: CardCode, groups: Groups): void {
    request(C2S.ROOM_FINISH, { c: card, dc: groups });
  }
  sendDeclear(groups: Groups): void {
    request(C2S.ROOM_DECLEAR, { dc: groups });
  }
  sendSyncCard(groups: Groups): void {
    request(C2S.ROOM_SYNC_CARD, { sync_card: groups });
  }
  sendAutoSort(): void {
    request(C2S.ROOM_AUTOSORT);
  }
  sendAutoSortSwitch(on: boolean): void {
    request(C2S.ROOM_AUTOSORT_SWITCH, { s: on ? 1 : 0 });
  }
  /** Takes the own seat back from the automatic play. */
  sendAutoPlay(): void {
    request(C2S.ROOM_AUTOPLAY);
  }
  sendDrop(): void {
    request(C2S.ROOM_DROP);
  }
  /** `is_deduct`: the player knows that leaving the running round costs money. */
  sendLeave(is_deduct: boolean, rid: number = lobby.roomID): void {
    request(C2S.ROOM_LEAVE, { r: rid, is_deduct });
    tell(GameEvent.REFRESH_DOUBLEFREE_ICON);
  }
  sendLeave777(rid: number): void {
    request(C2S.ROOM_LEAVE, lobby.roomID ? { r: rid, index_room_id: lobby.roomID } : { r: rid });
  }
  sendReady(): void {
    request(C2S.ROOM_READY);
  }
  sendRejoin(): void {
    request(C2S.ROOM_REJOIN);
  }
  sendScoreBoard(): void {
    request(C2S.ROOM_SCORE_WINDOW);
  }
  sendInitiateSplit(): void {
    request(C2S.ROOM_INITIATE_SPLIT);
  }
  sendSplit(accept: boolean): void {
    request(C2S.ROOM_SPLIT, { s: accept ? 1 : 0 });
  }
  sendEmoji(receive_uid: number, expression_index: number): void {
    sendEmoji(lobby.roomID, receive_uid, expression_index);
  }
  sendLodoEmoji(receive_uid: number, expression_index: number): void {
    sendEmoji(lobby.roomID_ludo, receive_uid, expression_index);
  }

  // ---- messages that do more than refresh the table

  private _onOrderShow({ detail }: BusEvent): void {
    if (!receive(orderShown, toRecord(detail))) return;
    this._orderShowTime = Countdown.creat(3, (done) => {
      if (!done) return;
      this._orderShowTime = undefined;
      this.sendOrderCongirm();
      tell(GameEvent.TABLE_HEAD_SORT);
    });
  }

  private _onSwitchRoom({ detail }: BusEvent): void {
    const { r, cls } = toRecord(detail);
    const id = toInteger(r);
    if (id !== undefined && !this.checkRoomID(r)) {
      updateLobby(LUDO.includes(toInteger(cls)) ? { roomID_ludo: id } : { roomID: id });
    }
    tell(GameEvent.S2C_SWITCH_ROOM, r);
  }

  /** The own table's messages carry its balances themselves. */
  private _onBalanceRefresh({ detail }: BusEvent): void {
    const data = toRecord(detail);
    if (this.checkRoomID(data.rid)) return;
    const thousandths = toReal(data.total_fee);
    const purse = purses[toReal(data.currency) ?? 0];
    // cut, not rounded, to two decimals
    if (purse && thousandths !== undefined) updateWallet({ [purse]: Math.floor(thousandths / 10) / 100 });
    WalletProxy.Instance.refreshWallet(data);
    tell(GameEvent.S2C_SEND_AVAILABLE_BALANCE);
  }

  private _onWsContented(): void {
    if (lobby.roomID !== 0) this.sendEnterRoom(lobby.roomID);
  }
}

/** For the room of the table unless the data names another. */
function request(row: C2S, data: object = {}): void {
  send(row, { r: lobby.roomID, ...data });
}

function sendEmoji(r: number, receive_uid: number, expression_index: number): void {
  const emoji = { send_uid: user.uid, receive_uid, expression_index, r };
  sendPlain(C2S.ROOM_EMOJI, emoji);
}
