import type { CardCode } from '#src/Game/client/global/cards';
import {
  converted,
  from,
  numberOr,
  record,
  toRecord,
  toUnits,
  units,
} from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { numbers, numbersOf, vip, words } from '../Common/Utils/CompositeStruct';
import { RunHistory } from '../Common/Utils/RoundHistory';
import { userRecord } from '../FastRoom/records';

export { BetRecord, BigWinnerRecord, DeclearData, RoomData, UserData } from '../FastRoom/records';

/** In units, cut to two decimals. */
export const cutUnits = (sent: unknown): number => inHundredths(toUnits(sent));
const cut = () => converted(0, cutUnits);

export class UserRecord extends userRecord(cut()) {}

export class JackPotRecord extends record({
  show_card: from('d', numbers()),
  time: from('t', numberOr(0)),
  winner: numberOr(0),
  win_fee: from('w', cut()),
}) {}

export class BigWinnerData extends record({
  head_url: from('h', words()),
  name: from('n', words()),
  win_fee: from('w', units()),
  ...vip(),
}) {}

const { HighCard, HighCardA, Pair, Color, Sequence, PureSequence, Trail } = TeenPattiCardType;
/** The text ids of the hands' names. */
export const HAND_NAMES: Readonly<Record<TeenPattiCardType, string>> = {
  [HighCard]: 'DOZO_HIGH',
  [HighCardA]: 'DOZO_HIGH',
  [Pair]: 'DOZO_PAIR',
  [Color]: 'DOZO_COLOR',
  [Sequence]: 'DOZO_SEQ',
  [PureSequence]: 'DOZO_PURE',
  [Trail]: 'DOZO_SET',
};

/** A past round: the hand that was shown. */
export class HistoryData {
  readonly cardType: TeenPattiCardType = HighCard;

  constructor(readonly cards: readonly CardCode[] = []) {
    const type = cards.length ? checkCardType(cards) : HighCard;
    this.cardType = type === HighCardA ? HighCard : type;
  }

  getTypeString(): string {
    return LanguageModel.getString(HAND_NAMES[this.cardType]);
  }
}

export class DeclearHistory extends RunHistory<HistoryData> {
  getWinCount() {
    const ofType = (type: TeenPattiCardType) => this.count(({ cardType }) => cardType === type);
    return {
      total: this.historyArray.length,
      set: ofType(Trail),
      pure: ofType(PureSequence),
      seq: ofType(Sequence),
      color: ofType(Color),
      pair: ofType(Pair),
      high: ofType(HighCard),
    };
  }

  read(sent: unknown): HistoryData {
    return new HistoryData(numbersOf(toRecord(sent).d));
  }
  protected kindOf({ cardType }: HistoryData): number {
    return cardType;
  }
}
