import * as v from 'valibot';
import { DEAL, OVER, PLAYS, TOSS, WATCHES, WON } from '#src/Game/client/global/rounds';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import { GameRoom, type Requests } from '../GameRoom';
import { balancesOf, type Player, type Thousandths } from '../players';
import type { Commands, Game } from '../rooms';
import { type Fields, number } from '../wire';
import type { World } from '../world';
import { Breaks } from './Breaks';
import { entryOf, rules } from './games';
import { costOfDrop } from './moves';
import { Play } from './Play';
import { contenders, isPlaying, newSeat, newTable, remaining, type Seat, type Table } from './table';
import { handOf, newsOf, scoreBoardOf, seatsOf, turnOf } from './views';

/** A running table of rummy: who sits there, and what they can ask for. */
export class RummyRoom extends GameRoom<Seat, Table> {
  readonly play: Play;
  readonly breaks: Breaks;

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    const found = rules.get(type.cls);
    if (!found) throw new Error(`${type.name} is no rummy`);
    super(world, newTable(id, type, found.handSize, found.isTournament ? 1 : 0), close);
    this.play = new Play(this.desk, found, (winner) => this.breaks.endRound(winner));
    this.breaks = new Breaks(this.desk, found, this.play);
  }

  override isOpenTo(player: Player): boolean {
    return this.breaks.isOpen && super.isOpenTo(player);
  }

  override holds(player: Player): boolean {
    const seat = this.seatOf(player);
    if (!seat || this.table.state === OVER) return false;
    const isInRound = isPlaying(this.table) && contenders(this.table).includes(seat);
    if (isInRound && costOfDrop(this.table, seat) > 0) return true;
    return !this.breaks.isOpen && remaining(this.table).includes(seat);
  }

  /** Once a tournament has begun, it can cost nothing more: everybody has paid the entry. */
  override mayCost(player: Player): Thousandths {
    const { table, type, breaks } = this;
    const seat = this.seatOf(player);
    const players = isPlaying(table) ? contenders(table) : remaining(table);
    return breaks.isOpen && seat && players.includes(seat) ? entryOf(type) : 0;
  }

  protected newSeat(person: Person, player?: Player): Seat {
    return newSeat(person, player, isPlaying(this.table) ? WATCHES : PLAYS);
  }

  protected vacate(seat: Seat) {
    const { table } = this;
    if (isPlaying(table) && table.order.includes(seat)) this.play.leave(seat);
    else this.breaks.leave(seat);
  }

  protected override get owes(): boolean {
    const hasWon = ({ player, result }: Seat) => player !== undefined && result === WON;
    return isPlaying(this.table) && this.table.order.some(hasWon);
  }

  protected override leaveNews(): Fields {
    return { opt_data: turnOf(this.table), user_data: seatsOf(this.table) };
  }

  protected readonly requests: Requests<Seat> = {
    enter_room: (seat) => this.enter(seat),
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
  };

  override readonly commands: Commands = {
    /** Sets the next deal: a player's hand, the wild card, and the cards that will be drawn. */
    deal: (order) => {
      const { to, hand, closed, cut } = v.parse(Deal, order);
      this.play.wanted = { hands: new Map([[to, hand]]), closed, cut };
    },
    /** Sets a player's points or chips in a tournament. */
    total: (order) => {
      const { to, total } = v.parse(Total, order);
      for (const seat of this.table.seats) if (seat.uid === to) seat.total = total;
    },
  };

  /** Shows the table, also after a reload or a cut connection: cards that were flying have arrived then. */
  private enter(seat: Seat) {
    const { table, desk } = this;
    this.breaks.welcome();
    desk.tell('enter_room', (viewer) => ({
      uid: seat.uid,
      ...newsOf(table),
      user_card_data: handOf(table, viewer),
      split_data: this.breaks.split.rows,
      currency_data: viewer.player && balancesOf(viewer.player),
    }));
    this.play.confirm(seat);
  }
}

const Cards = v.optional(v.array(v.number()), []);
const Deal = v.object({ to: v.number(), hand: Cards, closed: Cards, cut: v.optional(v.number(), 0) });
const Total = v.object({ to: v.number(), total: v.number() });

export const rummy: Game = {
  classes: [...rules.keys()],
  entryOf,
  open: (world, id, type, close) => new RummyRoom(world, id, type, close),
};
