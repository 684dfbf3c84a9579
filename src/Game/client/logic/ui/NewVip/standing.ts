import { ofKind } from '../../Wallet/texts';
import { state } from './NewVipModel';
import { VipLevel } from './records';

// Where the player stands in the VIP programme.

/** The service's names for the two prizes of a level and for their fields. */
const prizes = {
  upgrade: {
    type: '1',
    status: 'upgrade_prize_status',
    money: 'upgrade_prize_type',
    num: 'upgrade_prize_num',
  },
  week: {
    type: '2',
    status: 'weekly_prize_status',
    money: 'weekly_prize_type',
    num: 'weekly_prize_num',
  },
} as const;
export type PrizeKind = keyof typeof prizes;

export const ownLevel = (): number => state.WpInfo.current_level;
export const levelRow = (level: number): VipLevel => state.VipConfig?.[level] ?? new VipLevel();

export function prizeOf(level: number, kind: PrizeKind) {
  const { type, status, money, num } = prizes[kind];
  const row = levelRow(level);
  return {
    type,
    exists: row[status],
    amount: ofKind(row[money], row[num]),
    isWaiting: state.VipInfo[kind].includes(level),
    isReached: level <= ownLevel(),
  };
}

export const hasPrize = (level: number): boolean =>
  state.VipInfo.upgrade.includes(level) || state.VipInfo.week.includes(level);
