import { color } from '#kit';
import type { ResultLook } from '../../Common/Component/ResultItem';

/** The look of a face's count in a round. From two on, the face has won. */
export const countLook = (count: number): ResultLook =>
  count < 2
    ? { ground: 'diceGames/count', points: count || '-', color: color.main }
    : { ground: 'diceGames/count-high', points: count, color: color.onGold };
