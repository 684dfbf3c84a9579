import { expect, it, vi } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent, LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { TheCharits } from './TheCharits';
import { TheCharitsItem } from './TheCharitsItem';
import { state } from './TheCharitsModel';

const LISTS = ['getOverallRankingList', 'getBaccaratRankingList', 'getCompetition', 'getPointsRankingList'];
const NOW = new Date(2025, 8, 20, 14).getTime();

let lobby: EmptyLobby;
let page: TheCharits;
const refreshHallRank = vi.fn();

const player = (fields: object = {}) => ({
  uid: 1,
  name: 'Asha',
  rank: 1,
  wp: 10,
  reward_num: 50,
  ...fields,
});
const rows = (count: number) => Array.from({ length: count }, (_, i) => player({ uid: i + 1, rank: i + 1 }));
const own = (fields: object = {}) =>
  player({ uid: 9, name: 'Me', rank: 7, reward_num: 500, reward_status: 2, ...fields });

async function open(...openStates: readonly number[]): Promise<void> {
  lobby = await emptyLobby({ now: NOW });
  state.OpenStates = openStates.length ? openStates : [1, 1, 1, 1];
  refreshHallRank.mockReset();
  UIHelper.Instance.addMaskLayer(UIPath.TheCharits, () => {
    if (state.TheCharits) state.TheCharits.refreshHallRankCall = refreshHallRank;
  });
  await settled();
  page = shown(lobby, TheCharits);
}
const request = (action: string) => lobby.device.http.last(action);
function answerList(type: number, count: number, self: object | null = own()): void {
  const data = { rankingList: rows(count), currentUserRank: self, timestamp: NOW / 1000, dateMsg: 'today' };
  request(LISTS[type - 1]!).reply({ code: 200, data });
  advance(0.1);
}
const historyOf = (type: number) => request(`getRankingListHistory?uid=0&type=${type}&`);
function answerHistory(type: number, self: object | null, count = 0): void {
  const data = { rankingList: rows(count), currentUserRank: self, dateMsg: 'yesterday' };
  historyOf(type).reply({ code: 200, data });
  advance(0.1);
}
const shownRows = () => page.node.getAll(TheCharitsItem).filter(({ Content }) => Content.active);
const dots = () => [page.YesterdayDot, ...page.TypeDots].map(({ active }) => active);
const yesterday = () => tap(page.DateTabs[1]!.node);
const claims = () => lobby.device.http.sent.filter(({ url }) => url.endsWith('acceptReward'));

it('opens with the first list that is open, and tells where a reward waits', async () => {
  await open(0, 1, 0, 1);
  expect(page.TypeTabs.map(({ node, checked }) => [node.active, checked])).toEqual([
    [false, false],
    [true, true],
    [false, false],
    [true, false],
  ]);
  // a banner that leads to a list which has closed
  tell(LobbyEvent.LOBBY_NOTICE_THECHARITS, { data: 3 });
  answerList(2, 3);
  expect([shownRows().length, page.List.datas.length, state.TheCharitsData.length]).toEqual([3, 4, 3]);
  expect([page.Period.text, refreshHallRank.mock.calls.length]).toEqual(['today', 1]);
  answerHistory(2, own({ reward_status: 0 }));
  answerHistory(4, own({ reward_status: 0 }));
  answerHistory(1, own());
  expect(dots()).toEqual([true, false, true, false, true]);
  expect(page.SelfRank.ClaimButton.interactable).toBe(false);
});

it.each(['', { code: 507 }])('asks again for a list after the answer %j', async (reply) => {
  await open();
  request(LISTS[0]!).reply(reply);
  tap(page.TypeTabs[1]!.node);
  request(LISTS[1]!).reply(reply);
  advance(5.1);
  answerList(2, 3);
  expect(shownRows().length).toBe(3);
});

