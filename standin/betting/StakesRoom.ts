import { HAS_LEFT, PLAYS } from '#src/Game/client/global/rounds';
import type { Seat } from '../Desk';
import { GameRoom } from '../GameRoom';
import type { Player } from '../players';
import { Stakes } from './Stakes';

export interface Staking extends Seat {
  /** The member's bets in the running round. */
  stakes: Stakes;
}

/**
 * A room in which players bet on areas. The stakes of those who leave stay on the table: they are paid with
 * everybody else's, and whoever comes back in the same round finds them again.
 */
export abstract class StakesRoom<S extends Staking> extends GameRoom<S> {
  protected abstract readonly game: { readonly options: readonly unknown[] };

  /** Whether the winnings of the running round have been booked. */
  protected abstract readonly isPaid: boolean;
  /** Books the winnings of the running round, without telling anybody. */
  protected abstract payOut(): void;

  protected get present(): S[] {
    return this.table.seats.filter(({ state }) => state !== HAS_LEFT);
  }
  /** Members with stakes in the running round, including those who have left. */
  protected get betters(): S[] {
    return this.table.seats.filter(({ stakes }) => stakes.sum() > 0);
  }

  awaits(player: Player): boolean {
    return this.seatLeftBy(player) !== undefined;
  }
  override isOpenTo(player: Player): boolean {
    return this.awaits(player) || super.isOpenTo(player);
  }
  override sit(player: Player) {
    const seat = this.seatLeftBy(player);
    if (seat) seat.state = PLAYS;
    else super.sit(player);
  }
  protected vacate(seat: S) {
    if (seat.stakes.sum() > 0) seat.state = HAS_LEFT;
    else this.table.seats = this.table.seats.filter((other) => other !== seat);
  }

  /** Settles an unfinished round: pays it if all players have left, and refunds it if the service ends. */
  protected override payUp() {
    const { desk, betters } = this;
    if (this.isPaid || betters.length === 0) return;
    if (desk.viewers.length > 0) return desk.refund(betters);
    this.payOut();
    desk.tellBalances(betters);
  }

  /** Clears the table after a round, and removes the seats of those who have left. */
  protected clearStakes() {
    this.table.seats = this.present;
    for (const seat of this.table.seats) seat.stakes = this.noStakes();
  }
  protected noStakes(): Stakes {
    return new Stakes(this.game.options.length);
  }

  private seatLeftBy(player: Player): S | undefined {
    return this.table.seats.find((seat) => seat.player === player && seat.state === HAS_LEFT);
  }
}
