import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Hands, LOBBY, tryAbsence } from './driver';
import { openHands } from './headless';
import { rummyMoments } from './rummy';
import { teenPattiMoments } from './teenPatti';

// What can go on without the player; `tools/cuts.ts` tries every phase of every game.

let hands: Hands;

beforeEach(async () => {
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
  hands = await openHands();
});
afterEach(() => hands.close());

test('a table that has played on for the player shows what it shows after a new start', async () => {
  const moment = teenPattiMoments.deal;
  expect(moment && (await tryAbsence(hands, moment, 70))).toEqual([]);
});

test('whoever was put out meanwhile is told so in the lobby', async () => {
  await rummyMoments['own turn']?.reach(hands);
  await hands.leave(360);
  await hands.press('You are not at this table any more.');
  expect(await hands.look()).toEqual([LOBBY]);
});
