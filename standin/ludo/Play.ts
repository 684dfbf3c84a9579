import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { HAS_DROPPED, IS_AWAY, OVER, PLAYS, TURNS } from '#src/Game/client/global/rounds';
import { courseOf, hasWon, movable, type Piece, play, YARD } from '#src/Game/Ludo/moves';
import type { Desk } from '../Desk';
import type { Fields } from '../wire';
import { Refusal } from '../world';
import { choose } from './computer';
import { boardOf, contenders, nextOf, places, type Seat, Step, type Table } from './table';
import { playersOf, roomOf, snapshotOf } from './views';

/** In seconds: how long the clients' animations last, and how long a player may take for a move. */
const TIMES = { start: 1, opening: 4, roll: 1, cell: 0.4, exit: 0.7, turn: 10 };
/** How far the players' reports that a token has arrived may be off the clock, in seconds. */
const PATIENCE = 0.5;

/** A game from the first roll to the winner. */
export class Play {
  /** The next rolls, if they have been ordered. */
  wanted: number[] = [];
  private mover: Seat | undefined;
  private next: Seat | undefined;
  /** When the moving token arrives, in milliseconds since 1970. */
  private arrival = 0;

  constructor(
    private readonly desk: Desk<Seat, Table>,
    private readonly onWon: (winner: Seat) => void,
  ) {}

  begin() {
    const { table, desk } = this;
    Object.assign(table, { current: places(table)[0], step: Step.OPENING, point: 0 });
    desk.phase(TURNS, TIMES.start, () => this.rollForStart());
    desk.tell('start_room', snapshotOf(table));
  }

  /** The highest roll begins; of equal ones that of the lowest id. */
  private rollForStart() {
    const { table, desk } = this;
    const rolls = contenders(table)
      .sort((a, b) => a.uid - b.uid)
      .map((seat) => ({ seat, point: this.draw() }));
    const first = rolls.reduce((best, roll) => (roll.point > best.point ? roll : best));
    desk.phase(TURNS, TIMES.opening, () => this.startTurn(first.seat, 'broadcast_turn_throw'));
    const info = rolls.map(({ seat, point }) => [seat.uid, { point }]);
    desk.tell('broadcast_first_hand_info', { first_hand_info: Object.fromEntries(info) });
  }

  // ---- turns

  /** Starts the player's turn, or the next player's if this one has given up. */
  private startTurn(wanted: Seat | undefined, message: 'broadcast_turn_throw' | 'jump_finish') {
    const { table, desk } = this;
    const seat = wanted && (contenders(table).includes(wanted) ? wanted : nextOf(table, wanted));
    if (!seat) return;
    this.await(seat, Step.ROLL);
    desk.tell(message, { uid: seat.uid, dl: table.deadline / 1000, room_data: roomOf(table) });
  }

  /** The player's time begins once the clients have shown what came before. */
  private await(seat: Seat, step: Step, shown = 0) {
    const { table, desk } = this;
    Object.assign(table, { current: seat, step });
    desk.phase(TURNS, shown + TIMES.turn, () => this.missTurn(seat));
    if (isAbsent(seat)) desk.after(shown, () => desk.think(() => this.playFor(seat)));
  }

  private missTurn(seat: Seat) {
    seat.state = IS_AWAY;
    this.desk.tell('autoplay', { uid: seat.uid, auto: true });
    this.playFor(seat);
  }

  private playFor(seat: Seat) {
    const { table } = this;
    if (table.step === Step.ROLL) this.throwDice(seat);
    else this.walk(seat, choose(boardOf(table), seat.place, table.point));
  }

  /** The player takes the seat back from the service, which first ends the move that it has begun. */
  comeBack(seat: Seat) {
    const wasAway = seat.state === IS_AWAY;
    if (wasAway) seat.state = PLAYS;
    this.desk.tell('autoplay', { uid: seat.uid, auto: false });
    const { current, step } = this.table;
    if (wasAway && current === seat && step === Step.ROLL) this.startTurn(seat, 'broadcast_turn_throw');
  }

  // ---- moves

