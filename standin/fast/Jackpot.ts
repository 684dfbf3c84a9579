import type { Thousandths } from '../players';
import type { Fields } from '../wire';
import type { World } from '../world';

const START: Thousandths = 250_000_000;
/** Of every stake. */
const SHARE = 0.01;

/** The pool of all rooms of a world, which outlives them. */
export class Jackpot {
  private static readonly pools = new WeakMap<World, Jackpot>();
  static of(world: World): Jackpot {
    const pool = Jackpot.pools.get(world) ?? new Jackpot(world);
    Jackpot.pools.set(world, pool);
    return pool;
  }

  pool = START;
  /** The latest first. */
  readonly history: Fields[];
  private last: number;
  private rounds = 132;

  private constructor(private readonly world: World) {
    this.last = this.now - 8073;
    this.history = Array.from({ length: 12 }, (_, ago) => pastWin(ago, this.last));
  }

  feed(stake: Thousandths) {
    this.pool += Math.floor(stake * SHARE);
  }
  passed() {
    this.rounds++;
  }

  /** Tells everybody, wherever they are. */
  win(cards: readonly number[], winners: number, rtype: string, room: number): Thousandths {
    const amount = Math.floor(this.pool / 2);
    this.pool -= amount;
    this.last = this.now;
    this.rounds = 0;
    this.history.unshift({ d: cards, t: this.now, winner: winners, w: amount });
    const d = [{ cash: amount, player: winners }];
    this.world.push('System', 'msg', { id: '15_1', r: room, rtype, d });
    return amount;
  }

  get news(): Fields {
    return {
      jackpot_total_pool: this.pool,
      last_jackpot_time: this.last,
      last_jackpot_round: this.rounds,
    };
  }

  private get now(): number {
    return Math.floor(this.world.clock.now() / 1000);
  }
}

/** One of those before anybody came. */
function pastWin(ago: number, last: number): Fields {
  const figure = 1 + ((5 * ago + 6) % 13);
  const d = [3, 2, 1].map((suit) => 16 * suit + figure);
  return { d, t: last - 9431 * ago, winner: 2 + (ago % 4), w: 90_000_000 + 17_350_000 * (ago % 5) };
}
