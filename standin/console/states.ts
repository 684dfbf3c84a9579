import type { Player } from '../players';
import type { World } from '../world';

/** Each brings an account to a state that takes days, a deposit or luck to reach by playing. */
export type States = Readonly<Record<string, (player: Player, world: World) => unknown>>;
