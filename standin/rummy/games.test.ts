import { expect, test } from 'vitest';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { HAS_LEFT, IS_OUT, LOST, PLAYS, WON } from '#src/Game/client/global/rounds';
import { catalogue } from '../catalogue';
import { rejoin, rules, sharesOf } from './games';
import { newSeat, newTable, type Seat, type Table } from './table';

const { RUMMY_POOL: POOL, RUMMY_DEALS: DEALS } = PlayType;

/** A table of 5 rupees whose first player has won the round. */
function tableOf(cls: PlayType, round: number, totals: readonly number[], scores: readonly number[]): Table {
  const type = catalogue.find((row) => row.cls === cls && row.base === 5);
  if (!type) throw new Error('There is no such table');
  const seats = totals.map((total, index): Seat => {
    const seat = newSeat({ uid: index + 1, name: '', headUrl: '', sex: 1, vip: 0 }, undefined, PLAYS);
    return { ...seat, total, score: scores[index] ?? 0, result: index === 0 ? WON : LOST };
  });
  return { ...newTable(1, type, 13, round), prize: type.base * totals.length, seats, order: [...seats] };
}

test.each([
  ['who reaches the limit is out', POOL, 2, [50, 81, 60], [0, 20, 10], { totals: [50, 101, 70], out: [2] }],
  ['the last one left wins', POOL, 5, [90, 95], [0, 10], { totals: [90, 105], out: [2], champion: 1 }],
  ['a deal moves chips', DEALS, 1, [160, 160], [0, 30], { totals: [190, 130] }],
  ['most chips win, whoever won last', DEALS, 2, [130, 190], [0, 10], { totals: [140, 180], champion: 2 }],
  ['a tie needs another deal', DEALS, 2, [150, 170], [0, 10], { totals: [160, 160] }],
  ['the deal after a tie decides', DEALS, 3, [160, 160], [0, 0], { totals: [160, 160], champion: 1 }],
])('%s', (_, cls, round, before, scores, expected) => {
  const table = tableOf(cls, round, before, scores);
  const { champion, payments } = rules.get(cls)?.end(table, table.seats[0]!) ?? {};
  const out = table.seats.filter(({ state }) => state === IS_OUT).map(({ uid }) => uid);
  const totals = table.seats.map(({ total }) => total);
  expect({ totals, out, champion: champion?.uid }).toEqual({ out: [], champion: undefined, ...expected });
  expect(payments).toEqual(champion ? [[champion, before.length * 5000]] : []);
  if (champion) expect(table.maySplit).toBe(false);
});

test.each([POOL, DEALS])(
  'a player who wins a round and leaves loses the prize to the one who stays',
  (cls) => {
    const table = tableOf(cls, 1, [10, 20], [0, 10]);
    table.seats[0]!.state = HAS_LEFT;
    expect(rules.get(cls)?.end(table, table.seats[0]!).champion?.uid).toBe(2);
  },
);

test.each([
  [79, true],
  [80, false],
])(
  'if the highest of the others has %i points, a player who is out may come back: %s',
  (highest, mayRejoin) => {
    const table = tableOf(POOL, 2, [highest, 40, 90], [0, 0, 11]);
    rules.get(POOL)?.end(table, table.seats[0]!);
    expect(table.seats.map((seat) => seat.mayRejoin)).toEqual([false, false, mayRejoin]);
  },
);

test('a player who comes back as the fourth ends the offer to split the prize', () => {
  const table = tableOf(POOL, 2, [79, 40, 30, 90], [0, 0, 0, 11]);
  rules.get(POOL)?.end(table, table.seats[0]!);
  expect(table.maySplit).toBe(true);
  rejoin(table, table.seats[3]!);
  expect(table.maySplit).toBe(false);
});

test('a prize is split by how often each player could still drop, to the last paisa', () => {
  const shares = [...sharesOf(tableOf(POOL, 2, [20, 60, 99], [])).values()];
  expect(shares).toEqual([
    { drops: 4, amount: 8.34 },
    { drops: 2, amount: 5 },
    { drops: 0, amount: 1.66 },
  ]);
});
