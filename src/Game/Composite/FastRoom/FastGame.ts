import type { ResultLook } from '../Common/Component/ResultItem';
import type { GameWindow } from '../Common/Utils/GameWindow';
import type { RunHistory } from '../Common/Utils/RoundHistory';
import type { FastRoomModel } from './FastRoomModel';
import type { FastRoomProxy } from './FastRoomProxy';
import type { RecordList } from './recordLists';

/** What a window needs of the line to its room. */
type FastLine = Pick<
  FastRoomProxy<never, never>,
  | 'isOpenWindow'
  | 'checkRoomID'
  | 'sendEnterRoom'
  | 'sendBet'
  | 'sendRepeatBet'
  | 'sendAutoPlay'
  | 'sendLeave'
  | 'restartRecords'
  | 'forgetRoom'
>;

/** What differs between the windows of the two fast rooms, besides their looks. */
export interface FastGame<Round = unknown> {
  readonly model: FastRoomModel<unknown> & { readonly declearHistory: RunHistory<Round> };
  readonly proxy: FastLine;
  /** What the result of a round looks like. */
  lookOf(round: Round): ResultLook;
  /** How often each result came among the last rounds. */
  counts(): readonly number[];
  readonly lists: readonly RecordList[];
  readonly window: GameWindow;
  readonly rules: GameWindow;
  readonly history: GameWindow;
}
