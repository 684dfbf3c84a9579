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

/** For the catalogue, until it is asked for again. */
const PATIENCE: Milliseconds = 5000;

/** The player has a seat; `play` is missing when the catalogue doesn't know the room. */
export interface Joined {
  readonly play: Play | undefined;
  readonly rid: number;
}

/** The catalogue of rooms: what can be played, what suits the player, and how one joins. */
export class LobbyModel {
  static get Instance(): LobbyModel {
    return single(LobbyModel);
  }

  /** The service has no place for the player any more at the table that was open. */
  isTableLost = false;
  /** In units: what the last table had brought after the player was gone, if the service says so. */
  missedWin = 0;
  /** The login has just asked for what the lobby would ask again. */
  isFresh = false;
  /** The player holds no seat of which the lobby has not heard. */
  areRoomsKnown = false;
  /** The type of the room that the player had to leave for lack of money. */
  kickRoomType = '';
  /** The advert that waits to be watched, as the service sent it. */
  advertReward: Sent | undefined;

  private waiting: number | undefined;
  /** The player has asked for a seat since the rooms were asked for: the answer doesn't know of it. */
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

  /** Without a class of play: the whole catalogue. */
  sendGetGames(cls?: PlayType): void {
    send(C2S.LOBBY_GET_GAMES, { cls_type: cls });
    if (cls === undefined) this.awaitGames();
  }
  /** Nothing can be played without the catalogue, so it is asked for until it comes. */
  private awaitGames(): void {
    cancelTimer(this.waiting);
    this.waiting = after(PATIENCE, () => {
      if (lobby.plays.size > 0) return;
      // the request waits for the connection by itself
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
  /** The player is told that it has failed, and gets no seat any more. */
  giveUpJoin(): void {
    this.unwanted.giveUp();
  }
  /** The player has asked for another table. */
  awaitSwitch(rtype: string): void {
    this.unwanted.ask(getGamePlay(rtype), true);
  }
  /** The player leaves the table. */
  giveUpSwitch(): void {
    this.unwanted.giveUp(true);
  }
  /** The player goes without waiting for the room, which may never answer. */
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
  /** Without a number of deals or a pool score (0): all of them. */
  getGamePlayByType(cls: number, currency: number, deals = 0, pool = 0): Play[] {
    const isWanted = ({ deals_round, pool_score }: Play) =>
      deals ? deals_round === deals : !pool || pool_score === pool;
    return this.getGamePlayByCls(cls).filter((play) => play.currency === currency && isWanted(play));
  }

  /** The room that the player joined last; after a deposit, or without one, the best that the balance allows. */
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

  /** The reward is that of the advert watched; the answer brings the next one. */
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

/** Of several rooms that share a place, the one of the highest class counts. A table stays while Ludo is held. */
function heldRooms(byClass: Sent): Partial<Lobby> {
  const held: Partial<Record<RoomField, number>> = {};
  for (const [cls, sent] of byNumber(byClass)) {
    const rid = toInteger(sent);
    if (rid) held[fieldOf(cls)] = rid;
  }
  const { roomID = 0, roomIDFast = 0, roomID_slot777 = 0, roomID_ludo } = held;
  return { roomIDFast, roomID_slot777, ...(roomID_ludo ? { roomID_ludo } : { roomID }) };
}

/** For each player and kind of play. */
function lastPlayKey(cls: number, currency: number, deals: number, pool: number): string {
  return `${user.uid}LastPlay|${cls}|${currency}|${deals}|${pool}`;
}

function advertData(): object {
  return { ad_type: ports().store.get('network') ?? 'Organic', imei: Platform.getOnlyID() };
}
