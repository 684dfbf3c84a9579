import { type CardCode, getFigure, getPattern, isJoker } from '#src/Game/client/global/cards';
import { Pattern } from '#src/Game/client/global/enum/game/Game';
import { toList, toNumber, toRecord, units } from '#src/Game/client/model/common/record';
import { RunHistory } from '../Common/Utils/RoundHistory';
import { userRecord } from '../FastRoom/records';

export { BetRecord, BigWinnerRecord, DeclearData, RoomData, UserData } from '../FastRoom/records';

const FIGURES: Readonly<Record<number, string>> = { 1: 'A', 11: 'J', 12: 'Q', 13: 'K' };

export class UserRecord extends userRecord(units()) {}

/** A past round: the card that was shown. */
export class HistoryData {
  constructor(readonly idx16: CardCode = 0) {}

  /** Both jokers count as one suit. */
  getPartten(): number {
    return this.isJoker() ? Pattern.BigJoker : getPattern(this.idx16);
  }
  getFigure(): number {
    return getFigure(this.idx16);
  }
  getFigureString(): string {
    return FIGURES[this.getFigure()] ?? String(this.getFigure());
  }
  isJoker(): boolean {
    return isJoker(this.idx16);
  }
  getType(): 'A-6' | '7-10' | 'JQK' {
    const figure = this.getFigure();
    if (figure <= 6) return 'A-6';
    return figure <= 10 ? '7-10' : 'JQK';
  }
}

export class DeclearHistory extends RunHistory<HistoryData> {
  getWinCount() {
    const suit = (...suits: readonly number[]) => this.count((round) => suits.includes(round.getPartten()));
    const band = (type: string) => this.count((round) => !round.isJoker() && round.getType() === type);
    return {
      total: this.historyArray.length,
      red: suit(Pattern.Diamond, Pattern.Heart),
      black: suit(Pattern.Club, Pattern.Spade),
      heart: suit(Pattern.Heart),
      club: suit(Pattern.Club),
      diamond: suit(Pattern.Diamond),
      spade: suit(Pattern.Spade),
      joker: suit(Pattern.BigJoker),
      num_a_6: band('A-6'),
      num_7_10: band('7-10'),
      num_jqk: band('JQK'),
    };
  }

  read(sent: unknown): HistoryData {
    return new HistoryData(toNumber(toList(toRecord(sent).d)[0]));
  }
  protected kindOf(round: HistoryData): number {
    return round.getPartten();
  }
}
