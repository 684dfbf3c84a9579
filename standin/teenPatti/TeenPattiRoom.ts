import * as v from 'valibot';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { MATCH, PLAYS, WAIT, WATCHES } from '#src/Game/client/global/rounds';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import { GameRoom, type Requests } from '../GameRoom';
import { balancesOf, inPaise, type Player, type Thousandths } from '../players';
import type { Commands, Game } from '../rooms';
import { type Fields, number } from '../wire';
import type { World } from '../world';
import { HAND } from './cards';
import { Deal } from './Deal';
import {
  bootOf,
  CHAIRS,
  clear,
  currentOf,
  newSeat,
  newTable,
  present,
  purseOf,
  type Seat,
  type Table,
} from './table';
import { roomOf, seatsOf, turnOf } from './views';

/** How long the breaks last, in seconds. */
const TIMES = { first: 5, next: 9, arrival: 1.2 };
/** Computers fill the table up to this number of players. */
const COMPANY = 4;
/** Players who can't pay this many boots have to go. */
const LEAST = 3;
const IS_POOR = 2;

const Hand = v.object({ to: v.number(), hand: v.pipe(v.array(v.number()), v.length(HAND)) });
const Company = v.object({ count: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(5)) });
const Kick = v.object({ to: v.number(), reason: v.number() });
const Dismissal = v.object({ state: v.optional(v.number(), 0) });

