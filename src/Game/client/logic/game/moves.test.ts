import { expect, it, test } from 'vitest';
import { Label } from '#engine';
import { Card } from '#src/Game/client/component/Card';
import { Alert } from '#src/Game/client/component/pop/Alert';
import type { CardCode } from '#src/Game/client/global/cards';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { DECLARE, FINISH, IS_AWAY, OPEN, PLAYS, TURNS, WATCHES } from '#src/Game/client/global/rounds';
import { shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ME } from '#src/screens/rummyTable';
import { drag, gripOf, HAND, type SeatedTable, sitDown } from './testing';

// Draws, discards, finishes and declarations, and how the table shows what the service says of them.

const OTHER = 2;

let table: SeatedTable;
const moves = () =>
  table.sent
    .filter(([name]) => !/enter_room|sync_card/.test(name))
    .map(([name, data]) => [name.slice(5), data]);
const codes = () => table.board.hand._handFromClient.map((group) => group.join(' ')).join(' | ');
/** The cards that lie on the table outside of the hand, from below. */
const piled = () =>
  table.board.Table.children
    .flatMap((node) => node.get(Card) ?? [])
    .filter((card) => card.node.active && !table.board.hand._getCardIndex(card))
    .map((card) => card.idx16);
const turn = (curr: number, cstate: number, last: number[], more: object = {}) => ({
  opt_data: { curr, cstate, last, order: [ME, OTHER], circle: 1, state: TURNS, dl: 1030, ...more },
});
const seat = (state: number = PLAYS, more: object = {}) => ({
  user_data: { uid: ME, name: 'Me', state, res: OPEN, ...more },
});
const draw = (card: number, dt = 0, last = [33, 20]) => {
  table.say('draw', { uid: ME, dt, card, ...turn(0, 1, last) });
  advance(0.8);
};
const answer = async (text: string) => {
  await settled();
  advance(0.2);
  const button = shown(table, Alert)
    .node.getAll(Label)
    .find((label) => label.text === text);
  tap(button!.node);
  advance(0.3);
};

it('draws once, however often the pile is tapped, and takes the card into the hand', async () => {
  table = await sitDown({ hand: HAND });
  const { CloseDeck, OpenDeck } = table.board;
  tap(CloseDeck.node);
  tap(CloseDeck.node);
  tap(OpenDeck.node);
  expect(moves()).toEqual([['draw', expect.objectContaining({ dt: 0 })]]);
  draw(17);
  draw(17);
  expect(codes()).toBe('52 53 54 55 | 40 41 42 | 61 29 13 | 2 3 4 | 17');
  expect(table.sent.at(-1)).toEqual([
    'Room.sync_card',
    expect.objectContaining({ sync_card: [...HAND, [17]] }),
  ]);
  // the drawn card is picked, as the hand can finish with it
  expect(table.board.hand._selectCards.map(({ idx16 }) => idx16)).toEqual([17]);
  expect([table.board.FinishBtn.interactable, table.board.FinishLight.active]).toEqual([true, true]);
});

test.each([
  ['a wild card stays on the pile', 23, 1, [], 'Picking Joker is prohibited.'],
  ['a wild card can be taken in the very first turn', 23, 0, [['draw', 1]], undefined],
  ['any other card can be taken', 20, 1, [['draw', 1]], undefined],
])('drawing from the open pile: %s', async (_, top, circle, expected, tip) => {
  table = await sitDown({ hand: HAND });
  Object.assign(table.board.room.optData, { last: [top], circle });
  tap(table.board.OpenDeck.node);
  expect(moves().map(([name, data]) => [name, Object(data).dt])).toEqual(expected);
  expect(table.tips[0]).toBe(tip);
});