  roll(seat: Seat) {
    this.demandTurn(seat, Step.ROLL);
    this.throwDice(seat);
  }
  move(seat: Seat, piece: Piece | undefined) {
    this.demandTurn(seat, Step.CHOOSE);
    if (!piece || !movable(seat.tokens, this.table.point).includes(piece))
      throw new Refusal(ErrorCode.DATA_INVALID);
    this.walk(seat, piece);
  }
  private demandTurn(seat: Seat, step: Step) {
    const { state, current, step: awaited } = this.table;
    if (state !== TURNS || current !== seat || awaited !== step || seat.state === IS_AWAY)
      throw new Refusal(ErrorCode.ROOM_USER_CURR_ERROR);
  }

  private throwDice(seat: Seat) {
    const { table, desk } = this;
    table.point = this.draw();
    const canMove = movable(seat.tokens, table.point).length > 0;
    if (canMove) this.await(seat, Step.CHOOSE, TIMES.roll);
    else this.await(nextOf(table, seat) ?? seat, Step.ROLL, TIMES.roll);
    desk.tell('draw', { uid: seat.uid, point: table.point, act_time: TIMES.roll, ...this.news });
  }

  private walk(seat: Seat, piece: Piece | undefined) {
    if (!piece) return;
    const { table, desk } = this;
    const { point } = table;
    const move = play(boardOf(table), seat.place, piece, point);
    const home: Record<number, Piece[]> = {};
    for (const { colour, piece: hit } of move.victims) {
      const uid = places(table)[colour]?.uid ?? 0;
      home[uid] = [...(home[uid] ?? []), hit];
    }
    for (const player of contenders(table)) player.tokens = move.board[player.place] ?? player.tokens;

    const time = move.from === YARD ? TIMES.exit : TIMES.cell * point;
    this.mover = seat;
    this.next = move.rollsAgain ? seat : nextOf(table, seat);
    this.arrival = desk.world.clock.now() + time * 1000;
    Object.assign(table, { current: this.next, step: Step.ROLL });
    desk.phase(this.isWonBy(seat) ? OVER : TURNS, time + PATIENCE, () => this.arrive());
    desk.tell('discard', {
      uid: seat.uid,
      move_info: { piece, point, current_relative_index: move.from, destination_relative_index: move.to },
      back_to_home: home,
      act_time: time,
      ...this.news,
      room_data: { ...roomOf(table), dl: this.arrival / 1000 + TIMES.turn },
    });
    table.step = Step.WALK;
  }

  /** The player who has won, while the winning token is still on its way home. */
  get winner(): Seat | undefined {
    return this.table.state === OVER && this.table.step === Step.WALK ? this.mover : undefined;
  }

  /** Every client reports when it has shown a move: the first report counts. */
  report(uid: number) {
    const early = this.arrival - this.desk.world.clock.now();
    if (this.table.step === Step.WALK && this.mover?.uid === uid && early <= PATIENCE * 1000) this.arrive();
  }

  private arrive() {
    const { table, mover, next } = this;
    table.step = Step.OPENING;
    if (mover && this.isWonBy(mover)) this.onWon(mover);
    else this.startTurn(next, 'jump_finish');
  }

  /** Removes the player's tokens. The last player who is left wins. */
  giveUp(seat: Seat) {
    const { table, desk } = this;
    if (table.state !== TURNS || !contenders(table).includes(seat)) return;
    seat.state = HAS_DROPPED;
    desk.tell('drop', { uid: seat.uid, user_data: playersOf(table) });
    const [winner, ...others] = contenders(table);
    if (winner && others.length === 0) {
      // a token that is still on its way doesn't arrive
      table.step = Step.OPENING;
      this.onWon(winner);
    } else if (table.current === seat && (table.step === Step.ROLL || table.step === Step.CHOOSE))
      this.startTurn(seat, 'broadcast_turn_throw');
  }

  private isWonBy({ tokens }: Seat): boolean {
    return hasWon(tokens, courseOf(this.table.type.cls));
  }
  private draw(): number {
    return this.wanted.shift() ?? 1 + Math.floor(this.desk.world.random() * 6);
  }
  private get table(): Table {
    return this.desk.table;
  }
  private get news(): Fields {
    return { room_data: roomOf(this.table), user_data: playersOf(this.table) };
  }
}

/** Whether the service has to play for this seat. */
const isAbsent = ({ player, state }: Seat): boolean => !player || state === IS_AWAY;
