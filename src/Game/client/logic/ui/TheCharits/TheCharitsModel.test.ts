import { expect, it, vi } from 'vitest';
import { emptyLobby } from '#src/headless/emptyLobby';
import * as Model from './TheCharitsModel';

const { state } = Model;
const at = (...[year, month, ...rest]: readonly [number, number, number, number, number?]) =>
  new Date(year, month - 1, ...rest).getTime() / 1000;

it.each([
  ['before noon', at(2024, 3, 1, 11, 59), '20240228', '20240227-20240228', '20240213-20240214'],
  ['at noon', at(2024, 3, 1, 12), '20240229', '20240228-20240229', '20240214-20240215'],
  ['in the middle of a month', at(2025, 9, 20, 14), '20250919', '20250918-20250919', '20250904-20250905'],
  ['after a new year', at(2026, 1, 2, 10), '20251231', '20251230-20251231', '20251216-20251217'],
])('knows the settled periods %s', (_, time, last, first, fifteenth) => {
  state.ServiceTime = time;
  const before = Model.getHistoryTimeList();
  expect([Model.getYesToDayTime(), before[0], before.at(-1), before.length]).toEqual([
    last,
    first,
    fifteenth,
    15,
  ]);
});

it("keeps the player's name and picture when the standing of a period arrives", async () => {
  const { device } = await emptyLobby();
  const done = vi.fn();
  const row = { uid: 7, name: 'Asha', head_url: '3', rank: 4 };
  const reply = (currentUserRank: object | null, more = {}) =>
    device.http.last('History').reply({ code: 200, data: { rankingList: [row], currentUserRank, ...more } });

  Model.getHistoryTheCharitsData(2, '20250919', done);
  expect(device.http.last().url).toMatch(/getRankingListHistory\?uid=\d+&type=2&date=20250919$/);
  reply(row, { timestamp: 5, dateMsg: 'yesterday' });
  Model.getHistoryTheCharitsData(2, '20250919', done);
  reply({ name: 'Player7', head_url: '', rank: 9 });
  expect(state).toMatchObject({
    SelfRankData: { name: 'Asha', head_url: '3', rank: 9 },
    ServiceTime: 5,
    TimeData: 'yesterday',
  });

  Model.getHistoryDataNoUpdate(2, '20250919', done);
  reply({ name: 'Player7', head_url: '5' }, { timestamp: 6, dateMsg: 'before' });
  expect(state).toMatchObject({ SelfRankData: { name: 'Asha', head_url: '5' }, ServiceTime: 5 });
  Model.getHistoryDataNoUpdate(2, '20250919', done);
  reply(null);
  expect([state.SelfRankData, done.mock.calls.length]).toEqual([null, 4]);
});

it('shows the standing that was asked for last, whichever comes first', async () => {
  const { device } = await emptyLobby();
  const refreshHistoryLayer = vi.fn();
  state.HistoryRank = { refreshHistoryLayer };
  Model.getHistoryDataNoUpdate(1, '20250918');
  const slow = device.http.last('History');
  Model.getHistoryDataNoUpdate(3, '20250918');
  device.http.last('History').reply({ code: 200, data: { rankingList: [{ uid: 3 }] } });
  slow.reply({ code: 200, data: { rankingList: [{ uid: 1 }] } });
  expect([refreshHistoryLayer.mock.calls.length, state.HistoryRankData]).toMatchObject([1, [{ uid: 3 }]]);
});
