import { app, type Milliseconds, type Seconds } from '#engine';
import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import type { RoomField } from '#src/Game/client/global/games';
import { MoveGate } from '#src/Game/client/global/MoveGate';
import { type Detail, EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusHandler } from '#src/Game/fromework/global/event/EventWorker';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import { type Sent, toInteger, toReal, toRecord } from './common/record';
import { LobbyModel } from './LobbyModel';
import { isSameRoom, type Lobby, lobby, updateLobby } from './lobby';
import { PhaseWatch } from './PhaseWatch';
import { send } from './requests';
import { user } from './user';
import { WalletProxy } from './WalletProxy';

/** One thing that a message does. A part that the message lacks changes nothing. */
export type Step<Model> = (model: Model, data: Sent) => void;

/** What a room's messages do, by their names: mostly they refresh the model, and then tell the views. */
export type Messages<Model> = Readonly<Record<string, Row<Model>>>;
export type Row<Model> = Steps<Model> | TestedSteps<Model>;
type Steps<Model> = readonly Step<Model>[];
export type Test = (data: Sent) => boolean;

/** For a message that isn't known as the own room's by its `rid`. */
interface TestedSteps<Model> {
  readonly steps: Steps<Model>;
  /** The field that holds the room's id. */
  readonly room?: string;
  readonly counts?: Test;
}

/** Tells the views. */
export const tells =
  <Name extends string, Model>(
    event: Name,
    detail?: (data: Sent, model: Model) => Detail<Name>,
  ): Step<Model> =>
  (model, data) =>
    tell(event, detail?.(data, model));
/** The detail of events that carry the whole message. */
export const whole = (data: Sent): Sent => data;

export const time: Step<{ sTime: Seconds }> = (model, { stime }) => {
  model.sTime = toReal(stime) ?? model.sTime;
};
export const wallet: Step<unknown> = (_, data) => WalletProxy.Instance.refreshWallet(data);

export function perform<Model>(row: Row<Model>, model: Model, data: Sent): void {
  for (const step of 'steps' in row ? row.steps : row) step(model, data);
}

const { ROOM_ENTER_ROOM, ROOM_SWITCH_ROOM, ROOM_LEAVE_SINGLE, ROOM_SEND_AVAILABLE_BALANCE } = S2C.GAME;

/** For the answer to a player who leaves. */
const PATIENCE: Milliseconds = 3000;

/** The table's line that is open: tables share the names of their messages. */
let open: { destory(): void } | undefined;

/**
 * A room's line to the game service. A game adds its model, its table of messages and its requests.
 *
 * Messages of other rooms are dropped. Three are told from others by more than their room, unless their row says how:
 * a switch leads to any room of the own type, `leave_single` also comes when the player is in no room any more, and
 * balances are pushed for the other rooms, since the own one's messages carry them.
 */
export abstract class RoomLine<Model> {
  /** Asked for with each message: a new one may have taken its place. */
  protected abstract readonly model: Model;
  protected abstract readonly messages: Messages<Model>;
  protected readonly field: RoomField = 'roomID';
  /** Without one, a switch may lead to a room of any kind. */
  readonly cls: PlayType | undefined;
  /** The room lies over the tables, whose lines leave this one alone. */
  protected readonly isOverTables: boolean = false;

  private readonly exit = new MoveGate(PATIENCE);
  private readonly watch = new PhaseWatch(() => this.askAgain());
  /** Actions without an answer so far, or refused: no refusal says of what. In the order in which they were sent. */
  protected unanswered: string[] = [];
  private handlers: readonly (readonly [name: string, handler: BusHandler])[] | undefined;

  /** The results are shown, and nothing more has to come. */
  protected get isOver(): boolean {
    return false;
  }

