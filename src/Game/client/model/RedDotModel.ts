import { single } from '#src/Game/fromework/global/single';
import { hear, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { RedDotEvent } from '../global/enum/game/Event';
import { RedDotKey } from '../global/enum/game/Game';
import { isMarkedToday, markToday } from '../global/today';
import type { Common } from './CommonModel';
import { toNumber } from './common/record';
import { user } from './user';

/** Types of red dot: when a dot that the player has seen comes back. Other types never show one. */
const NEXT_RUN = 1;
const NEXT_DAY = 2;

type Activity = Pick<Common.ActivityData, 'id' | 'red_dot_type'>;
type News = Pick<Common.NoticeData, 'key' | 'red_dot'>;

/** Each player on this phone has marks of their own. */
const ownMark = (key: string): string => `${key}|${user.uid}`;

/** Sets how much waits behind a red dot. */
export function showRedDot(key: string, value: unknown): void {
  tell(RedDotEvent.REFRESH_RED_DOT_DATA, { key, value });
}

/** How much waits for the player behind each button that wears a red dot. */
export class RedDotModel {
  static get Instance(): RedDotModel {
    return single(RedDotModel);
  }

  private readonly counts = new Map<string, number>();
  /** The dots of single notices and activities, 1 or 0. The first lists of a run fill them. */
  readonly noticeRedDot = new Map<string, number>();
  readonly rechargeRedDot = new Map<string, number>();
  private readonly seen = new Set<string>();

  Init(): void {
    hear(this, { [RedDotEvent.REFRESH_RED_DOT_DATA]: this.refreshRedDot });
  }

  clear(): void {
    for (const kept of [this.counts, this.noticeRedDot, this.rechargeRedDot, this.seen]) kept.clear();
  }

  getState(key: string): number {
    return this.counts.get(key) ?? 0;
  }

  /** Takes a count that any module has sent out. */
  refreshRedDot({ detail }: BusEvent<{ key: string; value: unknown }>): void {
    if (detail) this.counts.set(detail.key, toNumber(detail.value));
    tell(RedDotEvent.REFRESH_RED_DOT);
  }

  refreshNotice(notices: readonly News[]): void {
    if (this.noticeRedDot.size === 0) {
      for (const { key, red_dot } of notices) this.setDot(this.noticeRedDot, RedDotKey.Notice + key, red_dot);
    }
    this.countDots(this.noticeRedDot, RedDotKey.Notice);
  }
  delNoticeRedDot(key: number | string): void {
    const dot = RedDotKey.Notice + key;
    if (this.noticeRedDot.has(dot)) this.setDot(this.noticeRedDot, dot, false);
    this.countDots(this.noticeRedDot, RedDotKey.Notice);
  }

  refreshRecharge(activities: readonly Activity[]): void {
    if (this.rechargeRedDot.size === 0) {
      for (const { id, red_dot_type } of activities) {
        const dot = RedDotKey.RechargeActivity + id;
        this.setDot(this.rechargeRedDot, dot, this.checkRedDotTime(dot, red_dot_type));
      }
    }
    this.countDots(this.rechargeRedDot, RedDotKey.RechargeActivity);
  }
  delRechargeRedDot({ id, red_dot_type }: Activity): void {
    const dot = RedDotKey.RechargeActivity + id;
    if (this.rechargeRedDot.has(dot)) {
      this.setDot(this.rechargeRedDot, dot, false);
      this.setRedDotTime(dot, red_dot_type);
    }
    this.countDots(this.rechargeRedDot, RedDotKey.RechargeActivity);
  }

  /** Whether the dot shows: the player has not seen what is behind it, or not since it came back. */
  checkRedDotTime(key: string, type = 0): boolean {
    if (type === NEXT_RUN) return !this.seen.has(key);
    return type === NEXT_DAY && !isMarkedToday(ownMark(key));
  }
  setRedDotTime(key: string, type = 0): void {
    if (type === NEXT_RUN) this.seen.add(key);
    if (type === NEXT_DAY) markToday(ownMark(key));
  }

  private setDot(dots: Map<string, number>, key: string, isOn: boolean): void {
    dots.set(key, isOn ? 1 : 0);
    this.counts.set(key, isOn ? 1 : 0);
  }
  private countDots(dots: ReadonlyMap<string, number>, key: RedDotKey): void {
    this.counts.set(key, [...dots.values()].filter((dot) => dot === 1).length);
    tell(RedDotEvent.REFRESH_RED_DOT);
  }
}
