import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { betting } from './betting';
import { type Cut, type Hands, type Move, tryCut } from './driver';
import { openHands } from './headless';
import { rummy } from './rummy';

// One move for each thing that a cut line can do to a table; `tools/cuts.ts` tries them all.

let hands: Hands;

beforeEach(async () => {
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
  hands = await openHands();
});
afterEach(() => hands.close());

const moves = { ...rummy, ...betting };

test.each<[Cut, string, string]>([
  ['before', 'what waited is done before the table is asked for', 'discard'],
  ['back', 'the echo finds a hand that was laid anew', 'finish'],
  ['before', 'a round has ended, and another one runs', 'declare after another'],
  ['after', 'the player goes to another table without a line', 'drop'],
  ['unanswered', 'the service has seated the player elsewhere', 'switch tables'],
  ['unanswered', 'the table has ended', 'ask for a split'],
  ['unanswered', 'a stake lies there of which nobody has heard', 'bet at AndarBahar'],
])('with the line cut %s a move, %s', async (cut, _, name) => {
  const move: Move | undefined = moves[name];
  expect(move && (await tryCut(hands, move, cut))).toEqual([]);
});
