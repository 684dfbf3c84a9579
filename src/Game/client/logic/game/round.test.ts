import { expect, it, test, vi } from 'vitest';
import { app, Label } from '#engine';
import { Card } from '#src/Game/client/component/Card';
import { CountDown } from '#src/Game/client/component/pop/CountDown';
import { TableMenu } from '#src/Game/client/component/pop/TableMenu';
import { Tips } from '#src/Game/client/component/pop/Tips';
import { ScoreWindow } from '#src/Game/client/component/ScoreWindow';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PlayType, type RoomState } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import {
  DEAL,
  DECLARE,
  DROPPED,
  FINISH,
  HAS_DROPPED,
  IS_AWAY,
  LOST,
  MATCH,
  OPEN,
  PLAYS,
  TOSS,
  TURNS,
  WAIT,
  WATCHES,
} from '#src/Game/client/global/rounds';
import type { Seat } from '#src/Game/client/model/common/seats';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { advance, settled, tap } from '#src/headless/testing';
import { ME } from '#src/screens/rummyTable';
import { HAND, type SeatedTable, sitDown } from './testing';

// How the table follows a round, also for a player who comes back in the middle of it.

const OTHER = 2;
const plays: Seat = { state: PLAYS, res: OPEN };
const watches: Seat = { ...plays, state: WATCHES };
const hasLost: Seat = { ...plays, res: LOST };

let table: SeatedTable;
const cards = () => table.board.Table.children.filter((node) => node.active && node.get(Card)).length;
const asked = () => table.sent.map(([name]) => name.slice(5));
const isOpen = (type: abstract new () => ScoreWindow) => table.top.getBelow(type) !== null;

test.each<[string, RoomState, Seat, number, string[]]>([
  ['the toss', TOSS, plays, 0, []],
  ['the deal', DEAL, plays, 16, ['piles', 'buttons']],
  ['a turn', TURNS, plays, 16, ['piles', 'buttons']],
  ['a turn, watching', TURNS, watches, 3, ['piles', 'watching']],
  ["the player's own finish", FINISH, plays, 17, ['piles', 'buttons', 'declare']],
  ['the declarations', DECLARE, plays, 17, ['piles', 'buttons', 'declare']],
  ["the declarations, after the player's own", DECLARE, hasLost, 17, ['piles', 'buttons', 'score']],
  ['the wait for players', WAIT, plays, 0, []],
])('restores the table for a player who comes back during %s', async (_, state, own, count, seen) => {
  table = await sitDown({
    state,
    hand: own === watches ? [] : HAND,
    seats: { [ME]: own },
    room: { fcard: 17 },
  });
  const { board } = table;
  const look = () => {
    const parts = {
      piles: board.CloseDeck.show.active && board.OpenDeck.show.active && board.FinishDeck.show.active,
      buttons: board.HandButtons.active,
      watching: board.WaittingNode.active,
      declare: board.DeclareBtn.active,
      score: isOpen(ScoreWindow),
    };
    return Object.entries(parts).flatMap(([name, isSeen]) => (isSeen ? [name] : []));
  };
  await settled();
  expect([cards(), look()]).toEqual([count, seen]);
  table.say('enter_room', { uid: ME });
  advance(0.5);
  expect([cards(), look()]).toEqual([count, seen]);
  table.say('enter_room', { uid: OTHER });
  expect([cards(), look()]).toEqual([count, seen]);
});

it('enters the room again when the app is shown, and sorts a hand that the player had not sorted', async () => {
  table = await sitDown({ hand: HAND });
  const { room, hand } = table.board;
  table.sent.length = 0;
  app.emit('shown', undefined);
  expect([asked(), cards()]).toEqual([['enter_room'], 0]);
  room.syncCard = [];
  room.handCards = HAND.flat();
  table.say('enter_room', { uid: ME });
  expect(hand._handFromClient).toEqual([[52, 53, 54, 55, 61], [40, 41, 42], [29], [2, 3, 4, 13]]);
  expect(asked()).toEqual(['enter_room', 'autosort']);
  // the connection was cut right after a draw
  room.syncCard = HAND;
  room.handCards = [...HAND.flat(), 33];
  table.say('enter_room', { uid: ME });
  expect(hand._handFromClient).toEqual([...HAND, [33]]);
});

const deal = (order = [ME, OTHER]) =>
  table.say('card_show', {
    room_data: { state: DEAL, last: [20], xcard: 66, order, mcard: 13, rtype: '1_1', rid: 77 },
    user_card_data: { hand: order.includes(ME) ? HAND.flat() : [], sync_card: [], declear: [] },
  });

