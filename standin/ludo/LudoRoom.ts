import * as v from 'valibot';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { HAS_DROPPED, HAS_LEFT, MATCH, OVER, PLAYS, TURNS, WAIT } from '#src/Game/client/global/rounds';
import { courseOf, GOAL, pieces, type Tokens, YARD } from '#src/Game/Ludo/moves';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import { GameRoom, type Requests } from '../GameRoom';
import { balanceOf, type Player, type Thousandths } from '../players';
import type { Commands, Game } from '../rooms';
import { type Fields, number } from '../wire';
import type { World } from '../world';
import { Play } from './Play';
import { contenders, places, type Seat, Step, type Table } from './table';
import { snapshotOf } from './views';

/** In seconds. */
const TIMES = { arrival: 1.2, countdown: 4, result: 20, shown: 1 };
/** How likely a computer is to leave between two games. */
const CHANCE_TO_LEAVE = 0.25;

/** A running Ludo table: who sits there, and what comes between the games. */
export class LudoRoom extends GameRoom<Seat, Table> {
  readonly play: Play;
  /** The results of the last game. */
  private ranking: readonly Fields[] = [];

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    const game = { current: undefined, step: Step.OPENING, point: 0 };
    super(world, { id, type, seats: [], state: WAIT, deadline: 0, ...game }, close);
    this.play = new Play(this.desk, (winner) => this.end(winner));
    this.wait();
  }

  // ---- before a game

  /** Computers come one after the other until the table is full. */
  private wait() {
    const { table, desk } = this;
    Object.assign(table, { current: undefined, step: Step.OPENING, point: 0 });
    desk.phase(WAIT, TIMES.arrival * (0.5 + desk.world.random()), () => {
      if (table.seats.length === table.type.max) return this.countDown();
      const seat = this.newSeat(desk.newcomer());
      table.seats.push(seat);
      this.wait();
      this.show(seat);
    });
  }

  private countDown() {
    const { table, desk } = this;
    for (const seat of table.seats) seat.tokens = this.start;
    desk.phase(MATCH, TIMES.countdown, () => {
      desk.beginRound();
      desk.pay(table.seats.map((seat) => [seat, -this.stake]));
      this.play.begin();
    });
    desk.tell('start_room_tips', { cls: table.type.cls });
  }

  private get start(): Tokens {
    return courseOf(this.table.type.cls).start;
  }

  /** Shows the table to the player, or to everybody while it waits for more players. */
  private show(seat: Seat, to = this.table.state === WAIT ? this.desk.viewers : [seat]) {
    this.desk.tell('enter_room', { uid: seat.uid, ...snapshotOf(this.table) }, to);
  }

  // ---- after a game

  private end(winner: Seat) {
    const { table, desk } = this;
    const { prize } = this;
    desk.phase(OVER, TIMES.result, () => this.clear());
    desk.pay([[winner, prize]]);
    const rank = [...table.seats].sort((a, b) => rankOf(b, winner) - rankOf(a, winner));
    this.ranking = rank.map((seat) => ({
      name: seat.name,
      res: seat === winner ? 1 : 0,
      tscore: (seat === winner ? prize - this.stake : this.stake) / 1000,
      vip_discount_amount: 0,
    }));
    desk.tell('rank', { rank_info: this.ranking });
    const poor = desk.viewers.filter(({ player }) => player && !canStay(player, table.type));
    desk.after(TIMES.shown, () => desk.tell('need_recharge', {}, poor));
    for (const seat of table.seats) seat.isReady = !seat.player;
  }

  private ready(seat: Seat) {
    seat.isReady = true;
    this.desk.tell('ready', { uid: seat.uid });
    const isOver = this.table.state === OVER && !this.play.winner;
    if (isOver && this.desk.viewers.every(({ isReady }) => isReady)) this.clear();
  }

  /** Prepares the next game. Players who haven't asked for it, or can't pay for it, are sent away. */
  private clear() {
    const { table, desk } = this;
    const absent = desk.viewers.filter(
      ({ isReady, player }) => !isReady || !player || !canStay(player, table.type),
    );
    const stays = ({ player, state }: Seat) =>
      player ? state !== HAS_LEFT : desk.world.random() >= CHANCE_TO_LEAVE;
    table.seats = table.seats.filter(stays);
    for (const seat of table.seats) Object.assign(seat, { state: PLAYS, tokens: this.start });
    this.wait();
    for (const seat of absent) this.sendAway(seat);
    for (const seat of desk.viewers) this.show(seat, [seat]);
  }

  // ---- members

  override sit(player: Player) {
    const others = this.desk.viewers;
    super.sit(player);
    const seat = this.seatOf(player);
    if (seat) this.show(seat, others);
  }

  override isOpenTo(player: Player): boolean {
    return this.table.state === WAIT && super.isOpenTo(player);
  }
  override holds(player: Player): boolean {
    const seat = this.seatOf(player);
    return this.table.state === TURNS && seat !== undefined && contenders(this.table).includes(seat);
  }

  protected newSeat(person: Person, player?: Player): Seat {
    const place = places(this.table).indexOf(undefined);
    const purse = Math.round(this.desk.world.random() * 9_000 + 500) * 1000;
    return { ...person, player, state: PLAYS, place, tokens: this.start, isReady: true, purse };
  }

  /** During a game the place stays taken, but its tokens are gone. */
  protected vacate(seat: Seat) {
    const { table } = this;
    if (table.state === TURNS) this.play.giveUp(seat);
    seat.state = HAS_LEFT;
    if (table.state === TURNS || table.state === OVER) return;
    table.seats = table.seats.filter((other) => other !== seat);
    if (table.state === MATCH) this.wait();
    this.show(seat);
  }

  /** Pays the winner if the room closes while the winning token is still on its way home. */
  protected override payUp() {
    const { winner } = this.play;
    if (winner) this.desk.pay([[winner, this.prize]]);
    else super.payUp();
  }

  override mayCost(player: Player): Thousandths {
    const { state } = this.table;
    return (state === WAIT || state === MATCH) && this.seatOf(player) ? this.stake : 0;
  }

  /** Shows the table, and the results after a game. Also called after a reload or a cut connection. */
  private enter(seat: Seat) {
    this.show(seat);
    if (this.table.state !== OVER || seat.isReady) return;
    this.desk.after(TIMES.shown, () => this.desk.tell('rank', { rank_info: this.ranking }, [seat]));
  }

  protected readonly requests: Requests<Seat> = {
    enter_room: (seat) => this.enter(seat),
    draw: (seat) => this.play.roll(seat),
    discard: (seat, { piece_name }) =>
      this.play.move(
        seat,
        pieces.find((piece) => piece === piece_name),
      ),
    chess_jump_finish: (seat, { u }) => {
      this.desk.tell('chess_jump_finish', {}, [seat]);
      this.play.report(number(u));
    },
    drop: (seat) => this.play.giveUp(seat),
    autoplay: (seat) => this.play.comeBack(seat),
    ready: (seat) => this.ready(seat),
  };

  override readonly commands: Commands = {
    /** Sets the next rolls, whoever makes them. */
    rolls: (order) => {
      this.play.wanted = v.parse(Rolls, order).points;
    },
    /** Puts a player's tokens on cells of their way. */
    place: (order) => {
      const { uid, tokens } = v.parse(Place, order);
      const seat = this.table.seats.find((other) => other.uid === uid);
      if (seat) seat.tokens = { ...seat.tokens, ...tokens };
      for (const viewer of this.desk.viewers) this.show(viewer, [viewer]);
    },
  };

  /** What each player pays to take part. */
  private get stake(): Thousandths {
    return this.table.type.base * 1000;
  }
  private get prize(): Thousandths {
    return this.stake * this.table.seats.length;
  }
}

const Rolls = v.object({ points: v.array(v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(6))) });
const Index = v.pipe(v.number(), v.integer(), v.minValue(YARD), v.maxValue(GOAL));
const Place = v.object({ uid: v.number(), tokens: v.record(v.picklist(pieces), Index) });

/** Highest for the winner, then for those who have come farthest; lowest for those who gave up. */
function rankOf(seat: Seat, winner: Seat): number {
  if (seat === winner) return Number.POSITIVE_INFINITY;
  const hasGone = seat.state === HAS_DROPPED || seat.state === HAS_LEFT;
  return hasGone ? -1 : pieces.reduce((sum, piece) => sum + seat.tokens[piece], 0);
}

const entryOf = ({ base, rate }: RoomType): Thousandths => base * rate * 1000;
const canStay = (player: Player, type: RoomType) => balanceOf(player, type.currency) >= entryOf(type);

export const ludo: Game = {
  classes: [PlayType.LUDO_GAME, PlayType.LUDO_GAME_FAST],
  entryOf,
  open: (world, id, type, close) => new LudoRoom(world, id, type, close),
};
