import { converted, from, record, toList, toNumber } from '#src/Game/client/model/common/record';
import { RunHistory } from '../../Common/Utils/RoundHistory';

export const Winner = { Dragon: 0, Tie: 1, Tiger: 2 } as const;
const NAMES = ['D', 'TIE', 'T'] as const;

/** A past round. */
export class HistoryData extends record({
  win: from(
    'w',
    converted(0, (sent) => toNumber(toList(sent)[0])),
  ),
}) {
  getTypeString(): string {
    return NAMES[this.win] ?? '';
  }
}

export class DeclearHistory extends RunHistory<HistoryData> {
  getWinRate() {
    const wonBy = (winner: number) => this.share(({ win }) => win === winner);
    return { dragon: wonBy(Winner.Dragon), draw: wonBy(Winner.Tie), tiger: wonBy(Winner.Tiger) };
  }

  read(sent: unknown): HistoryData {
    return new HistoryData(sent);
  }
  protected kindOf({ win }: HistoryData): number {
    return win;
  }
}
