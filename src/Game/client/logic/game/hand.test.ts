import { expect, it, test } from 'vitest';
import { type Point, touches } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import type { CardCode } from '#src/Game/client/global/cards';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { advance, tap } from '#src/headless/testing';
import { ME } from '#src/screens/rummyTable';
import { drag, gripOf, type SeatedTable, sitDown } from './testing';

// The hand as the player's finger moves it.

const HAND: CardCode[][] = [[52, 53, 54], [40, 41], [17], [2, 3, 18]];

let table: SeatedTable;
const hand = () => table.board.hand;
const card = (group: number, index: number): Card => hand()._cards[group]![index]!;
const synced = () => table.sent.filter(([name]) => name === 'Room.sync_card').length;
const codes = () =>
  hand()
    ._handFromClient.map((group) => group.join(' '))
    .join(' | ');
/** Each card stands where its code says, and is lifted only while it is picked. */
function expectInOrder() {
  advance(1);
  const places = hand()._getCardsPosition(hand()._handFromClient);
  const widgets = hand()._cards.map((group) => group.map(({ idx16, node: { x, y } }) => [idx16, x, y]));
  const expected = hand()._handFromClient.map((group, g) =>
    group.map((code, i) => {
      const { x, y } = places[g]![i]!;
      return [code, expect.closeTo(x), expect.closeTo(card(g, i).Clicked ? y + 30 : y)];
    }),
  );
  expect(widgets).toEqual(expected);
}
const by = (x: number, y: number, { x: a, y: b }: Point): Point => ({ x: a + x, y: b + y });

it.each([
  ['narrow', 1280, 138, 46, 158],
  ['wide', 1560, 153, 51, 179],
])('lays the groups out round the middle of a %s screen', async (_, width, cardWidth, step, alone) => {
  table = await sitDown({ width, hand: [[52, 53, 54], [17]] });
  const left = -(2 * step + 2 * alone) / 2;
  expect(hand()._groups.map(({ node: { x, y, width } }) => [x, y, width])).toEqual([
    [left + (2 * step + alone) / 2, -239, 2 * step + alone],
    [left + 2 * step + 1.5 * alone, -239, alone],
  ]);
  expect(hand()._cards[0]!.map(({ node }) => node.x)).toEqual(
    [0, 1, 2].map((i) => left + alone / 2 + i * step),
  );
  expect([card(0, 0).node.width, card(0, 0).node.y]).toEqual([cardWidth, -150]);
});

it('keeps six groups on the narrowest screen', async () => {
  table = await sitDown({ hand: [[52, 53, 54, 55, 56], [40, 41, 42], [17, 18], [2, 3], [4], [20]] });
  const { x, width } = hand()._groups[0]!.node;
  expect(x - width / 2).toBeGreaterThanOrEqual(-640);
  expectInOrder();
});

it('lifts cards with a tap, and adds them where the player wants them', async () => {
  table = await sitDown({ hand: HAND });
  const { GroupBtn, DiscardBtn, DropBtn } = table.board;
  tap(gripOf(card(0, 0).node));
  tap(gripOf(card(3, 1).node));
  tap(gripOf(card(2, 0).node));
  tap(gripOf(card(2, 0).node));
  advance(0.2);
  expect(hand()._selectCards.map(({ idx16 }) => idx16)).toEqual([52, 3]);
  expect([GroupBtn, DiscardBtn, DropBtn].map(({ interactable }) => interactable)).toEqual([
    true,
    false,
    false,
  ]);
  expect(hand()._groups.map(({ AddButton }) => AddButton.active)).toEqual([false, true, true, false]);
  expectInOrder();
  tap(hand()._groups[1]!.AddButton);
  expect([codes(), synced()]).toEqual(['53 54 | 40 41 52 3 | 17 | 2 18', 1]);
  expect([hand()._selectCards, DropBtn.interactable]).toEqual([[], true]);
  expectInOrder();
  tap(hand()._groups[1]!.LeftBtn);
  tap(hand()._groups[2]!.RightBtn);
  expect([codes(), synced()]).toEqual(['40 41 52 3 | 53 54 | 2 18 | 17', 3]);
  expectInOrder();
});

