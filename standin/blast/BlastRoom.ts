import * as v from 'valibot';
import { HAS_BET, HAS_LEFT, RoundState } from '#src/Game/Composite/BlastSpace/Common/BlastStruct';
import { rateAt, timeOf } from '#src/Game/Composite/BlastSpace/Common/curve';
import { ErrorCode, PlayType, UserState } from '#src/Game/client/global/enum/game/Game';
import { someChip } from '../betting/crowd';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import type { Seat } from '../Desk';
import { GameRoom, type Requests } from '../GameRoom';
import { balanceNews, balanceOf, inPaise, type Player, perPlayer, type Thousandths } from '../players';
import type { Commands, Game } from '../rooms';
import { type Fields, number, pageFrom } from '../wire';
import { Refusal, type World } from '../world';

interface Flyer extends Seat {
  /** Whether "Auto run" is on: the player then leaves at `multiple` without a tap. */
  auto: boolean;
  /** The bet in the running round; 0 is none. */
  bet: Thousandths;
  /** Where the player wants to leave, or has left. */
  multiple: number;
  hasLeft: boolean;
  win: Thousandths;
  /** A computer's money. */
  purse: Thousandths;
}

/** How long the steps of a round last, in seconds. */
const TIMES = { settling: 1, dealing: 0.5, betting: 10, crashed: 3 };
/** How far the players' reports may be off the room's clock, in seconds. */
const PATIENCE = 0.5;
const [BEFORE_BETS, AFTER_ROUND] = [0, 1];

const COMPUTERS = 14;
/** In units. */
const gears = [200, 500, 1000, 2000];
const bounds = { min: 5, max: 2000 };

const LONGEST_HISTORY = 100;
const HIGHEST = 1000;

const toRate = (multiple: unknown): number => Math.max(1, Math.round(number(multiple) * 100) / 100);

/** The bets of each player, oldest first. */
const recordsOf = perPlayer((): Fields[] => []);

const Wanted = v.object({ at: v.pipe(v.number(), v.minValue(1), v.maxValue(HIGHEST)) });

