import type { ResultLook } from '../../Common/Component/ResultItem';
import type { HistoryData } from './TraditionABStruct';

/** Andar or Bahar. */
export const sides = ['traditionAb/side-a', 'traditionAb/side-b'] as const;

/** The letter is in the picture. */
export const sideLook = ({ isAndar }: HistoryData): ResultLook => ({
  ground: isAndar ? sides[0] : sides[1],
  points: '',
});
