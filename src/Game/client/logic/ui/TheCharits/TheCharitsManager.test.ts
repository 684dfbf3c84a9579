import { expect, it } from 'vitest';
import { node } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { TheCharits } from './TheCharits';
import { TheCharitsManager } from './TheCharitsManager';
import { state } from './TheCharitsModel';

const [OPEN, CLOSED] = [{ code: 200, data: { rankingList: [{ uid: 1 }, { uid: 2 }] } }, 1029];
const ACTIONS = ['getOverallRankingList', 'getBaccaratRankingList', 'getCompetitionRankingList', 'getPoints'];

async function stand(replies: readonly (number | object)[]) {
  const lobby = await emptyLobby();
  const answers = new Map<string, number | object | undefined>(
    ACTIONS.map((action, i) => [action, replies[i]]),
  );
  const reward = { active: 1 };
  lobby.device.http.answer = ({ url }) => {
    const [, reply] = [...answers].find(([action]) => url.includes(action)) ?? [];
    if (url.includes('getRewardStatus')) return { code: 200, data: { total: 1, ...reward } };
    return typeof reply === 'number' ? { code: reply } : (reply ?? null);
  };
  const heads = [0, 1, 2, 3].map((i) => node(`head${i}`));
  const RedDot = node('RedDot', { active: false });
  const entry = node('TheCharits', {}, ...heads, RedDot);
  const bar = node('LayoutBR', {}, entry);
  const manager = bar.attach(TheCharitsManager, { RedDot, Heads: heads });
  lobby.ui.add(bar);
  advance(0.1);
  return { ...lobby, heads, RedDot, entry, manager, reward, answers };
}

it.each([
  ['no list', [CLOSED, 1031, 1032, 1033], [0, 0, 0, 0]],
  ['one list', [1030, 1031, 1032, OPEN], [0, 0, 0, 1]],
  ['lists of which one fails', [1030, 500, OPEN, OPEN], [0, 1, 1, 1]],
  ['lists of which one cannot be read', [1030, {}, OPEN, OPEN], [0, 1, 1, 1]],
])('shows the contest in the lobby only if a list is open: %s', async (_, replies, open) => {
  const { entry, heads, RedDot, reward } = await stand(replies);
  const isOpen = open.includes(1);
  expect([state.OpenStates, entry.active, RedDot.active]).toEqual([open, isOpen, false]);
  if (!isOpen) return;
  expect(heads.map(({ active }) => active)).toEqual([true, true, false, false]);
  reward.active = 0;
  EventHelper.Instance.Global.emit(GameEvent.UPDATE_RANK_REDDOC);
  advance(0.1);
  expect(RedDot.active).toBe(true);
});

it('shows the reward of a period as it ends, and its standing on the open page', async () => {
  const noon = new Date(2025, 8, 20, 12).getTime();
  const list = (now: number) => ({ code: 200, data: { rankingList: [], timestamp: now / 1000 } });
  const { RedDot, reward, manager, device, answers } = await stand([list(noon - 60_000), 1031, 1032, 1033]);
  manager.onClick();
  advance(0.1);
  await settled();
  reward.active = 0;
  const settledAt = () => device.http.last('getRankingListHistory').url.match(/date=(\d+)/)?.[1];
  advance(50, 2);
  expect([RedDot.active, settledAt()]).toEqual([false, '20250918']);
  answers.set('getOverallRankingList', list(noon + 5000));
  advance(20, 2);
  expect([RedDot.active, settledAt()]).toEqual([true, '20250919']);
});

it('opens the contest only once, however often its button is tapped', async () => {
  const { manager, top } = await stand([OPEN, OPEN, OPEN, OPEN]);
  for (let tap = 0; tap < 3; tap++) {
    manager.onClick();
    advance(0.02);
  }
  advance(0.1);
  await settled();
  expect(top.getAll(TheCharits).length).toBe(1);
});
