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

/** A player or a computer that takes part in a room. */
export interface Seat extends Person {
  /** Undefined for a computer. */
  readonly player: Player | undefined;
  state: UserState;
}

/** The data that rooms of all games have; each game adds its own. */
export interface Table<S extends Seat = Seat> {
  readonly id: number;
  readonly type: RoomType;
  /** In the order in which they came. */
  seats: S[];
  /** The running phase. */
  state: number;
  /** When the phase ends, in milliseconds since 1970. */
  deadline: number;
}

/** What each seat wins; negative amounts are what it pays. */
export type Payments = readonly (readonly [seat: Seat, amount: Thousandths])[];

/** A message's data, the same for all or made for each player. */
type News<S> = Fields | ((viewer: S) => Fields);

/** What the rooms of all games share: phases, messages to the players, their money and their places. */
export class Desk<S extends Seat, T extends Table<S> = Table<S>> {
  private pending: (() => void)[] = [];
  private expire = () => {};
  private readonly rounds: Round[] = [];
  /** What each player has won or lost in the running round. */
  private readonly results = new Map<Player, Thousandths>();
  /** Whether somebody, perhaps a computer, has already won money in the running round. */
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

  /** Begins a phase and cancels what the last one had planned; `expire` is called at the deadline. */
  phase(state: T['state'], seconds: number, expire: () => void) {
    this.clear();
    this.table.state = state;
    this.table.deadline = this.world.clock.now() + seconds * 1000;
    this.expire = expire;
    this.after(seconds, expire);
  }

  /** Ends the phase at once, as if its deadline had come. */
  hurry() {
    const { expire } = this;
    this.clear();
    expire();
  }

  /** Runs the task after some seconds, unless the phase ends before. */
  after(seconds: number, task: () => void) {
    const run = () => {
      try {
        task();
      } catch (error) {
        // no request is waiting for this task, so nobody else would report the error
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

  /** Runs a computer's move after a short pause, as if it had to think. */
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

  /** Notes that the player has seen all rounds but the running one. Fast rooms beside a table don't count. */
  hear(player: Player) {
    if (!gameOf(this.table.type.cls)?.window) noteVisit(player, this.rounds);
  }

  pay(payments: Payments) {
    this.book(payments);
    this.tellBalances(payments.flatMap(([seat, amount]) => (amount === 0 ? [] : [seat])));
  }
  /** Pays without telling anybody yet; `tellBalances` does that. */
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
  /** Cancels the running round for these seats: they get back what it has taken. */
  refund(seats: readonly Seat[]) {
    const round = this.rounds.at(-1);
    for (const { player } of seats) {
      if (!player || !round) continue;
      cancelStakes(player, round);
      this.results.delete(player);
    }
    this.tellBalances(seats);
  }
  /** Tells the players their new balance, for the lobby and their other rooms. */
  tellBalances(seats: readonly Seat[]) {
    const { table, world } = this;
    for (const { player } of seats) {
      if (player) world.push('Room', 'send_available_balance', balanceNews(player, table.id), player);
    }
  }

  /** Turns bonus into cash for a lost round; called once nothing more can change its result. */
  private concludeRound(player: Player) {
    const { cls, currency } = this.table.type;
    const result = this.results.get(player) ?? 0;
    this.results.delete(player);
    if (result < 0 && currency === MoneyType.CASH) turnBonus(this.world, player, cls, -result);
  }

  // ---- coming and going

  /** Picks a computer player who isn't in this room yet. */
  newcomer(): Person {
    return computerPlayer(this.world.random, this.table.seats);
  }

  /** Tells everybody in the room that a VIP has come, if the level is one that is announced. */
  announce(name: string, level: number) {
    if (levels[level]?.join_show_status === '1')
      this.tell('vip_enter_room_group', { name, vip_level_val: level });
  }

  /** Gives up the player's place here, and concludes the running round for them. */
  release({ player }: S) {
    const { id, type } = this.table;
    if (player?.rooms.get(type.cls) === id) player.rooms.delete(type.cls);
    if (player) this.concludeRound(player);
  }

  /** Closes the room when only computers are left: they don't play among themselves. */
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
