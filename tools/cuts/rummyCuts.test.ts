import { expect, test } from 'vitest';
import { type Cut, type Move, tryCut } from './driver';
import { rummy } from './rummy';
import { useHands } from './testing';

// One move for each thing that a cut line can do to a table; `tools/cuts.ts` tries them all.

const hands = useHands();

test.each<[Cut, string, Move | undefined]>([
  ['before', 'the waiting move is made before the table is requested', rummy.discard],
  ['back', 'the answer arrives after the hand has been laid out again', rummy.finish],
  ['before', 'a round has ended, and another one runs', rummy['declare after another']],
  ['after', 'the player goes to another table while the line is down', rummy.drop],
  ['unanswered', 'the service has seated the player elsewhere', rummy['switch tables']],
  ['unanswered', 'the table has ended', rummy['ask for a split']],
])('shows the right state after the connection was cut around a move (%s): %s', async (cut, _, move) => {
  expect(move && (await tryCut(hands(), move, cut))).toEqual([]);
});