/** A rocket flies until it explodes. Whoever leaves before that wins the bet times the multiple reached. */
export class BlastRoom extends GameRoom<Flyer> {
  private readonly history: Fields[];
  private round = 4000;
  /** The multiple at which the flight ends. */
  private crash = 1;
  private wanted: number | undefined;
  /** When the rocket took off, in milliseconds since 1970. */
  private launch = 0;

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    super(world, { id, type, seats: [], state: BEFORE_BETS, deadline: 0 }, close);
    for (let n = 0; n < COMPUTERS; n++) this.table.seats.push(this.newSeat(this.desk.newcomer()));
    this.history = Array.from({ length: 60 }, (_, index) => this.pastFlight(this.round - 59 + index));
    this.deal();
  }

  // ---- the round

  private deal() {
    this.round++;
    this.desk.beginRound();
    for (const seat of this.table.seats) Object.assign(seat, { bet: 0, multiple: 0, hasLeft: false, win: 0 });
    this.desk.phase(BEFORE_BETS, TIMES.dealing, () => this.openBets());
    this.desk.tell('deal', (viewer) => ({ room_data: this.room, user_data: this.playerOf(viewer) }));
  }

  private openBets() {
    this.desk.phase(RoundState.BETTING, TIMES.betting, () => this.takeOff());
    this.desk.tell('start_bet', { room_data: this.room });
    // other rooms may have changed the balance
    this.desk.tell('send_available_balance', ({ player }) => (player ? balanceNews(player, this.id) : {}));
    this.desk.every(0.5, () => this.computersBet());
  }

  private takeOff() {
    this.crash = this.wanted ?? this.draw();
    this.wanted = undefined;
    this.launch = this.desk.world.clock.now();
    this.desk.phase(RoundState.FLYING, this.end + PATIENCE, () => this.explode());
    this.desk.tell('stop_bet', { room_data: this.room });
    this.desk.every(0.5, () => this.leaveInTime(rateAt(this.flown)));
  }

  private explode() {
    const { desk, table } = this;
    this.leaveInTime(this.crash);
    for (const { player, bet, hasLeft, multiple, win } of table.seats) {
      if (player && bet) {
        recordsOf(player).push({
          p: this.round,
          m: hasLeft ? multiple : 0,
          b: bet,
          w: win,
          r: hasLeft ? 1 : 0,
        });
      }
    }
    const row = this.rowOf(this.round, this.crash);
    this.history.push(row);
    if (this.history.length > LONGEST_HISTORY) this.history.shift();
    desk.phase(RoundState.CRASHED, TIMES.crashed, () => this.settle());
    desk.tell('boom', { room_data: this.room, user_data: this.players, declear_data: row });
  }

  private settle() {
    this.desk.phase(AFTER_ROUND, TIMES.settling, () => this.deal());
    this.desk.tell('reset_room', { room_data: this.room, user_data: this.players, kick_data: {} });
  }

  /** A multiple m is reached with chance 0.995 / m. */
  private draw(): number {
    const reached = Math.floor(99.5 / (1 - this.desk.world.random())) / 100;
    return Math.min(HIGHEST, Math.max(1, reached));
  }

  /** Seconds from the launch to the explosion, and until now. */
  private get end(): number {
    return this.crash > 1 ? timeOf(this.crash) : 0;
  }
  private get flown(): number {
    return (this.desk.world.clock.now() - this.launch) / 1000;
  }

  // ---- bets

  private computersBet() {
    const { random } = this.desk.world;
    const betters = this.table.seats.filter(({ player, bet }) => !player && !bet && random() < 0.12);
    for (const seat of betters) {
      const bet = someChip(gears, random) * 1000;
      Object.assign(seat, { bet, multiple: Math.round(110 + 800 * random() ** 2) / 100 });
      seat.purse -= bet;
    }
    if (betters.length > 0) this.desk.tell('bet_batch', { bet_batch_data: this.mapOf(betters) });
  }

  /** Lets out computers and players with "Auto run" whose multiple is reached; their phones may be asleep. */
  private leaveInTime(rate: number) {
    const due = this.table.seats.filter(
      ({ player, auto, bet, hasLeft, multiple }) =>
        (auto || !player) && bet && !hasLeft && multiple <= Math.min(rate, this.crash),
    );
    for (const seat of due) if (seat.player) this.letOut(seat, seat.multiple);
    const leavers = due.filter(({ player }) => !player);
    for (const seat of leavers) this.payOut(seat, seat.multiple);
    if (leavers.length > 0) this.desk.tell('escape_batch', { escape_batch_data: this.mapOf(leavers) });
  }

  /** Runs the task once the flight has come that far: clients' clocks may be a little ahead. */
  private whenFlown(time: number, task: () => void) {
    const early = time - this.flown;
    if (this.table.state !== RoundState.FLYING || early > PATIENCE) return;
    if (early > 0) this.desk.after(early, task);
    else task();
  }

  /** Whether the flight has passed the player's multiple, so that it is too late for "Auto run". */
  private isPast(seat: Flyer): boolean {
    const isFlying = this.table.state === RoundState.FLYING && this.isRiding(seat);
    return isFlying && this.flown > timeOf(seat.multiple) + PATIENCE;
  }

  private letOut(seat: Flyer, rate: number) {
    if (!this.isRiding(seat)) return;
    this.payOut(seat, rate);
    this.desk.tell('escape', { escape_user: this.playerOf(seat) });
  }

  private payOut(seat: Flyer, multiple: number) {
    const win = inPaise(Math.round(seat.bet * multiple));
    Object.assign(seat, { hasLeft: true, multiple, win });
    if (seat.player) this.desk.pay([[seat, win]]);
    else seat.purse += win;
  }

  protected readonly requests: Requests<Flyer> = {
    enter_room: (seat) =>
      this.desk.tell('enter_room', (viewer) =>
        viewer === seat
          ? {
              uid: seat.uid,
              room_data: this.room,
              user_data: this.players,
              declear_history: this.history,
              bet_fee_currency: gears.map((fee) => fee * 1000),
              bet_fee_currency_section: { min: bounds.min * 1000, max: bounds.max * 1000 },
            }
          : { uid: seat.uid, user_data: this.mapOf([seat]) },
      ),

    bet: (seat, { fee, multiple, auto }) => {
      const bet = number(fee);
      // a tap that came too late: the client has been told already
      if (this.table.state !== RoundState.BETTING || seat.bet) return;
      const isOffered = bet % 10 === 0 && bet >= bounds.min * 1000 && bet <= bounds.max * 1000;
      if (!isOffered) throw new Refusal(ErrorCode.DATA_INVALID);
      if (seat.player) this.desk.world.rooms.demand(seat.player, bet);
      Object.assign(seat, { bet, multiple: toRate(multiple), auto: Boolean(auto) });
      this.desk.pay([[seat, -bet]]);
      this.desk.tell('bet', { bet_user: this.playerOf(seat) });
    },

    escape: (seat, { multiple }) => {
      // the multiple that the player saw
      const rate = toRate(multiple);
      if (rate <= this.crash) this.whenFlown(timeOf(rate), () => this.letOut(seat, rate));
    },

    /** Every client reports the end of the flight by its own clock. */
    boom: () => this.whenFlown(this.end, () => this.desk.hurry()),

    autoplay: (seat, { auto }) => {
      seat.auto = Boolean(auto) && !this.isPast(seat);
      this.desk.tell('autoplay', { auto: seat.auto }, [seat]);
    },

    user_record: (seat, { page, count }) => {
      const records = seat.player ? recordsOf(seat.player).toReversed() : [];
      const news = { total: records.length, page_data: pageFrom(records, page, count) };
      this.desk.tell('user_record', news, [seat]);
    },
  };

  override readonly commands: Commands = {
    /** Sets the multiple at which the next flight ends. */
    crash: (order) => {
      this.wanted = v.parse(Wanted, order).at;
    },
  };

  // ---- what players see

  private get room(): Fields {
    const { table, round } = this;
    const lunch_time = this.launch / 1000;
    return {
      rid: table.id,
      rtype: table.type.rtype,
      state: table.state,
      dl: table.deadline / 1000,
      round,
      lunch_time,
      flight_time: lunch_time + round + 2000 * this.end,
    };
  }

  private get players(): Fields {
    return this.mapOf(this.table.seats);
  }
  private mapOf(seats: readonly Flyer[]): Fields {
    return Object.fromEntries(seats.map((seat) => [seat.uid, this.playerOf(seat)]));
  }

  private playerOf(seat: Flyer): Fields {
    const { uid, name, headUrl, sex, auto, bet, multiple, hasLeft, win } = seat;
    return {
      uid,
      name,
      head_url: headUrl,
      sex,
      auto,
      state: bet ? HAS_BET : 0,
      res: hasLeft ? HAS_LEFT : 0,
      total_fee: this.balanceOf(seat),
      bet_record: { multiple, amount: bet },
      win_fee: win,
    };
  }

  private rowOf(round: number, crash: number): Fields {
    const sum = (field: 'bet' | 'win') => this.table.seats.reduce((total, seat) => total + seat[field], 0);
    return { p: round, d: crash, b: sum('bet'), w: sum('win') };
  }

  /** Makes up a flight from before the room opened, for the history. */
  private pastFlight(round: number): Fields {
    const { random } = this.desk.world;
    const d = this.draw();
    const b = 200_000 * (10 + Math.floor(random() * 40));
    return { p: round, d, b, w: Math.floor(b * Math.min(d - 1, 2) * random()) };
  }

  // ---- members

  override holds(player: Player): boolean {
    const seat = this.seatOf(player);
    return seat !== undefined && this.isRiding(seat);
  }
  /** A player whose bet is in the air can't leave, not even for another room. */
  override leave(player: Player) {
    if (this.holds(player)) throw new Refusal(ErrorCode.NOT_ALLOW_LEAVE);
    super.leave(player);
  }
  private isRiding({ bet, hasLeft }: Flyer): boolean {
    const { state } = this.table;
    return bet > 0 && !hasLeft && (state === RoundState.BETTING || state === RoundState.FLYING);
  }

  protected newSeat(person: Person, player?: Player): Flyer {
    const purse = Math.round(this.desk.world.random() * 80_000 + 5_000) * 1000;
    const round = { bet: 0, multiple: 0, hasLeft: false, win: 0 };
    return { ...person, player, state: UserState.ROOM_USER_STATE_PLAY, auto: false, purse, ...round };
  }
  protected vacate(seat: Flyer) {
    this.table.seats = this.table.seats.filter((other) => other !== seat);
  }

  /** Gives back the bets that are still in the air. */
  protected override payUp() {
    this.desk.refund(this.table.seats.filter((seat) => this.isRiding(seat)));
  }

  private balanceOf({ player, purse }: Flyer): Thousandths {
    return player ? balanceOf(player, this.table.type.currency) : purse;
  }
}

export const blast: Game = {
  classes: [PlayType.GAME_BLAST_SPACE],
  entryOf: () => 0,
  open: (world, id, type, close) => new BlastRoom(world, id, type, close),
};
