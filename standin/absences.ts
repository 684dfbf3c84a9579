import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { Booking, type Player, perPlayer, type Round } from './players';
import type { Fields } from './wire';

/** The table at which a player was last heard of. */
interface Visit {
  /** All that it has played, also afterwards. */
  rounds: readonly Round[];
  /** How many had ended by then. */
  seen: number;
}
const lastVisit = perPlayer((): Visit => ({ rounds: [], seen: 0 }));

export function noteVisit(player: Player, rounds: readonly Round[]) {
  Object.assign(lastVisit(player), { rounds, seen: Math.max(0, rounds.length - 1) });
}

/** What that table has brought since: the client tells it to who has lost the seat meanwhile. */
export function missedBy(player: Player): Fields {
  const { rounds, seen } = lastVisit(player);
  const missed = new Set<Round | undefined>(rounds.slice(seen));
  const win_fee = player.transactions
    .filter(({ kind, round }) => kind !== MoneyType.PRACTICE && missed.has(round))
    .reduce((sum, { type, amount }) => sum + (type === Booking.WON ? amount : -amount), 0);
  return win_fee === 0 ? {} : { win_fee };
}
