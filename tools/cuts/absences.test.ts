import { expect, test } from 'vitest';
import { bettingMoments } from './betting';
import { blastMoments } from './blast';
import { LOBBY, type Moment, tryAbsence } from './driver';
import { fastMoments } from './fast';
import { ludoMoments } from './ludo';
import { rummyMoments } from './rummy';
import { teenPattiMoments } from './teenPatti';
import { useHands } from './testing';

// What can go on without the player; `tools/cuts.ts` tries every phase of every game.

const hands = useHands();

/** After a deal whose end the player has seen. */
const afterDeal: Moment = {
  reach: async (hands) => {
    await teenPattiMoments.result?.reach(hands);
    await hands.pass(6);
  },
};

test('a table that went on without the player looks as it does after a restart of the app', async () => {
  const moment = teenPattiMoments.deal;
  expect(moment && (await tryAbsence(hands(), moment, 70))).toEqual([]);
});

test.each<[string, Moment | undefined, string]>([
  ['rummy', rummyMoments['own turn'], 'You are not at this table any more.'],
  ['Teen Patti', teenPattiMoments.deal, 'Your game is over. You lost Gold 2.'],
  ['Teen Patti after a deal', afterDeal, 'Your game is over. You lost Gold 2.'],
])('a player who was put out of %s while away is told so in the lobby', async (_, moment, told) => {
  await moment?.reach(hands());
  await hands().leave(360);
  await hands().press(told);
  expect(await hands().look()).toEqual([LOBBY]);
});

test.each<[string, Moment | undefined]>([
  ['rummy', rummyMoments.deal],
  ['Teen Patti', teenPattiMoments.deal],
  ['Ludo', ludoMoments['first rolls']],
  ['a betting game', bettingMoments['bets at AndarBahar']],
  ['Blast', blastMoments.flight],
  ['a fast room', fastMoments['bets in RedBlackFast']],
])('a table of %s that the service has lost leads to the lobby', async (_, moment) => {
  await moment?.reach(hands());
  const { service, player } = hands();
  for (const room of service.world.rooms.all(player)) room.close();
  await hands().press('You are not at this table any more.');
  expect(await hands().look()).toEqual([LOBBY]);
});