it.each([
  [[ME, OTHER], 'You won the toss'],
  [[OTHER, ME], 'Ravi won the toss'],
])('tells who begins, by the order %j', async (order, told) => {
  table = await sitDown({ state: TOSS, seats: { [OTHER]: { name: 'Ravi' } } });
  table.say('order_show', { opt_data: { state: TOSS, order }, order_card: { [ME]: 13, [OTHER]: 20 } });
  expect(table.tips).toEqual([expect.stringContaining(told)]);
});

it('confirms the deal to the service only after the hand and the piles are laid out', async () => {
  table = await sitDown({ state: TOSS });
  const { board } = table;
  table.sent.length = 0;
  deal();
  advance(1.6);
  expect([cards(), asked()]).toEqual([13, []]);
  advance(0.8);
  expect(asked()).toEqual(['sync_card']);
  advance(1);
  expect(asked()).toEqual(['sync_card', 'card_confirm']);
  // the cut card is a joker, so aces are wild
  expect([board.room.roomData.xcard, board._wildCard?.idx16, cards()]).toEqual([1, 66, 15]);
  expect(new Set(board.hand._cards.flat().map(({ node }) => node.turn))).toEqual(new Set([0]));
});

it('shows a round to whoever has sat down during its toss', async () => {
  table = await sitDown({ state: TOSS, seats: { [ME]: watches } });
  deal([OTHER, 3]);
  advance(4);
  const { CloseDeck, OpenDeck, HandButtons } = table.board;
  const seen = [CloseDeck.show.active, OpenDeck.show.active, HandButtons.active];
  expect([cards(), ...seen]).toEqual([2, true, true, false]);
});

it('keeps all cards of a new hand when the player drops at once', async () => {
  table = await sitDown({ hand: HAND });
  table.say('discard', { uid: ME, card: 52, opt_data: { state: TURNS, curr: 1, last: [20, 52] } });
  deal();
  advance(4);
  const dropped = { uid: ME, state: HAS_DROPPED, res: DROPPED, score: 20 };
  table.say('drop', { uid: ME, opt_data: { state: TURNS, curr: 1 }, user_data: dropped });
  advance(1);
  expect(table.board.hand._cards.flat()).toHaveLength(13);
  // the same after a deal that the client has missed
  table = await sitDown({ hand: HAND });
  table.board.room.discardData.refresh({ uid: ME, card: 52 });
  table.say('enter_room', { uid: ME });
  table.say('drop', { uid: ME, opt_data: { state: TURNS, curr: 1 }, user_data: dropped });
  advance(1);
  expect(table.board.hand._cards.flat()).toHaveLength(13);
});

it('forgets a deal that is cut short', async () => {
  table = await sitDown({ state: TOSS });
  deal();
  advance(1);
  EventHelper.Instance.Global.emit(GameEvent.TABLE_REFRESH_TABLE);
  table.sent.length = 0;
  advance(6);
  expect([cards(), asked()]).toEqual([0, []]);
  deal();
  advance(6);
  expect(asked()).toEqual(['sync_card', 'card_confirm']);
});

it('starts over when the service deals again in the middle of a deal', async () => {
  table = await sitDown({ state: TOSS });
  table.sent.length = 0;
  deal();
  advance(0.5);
  deal();
  advance(4);
  expect([cards(), asked()]).toEqual([15, ['sync_card', 'card_confirm']]);
});

it('deals to a player who has watched, even while the last result is still open', async () => {
  table = await sitDown({ seats: { [ME]: watches } });
  const news = (state: RoomState) => ({ opt_data: { state, order: [ME, OTHER], curr: 0, dl: 0 } });
  table.say('reset_room', news(MATCH));
  await settled();
  advance(10);
  expect(isOpen(ScoreWindow)).toBe(true);
  table.say('order_show', { ...news(TOSS), order_card: { [ME]: 13, [OTHER]: 20 } });
  expect(cards()).toBe(2);
  deal();
  advance(4);
  expect([table.board.hand._cards.flat().length, isOpen(ScoreWindow)]).toEqual([13, false]);
});

it('tells a player who hesitates what to do, until it is done', async () => {
  table = await sitDown({ hand: HAND });
  const { node } = table.board.OperationTips;
  EventHelper.Instance.Global.emit(GameEvent.SELF_HEAD_COUNTDOWN, { isFaultTime: true, countDown: 20 });
  expect(node.active).toBe(true);
  const opt_data = { state: FINISH, order: [ME, OTHER], curr: 0, cstate: 1 };
  table.say('finish', { uid: ME, card: 2, opt_data });
  expect(node.active).toBe(false);
});