it('makes a group of the picked cards, unless there are already six valid groups', async () => {
  table = await sitDown({ hand: HAND });
  const group = (...picked: [number, number][]) => {
    for (const [g, i] of picked) tap(gripOf(card(g, i).node));
    advance(0.2);
    tap(table.board.GroupBtn.node);
    advance(0.2);
  };
  group([3, 1], [0, 1]);
  expect(codes()).toBe('3 53 | 52 54 | 40 41 | 17 | 2 18');
  expectInOrder();

  const full = [
    [52, 53, 54, 55],
    [40, 41, 42],
    [1, 2, 3],
    [17, 18, 19],
    [4, 5, 6],
    [34, 35, 36, 37],
  ];
  table = await sitDown({ hand: full });
  group([0, 0], [5, 3]);
  expect([codes(), synced()]).toEqual([full.map((cards) => cards.join(' ')).join(' | '), 0]);
  expect(table.tips).toEqual(['Sorry, you cannot have more than 6 groups.']);
  expect(hand()._selectCards).toHaveLength(2);
});

test.each<[string, [number, number], number, string]>([
  ['past one neighbour', [0, 0], 60, '53 52 54 | 40 41 | 17 | 2 3 18'],
  ['past two and back', [0, 0], 110, '53 54 52 | 40 41 | 17 | 2 3 18'],
  ['into the next group', [0, 2], 110, '52 53 | 54 40 41 | 17 | 2 3 18'],
  ['back into the group before', [1, 0], -190, '52 53 40 54 | 41 | 17 | 2 3 18'],
  ['over several groups at once', [0, 0], 640, '53 54 | 40 41 | 17 | 2 52 3 18'],
  ['beside all others on the left', [3, 0], -900, '2 | 52 53 54 | 40 41 | 17 | 3 18'],
  ['beside all others on the right', [0, 0], 1100, '53 54 | 40 41 | 17 | 2 3 18 | 52'],
  ['hardly at all', [0, 1], 30, '52 53 54 | 40 41 | 17 | 2 3 18'],
])('puts a card where it is dropped: %s', async (_, [group, index], way, result) => {
  table = await sitDown({ hand: HAND });
  const from = gripOf(card(group, index).node);
  drag(from, by(way, 10, from));
  expect([codes(), synced()]).toEqual([result, 1]);
  expectInOrder();
});

it('puts a dragged card back when the system cancels the touch', async () => {
  table = await sitDown({ hand: HAND });
  const from = gripOf(card(0, 0).node);
  drag(from, by(640, 10, from), false);
  touches.cancel();
  expect([codes(), synced()]).toEqual([HAND.map((group) => group.join(' ')).join(' | '), 0]);
  expectInOrder();
});

const throwLast = () => table.board.actions._out2Open(hand()._cards.at(-1)!.at(-1)!);
const throwNext = () => {
  throwLast();
  table.say('discard', { uid: ME, card: 3 });
};
it.each([
  ['sorting', () => tap(hand()._groups[1]!.LeftBtn), () => {}, ['sync_card']],
  ['a discard', throwLast, () => {}, ['sync_card', 'enter_room']],
  ['one discard, but not the next', throwLast, throwNext, ['discard', 'sync_card', 'enter_room']],
])('stays as it is sorted when a busy service refuses %s', async (_, act, goOn, asked) => {
  table = await sitDown({ hand: HAND });
  ErrorModel.Instance.Init();
  act();
  table.sent.length = 0;
  EventHelper.Instance.Net.emit('S2C_System_err', { c: ErrorCode.SERVER_BUSY, r: table.board.roomId });
  goOn();
  const sorted = hand()._handFromClient;
  advance(1.3);
  expect(table.sent.map(([name]) => name)).toEqual(asked.map((action) => `Room.${action}`));
  expect(table.sent).toContainEqual(['Room.sync_card', expect.objectContaining({ sync_card: sorted })]);
  // it stays so until the room comes
  expect(hand()._handFromClient).toEqual(sorted);
});
