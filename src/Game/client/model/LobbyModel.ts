import { after, cancelTimer, type Milliseconds, ports } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { isRecord } from '../../fromework/global/TObj';
import { NetHelper } from '../../fromework/net/NetHelper';
import { NetState } from '../../fromework/net/NetState';
import { SocketState } from '../../fromework/net/NetWebSocket';
import * as Platform from '../../platform/Platform';
import { LobbyEvent } from '../global/enum/game/Event';
import { MoneyType, type PlayType } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { S2C } from '../global/enum/net/S2C';
import { gameOf, type RoomField, RUMMY } from '../global/games';
import { getPlayByBenchmark } from './benchmark';
import { byNumber, type Sent, toInteger, toRecord, toRecords, toUnits } from './common/record';
import { getGamePlay, type Lobby, lobby, updateLobby } from './lobby';
import { Play } from './Play';
import { send } from './requests';
import { UnwantedSeats } from './UnwantedSeats';
import { user } from './user';
import { WalletProxy } from './WalletProxy';
import { balanceIn } from './wallet';

export { lobby, Play };

/** How long to wait for the catalogue before it is asked for again. */
const PATIENCE: Milliseconds = 5000;

/** A seat that the player has got; `play` is missing when the catalogue doesn't know the room. */
export interface Joined {
  readonly play: Play | undefined;
  readonly rid: number;
}

/** The catalogue of rooms: what can be played, what suits the player, and how one joins. */
export class LobbyModel {
  static get Instance(): LobbyModel {
    return single(LobbyModel);
  }

  /** The player has lost their seat at the table that was open. The lobby tells them so. */
  isTableLost = false;
  /** What the player won at that table while away, in units; below 0: a loss; 0: nothing is known. */
  missedWin = 0;
  /** The login has just asked for the balances and offers, so the lobby needn't ask again. */
  isFresh = false;
  /** The lobby knows of every seat that the player holds. */
  areRoomsKnown = false;
  /** The type of the room that the player had to leave for lack of money. */
  kickRoomType = '';
  /** The advert that waits to be watched, as the service sent it. */
  advertReward: Sent | undefined;

  private waiting: number | undefined;
  /** The player has asked for a seat or got one since the rooms were asked for, so the answer may lack it. */
  private isOutdated = false;
  private readonly unwanted = new UnwantedSeats(
    (joined) => this.sit(joined),
    () => {
      this.areRoomsKnown = false;
    },
  );

