import { computerPlayer } from '../company';
import { inPaise, type Thousandths } from '../players';
import type { Fields } from '../wire';
import type { World } from '../world';

const START: Thousandths = 250_000_000;
/** The part of every stake that goes into the pool. */
const SHARE = 0.01;

/** The pool that all rooms of a world share. It outlives them. */
export class Jackpot {
  private static readonly pools = new WeakMap<World, Jackpot>();
  static of(world: World): Jackpot {
    const pool = Jackpot.pools.get(world) ?? new Jackpot(world);
    Jackpot.pools.set(world, pool);
    return pool;
  }

  pool = START;
  /** All wins, latest first. */
  readonly history: Fields[];
  /** Who has got the largest part of the last win. */
  private winner: Fields;
  private last: number;
  private rounds = 132;

  private constructor(private readonly world: World) {
    this.last = this.now - 8073;
    this.history = Array.from({ length: 12 }, (_, ago) => pastWin(ago, this.last));
    const { name: n, headUrl: h } = computerPlayer(world.random, []);
    this.winner = { n, h, w: 45_000_000 };
  }

  feed(stake: Thousandths) {
    this.pool += Math.floor(stake * SHARE);
  }
  passed() {
    this.rounds++;
  }

  /** What the next win brings. */
  get prize(): Thousandths {
    return inPaise(this.pool / 2);
  }
  /** Takes the prize out of the pool, and tells all players. `winner` has got the largest part. */
  win(cards: readonly number[], winners: number, winner: Fields, rtype: string, room: number) {
    const amount = this.prize;
    this.winner = winner;
    this.pool -= amount;
    this.last = this.now;
    this.rounds = 0;
    this.history.unshift({ d: cards, t: this.now, winner: winners, w: amount });
    const d = [{ cash: amount, player: winners }];
    this.world.push('System', 'msg', { id: '15_1', r: room, rtype, d });
  }

  get news(): Fields {
    return {
      jackpot_total_pool: this.pool,
      last_jackpot_time: this.last,
      last_jackpot_round: this.rounds,
      bigwinner_info: this.winner,
    };
  }

  private get now(): number {
    return Math.floor(this.world.clock.now() / 1000);
  }
}

/** Makes up a win from before the first round. */
function pastWin(ago: number, last: number): Fields {
  const figure = 1 + ((5 * ago + 6) % 13);
  const d = [3, 2, 1].map((suit) => 16 * suit + figure);
  return { d, t: last - 9431 * ago, winner: 2 + (ago % 4), w: 90_000_000 + 17_350_000 * (ago % 5) };
}
