import { type Sent, toInteger, toNumber, toRecord } from '../../../model/common/record';
import { state } from './NewVipModel';

// Where the player stands in the VIP programme, read from what the service sent last.

export const LEVELS = Array.from({ length: 15 }, (_, i) => i + 1);

/** By which names the service knows the two prizes of a level. */
const prizes = {
  upgrade: { type: '1', status: 'upgrade_prize_status', num: 'upgrade_prize_num' },
  week: { type: '2', status: 'weekly_prize_status', num: 'weekly_prize_num' },
} as const;
export type PrizeKind = keyof typeof prizes;

export const ownLevel = (): number => toInteger(state.WpInfo?.current_level) ?? 1;
export const levelRow = (level: number): Sent => toRecord(state.VipConfig?.[level]);

/** Amounts in units. */
export function prizeOf(level: number, kind: PrizeKind) {
  const { type, status, num } = prizes[kind];
  const row = levelRow(level);
  return {
    type,
    exists: row[status] === '1',
    amount: toNumber(row[num]) / 1000,
    isWaiting: isWaiting(level, kind),
    isReached: level <= ownLevel(),
  };
}

export const hasPrize = (level: number): boolean => isWaiting(level, 'upgrade') || isWaiting(level, 'week');

const isWaiting = (level: number, kind: PrizeKind): boolean =>
  state.VipInfo?.[`level${level}_${kind}_prize_receive_status`] === '0';
