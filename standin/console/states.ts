import type { Player } from '../players';
import type { World } from '../world';

/** What an account can be brought to: states that in play take days, a deposit or luck. */
export type States = Readonly<Record<string, (player: Player, world: World) => unknown>>;
