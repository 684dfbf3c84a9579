import { beforeEach, expect, it } from 'vitest';
import { endRun } from '#src/engine/restart';
import { advance, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { RedDotEvent } from '../global/enum/game/Event';
import { RedDotModel } from './RedDotModel';
import { updateUser } from './user';

beforeEach(() => {
  endRun();
  EventHelper.Instance.stop();
  useHeadless({ now: new Date(2026, 0, 15, 23, 59).getTime() });
  dots().Init();
});

const dots = () => RedDotModel.Instance;

it('keeps the latest count that anybody has sent out', () => {
  let refreshed = 0;
  const { Global } = EventHelper.Instance;
  Global.bind(RedDotEvent.REFRESH_RED_DOT, () => refreshed++);
  for (const value of [3, 5]) Global.emit(RedDotEvent.REFRESH_RED_DOT_DATA, { key: 'Mail', value });
  expect([dots().getState('Mail'), dots().getState('SignIn'), refreshed]).toEqual([5, 0, 2]);
});

it('takes the badges of news only from the first list after a start', () => {
  const news = (...marks: boolean[]) => marks.map((red_dot, key) => ({ key, red_dot }));
  dots().refreshNotice(news(true, true, false));
  dots().refreshNotice(news(false, false, true));
  dots().delNoticeRedDot(0);
  expect(['Notice0', 'Notice1', 'Notice2', 'Notice'].map((key) => dots().getState(key))).toEqual([
    0, 1, 0, 1,
  ]);
});

it('shows the badge of an offer again after a restart, for another player or on the next day', () => {
  const [inRun, inDay] = [
    { id: 1, red_dot_type: 1 },
    { id: 2, red_dot_type: 2 },
  ];
  const count = () => {
    dots().refreshRecharge([inRun, inDay, { id: 3, red_dot_type: 0 }]);
    return dots().getState('RechargeActivity');
  };
  expect(count()).toBe(2);
  for (const activity of [inRun, inDay]) dots().delRechargeRedDot(activity);
  expect(count()).toBe(0);
  dots().clear();
  expect(count()).toBe(1);
  updateUser({ uid: 2 });
  dots().clear();
  expect(count()).toBe(2);
  updateUser({ uid: 0 });
  advance(61);
  dots().clear();
  expect(count()).toBe(2);
});
