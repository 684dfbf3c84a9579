import type { RoomState } from '#src/Game/client/global/enum/game/Game';
import { HAS_LEFT } from '#src/Game/client/global/rounds';
import { balanceNews, settleGame } from '../players';
import type { Fields } from '../wire';
import type { World } from '../world';
import type { Payments } from './games';
import type { Seat, Table } from './table';

/** A message's data, the same for all or made for each player. */
type News = Fields | ((viewer: Seat) => Fields);

/** What the parts of a running table share: its data, its time, and its line to the players. */
export class Desk {
  private pending: (() => void)[] = [];
  private expire = () => {};

  constructor(
    readonly table: Table,
    readonly world: World,
    private readonly onClose: () => void,
  ) {}

  /** Players who see the table. */
  get viewers(): Seat[] {
    return this.table.seats.filter(({ player, state }) => player && state !== HAS_LEFT);
  }

  /** Begins a phase, which ends all that the last one had planned; `expire` follows at its deadline. */
  phase(state: RoomState, seconds: number, expire: () => void) {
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
        this.world.log(`Table ${this.table.id} failed: ${error instanceof Error ? error.stack : error}`);
      }
    };
    this.pending.push(this.world.clock.after(seconds * 1000, run));
  }

  /** A computer takes its time. */
  think(task: () => void) {
    this.after(0.7 + this.world.random() * 0.9, task);
  }

  /** The player's place here is no longer kept. */
  release({ player }: Seat) {
    const { id, type } = this.table;
    if (player?.rooms.get(type.cls) === id) player.rooms.delete(type.cls);
  }

  /** Computers do not play among themselves. */
  closeWhenDeserted(): boolean {
    const isDeserted = this.viewers.length === 0;
    if (isDeserted) this.close();
    return isDeserted;
  }

  close() {
    this.clear();
    for (const seat of this.table.seats) this.release(seat);
    this.onClose();
  }

  private clear() {
    this.expire = () => {};
    for (const cancel of this.pending.splice(0)) cancel();
  }

  tell(action: string, news: News, to: readonly Seat[] = this.viewers) {
    for (const seat of to) {
      const data = typeof news === 'function' ? news(seat) : news;
      const stime = this.world.clock.now() / 1000;
      if (seat.player) this.world.push('Room', action, { rid: this.table.id, stime, ...data }, seat.player);
    }
  }

  pay(payments: Payments) {
    const { id, type } = this.table;
    for (const [{ player }, amount] of payments) {
      if (!player || amount === 0) continue;
      settleGame(player, type.currency, amount, this.world.clock.now());
      this.world.push('Room', 'send_available_balance', balanceNews(player, id), player);
    }
  }
}
