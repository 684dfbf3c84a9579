import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { Booking, type Player, perPlayer, type Round } from './players';
import type { Fields } from './wire';

/** The last table at which a player was heard of, and how many of its rounds the player has seen. */
interface Visit {
  /** All rounds of the table; those that it plays later are added to the same list. */
  rounds: readonly Round[];
  /** How many of them had ended when the table last heard of the player. */
  seen: number;
}
const lastVisit = perPlayer((): Visit => ({ rounds: [], seen: 0 }));

export function noteVisit(player: Player, rounds: readonly Round[]) {
  Object.assign(lastVisit(player), { rounds, seen: Math.max(0, rounds.length - 1) });
}

/** What the player has won or lost there since; the client shows it if the seat was lost meanwhile. */
export function missedBy(player: Player): Fields {
  const { rounds, seen } = lastVisit(player);
  const missed = new Set<Round | undefined>(rounds.slice(seen));
  const win_fee = player.transactions
    .filter(({ kind, round }) => kind !== MoneyType.PRACTICE && missed.has(round))
    .reduce((sum, { type, amount }) => sum + (type === Booking.WON ? amount : -amount), 0);
  return win_fee === 0 ? {} : { win_fee };
}
