import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { HAS_LEFT } from '#src/Game/client/global/rounds';
import type { RoomType } from './catalogue';
import type { Person } from './company';
import { frameOf, isAnnounced, vipLevelOf } from './console/vip';
import { Desk, type Seat, type Table } from './Desk';
import type { Player, Thousandths } from './players';
import type { Commands, Room } from './rooms';
import { type Fields, number } from './wire';
import { lookUp, Refusal, type World } from './world';

/** The phone sends this by itself at the beginning of each turn, even while nobody looks at it. */
const ASKED_UNSEEN = 'recharge_room_amount';

export type Requests<S> = Readonly<Record<string, (seat: S, data: Fields) => void>>;

/**
 * What the rooms of all games share: their members and requests. Each game extends this class in a folder of
 * its own and is listed in `rooms.ts`; `GameRoom.test.ts` has the smallest example.
 */
export abstract class GameRoom<S extends Seat, T extends Table<S> = Table<S>> implements Room {
  /** Handlers by the name of the request; they answer with messages through the desk. */
  protected abstract readonly requests: Requests<S>;
  readonly commands: Commands = {};
  protected readonly desk: Desk<S, T>;

  constructor(
    world: World,
    readonly table: T,
    close: () => void,
  ) {
    this.desk = new Desk(table, world, () => {
      this.payUp();
      close();
    });
  }

  get id(): number {
    return this.table.id;
  }
  get type(): RoomType {
    return this.table.type;
  }

  /** Makes a seat for a player, or for a computer if there is no `player`. */
  protected abstract newSeat(person: Person, player?: Player): S;
  /** Removes the seat of a player who leaves, or marks it as left: the player hears no more of the room. */
  protected abstract vacate(seat: S): void;
  /** Whether a player who has left has won the running round: the room then stays open until it is over. */
  protected get owes(): boolean {
    return false;
  }
  /** Settles the running round as the room closes: players get their money back, unless somebody has won. */
  protected payUp() {
    if (!this.desk.isWon) this.desk.refund(this.desk.viewers);
  }
  /** What the others are told when a player leaves, besides the `uid`. */
  protected leaveNews(_viewer: S): Fields {
    return {};
  }

  isOpenTo(player: Player): boolean {
    const { seats, type } = this.table;
    return seats.length < type.max && seats.every((seat) => seat.player !== player);
  }

  sit(player: Player) {
    const { uid, name, headUrl } = player;
    if (isAnnounced(player)) this.desk.announce(name, vipLevelOf(player));
    this.table.seats.push(this.newSeat({ uid, name, headUrl, sex: 1, vip: frameOf(player) }, player));
  }

  holds(_player: Player, _wanted?: RoomType): boolean {
    return false;
  }

  /** 0 unless a game overrides it: where players pay beforehand, nothing more can be taken. */
  mayCost(_player: Player): Thousandths {
    return 0;
  }

  leave(player: Player) {
    const seat = this.seatOf(player);
    if (!seat) return;
    this.vacate(seat);
    this.desk.release(seat);
    if (this.owes || !this.desk.closeWhenDeserted())
      this.desk.tell('leave', (viewer) => ({ uid: seat.uid, ...this.leaveNews(viewer) }));
  }

  request(player: Player, action: string, data: Fields) {
    const seat = this.seatOf(player);
    if (!seat) throw new Refusal(ErrorCode.ROOM_NOT_IN);
    if (action !== ASKED_UNSEEN) this.desk.hear(player);
    const request = lookUp(this.requests, action) ?? lookUp(this.common, action);
    if (!request) throw new Refusal(ErrorCode.FUNC_INVALID);
    request(seat, data);
  }

  hurry() {
    this.desk.hurry();
  }

  close() {
    this.desk.close();
  }

  /** Requests that the rooms of all games answer. */
  private readonly common: Requests<S> = {
    leave: (seat, { is_deduct }) => {
      // the player expects to leave for free, but would lose money: refuse
      if (is_deduct === false && seat.player && this.holds(seat.player))
        throw new Refusal(ErrorCode.NOT_ALLOW_LEAVE);
      this.sendAway(seat);
    },
    send_expression: ({ uid }, { receive_uid, expression_index }) =>
      this.desk.tell('send_expression', {
        send_uid: uid,
        receive_uid: number(receive_uid),
        expression_index: number(expression_index),
        r: this.id,
      }),
  };

  protected sendAway(seat: S) {
    if (seat.player) this.leave(seat.player);
    this.desk.tell('leave_single', { uid: seat.uid }, [seat]);
  }

  protected seatOf(player: Player): S | undefined {
    return this.table.seats.find((seat) => seat.player === player && seat.state !== HAS_LEFT);
  }
}