  Init(): void {
    const { Net, Global } = EventHelper.Instance;
    const { LOBBY_GET_GAMES, LOBBY_GET_ROOMS, LOBBY_JOIN, LOBBY_AD_GET, LOBBY_AD_REWARD } = S2C.LOBBY;
    Net.bind(LOBBY_GET_GAMES, this._onGetGames, this);
    Net.bind(LOBBY_GET_ROOMS, this._onGetRooms, this);
    Net.bind(LOBBY_JOIN, this._onJoinRoom, this);
    Net.bind(LOBBY_AD_GET, this._onAdvertGet, this);
    Net.bind(LOBBY_AD_REWARD, this._onAdvertReward, this);
    Net.bind(S2C.ERROR.ERROR_CODE, ({ detail }) => this.unwanted.refuse(detail), this);
    Net.bind(S2C.GAME.ROOM_SWITCH_ROOM, ({ detail }) => this.unwanted.endSwitch(toRecord(detail)), this);
    Global.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, this._onWsContented, this);
  }

  clear(): void {
    this.isTableLost = false;
    this.isFresh = false;
    this.kickRoomType = '';
    this.advertReward = undefined;
  }

  // ---- requests

  /** Asks for the rooms of one class of play, or for the whole catalogue. */
  sendGetGames(cls?: PlayType): void {
    send(C2S.LOBBY_GET_GAMES, { cls_type: cls });
    if (cls === undefined) this.awaitGames();
  }
  /** Nothing can be played without the catalogue, so it is asked for until it comes. */
  private awaitGames(): void {
    cancelTimer(this.waiting);
    this.waiting = after(PATIENCE, () => {
      if (lobby.plays.size > 0) return;
      // without a connection the earlier request is still waiting to be sent
      if (NetHelper.Instance.getConnectState() === SocketState.OPEN) this.sendGetGames();
      else this.awaitGames();
    });
  }
  /** Asks for the rooms in which the player still sits. */
  sendGetRooms(): void {
    this.areRoomsKnown = false;
    this.isOutdated = false;
    send(C2S.LOBBY_GET_ROOMS);
  }
  sendHome(): void {
    send(C2S.LOBBY_HOME);
  }
  sendJoinRoom(rtype: string): void {
    this.isOutdated = true;
    this.unwanted.ask(getGamePlay(rtype));
    send(C2S.LOBBY_JOIN, { rtype, lng: 0, lat: 0 });
  }
  /** Called when the player is told that joining has failed: a seat that still comes is given back. */
  giveUpJoin(): void {
    this.unwanted.giveUp();
  }
  /** Called when the player asks for another table. */
  awaitSwitch(rtype: string): void {
    this.unwanted.ask(getGamePlay(rtype), true);
  }
  /** Called when the player leaves the table: another one that they had asked for is given back. */
  giveUpSwitch(): void {
    this.unwanted.giveUp(true);
  }
  /** Leaves without waiting for the room's answer, which may never come. */
  leaveRoom(rid: number): void {
    this.giveUpSwitch();
    this.unwanted.giveBack(rid);
  }
  /** Joins the slot from inside another room. */
  sendJoin777Room(rtype: string): void {
    send(C2S.LOBBY_JOIN, { rtype, lng: 0, lat: 0, index_room_id: lobby.roomID });
  }
  sendAdvertGet(): void {
    send(C2S.LOBBY_AD_GET, advertData());
  }
  sendAdvertReward(): void {
    send(C2S.LOBBY_AD_REWARD, advertData());
  }

  // ---- the catalogue

  getGamePlay(rtype: string): Play | undefined {
    return getGamePlay(rtype);
  }
  getGamePlayByCls(cls: number): readonly Play[] {
    return lobby.plays.get(cls) ?? [];
  }
  checkGamePlay(cls: number): boolean {
    return this.getGamePlayByCls(cls).length > 0;
  }
  checkRummy(): boolean {
    return RUMMY.some((cls) => this.checkGamePlay(cls));
  }
  /** `deals` or `pool` narrows the list to tables with that number of deals or that pool score; 0: any. */
  getGamePlayByType(cls: number, currency: number, deals = 0, pool = 0): Play[] {
    const isWanted = ({ deals_round, pool_score }: Play) =>
      deals ? deals_round === deals : !pool || pool_score === pool;
    return this.getGamePlayByCls(cls).filter((play) => play.currency === currency && isWanted(play));
  }

  /** The room that the player joined last. If there is none, or after a deposit: the best for the balance. */
  getRecommendPlay(plays: readonly Play[] | undefined, isAfterRecharge = false): Play | undefined {
    const [first] = plays ?? [];
    if (!plays || !first) return undefined;
    const { cls, currency, deals_round, pool_score } = first;
    const last = isAfterRecharge ? undefined : this.getLastPlay(cls, currency, deals_round, pool_score);
    return last ?? this.getPlayByBenchmark(plays, balanceIn(currency) / user.sort_coefficient);
  }
  getPlayByBenchmark(plays: readonly Play[], money: number): Play | undefined {
    return getPlayByBenchmark(plays, money);
  }

  getLastPlay(cls: number, currency: number, deals: number, pool: number): Play | undefined {
    const rtype = ports().store.get(lastPlayKey(cls, currency, deals, pool));
    return rtype ? getGamePlay(rtype) : undefined;
  }
  setLastPlay({ cls, currency, deals_round, pool_score, rtype }: Play): void {
    ports().store.set(lastPlayKey(cls, currency, deals_round, pool_score), rtype);
  }

  // ---- answers

  private _onGetGames({ detail }: BusEvent): void {
    const { g, total } = toRecord(detail);
    const plays = new Map(lobby.plays);
    for (const [cls, rows] of byNumber(g)) {
      const listed = toRecords(rows, Play);
      plays.set(cls, listed);
    }
    updateLobby({ plays, total });
    tell(LobbyEvent.LOBBY_GET_GAMES);
    tell(LobbyEvent.LOBBY_OPEN_ROOM_LIST);
  }

  private _onGetRooms({ detail }: BusEvent): void {
    const { r_cls, win_fee } = toRecord(detail);
    this.missedWin = toUnits(win_fee);
    tell(LobbyEvent.LOBBY_GET_ROOMS, this.isOutdated ? {} : this.takeRooms(r_cls));
  }
  private takeRooms(sent: unknown): Sent {
    this.areRoomsKnown = true;
    const rooms = this.unwanted.takeRooms(toRecord(sent));
    if (isRecord(sent)) updateLobby(heldRooms(rooms));
    return rooms;
  }

  private _onJoinRoom({ detail }: BusEvent): void {
    const { r, room_type } = toRecord(detail);
    this.unwanted.take({ play: getGamePlay(String(room_type)), rid: toInteger(r) ?? 0 });
  }
  private sit({ play, rid }: Joined): void {
    this.isOutdated = true;
    updateLobby({ [fieldOf(play?.cls)]: rid });
    if (play?.currency === MoneyType.CASH || play?.currency === MoneyType.GOLD) this.setLastPlay(play);
    tell(LobbyEvent.LOBBY_JOIN, { play, rid });
  }

  private _onAdvertGet({ detail }: BusEvent): void {
    this.advertReward = toRecord(detail);
    tell(LobbyEvent.LOBBY_ADVERT_GET, this.advertReward);
  }

  /** The reward is that of the advert just watched; the answer already describes the next one. */
  private _onAdvertReward({ detail }: BusEvent): void {
    const watched = this.advertReward;
    this.advertReward = toRecord(detail);
    WalletProxy.Instance.sendGetUserWallet();
    if (watched) {
      tell(LobbyEvent.LOBBY_ADVERT_REWARD, { currency: watched.currency, reward: watched.reward });
    }
    tell(LobbyEvent.LOBBY_ADVERT_GET, this.advertReward);
  }

  private _onWsContented(): void {
    this.sendHome();
  }
}

const fieldOf = (cls: number | undefined): RoomField => gameOf(cls)?.room ?? 'roomID';

/** Of several rooms for one field, the highest class wins. While Ludo is held, `roomID` stays as it is. */
function heldRooms(byClass: Sent): Partial<Lobby> {
  const held: Partial<Record<RoomField, number>> = {};
  for (const [cls, sent] of byNumber(byClass)) {
    const rid = toInteger(sent);
    if (rid) held[fieldOf(cls)] = rid;
  }
  const { roomID = 0, roomIDFast = 0, roomID_slot777 = 0, roomID_ludo } = held;
  return { roomIDFast, roomID_slot777, ...(roomID_ludo ? { roomID_ludo } : { roomID }) };
}

/** Where the last room is stored, for each player and kind of room. */
function lastPlayKey(cls: number, currency: number, deals: number, pool: number): string {
  return `${user.uid}LastPlay|${cls}|${currency}|${deals}|${pool}`;
}

function advertData(): object {
  return { ad_type: ports().store.get('network') ?? 'Organic', imei: Platform.getOnlyID() };
}