test.each<[string, (card: Card) => void]>([
  [
    'with the button',
    (card) => {
      if (!card.Clicked) tap(gripOf(card.node));
      advance(0.1);
      tap(table.board.DiscardBtn.node);
      tap(table.board.DiscardBtn.node);
    },
  ],
  ['onto the pile', (card) => drag(gripOf(card.node), table.board.OpenDeck.node.toWorld())],
  ['up to the height of the piles', (card) => drag(gripOf(card.node), { x: 300, y: 520 })],
])('discards %s, and shows the card on the pile before and after the answer', async (_, discard) => {
  table = await sitDown({ hand: HAND });
  draw(17);
  discard(table.board.hand._cards[4]![0]!);
  expect(moves()).toEqual([['discard', expect.objectContaining({ c: 17, dc: HAND })]]);
  advance(0.5);
  expect(piled().slice(-1)).toEqual([17]);
  table.say('discard', { uid: ME, card: 17, ...turn(1, 0, [20, 17]), ...seat() });
  advance(0.5);
  expect([codes(), piled()]).toEqual(['52 53 54 55 | 40 41 42 | 61 29 13 | 2 3 4', [7, 20, 17]]);
});

it('shows a discarded card only once, even if the answer comes before the card has landed', async () => {
  table = await sitDown({ hand: HAND });
  draw(17);
  drag(gripOf(table.board.hand._cards[4]![0]!.node), table.board.OpenDeck.node.toWorld());
  table.say('discard', { uid: ME, card: 17, ...turn(1, 0, [20, 17]), ...seat() });
  expect(piled().filter((code) => code === 17)).toHaveLength(1);
  advance(0.5);
  expect(piled()).toEqual([7, 20, 17]);
});

it('shows the rest of the pile when a card is drawn that has not landed there yet', async () => {
  table = await sitDown({ hand: HAND });
  table.say('discard', { uid: OTHER, card: 17, ...turn(0, 0, [33, 20, 17]) });
  table.say('draw', { uid: ME, dt: 1, card: 17, ...turn(0, 1, [33, 20]) });
  advance(1);
  expect(piled()).toEqual([7, 33, 20]);
});

it('does not discard while others play, and explains why when a pile is tapped', async () => {
  table = await sitDown({ hand: HAND });
  table.board.room.optData.curr = 1;
  const { OpenDeck, CloseDeck, FinishDeck, DeckTips, DeckTipsLabel } = table.board;
  drag(gripOf(table.board.hand._cards[3]![0]!.node), OpenDeck.node.toWorld());
  advance(0.5);
  expect(codes()).toBe('52 53 54 55 | 40 41 42 2 | 61 29 13 | 3 4');
  const said = [CloseDeck, OpenDeck, FinishDeck].map(({ node }) => {
    tap(node);
    return [DeckTips.active, DeckTipsLabel.text];
  });
  const wait = [true, 'Please wait for your turn.'];
  expect(said).toEqual([wait, wait, [true, 'Please wait for your turn to finish.']]);
  advance(3.1);
  expect([DeckTips.active, moves()]).toEqual([false, []]);
});

const LOOSE: CardCode[][] = [
  [52, 53, 54],
  [40, 41],
  [61, 29],
  [2, 3, 18, 50, 49, 1],
];

it('finishes with a card that the hand can spare, otherwise only after a question with the price', async () => {
  table = await sitDown({ hand: HAND });
  draw(17);
  const [, , , [, , four] = []] = table.board.hand._cards;
  if (four) drag(gripOf(four.node), table.board.FinishDeck.node.toWorld());
  await settled();
  expect(shown(table, Alert).Content.text).toBe(
    'Your cards are not all in valid groups. You will lose ₹8000. Finish all the same?',
  );
  await answer('No');
  tap(table.board.FinishBtn.node);
  expect(moves()).toEqual([['finish', expect.objectContaining({ c: 17, dc: HAND })]]);

  table = await sitDown({ hand: LOOSE });
  draw(17);
  const { FinishDeck, hand } = table.board;
  const finish = () => drag(gripOf(hand._cards[4]![0]!.node), FinishDeck.node.toWorld());
  finish();
  await answer('No');
  expect([codes(), moves()]).toEqual(['52 53 54 | 40 41 | 61 29 | 2 3 18 50 49 1 | 17', []]);
  finish();
  await answer('Yes');
  expect(moves()).toEqual([['finish', expect.objectContaining({ c: 17, dc: LOOSE })]]);
});

it('suggests no other card once one lies on the finish slot', async () => {
  table = await sitDown({ hand: HAND, cls: PlayType.RUMMY_POOL });
  draw(17);
  const { board } = table;
  tap(board.FinishBtn.node);
  table.say('finish', { uid: ME, card: 17, ...turn(0, 1, [33, 20], { state: FINISH }) });
  advance(1);
  expect([codes(), board.hand._selectCards]).toEqual(['52 53 54 55 | 40 41 42 | 61 29 13 | 2 3 4', []]);
});

