import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { ResultLook } from '../../Common/Component/ResultItem';
import type { HistoryData } from './DTStruct';

/** The pictures of beads, by winner. */
export const beads = ['dragonTiger/bead-dragon', 'dragonTiger/bead-tie', 'dragonTiger/bead-tiger'] as const;

export const resultLook = (round: HistoryData): ResultLook => ({
  ground: beads[round.win] ?? '',
  points: LanguageModel.getString(`DT_BEAD_${round.getTypeString()}`),
});
