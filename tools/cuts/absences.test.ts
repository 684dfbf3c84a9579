import { expect, test } from 'vitest';
import { LOBBY, tryAbsence } from './driver';
import { rummyMoments } from './rummy';
import { teenPattiMoments } from './teenPatti';
import { useHands } from './testing';

// What can go on without the player; `tools/cuts.ts` tries every phase of every game.

const hands = useHands();

test('a table that has played on for the player shows what it shows after a new start', async () => {
  const moment = teenPattiMoments.deal;
  expect(moment && (await tryAbsence(hands(), moment, 70))).toEqual([]);
});

test('whoever was put out meanwhile is told so in the lobby', async () => {
  await rummyMoments['own turn']?.reach(hands());
  await hands().leave(360);
  await hands().press('You are not at this table any more.');
  expect(await hands().look()).toEqual([LOBBY]);
});
