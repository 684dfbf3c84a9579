import {
  EMPTY,
  HAS_LEFT,
  IS_AWAY,
  MATCH,
  OUT,
  OVER,
  PLAYS,
  READY,
  WAIT,
} from '#src/Game/client/global/rounds';
import { balanceOf, balancesOf } from '../players';
import { crown, type End, entryOf, type Rules, rejoin, roundsOf, type Share, share } from './games';
import * as moves from './moves';
import type { Play } from './Play';
import { Split } from './Split';
import {
  isPlaying,
  isRejoinOpen,
  isSplitOpen,
  newSeat,
  type RummyDesk,
  remaining,
  type Seat,
  type Table,
} from './table';
import { declarationsOf, newsOf, seatsOf, tellNews, turnOf } from './views';

/** How long the phases last, in seconds. */
const TIMES = { wait: 30, firstRound: 6, nextRound: 12, ready: 1, over: 10, afterwards: 60 };
/** Seconds until the next computer comes. */
const ARRIVAL = 1.2;

/** What messages say of players who are removed, and of those who want to come back. */
const [WAS_AWAY, IS_POOR] = [1, 2];
const NO_OPPONENTS = 2;
const TABLE_OVER = 2;
const [IS_BACK, IS_TOO_LATE, IS_TOO_POOR] = [1, 2, 4];

/** What happens at a table while no round runs. */
export class Breaks {
  /** Computers fill the table up to this number of players. */
  company: number;
  readonly split: Split;
  private readonly table: Table;

  constructor(
    private readonly desk: RummyDesk,
    private readonly rules: Rules,
    private readonly play: Play,
  ) {
    this.table = desk.table;
    this.company = Math.min(this.table.type.max, 4);
    this.split = new Split(desk, (shares) => this.endSplit(shares));
  }

  get isOpen(): boolean {
    return !this.rules.isTournament || (this.table.prize === 0 && this.table.state <= MATCH);
  }

  /** Called when somebody has come. */
  welcome() {
    if (this.table.state === EMPTY) this.wait();
    if (this.table.state === WAIT && this.table.seats.length > 1) this.awaitRound(TIMES.firstRound);
  }

  leave(seat: Seat) {
    const { table } = this;
    if (this.isOpen) {
      table.seats = table.seats.filter((other) => other !== seat);
      if (table.state === MATCH && table.seats.length < 2) this.wait();
      return;
    }
    const wasOffered = seat.mayRejoin;
    Object.assign(seat, { state: HAS_LEFT, mayRejoin: false });
    if (isPlaying(table) || table.state === OVER) return;
    seat.result = OUT;
    const [last, ...others] = remaining(table);
    if (last && others.length === 0) this.conclude(crown(table, last));
    else this.split.vote(seat, false);
    if (wasOffered) tellNews(this.desk);
  }

  ready(seat: Seat) {
    const { table, desk } = this;
    const isAwaited = remaining(table).includes(seat) && !seat.isReady;
    if (table.state !== MATCH || table.round === 0 || !isAwaited) return;
    seat.isReady = true;
    desk.tell('ready', { uid: seat.uid, confirm_state: READY });
    if (!isRejoinOpen(table) && remaining(table).every(({ isReady }) => isReady)) {
      desk.phase(MATCH, TIMES.ready, () => this.startRound());
    }
  }

  /** Takes a player back into the pool for another entry. */
  rejoin(seat: Seat) {
    const { table, desk } = this;
    const answer = this.answerToRejoin(seat);
    if (answer === IS_BACK) desk.pay(rejoin(table, seat));
    const hearers = answer === IS_BACK ? desk.viewers : [seat];
    desk.tell('rejoin', { uid: seat.uid, rejoin: answer, user_data: seatsOf(table) }, hearers);
    if (answer === IS_BACK) tellNews(desk);
  }

  private answerToRejoin({ mayRejoin, player }: Seat): number {
    const { state, type } = this.table;
    if (!mayRejoin || state !== MATCH || !player) return IS_TOO_LATE;
    return balanceOf(player, type.currency) < entryOf(type) ? IS_TOO_POOR : IS_BACK;
  }

