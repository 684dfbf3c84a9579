import type { CardCode } from '#src/Game/client/global/cards';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import {
  DEAL,
  DROPPED,
  HAS_DROPPED,
  HAS_LEFT,
  LOST,
  PLAYS,
  TURNS,
  WON,
} from '#src/Game/client/global/rounds';
import {
  BLIND,
  CHAAL,
  COMPARE,
  COMPARES,
  DEPOSIT,
  DEPOSITS,
  SEEN,
} from '#src/Game/client/teenpatti/model/states';
import { checkCompare } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { balancesOf, type Thousandths } from '../players';
import type { Fields } from '../wire';
import { Refusal } from '../world';
import { deal } from './cards';
import { choose, type Move, strengthOf } from './computer';
import {
  bootOf,
  contenders,
  currentOf,
  fullPot,
  isRunning,
  mayCompare,
  type PattiDesk,
  previousOf,
  purseOf,
  type Seat,
  stakesFor,
  type Table,
} from './table';
import { DEPOSIT_TIME, depositFor, roomOf, seatsOf, turnOf } from './views';

/** How long the phases last, in seconds. */
const TIMES = { turn: 20, answer: 10, duel: 3.2, applause: 1.5 };
/** How long the cards fly, and what is added for a client that doesn't say when they have arrived. */
const FLIGHT = { start: 1.2, each: 0.9, patience: 3 };
/** Players who miss this many turns in a row have to go. */
const MISSED = 2;
const POT_FULL = 1;

/** A deal of Teen Patti, from the boots to the winner. */
export class Deal {
  /** Hands that the next deal has to bring, by player. */
  readonly wanted = new Map<number, readonly CardCode[]>();
  private readonly table: Table;
  private unconfirmed: Seat[] = [];
  /** The player who waits for the answer to a side show. */
  private asker: Seat | undefined;
  private deposits = 0;
  /** Until when the running turn waits for deposits, however many are begun; 0: none has been. */
  private patience = 0;

  constructor(
    private readonly desk: PattiDesk,
    private readonly onEnd: (winners: readonly Seat[], reset_type: number) => void,
    /** Called for a player who has missed too many turns. */
    private readonly onAway: (seat: Seat) => void,
  ) {
    this.table = desk.table;
  }

  /** Begins a deal. The last player in the order is the dealer. */
  begin(order: Seat[]) {
    const { table, desk } = this;
    const hands = deal(
      order.map(({ uid }) => uid),
      table.type,
      desk.world.random,
      this.wanted,
    );
    this.wanted.clear();
    Object.assign(table, { order, turn: 0, circle: 0, pot: 0, stake: bootOf(table), deposit: undefined });
    for (const seat of order) {
      seat.hand = hands.get(seat.uid) ?? [];
      this.stake(seat, bootOf(table));
    }
    this.unconfirmed = order.filter(({ player }) => player);
    const flight = FLIGHT.start + FLIGHT.each * order.length;
    desk.phase(DEAL, flight + FLIGHT.patience, () => this.start());
    this.tell('card_show', {}, true);
  }

  /** Called when a player has seen the cards arrive. */
  confirm(seat: Seat) {
    this.desk.tell('card_confirm', {}, [seat]);
    if (!this.unconfirmed.includes(seat)) return;
    this.unconfirmed = this.unconfirmed.filter((other) => other !== seat);
    if (this.unconfirmed.length === 0 && this.table.state === DEAL) this.desk.hurry();
  }

  private start() {
    this.beginTurn(this.table.order.findIndex(({ state }) => state === PLAYS));
    this.tell('start_room', {}, true);
  }

  // ---- turns

  private beginTurn(turn: number, after = 0) {
    const { table, desk } = this;
    if (turn <= table.turn) table.circle++;
    table.turn = turn;
    this.patience = 0;
    desk.phase(TURNS, TIMES.turn + after, () => this.endTurn());
    const seat = currentOf(table);
    if (seat && !seat.player) desk.after(after, () => desk.think(() => desk.think(() => this.playFor(seat))));
  }

  /** Passes the turn to the next player still in. Ends the deal if only one is left, or the pot is full. */
  private passTurn(after = 0) {
    const { table, desk } = this;
    const { order, turn } = table;
    const open = contenders(table);
    const applause = Math.max(after, TIMES.applause);
    if (open.length === 1) return desk.phase(TURNS, applause, () => this.end(open));
    if (table.pot >= fullPot(table))
      return desk.phase(COMPARE, applause, () => this.show(contenders(table), POT_FULL));
    const next = order.map((_, by) => (turn + 1 + by) % order.length).find((at) => open.includes(order[at]!));
    this.beginTurn(next ?? turn, after);
  }

