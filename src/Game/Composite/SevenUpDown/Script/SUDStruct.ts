import { from, numberOr, record } from '#src/Game/client/model/common/record';
import { numbers } from '../../Common/Utils/CompositeStruct';
import { RunHistory } from '../../Common/Utils/RoundHistory';

const RANGES = ['2-6', '7', '8-12'] as const;
/** The faces whose pips are red. */
const RED: readonly number[] = [0, 3];

/** A past round. */
export class HistoryData extends record({
  /** The faces of both dice, from 0. */
  dice: from('d', numbers()),
  win: from('w', numbers()),
  goldRate: from('g', numberOr(1)),
}) {
  getNumber(): number {
    const [first = 0, second = 0] = this.dice;
    return first + second + 2;
  }
  /** The area that the number falls on. */
  getType(): number {
    return 1 + Math.sign(this.getNumber() - 7);
  }
  getTypeString(): string {
    return RANGES[this.getType()] ?? '';
  }
  isRed(): boolean {
    return this.dice.every((face) => RED.includes(face));
  }
  isMinMax(): boolean {
    return [2, 12].includes(this.getNumber());
  }
}

export class DeclearHistory extends RunHistory<HistoryData> {
  getWinCount() {
    const ofType = (type: number) => this.count((round) => round.getType() === type);
    return {
      total: this.historyArray.length,
      num_2_6: ofType(0),
      num_7: ofType(1),
      num_8_12: ofType(2),
      doubleRed: this.count((round) => round.isRed()),
      minMax: this.count((round) => round.isMinMax()),
    };
  }
  /** The dice of the newest round, or of one before it. */
  getNearDice(back = 0): readonly number[] {
    return this.historyArray.at(-1 - back)?.dice ?? [0, 0];
  }

  read(sent: unknown): HistoryData {
    return new HistoryData(sent);
  }
  protected kindOf(round: HistoryData): number {
    return round.getType();
  }
}
