import { expect, it } from 'vitest';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { Play } from '../../../model/Play';
import { bestMatch, sortRooms } from './rooms';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_DEALS, TP_3PATTI } = PlayType;
const names = (rooms: readonly Play[]) => rooms.map(({ name }) => name).join(' ');

it.each([
  [
    'rooms by entry, stake and seats',
    RUMMY_POINTS,
    [
      { base: 2, max: 6 },
      { base: 2, max: 2 },
      { base: 0.5, max: 6 },
    ],
    'c b a',
  ],
  [
    'pools by their score',
    RUMMY_POOL,
    [
      { base: 5, pool: 201 },
      { base: 5, pool: 101 },
      { base: 1, pool: 201 },
    ],
    'c b a',
  ],
  [
    'deals tables by their number of deals',
    RUMMY_DEALS,
    [{ base: 5, round: 3 }, { base: 5, round: 2 }, { base: 5 }],
    'b a c',
  ],
])('lists %s', (_, cls, rows, order) => {
  const rooms = rows.map((row, i) => new Play({ cls, rate: 80, max: 2, name: 'abc'[i], ...row }));
  expect(names(sortRooms(rooms))).toBe(order);
});

it('suggests the Teen Patti room whose range holds the money, its upper end left out', () => {
  const range = (name: string, lower: number, upper: number) =>
    new Play({
      cls: TP_3PATTI,
      name,
      suggest_room_range_limit_lower: lower,
      suggest_room_range_limit_upper: upper,
    });
  const rooms = [range('low', 0, 500), range('middle', 500, 5000), range('high', 5000, 50_000)];
  const found = [499.99, 500, 4999, 5000, 50_000].map((money) => bestMatch(rooms, money)?.name);
  expect(found).toEqual(['low', 'middle', 'middle', 'high', undefined]);
});
