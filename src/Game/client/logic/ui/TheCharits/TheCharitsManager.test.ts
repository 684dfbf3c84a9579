import { expect, it } from 'vitest';
import { node } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance } from '#src/headless/testing';
import { TheCharitsManager } from './TheCharitsManager';
import { state } from './TheCharitsModel';

const [OPEN, CLOSED] = [{ code: 200, data: { rankingList: [{ uid: 1 }, { uid: 2 }] } }, 1029];
const ACTIONS = ['getOverallRankingList', 'getBaccaratRankingList', 'getCompetitionRankingList', 'getPoints'];

it.each([
  ['no list', [CLOSED, 1031, 1032, 1033], [0, 0, 0, 0]],
  ['one list', [1030, 1031, 1032, OPEN], [0, 0, 0, 1]],
  ['lists of which one fails', [1030, 500, OPEN, OPEN], [0, 1, 1, 1]],
])('stands in the lobby with %s', async (_, replies, open) => {
  const { ui, device } = await emptyLobby();
  const answers = new Map(ACTIONS.map((action, i) => [action, replies[i]]));
  let reward = 1;
  device.http.answer = ({ url }) => {
    const [, reply] = [...answers].find(([action]) => url.includes(action)) ?? [];
    if (url.includes('getRewardStatus')) return { code: 200, data: { total: 1, active: reward } };
    return typeof reply === 'number' ? { code: reply } : (reply ?? null);
  };
  const heads = [0, 1, 2, 3].map((i) => node(`head${i}`));
  const RedDot = node('RedDot', { active: false });
  const entry = node('Ranking', {}, ...heads, RedDot);
  entry.attach(TheCharitsManager, { RedDot, Heads: heads });
  ui.add(entry);
  advance(0.1);
  const isOpen = open.includes(1);
  expect([state.OpenStates, entry.active, RedDot.active]).toEqual([open, isOpen, false]);
  if (!isOpen) return;
  expect(heads.map(({ active }) => active)).toEqual([true, true, false, false]);
  reward = 0;
  EventHelper.Instance.Global.emit(GameEvent.UPDATE_RANK_REDDOC);
  advance(0.1);
  expect(RedDot.active).toBe(true);
});
