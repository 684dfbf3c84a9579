import type { ResultLook } from '../../Common/Component/ResultItem';
import type { HistoryData } from './TraditionABStruct';

/** The pictures of Andar and Bahar. */
export const sides = ['traditionAb/side-a', 'traditionAb/side-b'] as const;

/** There is no text, since the pictures contain the letters. */
export const sideLook = ({ isAndar }: HistoryData): ResultLook => ({
  ground: isAndar ? sides[0] : sides[1],
  points: '',
});
