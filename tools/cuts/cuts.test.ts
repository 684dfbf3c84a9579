import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { betting } from './betting';
import { blast } from './blast';
import { type Cut, type Hands, type Move, tryCut } from './driver';
import { fast } from './fast';
import { openHands } from './headless';
import { ludo } from './ludo';
import { rummy } from './rummy';
import { teenPatti } from './teenPatti';

// One move for each thing that a cut line can do to a table; `tools/cuts.ts` tries them all.

let hands: Hands;

beforeEach(async () => {
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
  hands = await openHands();
});
afterEach(() => hands.close());

test.each<[Cut, string, Move | undefined]>([
  ['before', 'what waited is done before the table is asked for', rummy.discard],
  ['back', 'the echo finds a hand that was laid anew', rummy.finish],
  ['before', 'a round has ended, and another one runs', rummy['declare after another']],
  ['after', 'the player goes to another table without a line', rummy.drop],
  ['unanswered', 'the service has seated the player elsewhere', rummy['switch tables']],
  ['unanswered', 'the table has ended', rummy['ask for a split']],
  ['unheard', 'the room knows nothing of a deposit', teenPatti.deposit],
  ['unanswered', 'a stake lies there of which nobody has heard', betting['bet at AndarBahar']],
  ['unheard', 'the rocket flies on with the player in it', blast['leave the flight']],
  ['unanswered', 'a window over the lobby knows nothing of a stake', fast['bet in RedBlackFast']],
  ['before', 'what waited shows the login to the new connection', ludo['leave the yard']],
  ['unanswered', 'the table that was left is gone', ludo.leave],
])('with the line cut %s a move, %s', async (cut, _, move) => {
  expect(move && (await tryCut(hands, move, cut))).toEqual([]);
});
