import type { ResultLook } from '../../Common/Component/ResultItem';
import type { HistoryData } from './SUDStruct';

/** The pictures of beads, by the area that has won. */
export const beads = ['diceGames/bead-blue', 'diceGames/bead-green', 'diceGames/bead-red'] as const;

export const beadLook = (round: HistoryData): ResultLook => ({
  ground: beads[round.getType()] ?? beads[0],
  points: round.getNumber(),
  suit: round.isRed() ? 'diceGames/pip' : '',
  isGold: round.goldRate > 1,
});
