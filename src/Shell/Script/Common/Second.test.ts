import { beforeEach, expect, it, test } from 'vitest';
import { assets, Button, type Node, type Point, scenes } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { checkWild } from '#src/Game/client/global/cards';
import { GroupType } from '#src/Game/client/global/enum/game/Game';
import { drag, gripOf } from '#src/Game/client/logic/game/testing';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { SingleUserModel } from '../User/SingleUserModel';
import { Card_Alpha } from './Card_Alpha';
import { Group_Alpha } from './Group_Alpha';
import { Second } from './Second';
import * as dealer from './TestTool_Alpha';
import { games } from './testing';

let table: Second;
async function sitDown(): Promise<void> {
  assets.openScene('Rummy');
  await settled();
  advance(0.5);
  table = scenes.current.getBelow(Second)!;
}
beforeEach(async () => {
  await emptyLobby({ seed: 3 });
  await sitDown();
});

const coins = () => SingleUserModel.Instance.money;
const codes = () => table.hand._handFromClient.map((group) => group.join(' ')).join(' | ');
const middleOf = ({ worldBox: { x, y, width, height } }: Node): Point => ({
  x: x + width / 2,
  y: y + height / 2,
});
const carry = (card: Card | undefined, to: Node) => {
  drag(gripOf(card!.node), middleOf(to));
  advance(0.3);
};
const card = (group = 0, index = 0) => table.hand._cards[group]?.[index];
/** Checks in the player's turn that table, closed pile and computer players hold each card exactly once. */
function expectAllCards(): void {
  const lying = table.Table.getAll(Card_Alpha).filter(({ node }) => node.active);
  const closed = Array.from({ length: 52 }, (_, i) => dealer.getRandomValue(i)).filter(Boolean);
  const cards = [...lying.map(({ idx16 }) => idx16), ...closed, ...table.others._aiCards];
  expect([cards.length, new Set(cards).size]).toEqual([52, 52]);
}
const declare = () => tap(table.Declare.getBelow(Button)!.node);

/** The card that costs most, but no wild one. */
function dearest(): Card | undefined {
  const { _cards, _groups } = table.hand;
  const costOf = ({ figure }: Card, group: number) =>
    _groups[group]!.groupType === GroupType.Invalid ? Math.min(10, figure === 1 ? 10 : figure) : 0;
  return _cards
    .flatMap((cards, group) => cards.map((one) => ({ one, cost: costOf(one, group) })))
    .filter(({ one }) => !checkWild(one.idx16, table._xCard))
    .sort((a, b) => b.cost - a.cost)[0]?.one;
}

/** After this many draws, the closed pile has run out and has been made anew of the open one. */
const DRAWS = 8;

/** Draws, throws the dearest card away, and declares once the hand is complete or patience has run out. */
function play(): void {
  let draws = 0;
  for (let steps = 0; steps < 500; steps++) {
    const { canGetCard, hand, Pack, FinishDeckLight } = table;
    if (!canGetCard && !hand.isFull) {
      advance(1, 4);
      continue;
    }
    expectAllCards();
    expect(Pack.active).toBe(true);
    if (FinishDeckLight.active || (canGetCard && draws === DRAWS)) {
      carry(dearest(), table.FinishDeck);
      declare();
      return;
    }
    if (canGetCard) {
      draws++;
      tap(table.CloseDeck);
    } else carry(dearest(), table.OpenDeck);
    advance(0.25, 4);
  }
  throw new Error('the round does not end');
}

it('ends every round, won or lost, with all cards still there', async () => {
  const ends = new Set<string>();
  for (let round = games(25); round > 0; round--) {
    const before = coins();
    play();
    ends.add(`${table.FinishText.text} ${table.FinishCoins.text} ${coins() - before}`);
    await sitDown();
  }
  expect([...ends].sort()).toEqual(['You Lose -50 -50', 'You Win +50 50']);
}, 600_000);

const lay = (hand: readonly (readonly number[])[]) => {
  table.hand.creatHand(hand);
  advance(0.3);
};
const HAND = [[52, 53, 54], [40, 41], [17], [2, 3, 18], [7, 8, 25, 26]];
const BEFORE = '52 53 54 | 40 41 | 17 | 2 3 18 | 7 8 25 26';