it('closes the menu when autoplay begins, and lets the player open it again', async () => {
  table = await sitDown({ hand: HAND });
  const isMenuOpen = () => table.board.PopLayer.getBelow(TableMenu) !== null;
  table.board.onLeaveClicked();
  await settled();
  table.say('autoplay', { user_data: { uid: ME, state: IS_AWAY, res: OPEN } });
  advance(0.5);
  expect(isMenuOpen()).toBe(false);
  table.board.onLeaveClicked();
  await settled();
  table.say('leave');
  advance(0.5);
  expect(isMenuOpen()).toBe(true);
});

it('shows the autoplay notice, but not behind the scores or the result of the toss', async () => {
  table = await sitDown({
    cls: PlayType.RUMMY_POOL,
    hand: HAND,
    seats: { [ME]: { ...plays, state: IS_AWAY } },
  });
  vi.mocked(PopHelper.prototype.showTips).mockRestore();
  const { AutoPlayNode, PopLayer } = table.board;
  const news = (state: RoomState) => ({ opt_data: { state, order: [ME, OTHER], curr: 0, dl: 1020 } });
  const seen = [AutoPlayNode.running];
  table.say('reset_room', news(MATCH));
  await settled();
  seen.push(AutoPlayNode.running);
  // while the app is hidden no window slides out, and the next result may come first
  PopHelper.Instance.hideScoreWindow();
  table.say('reset_room', news(MATCH));
  await settled();
  advance(0.3);
  seen.push(AutoPlayNode.running);
  PopHelper.Instance.hideScoreWindow();
  advance(0.3);
  expect([...seen, AutoPlayNode.running]).toEqual([true, false, false, true]);
  table.say('order_show', { ...news(TOSS), order_card: { [ME]: 13, [OTHER]: 20 } });
  await settled();
  const notice = AutoPlayNode.getBelow(Label)!.node.worldBox;
  expect(notice.y + notice.height).toBeLessThan(PopLayer.getBelow(Tips)!.node.worldBox.y);
});

test.each([
  ['points', PlayType.RUMMY_POINTS, WAIT, 'Waiting for more players to join to start the game. (12 s)', 12],
  ['deals', PlayType.RUMMY_DEALS, WAIT, 'Waiting for 1 more player to join to start the game.', undefined],
  ['points', PlayType.RUMMY_POINTS, MATCH, 'The game will start in 12 second(s)', 12],
  ['deals', PlayType.RUMMY_DEALS, MATCH, 'Please wait, Deal 3 will start in 12 second(s)', 12],
])('counts down to a round of %s', async (_, cls, state, text, time) => {
  const told = vi.fn();
  table = await sitDown({ cls, state, left: 12, room: { ready_switch: 1 } });
  EventHelper.Instance.Global.bind(GameEvent.SCORE_WINDOW_REFRESH_TIME, ({ detail }) => told(detail));
  table.say('leave');
  const countdown = table.board.node.getAll(CountDown);
  expect(countdown.map(({ Text }) => Text.text)).toEqual([text]);
  expect(told.mock.calls).toEqual(time ? [[{ time }]] : []);
  table.sent.length = 0;
  if (state === WAIT) return;
  advance(0.1);
  tap(countdown[0]!.ReadyButton);
  expect(asked()).toEqual(['ready']);
  table.say('ready', { uid: ME, confirm_state: 4 });
  expect(table.board.node.getBelow(CountDown)?.ReadyButton.active).toBe(false);
});

test.each([
  ['pool', PlayType.RUMMY_POOL, { round: 2 }, 'Pool-2', '77-2'],
  ['deals', PlayType.RUMMY_DEALS, { round: 1 }, 'Deals 2-1/2', '77-1'],
  ['deals, tied', PlayType.RUMMY_DEALS, { round: 3 }, 'TieBreaker Deal 1', '77-3'],
  ['points', PlayType.RUMMY_POINTS, { round: 0 }, 'Points', '77'],
])('names the room: %s', async (_, cls, room, name, id) => {
  table = await sitDown({ cls, room, play: { round: 2 } });
  const { Room_Name_Lab, Room_Id_Lab, Room_Base_Lab, DropBtn } = table.board;
  expect([Room_Name_Lab.text, Room_Id_Lab.text, Room_Base_Lab.text]).toEqual([name, id, '₹0']);
  expect(DropBtn.interactable).toBe(cls !== PlayType.RUMMY_DEALS);
});
