import { expect, test } from 'vitest';
import { betting } from './betting';
import { blast } from './blast';
import { type Cut, type Move, tryCut } from './driver';
import { fast } from './fast';
import { ludo } from './ludo';
import { teenPatti } from './teenPatti';
import { useHands } from './testing';

// One move for each thing that a cut line can do to a table; `tools/cuts.ts` tries them all.

const hands = useHands();

test.each<[Cut, string, Move | undefined]>([
  ['unheard', 'the room knows nothing of a deposit', teenPatti.deposit],
  ['unanswered', 'the room has a stake that the client has not heard of', betting['bet at AndarBahar']],
  ['unheard', 'the rocket flies on with the player in it', blast['leave the flight']],
  ['unanswered', 'a window over the lobby knows nothing of a stake', fast['bet in RedBlackFast']],
  ['before', 'the waiting move has to identify the player on the new connection', ludo['leave the yard']],
  ['unanswered', 'the table that was left is gone', ludo.leave],
])('shows the right state after the connection was cut around a move (%s): %s', async (cut, _, move) => {
  expect(move && (await tryCut(hands(), move, cut))).toEqual([]);
});
