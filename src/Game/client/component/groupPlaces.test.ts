import { expect, it } from 'vitest';
import { GroupType } from '../global/enum/game/Game';
import { placeGroups } from './groupPlaces';

it('lays groups edge to edge, with the cards in the middle of their width', () => {
  const hand = [
    [1, 2, 3],
    [36, 37, 38, 39],
    [5, 21, 37, 60, 9, 11],
  ];
  const { groups, width, hasPureSequence } = placeGroups(hand, 12, 13);
  expect([width, hasPureSequence]).toEqual([1047, true]);
  expect(groups.map(({ x, width, type }) => [x, width, type])).toEqual([
    [140.5, 281, GroupType.PureSequence],
    [447, 332, GroupType.PureSequence],
    [830, 434, GroupType.Invalid],
  ]);
  expect(groups[0]?.cards.map(({ x }) => x)).toEqual([89.5, 140.5, 191.5]);

  const smaller = placeGroups(hand, 12, 13, 0.8).groups.map((group) => group.width);
  for (const [i, expected] of [224.8, 265.6, 347.2].entries()) expect(smaller[i]).toBeCloseTo(expected);
});
