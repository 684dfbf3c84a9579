import { beforeEach, expect, test, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { PopHelper } from '../global/PopHelper';
import { withoutPopUps } from '../global/testing';
import { LanguageModel } from './LanguageModel';
import { MonthCardClaim, MonthCardProxy } from './MonthCardProxy';
import { RedDotModel } from './RedDotModel';

let device: HeadlessPorts;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(LanguageModel, 'getString').mockImplementation((id) => id);
  withoutPopUps();
  endRun();
  device = useHeadless();
  RedDotModel.Instance.Init();
});

const card = (id: number, today_collection: number) => ({
  id,
  card_status: 1,
  remaining_days: 3,
  today_collection,
});

test('cards with a reward to collect have a badge, and every answer is announced', () => {
  const heard = vi.fn();
  EventHelper.Instance.Global.bind('MONTHCARD_GET_LIST', heard);
  const data = { all_month_card: [card(1, 1), card(2, 2)], close_not_get_deposit: 2500 };
  for (const answer of [{ code: 1, data }, { code: 0 }, 'no JSON']) {
    MonthCardProxy.Instance.sendGetMonthCardList();
    device.http.last().reply(answer);
  }
  expect(heard).toHaveBeenCalledTimes(3);
  expect(['MonthCard', 'MonthCard1', 'MonthCard2'].map((key) => RedDotModel.Instance.getState(key))).toEqual([
    1, 1, 0,
  ]);
  const { monthCardAll } = MonthCardProxy.Instance;
  expect([monthCardAll.close_not_get_deposit, MonthCardProxy.Instance.checkOneKeyReward()]).toEqual([
    2.5,
    true,
  ]);
});

const claims = () => device.http.sent.filter(({ url }) => url.includes('monthlycardrewards'));

test('the next claim has to wait until the list is refreshed, even if no answer comes', () => {
  const shown = vi.spyOn(PopHelper.prototype, 'showReward').mockReturnValue();
  const proxy = MonthCardProxy.Instance;
  proxy.sendMonthCardReward(MonthCardClaim.CARD, 1);
  proxy.sendMonthCardReward(MonthCardClaim.ALL);
  expect(claims()).toHaveLength(1);
  claims()[0]?.reply({ code: 1, data: { 1: '50' } });
  expect(shown).toHaveBeenCalledWith({ 1: 50 }, undefined, 'MONTHCARD_REWARD_TODAY');

  proxy.sendMonthCardReward(MonthCardClaim.ALL);
  expect(claims()).toHaveLength(1);
  device.http.last('monthlycardlist').reply({ code: 1, data: {} });

  proxy.sendMonthCardReward(MonthCardClaim.CLOSED);
  claims()[1]?.fail();
  device.http.last('monthlycardlist').reply({ code: 1, data: {} });
  proxy.sendMonthCardReward(MonthCardClaim.CLOSED);
  expect(claims()).toHaveLength(3);
});

test.each([
  [MonthCardClaim.YESTERDAY, 0],
  [MonthCardClaim.ALL, 1],
])('a failed claim of type %i shows %i messages: the one for yesterday is automatic', (type, times) => {
  const tips = vi.spyOn(PopHelper.prototype, 'showTips');
  for (const [sent, answer] of [{ code: 0 }, 'no JSON', undefined].entries()) {
    tips.mockClear();
    MonthCardProxy.Instance.sendMonthCardReward(type);
    if (answer) claims()[sent]?.reply(answer);
    else claims()[sent]?.fail();
    expect([claims().length, tips.mock.calls.length]).toEqual([sent + 1, times]);
    if (times) device.http.last('monthlycardlist').reply({ code: 1, data: {} });
  }
});
