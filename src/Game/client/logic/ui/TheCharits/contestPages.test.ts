import { expect, it } from 'vitest';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { HisItem } from './HisItem';
import { HistoryItem } from './HistoryItem';
import { HistoryRank } from './HistoryRank';
import { RankRules } from './RankRules';
import { RuleItem } from './RuleItem';
import { PointsConfig } from './records';
import { state } from './TheCharitsModel';

it('looks up the standing of a period', async () => {
  const lobby = await emptyLobby();
  Object.assign(state, { ServiceTime: new Date(2025, 8, 20, 14).getTime() / 1000, OpenStates: [1, 0, 1, 1] });
  const { http } = lobby.device;
  const open = async () => {
    UIHelper.Instance.addMaskLayer(UIPath.TheCharitsHistory, calling<HistoryRank>('setRnakType', 3));
    await settled();
    return shown(lobby, HistoryRank);
  };
  const asked = () => http.last('History').url.split('&').slice(1);

  const page = await open();
  expect([page.Type.text, page.Types.map(({ active }) => active)]).toEqual([
    'Competition Ranking',
    [true, false, true, true],
  ]);
  expect(http.sent).toEqual([]);
  page.CheckBtn();
  expect(asked()).toEqual(['type=3', 'date=20250918']);

  tap(page.Period.node);
  advance(0.1);
  tap(page.node.getAll(HistoryItem)[4]!.node);
  expect([page.Period.text, page.PeriodChooser.active]).toEqual(['20250914-20250915', false]);
  tap(page.Type.node);
  tap(page.Types[3]!);
  page.CheckBtn();
  expect(asked()).toEqual(['type=4', 'date=20250914']);
  const rankingList = [{ rank: 1, name: 'Asha', reward_num: 50 }, { rank: 0 }];
  http.last('History').reply({ code: 200, data: { rankingList } });
  advance(0.1);
  const rows = page.node.getAll(HisItem).map(({ Rank, Name, Reward }) => [Rank.text, Name.text, Reward.text]);
  expect([rows, page.Period.text]).toEqual([
    [
      ['1', 'Asha', '50'],
      ['', '', ''],
    ],
    '20250914-20250915',
  ]);

  page.onClose();
  advance(0.1);
  expect(state.HistoryRank).toBeNull();
  (await open()).CheckBtn();
  expect(asked()).toEqual(['type=3', 'date=20250918']);
});

it('lists the prizes of the ranks once all tables have loaded', async () => {
  const lobby = await emptyLobby();
  state.SelfPoints = new PointsConfig({ rummy: 5, tp: 6, baccarat: 7, slots: 8, ludo: 9 });
  UIHelper.Instance.addMaskLayer(UIPath.TheCharitsRules);
  await settled();
  const page = shown(lobby, RankRules);
  const bands = (count: number) =>
    Array.from({ length: count }, (_, i) => ({
      ranking_min: 2 * i + 1,
      ranking_max: 3 * i + 1,
      reward_num: i,
    }));
  for (const [type, count] of Object.entries({ 3: 8, 1: 5, 4: 2, 2: 3 })) {
    expect(page.node.getAll(RuleItem)).toEqual([]);
    lobby.device.http.last(`Config?uid=0&type=${type}`).reply({ code: 200, data: bands(count) });
  }
  advance(0.1);
  const filled = page.node
    .getAll(RuleItem)
    .map(({ Columns }) => Columns.map(({ active }) => (active ? 'x' : '-')).join(''));
  expect(filled).toEqual(['xxx', 'xxx', 'xxx', 'x-x', 'x-x', '--x', '--x', '--x']);
  const [first, second] = page.node.getAll(RuleItem).map(({ Bands }) => Bands[0]?.text);
  const points = [page.Rummy, page.TeenPatti, page.Baccarat, page.Slots, page.Ludo].map(({ text }) => text);
  expect([first, second, ...points]).toEqual(['1', '3-4', '5', '6', '7', '8', '9']);
});
