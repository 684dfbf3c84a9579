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

/** At the beginning of a turn the phone asks by itself, also while nobody looks at it. */
const ASKED_UNSEEN = 'recharge_room_amount';

export type Requests<S> = Readonly<Record<string, (seat: S, data: Fields) => void>>;

/**
 * A room of any game, with its members and what they ask for. A game extends it in a folder of its own, and stands in
 * the list of `rooms.ts`; `GameRoom.test.ts` has the smallest one.
 */
export abstract class GameRoom<S extends Seat, T extends Table<S> = Table<S>> implements Room {
  /** By action; the answers go out as messages of the desk. */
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

  /** A place for a player, or for a computer without one. */
  protected abstract newSeat(person: Person, player?: Player): S;
  /** A seat is given up; the player hears nothing more of the room. */
  protected abstract vacate(seat: S): void;
  /** Somebody who has gone has won the running round, which is therefore played to its end. */
  protected get owes(): boolean {
    return false;
  }
  /** The room closes: what its running round owes is paid, or given back if nobody has won it. */
  protected payUp() {
    if (!this.desk.isWon) this.desk.refund(this.desk.viewers);
  }
  /** What the others are told then, beside the `uid`. */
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

  /** Nothing where one pays before. */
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

  /** Asked for in the rooms of all games. */
  private readonly common: Requests<S> = {
    leave: (seat, { is_deduct }) => {
      // who doesn't expect to pay for it stays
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
