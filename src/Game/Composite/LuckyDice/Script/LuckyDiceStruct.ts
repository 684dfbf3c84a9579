import { from, record } from '#src/Game/client/model/common/record';
import { numbers } from '../../Common/Utils/CompositeStruct';
import { RoundHistory } from '../../Common/Utils/RoundHistory';

/** A past round: the faces of the six dice, from 0. */
export class HistoryData extends record({ show: from('d', numbers()) }) {
  getCount(face: number): number {
    return this.show.filter((die) => die === face).length;
  }
}

export class DeclearHistory extends RoundHistory<HistoryData> {
  read(sent: unknown): HistoryData {
    return new HistoryData(sent);
  }
}