it.each([
  ['that the service has thrown', 4],
  ['that is still there', 3],
])('does not finish with a card %s if the turn has passed before the player confirms', async (_, group) => {
  table = await sitDown({ hand: LOOSE });
  draw(17);
  tap(gripOf(table.board.hand._cards[group]![0]!.node));
  tap(table.board.FinishBtn.node);
  const away = seat(IS_AWAY);
  table.say('discard', {
    uid: ME,
    card: 17,
    ...turn(1, 0, [20, 17]),
    ...away,
    user_card_data: { declear: LOOSE },
  });
  await answer('Yes');
  expect([codes(), moves()]).toEqual(['52 53 54 | 40 41 | 61 29 | 2 3 18 50 49 1', []]);
});

it('removes exactly the card that the service has discarded, and leaves the others in place', async () => {
  table = await sitDown({
    hand: [
      [52, 17, 54],
      [17, 40],
    ],
  });
  draw(33);
  const news = {
    ...seat(IS_AWAY),
    user_card_data: { declear: [[17, 33, 40, 52, 54]] },
  };
  table.say('discard', { uid: ME, card: 17, ...turn(1, 0, [20, 17]), ...news });
  advance(0.6);
  expect([codes(), piled()]).toEqual(['52 17 54 | 40 | 33', [7, 20, 17]]);
});

test.each<[string, string, number[]]>([
  ['draw', 'from the closed pile', [7, 33, 20]],
  ['draw', 'from the open pile', [7, 33]],
  ['discard', 'onto the open pile', [7, 20, 17]],
  ['finish', 'to the finish slot', [7, 33, 20, 17]],
])('replays the %s of another player %s', async (move, way, cards) => {
  table = await sitDown({ hand: HAND });
  const isOpen = way === 'from the open pile';
  const last = { draw: isOpen ? [33] : [33, 20], discard: [20, 17], finish: [33, 20] }[move] ?? [];
  const state = move === 'finish' ? FINISH : TURNS;
  table.say(move, { uid: OTHER, dt: Number(isOpen), card: isOpen ? 20 : 17, ...turn(1, 1, last, { state }) });
  advance(1);
  expect([piled(), codes()]).toEqual([cards, HAND.map((group) => group.join(' ')).join(' | ')]);
});

test.each([
  ['the finisher with a complete hand', FINISH, HAND, null, ''],
  [
    'the finisher with an incomplete hand',
    FINISH,
    LOOSE,
    'Your cards are not all in valid groups. You will lose ₹8000. Finish all the same?',
    'Yes',
  ],
  ['another player who could do no better', DECLARE, HAND, null, ''],
  [
    'another player who could do better',
    DECLARE,
    [HAND.flat()],
    'You could have declared better. Check for the best possible declaration now?',
    'Declare',
  ],
])('lets %s declare', async (_, state, hand, question, yes) => {
  table = await sitDown({ hand, state });
  expect(table.board.DeclareBtn.active).toBe(true);
  tap(table.board.DeclareBtn);
  await settled();
  if (question) {
    expect([shown(table, Alert).Content.text, moves()]).toEqual([question, []]);
    await answer(yes);
  }
  expect(moves()).toEqual([['declear', expect.objectContaining({ dc: hand })]]);
});

test.each([
  ['players', PLAYS, 'P2 made an invalid declaration.'],
  ['watchers', WATCHES, undefined],
])('puts the card of a failed finish onto the open pile, for %s', async (_, state, tip) => {
  table = await sitDown({ hand: state === PLAYS ? HAND : [], seats: { [ME]: { state, res: OPEN } } });
  table.say('finish', { uid: OTHER, card: 17, ...turn(1, 1, [33, 20], { state: FINISH }) });
  advance(0.5);
  expect(table.board.DeclareBtn.active).toBe(false);
  table.say('declear_fail', { uid: OTHER, ...turn(0, 0, [20, 17]) });
  advance(0.5);
  expect([piled(), table.tips.at(-1)]).toEqual([[7, 20, 17], tip]);
});
