import { toRecord } from '#src/Game/client/model/common/record';
import { ABModel } from './ABModel';
import type { HistoryData } from './ABStruct';

/** The range of cards within which a past round ended, like "6-10". */
export function rangeOf({ win: [, area = -1] }: HistoryData): string {
  const { min, max } = toRecord(ABModel.Instance.bet_options[area]);
  return max === undefined ? '' : `${min}-${max}`;
}
export const groundOf = ({ isAndar }: HistoryData): string => `betting/cell-${isAndar ? 'blue' : 'red'}`;