  // ---- before a round

  private wait() {
    this.desk.phase(WAIT, TIMES.wait, () => {
      this.desk.tell('dismiss_room', ({ uid }) => ({ uid, state: NO_OPPONENTS }));
      this.desk.close();
    });
    this.invite();
  }

  private awaitRound(seconds: number) {
    this.desk.phase(MATCH, seconds, () => this.startRound());
    this.invite();
  }

  private invite() {
    const { table, desk } = this;
    if (this.isOpen && table.seats.length < this.company)
      return desk.after(ARRIVAL, () => this.seatComputer());
    for (const seat of remaining(table)) if (!seat.player) desk.think(() => this.ready(seat));
  }

  private seatComputer() {
    const { table, desk } = this;
    // a player may have taken the place meanwhile
    if (table.seats.length >= this.company) return this.invite();
    const seat = newSeat(desk.newcomer(), undefined, PLAYS);
    desk.announce(seat.name, seat.vip);
    table.seats.push(seat);
    if (table.state === WAIT) this.welcome();
    else this.invite();
    desk.tell('enter_room', { uid: seat.uid, ...newsOf(table) });
  }

  private startRound() {
    const { table, desk } = this;
    if (remaining(table).length < 2) return this.wait();
    // a tournament counts as one round, with all its deals
    if (this.isOpen) desk.beginRound();
    desk.pay(this.rules.begin(table));
    this.play.begin();
  }

  // ---- after a round

  endRound(winner: Seat) {
    moves.judgeFailed(this.table);
    this.conclude(this.rules.end(this.table, winner));
  }

  private conclude({ champion, payments }: End) {
    const { table, desk } = this;
    desk.pay(payments);
    const reasons = this.rules.isTournament ? [] : this.findUnwanted();
    if (champion) this.endTable();
    else desk.phase(MATCH, TIMES.nextRound, () => this.startRound());
    const rounds = roundsOf(table.type);
    const news = {
      opt_data: turnOf(table),
      declear_data: declarationsOf(table),
      kick_data: Object.fromEntries(reasons.map(([{ uid }, reason]) => [uid, reason])),
      split: isSplitOpen(table),
      deals_result: rounds && (champion ? TABLE_OVER : Number(table.round > rounds)),
    };
    desk.tell('reset_room', ({ player }) => ({ ...news, currency_data: player && balancesOf(player) }));
    if (!champion) this.clearRound(reasons.map(([seat]) => seat));
  }

  private clearRound(unwanted: readonly Seat[]) {
    const { table, desk } = this;
    for (const seat of unwanted) {
      seat.state = HAS_LEFT;
      desk.release(seat);
    }
    if (!this.rules.isTournament) table.seats = remaining(table);
    moves.endRound(table);
    if (!desk.closeWhenDeserted()) this.invite();
  }

  /** Players who let the service play for a whole round, or who cannot pay for another one. */
  private findUnwanted(): [Seat, reason: number][] {
    const { seats, type } = this.table;
    return seats.flatMap((seat): [Seat, number][] => {
      if (!seat.player || seat.state === HAS_LEFT) return [];
      if (balanceOf(seat.player, type.currency) < entryOf(type)) return [[seat, IS_POOR]];
      return seat.state === IS_AWAY && !seat.wasHere ? [[seat, WAS_AWAY]] : [];
    });
  }

  private endSplit(shares: ReadonlyMap<Seat, Share> | undefined) {
    const { table, desk } = this;
    if (shares) {
      desk.pay(share(shares));
      this.endTable();
    } else desk.phase(MATCH, TIMES.firstRound, () => this.startRound());
    const news = { split_data: this.split.rows, user_data: seatsOf(table), opt_data: turnOf(table) };
    desk.tell('split_result', news);
  }

  /** The players may stay for the results, but can't come back once they have left. */
  private endTable() {
    const { table, desk } = this;
    desk.phase(OVER, TIMES.over, () => desk.after(TIMES.afterwards, () => desk.close()));
    for (const seat of table.seats) desk.release(seat);
  }
}