/** A table of Teen Patti: who sits there, what they can ask for, and what happens between two deals. */
export class TeenPattiRoom extends GameRoom<Seat, Table> {
  readonly deal: Deal;
  private company = COMPANY;
  /** Reasons for which players have to go after this deal. */
  private readonly kicks = new Map<number, number>();

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    super(world, newTable(id, type), close);
    this.deal = new Deal(
      this.desk,
      (winners, reset_type) => this.settle(winners, reset_type),
      (seat) => this.putOut(seat),
    );
  }

  override holds(player: Player): boolean {
    return this.table.state > MATCH && this.seatOf(player)?.state === PLAYS;
  }

  /** What a player needs to take part in the next deal. */
  override mayCost(player: Player): Thousandths {
    return this.table.state <= MATCH && this.seatOf(player) ? LEAST * bootOf(this.table) : 0;
  }

  protected newSeat(person: Person, player?: Player): Seat {
    return newSeat(this.table, person, player, this.table.state <= MATCH ? PLAYS : WATCHES);
  }

  protected vacate(seat: Seat) {
    const { table } = this;
    if (table.state > MATCH && table.order.includes(seat)) this.deal.leave(seat);
    else table.seats = table.seats.filter((other) => other !== seat);
    if (table.state === MATCH && present(table).length < 2) this.wait();
  }

  protected override leaveNews(viewer: Seat): Fields {
    return { opt_data: turnOf(this.table), user_data: seatsOf(this.table, viewer) };
  }

  // ---- between two deals

  private wait() {
    // whoever has left during the deal makes room
    this.table.seats = present(this.table);
    this.desk.phase(WAIT, TIMES.arrival, () => this.fill());
  }

  /** Seats computers, one after the other. */
  private fill() {
    const { table, desk } = this;
    const isOpen = present(table).length < this.company && table.seats.length < CHAIRS;
    if (isOpen) {
      const person = desk.newcomer();
      desk.announce(person.name, person.vip);
      table.seats.push(this.newSeat(person));
      desk.after(TIMES.arrival, () => this.fill());
    }
    const isComplete = table.state === WAIT && present(table).length > 1;
    if (isComplete) this.countDown(TIMES.first);
    const latest = table.seats.at(-1);
    if (latest && (isOpen || isComplete)) this.tellOfEntry(latest);
  }

  private countDown(seconds: number) {
    this.desk.phase(MATCH, seconds, () => this.beginDeal());
    this.desk.after(TIMES.arrival, () => this.fill());
  }

  private beginDeal() {
    const { table } = this;
    table.seats = present(table);
    if (table.seats.length < 2) {
      this.wait();
      return;
    }
    for (const seat of table.seats) clear(seat);
    this.desk.beginRound();
    // players whose phone has sent something in the break have seen how the last deal ended
    const end = table.deadline - TIMES.next * 1000;
    for (const { player } of table.seats) if (player && player.heard > end) this.desk.hear(player);
    const players = [...table.seats].sort((a, b) => a.chair - b.chair);
    const dealer = table.order.at(-1)?.chair ?? -1;
    const next = players.findIndex(({ chair }) => chair > dealer) + 1;
    this.deal.begin([...players.slice(next), ...players.slice(0, next)]);
  }

  private settle(winners: readonly Seat[], reset_type: number) {
    const { table, desk } = this;
    const shares = split(table.pot, winners);
    for (const [seat, share] of shares) seat.purse += share;
    desk.pay(shares);
    for (const seat of present(table))
      if (purseOf(table, seat) < LEAST * bootOf(table)) this.kicks.set(seat.uid, IS_POOR);
    this.countDown(TIMES.next);
    desk.tell('reset_room', (viewer) => ({
      ...this.leaveNews(viewer),
      kick_data: Object.fromEntries(this.kicks),
      bonus: Object.fromEntries(shares.map(([{ uid }, share]) => [uid, share / 1000])),
      hand_card: Object.fromEntries(
        table.order.filter((seat) => seat.isShown || seat === viewer).map(({ uid, hand }) => [uid, hand]),
      ),
      reset_type,
      currency_data: viewer.player && balancesOf(viewer.player),
    }));
    for (const seat of present(table)) if (this.kicks.has(seat.uid)) this.remove(seat);
    this.kicks.clear();
  }

  /** Removes a player who has been told already, or a computer. */
  private remove(seat: Seat) {
    if (seat.player) this.leave(seat.player);
    else this.table.seats = this.table.seats.filter((other) => other !== seat);
  }

  private putOut(seat: Seat) {
    const lose_fee = seat.stakes.reduce((sum, stake) => sum + stake, 0) / 1000;
    this.desk.tell('leave_single', { uid: seat.uid, time_out: true, lose_fee }, [seat]);
    this.remove(seat);
  }

  private tellOfEntry({ uid }: Seat) {
    const { table, desk } = this;
    desk.tell('enter_room', (viewer) => ({
      uid,
      room_data: roomOf(table),
      user_data: seatsOf(table, viewer),
      currency_data: viewer.player && balancesOf(viewer.player),
    }));
  }

  // ---- what players ask for

  protected readonly requests: Requests<Seat> = {
    enter_room: (seat) => {
      this.deal.catchUp(seat);
      if (this.table.state === WAIT) this.wait();
      this.tellOfEntry(seat);
    },
    card_confirm: (seat) => this.deal.confirm(seat),
    see_card: (seat) => this.deal.see(seat),
    wager: (seat, { fee }) => this.deal.wager(seat, Math.round(number(fee) * 1000)),
    drop: (seat) => this.deal.drop(seat),
    initiate_compare: (seat) => this.deal.compare(seat),
    confirm_compare: (seat, { result }) => this.deal.answer(seat, result === true),

    recharge_room_amount: (seat) =>
      this.desk.tell(
        'recharge_room_amount',
        { room_id: this.id, recharge_amount: this.deal.amountFor(seat) },
        [seat],
      ),
    initiate_recharge: (seat) => this.deal.deposit(seat),
    finish_recharge: (seat) => this.deal.endDeposit(seat),
    query_recharge_status: (seat) => {
      this.deal.catchUp(seat);
      const is_recharging = this.table.deposit?.seat === seat;
      this.desk.tell('query_recharge_status', { uid: seat.uid, is_recharging }, [seat]);
    },
  };

  credited(player: Player) {
    const seat = this.seatOf(player);
    if (seat) this.deal.paid(seat);
  }
  uncredited(player: Player) {
    const seat = this.seatOf(player);
    if (seat) this.deal.endDeposit(seat);
  }

  override readonly commands: Commands = {
    /** Sets a player's hand in the next deal. */
    deal: (order) => {
      const { to, hand } = v.parse(Hand, order);
      this.deal.wanted.set(to, hand);
    },
    /** Brings the table to this many players, as far as adding and removing computers can. */
    company: (order) => {
      this.company = v.parse(Company, order).count;
      if (currentOf(this.table) && this.table.state > MATCH) return;
      while (present(this.table).length > this.company) {
        const computer = present(this.table).find(({ player }) => !player);
        if (!computer) return;
        this.remove(computer);
      }
    },
    /** Makes the player go after this deal; reason 6 offers a withdrawal. */
    kick: (order) => {
      const { to, reason } = v.parse(Kick, order);
      this.kicks.set(to, reason);
    },
    /** Closes the table; state 4 tells the players that their money isn't enough. */
    dismiss: (order) => {
      this.desk.tell('dismiss_room', { state: v.parse(Dismissal, order).state });
      this.close();
    },
  };
}

/** In whole paise; what doesn't divide goes to the first. */
function split(pot: Thousandths, winners: readonly Seat[]): (readonly [Seat, Thousandths])[] {
  const share = inPaise(pot / winners.length);
  const rest = pot - share * winners.length;
  return winners.map((seat, at) => [seat, at === 0 ? share + rest : share]);
}

export const teenPatti: Game = {
  classes: [PlayType.TP_3PATTI, PlayType.TP_JOKER],
  entryOf: ({ base, rate }) => base * rate * 1000,
  open: (world, id, type, close) => new TeenPattiRoom(world, id, type, close),
};
