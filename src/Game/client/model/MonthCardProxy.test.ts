import { beforeEach, expect, it, vi } from 'vitest';
import { bindings } from '#engine';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { NetState } from '../../fromework/net/NetState';
import { MonthCardEent, RedDotEvent } from '../global/enum/game/Event';
import { PopHelper } from '../global/PopHelper';
import { MonthCardClaim, MonthCardProxy } from './MonthCardProxy';

let device: HeadlessPorts;
let dots: unknown[];
let lists: number;

beforeEach(() => {
  endRun();
  EventHelper.Instance.stop();
  device = useHeadless();
  vi.spyOn(console, 'log').mockReturnValue();
  for (const name of ['initTipsPool', 'showWaiting', 'hideWaiting'] as const) {
    vi.spyOn(PopHelper.prototype, name).mockReturnValue();
  }
  cards().Init();
  [dots, lists] = [[], 0];
  const { Global } = EventHelper.Instance;
  Global.bind(RedDotEvent.REFRESH_RED_DOT_DATA, ({ detail }) => dots.push(Object.values(Object(detail))));
  Global.bind(MonthCardEent.MONTHCARD_GET_LIST, () => lists++);
});

const cards = () => MonthCardProxy.Instance;

it('wears a dot for each card that brings something today, and answers the login whatever comes', () => {
  const card = { id: 1, card_status: 1, remaining_days: 3, today_collection: 1 };
  const others = [{ card_status: 2 }, { remaining_days: 0 }, { today_collection: 2 }];
  const all_month_card = [card, ...others.map((other, i) => ({ ...card, id: i + 2, ...other }))];
  for (const reply of [{ code: 1, data: { all_month_card } }, { code: 2 }, '<html>']) {
    cards().sendGetMonthCardList(MonthCardClaim.CLOSED);
    device.http.last('monthlycardlist').reply(reply);
  }
  expect(lists).toBe(3);
  expect(cards().checkOneKeyReward()).toBe(true);
  expect(dots).toEqual([
    ['MonthCard1', 1],
    ['MonthCard2', 0],
    ['MonthCard3', 0],
    ['MonthCard4', 0],
    ['MonthCard', 1],
  ]);
});

it('sends one claim at a time, and shows what it brought', () => {
  const showReward = vi.spyOn(PopHelper.prototype, 'showReward').mockReturnValue();
  bindings.add('Language', { MONTHCARD_REWARD_TODAY: 'Congratulations!' });
  const claims = () => device.http.sent.filter(({ url }) => url.endsWith('monthlycardrewards')).length;
  const claim = () => cards().sendMonthCardReward(MonthCardClaim.CARD, 1);
  claim();
  claim();
  expect(claims()).toBe(1);
  device.http.last('monthlycardrewards').reply({ code: 1, data: { 1: 10 } });
  expect(showReward.mock.calls).toEqual([[{ 1: 10 }, undefined, 'Congratulations!']]);
  expect(device.http.last().url).toContain('monthlycardlist');
  claim();
  EventHelper.Instance.Global.emit(NetState.NET_HTTP_ERROR);
  claim();
  expect(claims()).toBe(3);
});