  private endTurn() {
    const seat = currentOf(this.table);
    if (!seat) return;
    seat.missed++;
    this.fold(seat);
    if (seat.missed >= MISSED) this.onAway(seat);
  }

  private playFor(seat: Seat) {
    const { table } = this;
    const [low, high] = stakesFor(table, seat);
    const move = choose(table, seat, this.desk.world.random);
    const moves: Readonly<Record<Move, () => void>> = {
      see: () => {
        this.see(seat);
        this.desk.think(() => this.playFor(seat));
      },
      drop: () => this.fold(seat),
      low: () => this.wager(seat, low),
      high: () => this.wager(seat, high),
      compare: () => this.compare(seat),
    };
    moves[purseOf(table, seat) < low ? 'drop' : move]();
  }

  // ---- what players ask for

  see(seat: Seat) {
    if (!isRunning(this.table) || seat.hasSeen || !contenders(this.table).includes(seat)) return;
    seat.hasSeen = true;
    seat.betting = SEEN;
    this.tell('see_card', { uid: seat.uid });
  }

  wager(seat: Seat, fee: Thousandths) {
    const { table } = this;
    this.demandTurn(seat);
    const stakes = stakesFor(table, seat);
    const [min_fee] = stakes;
    if (!stakes.includes(fee)) throw new Refusal(ErrorCode.DATA_INVALID);
    if (purseOf(table, seat) < fee) throw new Refusal(ErrorCode.USER_CURRENCY_ERROR);
    this.stake(seat, fee);
    table.stake = seat.hasSeen ? fee / 2 : fee;
    seat.betting = seat.hasSeen ? CHAAL : BLIND;
    if (!seat.hasSeen) seat.blinds++;
    this.passTurn();
    this.tell('wager', { uid: seat.uid, min_fee: min_fee / 1000 });
  }

  drop(seat: Seat) {
    this.demandTurn(seat);
    this.fold(seat);
  }
  private fold(seat: Seat) {
    Object.assign(seat, { state: HAS_DROPPED, result: DROPPED });
    this.goOn();
    this.tell('drop', { uid: seat.uid });
  }

  /** Asks for a show if two players are left, else the previous player for a side show. It costs a stake. */
  compare(seat: Seat) {
    const { table, desk } = this;
    this.demandTurn(seat);
    const [fee] = stakesFor(table, seat);
    const target = previousOf(table, seat);
    if (!target || !mayCompare(table, seat)) throw new Refusal(ErrorCode.ROOM_USER_PLAY_ERROR);
    if (purseOf(table, seat) < fee) throw new Refusal(ErrorCode.USER_CURRENCY_ERROR);
    this.stake(seat, fee);
    seat.betting = COMPARES;
    table.turn = table.order.indexOf(target);
    if (contenders(table).length === 2) desk.phase(COMPARE, TIMES.duel, () => this.show([seat, target]));
    else this.ask(seat, target);
    this.tell('initiate_compare', { uid: seat.uid });
  }
  private ask(asker: Seat, target: Seat) {
    const { desk } = this;
    this.asker = asker;
    desk.phase(COMPARE, TIMES.answer, () => this.answer(target, false));
    if (target.player) return;
    desk.think(() => desk.think(() => this.answer(target, strengthOf(this.table, target) > 0.45)));
  }

  /** The answer to a side show. If the hands are equal, the player who has asked loses. */
  answer(target: Seat, res: boolean) {
    const { asker, table } = this;
    if (!asker || table.state !== COMPARE || currentOf(table) !== target)
      throw new Refusal(ErrorCode.ROOM_USER_PLAY_ERROR);
    if (res) {
      const loser = checkCompare(asker.hand, target.hand) ? target : asker;
      Object.assign(loser, { state: HAS_DROPPED, result: LOST });
    }
    this.endAsking();
    this.passTurn(res ? TIMES.duel : 1);
    this.tell('confirm_compare', { res, active_uid: asker.uid, passive_uid: target.uid });
  }

  /** Ends a side show. The turn was that of the player who has asked, and is paid. */
  private endAsking() {
    const { asker, table } = this;
    if (!asker) return;
    this.asker = undefined;
    asker.betting = CHAAL;
    table.turn = table.order.indexOf(asker);
  }

