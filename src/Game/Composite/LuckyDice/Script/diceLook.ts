import { color } from '#kit';
import type { ResultLook } from '../../Common/Component/ResultItem';

/** How often a face came in a round. From two on it has won. */
export const countLook = (count: number): ResultLook =>
  count < 2
    ? { ground: 'diceGames/count', points: count || '-', color: color.main }
    : { ground: 'diceGames/count-high', points: count, color: color.onGold };
