import { MoneyType, type UserState } from '#src/Game/client/global/enum/game/Game';
import { gameOf } from '#src/Game/client/global/games';
import { HAS_LEFT } from '#src/Game/client/global/rounds';
import { noteVisit } from './absences';
import { turnBonus } from './bonus';
import type { RoomType } from './catalogue';
import { computerPlayer, type Person } from './company';
import { levels } from './console/vipLevels';
import { balanceNews, cancelStakes, type Player, type Round, settleGame, type Thousandths } from './players';
import type { Fields } from './wire';
import type { World } from './world';

/** Whoever takes part in a room. */
export interface Seat extends Person {
  /** None: a computer plays. */
  readonly player: Player | undefined;
  state: UserState;
}

/** What every room's data holds; a game adds its own. */
export interface Table<S extends Seat = Seat> {
  readonly id: number;
  readonly type: RoomType;
  /** In the order in which they came. */
  seats: S[];
  /** The running phase. */
  state: number;
  /** When it ends: milliseconds since 1970. */
  deadline: number;
}

/** What seats gain and lose in money. */
export type Payments = readonly (readonly [seat: Seat, amount: Thousandths])[];

/** A message's data, the same for all or made for each player. */
type News<S> = Fields | ((viewer: S) => Fields);

/** What a room of any game stands on: its phases, its line to the players, their money and their places. */
export class Desk<S extends Seat, T extends Table<S> = Table<S>> {
  private pending: (() => void)[] = [];
  private expire = () => {};
  private readonly rounds: Round[] = [];
  /** What each player has won or lost in the running one. */
  private readonly results = new Map<Player, Thousandths>();
  /** Somebody has won it, a computer perhaps. */
  isWon = false;

  constructor(
    readonly table: T,
    readonly world: World,
    private readonly onClose: () => void,
  ) {}

  /** Players who see the room. */
  get viewers(): S[] {
    return this.table.seats.filter(({ player, state }) => player && state !== HAS_LEFT);
  }

  // ---- time

  /** Begins a phase, which ends all that the last one had planned; `expire` follows at its deadline. */
  phase(state: T['state'], seconds: number, expire: () => void) {
    this.clear();
    this.table.state = state;
    this.table.deadline = this.world.clock.now() + seconds * 1000;
    this.expire = expire;
    this.after(seconds, expire);
  }

  /** Brings the deadline at once. */
  hurry() {
    const { expire } = this;
    this.clear();
    expire();
  }

  /** Unless the phase ends before. */
  after(seconds: number, task: () => void) {
    const run = () => {
      try {
        task();
      } catch (error) {
        // nobody asked for it, so nobody else would hear of it
        this.world.log(`Room ${this.table.id} failed: ${error instanceof Error ? error.stack : error}`);
      }
    };
    this.pending.push(this.world.clock.after(seconds * 1000, run));
  }

  /** Repeats the task until the phase ends. */
  every(seconds: number, task: () => void) {
    this.after(seconds, () => {
      this.every(seconds, task);
      task();
    });
  }

  /** A computer takes its time. */
  think(task: () => void) {
    this.after(0.7 + this.world.random() * 0.9, task);
  }

  private clear() {
    this.expire = () => {};
    for (const cancel of this.pending.splice(0)) cancel();
  }

  // ---- messages and money

  tell(action: string, news: News<S>, to: readonly S[] = this.viewers) {
    for (const seat of to) {
      const data = typeof news === 'function' ? news(seat) : news;
      const stime = this.world.clock.now() / 1000;
      if (seat.player) this.world.push('Room', action, { rid: this.table.id, stime, ...data }, seat.player);
    }
  }

  /** What is paid from now on belongs to a new round. */
  beginRound() {
    for (const player of this.results.keys()) this.concludeRound(player);
    this.isWon = false;
    this.rounds.push({ cls: this.table.type.cls });
  }

  /** The player has seen what ended before the running round. Games in a window lie beside the table. */
  hear(player: Player) {
    if (!gameOf(this.table.type.cls)?.window) noteVisit(player, this.rounds);
  }

  pay(payments: Payments) {
    this.book(payments);
    this.tellBalances(payments.flatMap(([seat, amount]) => (amount === 0 ? [] : [seat])));
  }
  /** Nobody hears of it yet. */
  book(payments: Payments) {
    const { table, world } = this;
    const round = this.rounds.at(-1);
    for (const [{ player }, amount] of payments) {
      if (amount > 0) this.isWon = true;
      if (!player) continue;
      settleGame(player, table.type.currency, amount, world.clock.now(), round);
      this.results.set(player, (this.results.get(player) ?? 0) + amount);
    }
  }
  /** The running round comes to nothing: it costs them nothing either. */
  refund(seats: readonly Seat[]) {
    const round = this.rounds.at(-1);
    for (const { player } of seats) {
      if (!player || !round) continue;
      cancelStakes(player, round);
      this.results.delete(player);
    }
    this.tellBalances(seats);
  }
  /** The players' other rooms and the lobby hear what has been booked. */
  tellBalances(seats: readonly Seat[]) {
    const { table, world } = this;
    for (const { player } of seats) {
      if (player) world.push('Room', 'send_available_balance', balanceNews(player, table.id), player);
    }
  }

  /** Only now is it known what it has cost. */
  private concludeRound(player: Player) {
    const { cls, currency } = this.table.type;
    const result = this.results.get(player) ?? 0;
    this.results.delete(player);
    if (result < 0 && currency === MoneyType.CASH) turnBonus(this.world, player, cls, -result);
  }

  // ---- coming and going

  /** A computer player who is not here yet. */
  newcomer(): Person {
    return computerPlayer(this.world.random, this.table.seats);
  }

  /** From some level on, those who are here hear of a VIP who comes. */
  announce(name: string, level: number) {
    if (levels[level]?.join_show_status === '1')
      this.tell('vip_enter_room_group', { name, vip_level_val: level });
  }

  /** The player's place here is no longer kept. */
  release({ player }: S) {
    const { id, type } = this.table;
    if (player?.rooms.get(type.cls) === id) player.rooms.delete(type.cls);
    if (player) this.concludeRound(player);
  }

  /** Computers do not play among themselves. */
  closeWhenDeserted(): boolean {
    const isDeserted = this.viewers.length === 0;
    if (isDeserted) this.close();
    return isDeserted;
  }

  close() {
    this.clear();
    this.onClose();
    for (const seat of this.table.seats) this.release(seat);
  }
}
