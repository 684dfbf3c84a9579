import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { ResultLook } from '../../Common/Component/ResultItem';
import { Area, type HistoryData } from './TpWarStruct';

/** The pictures of results, by area. */
export const cells = ['pattiWar/result-king', 'pattiWar/result-queen', 'pattiWar/result-special'] as const;

/** A tie has the picture of the special area. A hand that wins with a special result keeps its own. */
export const resultLook = (round: HistoryData): ResultLook => {
  const { win } = round;
  const isTie = win.length === 2 && win[0] === Area.King && win[1] === Area.Queen;
  if (isTie) return lookOf(round, Area.Special);
  return win.length === 1 ? tableLook(round) : lookOf(round, win[0]);
};

/** In the list of tables, only the first winning option counts. */
export const tableLook = (round: HistoryData): ResultLook => {
  const [first] = round.win;
  return lookOf(round, first && Math.min(first, Area.Special));
};

function lookOf(round: HistoryData, kind = -1): ResultLook {
  const hand = round.getTypeString();
  return { ground: cells[kind] ?? '', points: LanguageModel.getString(`DOZO_${hand}`) || hand };
}