  /** Closes the line of the table before. May be called again while open. */
  Init(): void {
    this.exit.reset();
    this.unanswered = [];
    if (!this.isOverTables) {
      if (open !== this) open?.destory();
      open = this;
    }
    this.handlers ??= Object.entries(this.messages).map(([name, row]) => [name, this.receiver(name, row)]);
    const { Net, Global } = EventHelper.Instance;
    for (const [name, handler] of this.handlers) Net.bind(name, handler, this);
    Global.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, this._onWsContented, this);
    app.add('shown', this.watch.wait, this.watch);
  }

  destory(): void {
    EventHelper.Instance.Net.unbindByTarget(this);
    EventHelper.Instance.Global.unbindByTarget(this);
    app.remove('shown', this.watch.wait, this.watch);
    this.watch.stop();
    if (open === this) open = undefined;
  }

  /** 0: none */
  get roomID(): Lobby['roomID'] {
    return lobby[this.field];
  }
  checkRoomID(rid: unknown): boolean {
    return isSameRoom(rid, this.roomID);
  }
  /** A room's type begins with its class of play. */
  checkRoomType(rtype: unknown): boolean {
    return this.cls === undefined || toInteger(rtype) === this.cls;
  }

  sendEnterRoom(rid: number, is_open = true): void {
    this.send(C2S.ROOM_ENTER_ROOM, { r: rid, is_open });
  }

  sendLeave(): void {
    if (this.passExit()) this.send(C2S.ROOM_LEAVE);
  }
  /** Once until the service answers, and only a room that there is. */
  protected passExit(rid = this.roomID): boolean {
    if (!this.isOverTables) LobbyModel.Instance.giveUpSwitch();
    return rid !== 0 && this.exit.pass(rid);
  }

  /** To the own room unless the data names another. */
  protected send(row: C2S, data: object = {}): void {
    this.unanswered.push(row[1]);
    send(row, { r: this.roomID, ...data });
  }

  /** The service has given the player another room. */
  protected move({ r }: Sent, field: RoomField = this.field): void {
    const id = toInteger(r);
    if (id !== undefined) updateLobby({ [field]: id });
  }

  private receiver(name: string, row: Row<Model>): BusHandler {
    const counts = this.test(name, row);
    return ({ detail }) => {
      const data = toRecord(detail);
      if (!counts(data)) return;
      this.watch.hear(this.phaseIn(data));
      if (data.uid === undefined || toInteger(data.uid) === user.uid) this.noteAnswer(name);
      if (name === ROOM_SWITCH_ROOM) this.move(data);
      perform(row, this.model, data);
    };
  }

  /** What the message tells of the room's phase, with its end as `dl`. */
  protected phaseIn(data: Sent): Sent {
    return data;
  }

  /** It begins with the request's name: a declaration either succeeds or fails. With the room comes all before it. */
  private noteAnswer(name: string): void {
    const { unanswered } = this;
    const at = unanswered.findLastIndex((action) => name.startsWith(`S2C_Room_${action}`));
    this.unanswered = unanswered.filter((_, i) => (name === ROOM_ENTER_ROOM ? i > at : i !== at));
  }

  protected test(name: string, row: Row<Model>): Test {
    const isOwn =
      (room = 'rid'): Test =>
      (data) =>
        this.checkRoomID(data[room]);
    if ('steps' in row) return row.counts ?? isOwn(row.room);
    return this.tests[name] ?? isOwn();
  }
  private readonly tests: Readonly<Record<string, Test>> = {
    [ROOM_SWITCH_ROOM]: ({ room_type }) => this.checkRoomType(room_type),
    [ROOM_LEAVE_SINGLE]: ({ rid }) => this.roomID === 0 || this.checkRoomID(rid),
    [ROOM_SEND_AVAILABLE_BALANCE]: ({ rid }) => !this.checkRoomID(rid),
  };

  /** What happened meanwhile is in the answer. */
  private _onWsContented(): void {
    this.watch.wait();
    if (this.roomID !== 0) this.sendEnterRoom(this.roomID);
  }
  /** A room that the service has lost is refused then. */
  private askAgain(): void {
    const isConnected = NetHelper.Instance.getConnectState() === SocketState.OPEN;
    if (!isConnected || this.roomID === 0 || this.isOver) return;
    this.sendEnterRoom(this.roomID);
  }
}