  /** Called when a player leaves: the deal goes on without them. */
  leave(seat: Seat) {
    const isOpen = contenders(this.table).includes(seat);
    const isTurn = currentOf(this.table) === seat;
    if (isOpen && contenders(this.table).length === 1) {
      // the player has already won the pot
      seat.state = HAS_LEFT;
      this.end([seat]);
      return;
    }
    Object.assign(seat, { state: HAS_LEFT, result: isOpen ? DROPPED : seat.result });
    if (!isOpen) return;
    if (isTurn || this.asker === seat || contenders(this.table).length === 1) this.goOn();
    else if (this.table.state === DEAL) this.confirm(seat);
  }

  // ---- deposits

  /** Extends the turn, so that the player can deposit. */
  deposit(seat: Seat) {
    const { table, desk } = this;
    this.demandTurn(seat);
    table.deposit = { seat, serial: `${table.id}-${++this.deposits}`, isPaid: false };
    seat.betting = DEPOSITS;
    const now = desk.world.clock.now();
    this.patience ||= now + DEPOSIT_TIME * 1000;
    const end = Math.max(this.patience, table.deadline);
    desk.phase(DEPOSIT, (end - now) / 1000, () => this.endTurn());
    this.tell('initiate_recharge', { uid: seat.uid });
  }

  /** Called when the payment has come. The client confirms that it knows. */
  paid(seat: Seat) {
    const { table, desk } = this;
    if (table.deposit?.seat !== seat) return;
    table.deposit.isPaid = true;
    const push = { room_id: table.id, uid: seat.uid, serialize_id: table.deposit.serial };
    desk.tell('finish_recharge_push_to_client', push);
  }
  /** Ends a paid deposit for a client whose line was cut when the payment came. */
  catchUp(seat: Seat) {
    if (this.table.deposit?.isPaid) this.endDeposit(seat);
  }
  /** Called when a deposit has been paid or given up: the turn goes on. */
  endDeposit(seat: Seat) {
    const { table, desk } = this;
    if (table.deposit?.seat !== seat) return;
    table.deposit = undefined;
    seat.betting = seat.hasSeen ? SEEN : BLIND;
    const left = (this.patience - desk.world.clock.now()) / 1000;
    desk.phase(TURNS, TIMES.turn + Math.min(0, left), () => this.endTurn());
    this.tell('finish_recharge', { uid: seat.uid });
  }
  amountFor(seat: Seat): number {
    return depositFor(this.table, seat);
  }

  // ----

  /** Refuses everybody who doesn't have the turn. A player who makes a move stops waiting for a deposit. */
  private demandTurn(seat: Seat) {
    const { state } = this.table;
    const isTurn = (state === TURNS || state === DEPOSIT) && currentOf(this.table) === seat;
    if (!isTurn || contenders(this.table).length === 1) throw new Refusal(ErrorCode.ROOM_USER_CURR_ERROR);
    seat.missed = 0;
    this.table.deposit = undefined;
  }

  private stake(seat: Seat, amount: Thousandths) {
    seat.stakes.push(amount);
    seat.fee = amount;
    this.table.pot += amount;
    seat.purse -= amount;
    this.desk.pay([[seat, -amount]]);
  }

  /** Called after a player has gone out of the deal. */
  private goOn() {
    const { table } = this;
    this.endAsking();
    table.deposit = undefined;
    if (table.state !== DEAL || contenders(table).length === 1) this.passTurn();
  }

  /** Shows players their cards when they have made all the blind stakes that are allowed. */
  private openEyes() {
    const seat = currentOf(this.table);
    if (seat && this.table.state === TURNS && seat.blinds >= Number(this.table.type.max_blind))
      this.see(seat);
  }

  /** Shows the hands of these players: the best ones win. */
  private show(seats: readonly Seat[], reset_type = 0) {
    for (const seat of seats) seat.isShown = true;
    const beats = (a: Seat, b: Seat) => checkCompare(a.hand, b.hand);
    const best = seats.filter((seat) => !seats.some((other) => beats(other, seat)));
    // whoever asked for the show loses against an equal hand
    const winners = reset_type === POT_FULL ? best : best.slice(-1);
    for (const seat of seats) seat.result = LOST;
    this.end(winners, reset_type);
  }

  private end(winners: readonly Seat[], reset_type = 0) {
    for (const seat of winners) seat.result = WON;
    this.onEnd(winners, reset_type);
  }

  private tell(action: string, news: Fields, isWhole = false) {
    const { table, desk } = this;
    desk.tell(action, (viewer) => ({
      ...news,
      ...(isWhole ? { room_data: roomOf(table) } : { opt_data: turnOf(table) }),
      user_data: seatsOf(table, viewer),
      currency_data: viewer.player && balancesOf(viewer.player),
    }));
    this.openEyes();
  }
}
