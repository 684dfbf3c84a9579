import { converted, from, record, toList, toNumber } from '#src/Game/client/model/common/record';
import { numbers } from '../../Common/Utils/CompositeStruct';
import { RunHistory } from '../../Common/Utils/RoundHistory';

export const Side = { Andar: 0, Bahar: 1 } as const;

/** A past round. */
export class HistoryData extends record({
  /** How many cards were dealt to both sides together. */
  count: from(
    'd',
    converted(0, (sent) => toNumber(toList(sent)[0])),
  ),
  /** The areas that won, the side first. */
  win: from('w', numbers()),
}) {
  get isAndar(): boolean {
    return this.win[0] === Side.Andar;
  }
}

export class DeclearHistory extends RunHistory<HistoryData> {
  getWinRate() {
    return {
      andar: this.share((round) => round.isAndar),
      bahar: this.share((round) => !round.isAndar),
    };
  }

  read(sent: unknown): HistoryData {
    return new HistoryData(sent);
  }
  protected kindOf({ win }: HistoryData): number | undefined {
    return win[0];
  }
}