test.each<[string, [number, number], number, number, string]>([
  ['a little outward', [0, 2], 32, 0, BEFORE],
  ['over the next group', [0, 2], 90, 0, '52 53 | 54 40 41 | 17 | 2 3 18 | 7 8 25 26'],
  ['a little outward to the left', [1, 0], -32, 0, BEFORE],
  ['beside all others', [2, 0], 900, 0, '52 53 54 | 40 41 | 2 3 18 | 7 8 25 26 | 17'],
  ['up to the piles, before a card was drawn', [3, 0], 0, 260, BEFORE],
])('puts a dragged card where it belongs: %s', (_, [group, index], x, y, after) => {
  lay(HAND);
  const from = gripOf(card(group, index)!.node);
  drag(from, { x: from.x + x, y: from.y + y });
  advance(0.3);
  expect([codes(), table.hand._cards.flat().map(({ idx16 }) => idx16)]).toEqual([
    after,
    after.match(/\d+/g)!.map(Number),
  ]);
});

it('has room for six groups', () => {
  lay([...HAND, [49]]);
  const grip = gripOf(card()!.node);
  drag(grip, { x: 1280, y: grip.y });
  expect(codes()).toBe(`${BEFORE} | 49`);
});

it('gives one card a turn, however often the player taps, and takes one back', () => {
  for (const pile of [table.CloseDeck, table.CloseDeck, table.OpenDeck]) tap(pile);
  expect([table.hand._handFromClient.flat().length, table.canGetCard]).toEqual([14, false]);
  advance(0.3);
  for (let cards = 0; cards < 2; cards++) carry(card(), table.OpenDeck);
  expect(table.hand._handFromClient.flat()).toHaveLength(13);
  expectAllCards();
});

it('pays only once for a winning hand, however often the player taps', () => {
  lay([
    [33, 34, 35],
    [4, 5, 6, 7],
    [50, 51, 52],
    [10, 26, 42],
  ]);
  const before = coins();
  tap(table.CloseDeck);
  advance(0.3);
  expect(table.FinishDeckLight.active).toBe(true);
  carry(card(), table.FinishDeck);
  carry(card(), table.FinishDeck);
  for (const pile of [table.CloseDeck, table.OpenDeck]) tap(pile);
  expect(table.hand._handFromClient.flat()).toHaveLength(13);
  for (let taps = 0; taps < 3; taps++) declare();
  table.clickDeclearBtn();
  expect([table.FinishText.text, coins() - before]).toEqual(['You Win', 50]);
});

it('gives back the card with which the player was about to declare', () => {
  tap(table.CloseDeck);
  advance(0.3);
  const before = table.hand._handFromClient.flat().sort();
  for (let times = 0; times < 2; times++) {
    carry(card(), table.FinishDeck);
    expect([table.Declare.active, table.hand._handFromClient.flat().length]).toEqual([true, 13]);
    tap(table.FinishDeck);
    advance(0.3);
    expect([table.Declare.active, table.hand._handFromClient.flat().sort()]).toEqual([false, before]);
  }
  expectAllCards();
  carry(card(), table.OpenDeck);
  expect(table.hand._handFromClient.flat()).toHaveLength(13);
});

it('plays no further once the player has declared', () => {
  tap(table.CloseDeck);
  advance(0.3);
  carry(card(), table.OpenDeck);
  carry(card(), table.FinishDeck);
  declare();
  const seen = () => [table.others._aiCards.length, dealer.getRandomValue(0), table.canGetCard];
  const then = seen();
  advance(60, 10);
  expect([table.FinishText.text, seen()]).toEqual(['You Lose', then]);
});

it('charges a player only once for leaving, and sends one with too little money to the menu', async () => {
  const before = coins();
  for (let taps = 0; taps < 3; taps++) table.onBackClicked();
  await settled();
  expect([scenes.current.name, coins() - before]).toEqual(['First', -50]);
  await sitDown();
  SingleUserModel.Instance.subMoney(coins() - 49.99);
  table.clickContinue();
  await settled();
  expect(scenes.current.name).toBe('First');
});

test.each<[string, GroupType, number, boolean, number, string]>([
  ['', GroupType.Invalid, 0, false, 2, ''],
  ['Invalid(25)', GroupType.Invalid, 25, true, 0, 'Invalid'],
  ['Pure Sequence', GroupType.PureSequence, 0, true, 2, 'Pure Sequence'],
  ['Sequence', GroupType.Sequence, 0, true, 2, 'Sequence'],
  ['Sequence(15)', GroupType.Sequence, 15, false, 1, 'Sequence'],
  ['Set', GroupType.Set, 0, true, 3, 'Set'],
  ['Set(21)', GroupType.Set, 21, true, 1, 'Set'],
])('says "%s" under a group', (title, type, score, hasPureSequence, look, plain) => {
  const bar = table.Group_Alpha.instantiate().get(Group_Alpha)!;
  bar.init(3, type, score, hasPureSequence);
  expect([bar.GroupScore.text, bar.GroupBack.path]).toEqual([title, `card/group-${look}`]);
  bar.initNoDetail(type, score, hasPureSequence);
  expect(bar.GroupScore.text).toBe(plain);
});
