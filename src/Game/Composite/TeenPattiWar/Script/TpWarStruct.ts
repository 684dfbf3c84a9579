import { from, isText, numberOr, plain, record } from '#src/Game/client/model/common/record';
import { numbers } from '../../Common/Utils/CompositeStruct';
import { RunHistory } from '../../Common/Utils/RoundHistory';

/** The areas: the two hands, and the special area, which pays for good winning hands. */
export const Area = { King: 0, Queen: 1, Special: 2 } as const;
const DRAW = 3;

/** A past round. */
export class HistoryData extends record({
  win: from('w', numbers()),
  s: numberOr(0),
  /** The kind of the winning hand, in the service's words. */
  s_c: plain(isText, () => ''),
}) {
  getTypeString(): string {
    return this.s_c ?? '';
  }
}

export class DeclearHistory extends RunHistory<HistoryData> {
  getWinRate() {
    const wonBy = (option: number) => this.share(({ win }) => win[0] === option);
    return { dragon: wonBy(Area.King), draw: wonBy(DRAW), tiger: wonBy(Area.Queen) };
  }

  read(sent: unknown): HistoryData {
    return new HistoryData(sent);
  }
  protected kindOf({ win }: HistoryData): number | undefined {
    return win[0];
  }
}
