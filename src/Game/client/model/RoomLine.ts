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

/** One thing that a message does. If the message lacks the data for it, nothing changes. */
export type Step<Model> = (model: Model, data: Sent) => void;

/** What each of a room's messages does, by name: most refresh the model, and then tell the views. */
export type Messages<Model> = Readonly<Record<string, Row<Model>>>;
export type Row<Model> = Steps<Model> | TestedSteps<Model>;
type Steps<Model> = readonly Step<Model>[];
export type Test = (data: Sent) => boolean;

/** For a message whose `rid` doesn't tell whether it is for this room. */
interface TestedSteps<Model> {
  readonly steps: Steps<Model>;
  /** The field that holds the room's id. */
  readonly room?: string;
  readonly counts?: Test;
}

/** A step that tells the views. */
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

/** How long to wait for the answer to a request to leave before it may be sent again. */
const PATIENCE: Milliseconds = 3000;

/** The open line of a table. Only one may be open, since all tables use the same names for their messages. */
let open: { destory(): void } | undefined;

/**
 * A room's line to the game service. A game adds its model, its table of messages and its requests.
 *
 * Messages of other rooms are ignored. Three messages are tested differently, unless their row says how:
 * - a switch may lead to any room of the same class of play;
 * - `leave_single` also counts when the player is in no room any more;
 * - a pushed balance counts only if it is for another room: this room's own messages carry its balance.
 */
export abstract class RoomLine<Model> {
  /** Read anew for each message, as a new model may have replaced it. */
  protected abstract readonly model: Model;
  protected abstract readonly messages: Messages<Model>;
  protected readonly field: RoomField = 'roomID';
  /** The class of play. Without one, a switch may lead to a room of any class. */
  readonly cls: PlayType | undefined;
  /** The room lies over the tables: this line stays open when a table's line opens. */
  protected readonly isOverTables: boolean = false;

  private readonly exit = new MoveGate(PATIENCE);
  private readonly watch = new PhaseWatch(() => this.askAgain());
  /** Unanswered actions, the oldest first. Refused ones stay in, since a refusal doesn't name its action. */
  protected unanswered: string[] = [];
  private handlers: readonly (readonly [name: string, handler: BusHandler])[] | undefined;

  /** The results are shown, and nothing more has to come. */
  protected get isOver(): boolean {
    return false;
  }

  /** Opens the line, and closes that of the table before. May be called again while open. */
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
  /** Whether to ask to leave: only if there is a room, and no earlier request still waits for its answer. */
  protected passExit(rid = this.roomID): boolean {
    if (!this.isOverTables) LobbyModel.Instance.giveUpSwitch();
    return rid !== 0 && this.exit.pass(rid);
  }

  /** Sends a request about this room, unless `data` names another. */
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

  /**
   * An answer's name begins with that of its request: `declear` is answered by `declear` or `declear_fail`.
   * `enter_room` also answers all that was sent before it.
   */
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

  /** Enters the room again after a reconnect: the answer tells what has happened meanwhile. */
  private _onWsContented(): void {
    this.watch.wait();
    if (this.roomID !== 0) this.sendEnterRoom(this.roomID);
  }
  /** Enters the room again. If the service has lost it, it refuses, and the player leaves the table. */
  private askAgain(): void {
    const isConnected = NetHelper.Instance.getConnectState() === SocketState.OPEN;
    if (!isConnected || this.roomID === 0 || this.isOver) return;
    this.sendEnterRoom(this.roomID);
  }
}
