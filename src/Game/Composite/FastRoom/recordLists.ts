import type { CardCode } from '#src/Game/client/global/cards';
import type { BigWinnerRecord, userRecord } from './records';

/** What a row of records can tell. Amounts are in units. */
export interface RecordRow {
  /** Seconds of the service's clock. */
  readonly time: number;
  readonly cards?: readonly CardCode[];
  readonly who?: string;
  readonly bet?: number;
  readonly win: number;
}

/** Records that come page by page. */
export interface RecordList {
  rows(): readonly RecordRow[];
  /** Asks for the next page, if there is one. */
  more(): void;
}

type OwnRecord = InstanceType<ReturnType<typeof userRecord>>;

export function ownBet(record: OwnRecord): RecordRow {
  const { time, show_card: cards, bet_data, win_fee: win } = record;
  const bet = bet_data.reduce((sum, _, area) => sum + record.getBetAmount(area), 0);
  return { time, cards, bet, win };
}
export const bigWin = ({ time, name: who, bet_amount: bet, win_fee: win }: BigWinnerRecord): RecordRow => ({
  time,
  who,
  bet,
  win,
});