it('shows only the list that was asked for last, whichever comes first', async () => {
  await open();
  tell(LobbyEvent.LOBBY_NOTICE_THECHARITS, { data: 3 });
  expect([page.TypeTabs[2]!.checked, shownRows().length]).toEqual([true, 0]);
  tap(page.TypeTabs[1]!.node);
  answerList(2, 2);
  answerList(3, 5);
  answerList(1, 1);
  expect(shownRows().length).toBe(2);

  yesterday();
  expect(historyOf(2).url).toMatch(/date=20250919$/);
  answerList(2, 5);
  expect(shownRows().length).toBe(0);
  answerHistory(2, own(), 4);
  answerHistory(1, own({ reward_status: 0 }), 6);
  expect([shownRows().length, page.Period.text, page.TodayNote.active]).toEqual([4, 'yesterday', false]);
  expect(page.SelfRank.Reward.active).toBe(false);
});

it.each([
  [7, '7', false],
  [100, '100', false],
  [150, '100', true],
  ['150', '100', true],
  ['far away', 'far away', true],
])("tells the player's rank %s", async (rank, text, plus) => {
  await open();
  answerList(1, 1, own({ rank }));
  expect([page.SelfRank.Rank.text, page.SelfRank.Plus.active]).toEqual([text, plus]);
});

it.each([null, own({ rank: 0, wp: 0 })])(
  'does not keep the rank from the previous list when the player has none: %j',
  async (self) => {
    await open();
    answerList(1, 1, own({ rank: 150 }));
    tap(page.TypeTabs[1]!.node);
    answerList(2, 1, self);
    const { Rank, Plus, Points } = page.SelfRank;
    expect([Rank.text, Plus.active, Number(Points.text)]).toEqual(['', false, 0]);
  },
);

it.each([
  [0, [true, true, true, false]],
  [1, [false, false, false, true]],
  [2, [false, false, false, false]],
])("shows the player's reward with status %i", async (reward_status, looks) => {
  await open();
  answerList(1, 1);
  yesterday();
  answerHistory(1, own({ reward_status }), 1);
  const { CanClaim, Reward, ClaimButton, Claimed } = page.SelfRank;
  expect([CanClaim.active, Reward.active, ClaimButton.interactable, Claimed.active]).toEqual(looks);
});

it('claims a reward once, and again after a refusal or a lost answer', async () => {
  await open();
  answerList(1, 1);
  yesterday();
  answerHistory(1, own({ reward_status: 0 }), 1);
  const heard = vi.fn();
  EventHelper.Instance.Global.bind(GameEvent.UPDATE_RANK_REDDOC, heard, heard);
  const { ClaimButton, ClaimedAmount, Claimed } = page.SelfRank;
  const claim = () => {
    tap(ClaimButton.node);
    tap(ClaimButton.node);
    return claims();
  };
  claim()[0]?.reply({ code: 500 });
  claim()[1]?.fail();
  expect([claim().length, heard.mock.calls.length]).toEqual([3, 0]);
  expect(historyOf(1).open).toBe(true);

  // what is told of another list meanwhile changes nothing
  answerHistory(2, own({ reward_status: 0, reward_num: 7 }));
  claims()[2]?.reply({ code: 200 });
  expect([Claimed.active, ClaimedAmount.text, dots()[1], dots()[0]]).toEqual([true, '500', false, false]);
  expect(heard).toHaveBeenCalledOnce();
  expect(claim().length).toBe(3);
});

it('sizes the border of each VIP level', async () => {
  await open();
  answerList(1, 1);
  const { Border } = page.SelfRank;
  const sizes = [0, 4, 8, 9, 14, 16].map((level) => {
    Border.node.y = 0;
    Border.upDateSize(level);
    const { width, height, y } = Border.node;
    return [width, height, y];
  });
  expect(sizes).toEqual([
    [53, 53, 0],
    [53, 55, -0.8],
    [55, 55, -0.8],
    [54, 58, 0],
    [58, 58, 0],
    [58, 58, 0],
  ]);
});

it('closes when the contest has no list any more', async () => {
  await open();
  request(LISTS[0]!).reply({ code: 200, data: {} });
  advance(0.1);
  expect([page.isValid, state.TheCharits]).toEqual([false, null]);
});
