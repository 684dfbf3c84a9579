import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { blastMoments } from './blast';
import { type Hands, type Moment, tryAbsence } from './driver';
import { openHands } from './headless';
import { rummyMoments } from './rummy';

// One moment for each thing that can go on without the player; `tools/cuts.ts` tries them all.

let hands: Hands;

beforeEach(async () => {
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
  hands = await openHands();
});
afterEach(() => hands.close());

test.each<[number, string, Moment | undefined]>([
  [70, 'the table has played on for the player', rummyMoments['own turn']],
  [360, 'the flight has ended, and others have begun', blastMoments.flight],
])('%i s later %s', async (seconds, _, moment) => {
  expect(moment && (await tryAbsence(hands, moment, seconds))).toEqual([]);
});
