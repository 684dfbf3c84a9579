import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { DEAL, HAS_LEFT, OVER, PLAYS, SPLIT, TOSS, WATCHES } from '#src/Game/client/global/rounds';
import type { RoomType } from '../catalogue';
import type { Player } from '../players';
import type { Game, Room } from '../rooms';
import { type Fields, number } from '../wire';
import { lookUp, Refusal, type World } from '../world';
import { Breaks } from './Breaks';
import { Desk } from './Desk';
import { entryOf, rules } from './games';
import { Play } from './Play';
import { contenders, isPlaying, newSeat, newTable, remaining, type Seat, type Table } from './table';
import { balancesOf, handOf, newsOf, scoreBoardOf, seatsOf, turnOf } from './views';

type Request = (seat: Seat, data: Fields) => void;

/** A running table of rummy: who sits there, and what they can ask for. */
export class RummyRoom implements Room {
  readonly table: Table;
  readonly play: Play;
  readonly breaks: Breaks;
  private readonly desk: Desk;

  constructor(
    world: World,
    readonly id: number,
    readonly type: RoomType,
    close: () => void,
  ) {
    const found = rules.get(type.cls);
    if (!found) throw new Error(`${type.name} is no rummy`);
    this.table = newTable(id, type, found.handSize, found.isTournament ? 1 : 0);
    this.desk = new Desk(this.table, world, close);
    this.play = new Play(this.desk, found, (winner) => this.breaks.endRound(winner));
    this.breaks = new Breaks(this.desk, found, this.play);
  }

  /** Brings the running phase's deadline at once. */
  hurry() {
    this.desk.hurry();
  }

  isOpenTo(player: Player): boolean {
    const { seats } = this.table;
    return (
      this.breaks.isOpen && seats.length < this.type.max && seats.every((seat) => seat.player !== player)
    );
  }

  sit(player: Player) {
    const { uid, name, headUrl } = player;
    const state = isPlaying(this.table) ? WATCHES : PLAYS;
    this.table.seats.push(newSeat({ uid, name, headUrl, sex: 1 }, player, state));
  }

  holds(player: Player): boolean {
    const seat = this.seatOf(player);
    if (!seat || this.table.state === OVER) return false;
    const isInRound = isPlaying(this.table) && contenders(this.table).includes(seat);
    return isInRound || (!this.breaks.isOpen && remaining(this.table).includes(seat));
  }

  leave(player: Player) {
    const { table, desk } = this;
    const seat = this.seatOf(player);
    if (!seat) return;
    desk.release(seat);
    if (isPlaying(table) && table.order.includes(seat)) this.play.leave(seat);
    else this.breaks.leave(seat);
    if (desk.closeWhenDeserted()) return;
    desk.tell('leave', { uid: seat.uid, opt_data: turnOf(table), user_data: seatsOf(table) });
  }

  request(player: Player, action: string, data: Fields) {
    const seat = this.seatOf(player);
    if (!seat) throw new Refusal(ErrorCode.ROOM_NOT_IN);
    const request = lookUp(this.requests, action);
    if (!request) throw new Refusal(ErrorCode.FUNC_INVALID);
    request(seat, data);
  }

  private readonly requests: Readonly<Record<string, Request>> = {
    enter_room: (seat) => this.enter(seat),
    leave: (seat) => {
      if (seat.player) this.leave(seat.player);
      this.desk.tell('leave_single', { uid: seat.uid }, [seat]);
    },
    order_confirm: (seat) => {
      this.desk.tell('order_confirm', {}, [seat]);
      if (this.table.state === TOSS) this.play.confirm(seat);
    },
    card_confirm: (seat, { dc }) => {
      this.play.layOut(seat, dc);
      this.desk.tell('card_confirm', {}, [seat]);
      if (seat.player?.autoSort) this.play.sort(seat);
      if (this.table.state === DEAL) this.play.confirm(seat);
    },
    sync_card: (seat, { sync_card }) => {
      this.play.layOut(seat, sync_card);
      this.desk.tell('sync_card', {}, [seat]);
    },
    autosort: (seat) => this.play.sort(seat),
    autosort_switch: (seat, { s }) => {
      const isOn = number(s) === 1;
      if (seat.player) seat.player.autoSort = isOn;
      this.desk.tell('autosort_switch', { switch: number(s) }, [seat]);
      if (isOn && seat.hand.length > 0) this.play.sort(seat);
    },
    autoplay: (seat) => this.play.comeBack(seat),

    draw: (seat, { dt }) => this.play.draw(seat, number(dt) === 1),
    discard: (seat, { c, dc }) => this.play.discard(seat, number(c), dc),
    finish: (seat, { c, dc }) => this.play.finish(seat, number(c), dc),
    declear: (seat, { dc }) => this.play.declare(seat, dc),
    drop: (seat) => this.play.drop(seat),

    ready: (seat) => this.breaks.ready(seat),
    rejoin: (seat) => this.breaks.rejoin(seat),
    initiate_split: (seat) => this.breaks.split.ask(seat),
    split: (seat, { s }) => this.breaks.split.vote(seat, number(s) === 1),
    score_window: (seat) =>
      this.desk.tell('score_window', { score_window: scoreBoardOf(this.table) }, [seat]),
    send_expression: ({ uid }, { receive_uid, expression_index, r }) =>
      this.desk.tell('send_expression', { send_uid: uid, receive_uid, expression_index, r }),
  };

  /** Also after a reload or a cut connection; the cards that were flying have then arrived. */
  private enter(seat: Seat) {
    const { table, desk } = this;
    this.breaks.welcome();
    desk.tell('enter_room', (viewer) => ({
      uid: seat.uid,
      ...newsOf(table),
      user_card_data: handOf(table, viewer),
      split_data: table.state === SPLIT ? this.breaks.split.rows : {},
      currency_data: viewer.player && balancesOf(viewer.player),
    }));
    this.play.confirm(seat);
  }

  private seatOf(player: Player): Seat | undefined {
    return this.table.seats.find((seat) => seat.player === player && seat.state !== HAS_LEFT);
  }
}

export const rummy: Game = {
  classes: [...rules.keys()],
  entryOf,
  open: (world, id, type, close) => new RummyRoom(world, id, type, close),
};
