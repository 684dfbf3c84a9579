import { expect, it, test } from 'vitest';
import { ErrorCode, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { OVER } from '#src/Game/client/global/rounds';
import { type Board, classic, fast, hasWon, play } from '#src/Game/Ludo/moves';
import { seeded } from '#src/headless/testing';
import { balanceOf, credit } from '../players';
import { Guest, House } from '../testing';
import { type Fields, fields } from '../wire';
import { choose } from './computer';

test.each([
  ['classic', classic],
  ['fast', fast],
])('five hundred %s games of computers end with a winner', (_, course) => {
  const random = seeded(7);
  for (let game = 0; game < 500; game++) {
    const { start } = course;
    let board: Board = [start, start, start, start];
    let colour = 0;
    for (let rolls = 0; !board.some((each) => each && hasWon(each, course)); rolls++) {
      if (rolls > 5000) throw new Error('nobody wins');
      const point = 1 + Math.floor(random() * 6);
      const piece = choose(board, colour, point);
      const move = piece && play(board, colour, piece, point);
      if (move) board = move.board;
      if (!move?.rollsAgain) colour = (colour + 1) % 4;
    }
  }
});

/** Sits down at a table of one rupee. The seed makes the rolls the same each time. */
function sitDown(rtype = '50_1_4_1000', seed = 3) {
  const house = new House(seed);
  const guest = house.invite('Asha', Guest);
  guest.join(rtype);
  const { uid } = guest.player;
  const order = (command: string, data: Fields) =>
    house.world.rooms.find(guest.roomId)?.commands[command]?.(data);
  const last = (action: string): Fields => guest.news(action).at(-1) ?? {};
  const until = (holds: () => boolean) => {
    for (let n = 0; !holds(); n++) {
      if (n > 20_000) throw new Error(`never came: ${holds}`);
      house.clock.advance(100);
    }
  };
  /** Waits until the player has to roll. */
  const turn = () =>
    until(() => {
      const { name = '', data = {} } = guest.heard.at(-1) ?? {};
      const { cstate, order: uids, curr } = fields(data.room_data);
      const isShown = /draw|jump_finish|turn_throw/.test(name);
      return isShown && cstate === 0 && Array.isArray(uids) && uids[Number(curr)] === uid;
    });
  const money = () => balanceOf(guest.player, MoneyType.CASH);
  return { house, guest, uid, order, last, until, turn, money };
}

it('fills the table, takes the entry fees, and lets the highest roll begin', () => {
  const { guest, uid, last, until, money } = sitDown();
  const before = money();
  expect(last('enter_room')).toMatchObject({ cls: 50, room_data: { state: 1, join_order: [uid, 0, 0, 0] } });
  until(() => guest.news('broadcast_turn_throw').length > 0);
  const points = Object.entries(fields(last('broadcast_first_hand_info').first_hand_info));
  const best = Math.max(...points.map(([, roll]) => Number(fields(roll).point)));
  const starter = points.find(([, roll]) => fields(roll).point === best)?.[0];
  expect([last('broadcast_turn_throw').uid, money() - before]).toEqual([Number(starter), -1000]);
  const { room_data, user_data } = last('start_room');
  expect([room_data, Object.keys(fields(user_data)).length]).toMatchObject([{ state: 5, cstate: 5 }, 4]);
});

it('plays a roll and a move: a six leaves the yard and rolls again, without limit', () => {
  const { guest, uid, order, last, turn, house } = sitDown();
  turn();
  order('rolls', { points: [6, 6, 6, 2] });
  for (const piece_name of ['A', 'B', 'A']) {
    expect(guest.ask('Room.discard', { piece_name })).toBe(ErrorCode.ROOM_USER_CURR_ERROR);
    guest.ask('Room.draw');
    expect(last('draw')).toMatchObject({ uid, point: 6, act_time: 1, room_data: { cstate: 1 } });
    guest.ask('Room.discard', { piece_name });
    expect(guest.ask('Room.draw')).toBe(ErrorCode.ROOM_USER_CURR_ERROR);
    house.clock.advance(2400);
    // a report counts once the token can have arrived
    guest.ask('Room.chess_jump_finish', { u: uid, t: undefined, is_ai: 0 });
    expect(last('jump_finish').uid).toBe(uid);
  }
  expect(last('discard').move_info).toEqual({
    piece: 'A',
    point: 6,
    current_relative_index: 1,
    destination_relative_index: 7,
  });
  guest.ask('Room.draw');
  guest.ask('Room.discard', { piece_name: 'B' });
  house.clock.advance(1400);
  expect(last('jump_finish').uid).not.toBe(uid);
});

it('sends a token home that is hit, and lets the hitter roll again', () => {
  const { guest, uid, order, last, turn, house } = sitDown();
  turn();
  const other = Number(Object.keys(fields(last('start_room').user_data)).find((id) => Number(id) !== uid));
  const places = fields(last('start_room').room_data).join_order;
  const distance = Array.isArray(places) ? places.indexOf(other) * 13 : 0;
  order('place', { uid: other, tokens: { C: 4 } });
  order('place', { uid, tokens: { A: distance + 2 } });
  order('rolls', { points: [2] });
  guest.ask('Room.draw');
  guest.ask('Room.discard', { piece_name: 'A' });
  expect(last('discard').back_to_home).toEqual({ [other]: ['C'] });
  house.clock.advance(1400);
  expect(last('jump_finish').uid).toBe(uid);
});

it('plays for a player who is away, until they come back', () => {
  const { guest, uid, last, until, turn } = sitDown();
  turn();
  until(() => guest.news('autoplay').length > 0);
  expect(last('autoplay')).toMatchObject({ uid, auto: true });
  const rolls = () => guest.news('draw').filter((data) => data.uid === uid).length;
  until(() => rolls() > 5);
  guest.ask('Room.autoplay');
  expect(last('autoplay')).toMatchObject({ uid, auto: false });
  turn();
  expect(guest.ask('Room.draw')).not.toBe(ErrorCode.ROOM_USER_CURR_ERROR);
});

/** Lets the player's first token begin its last steps. */
function walkHome({ guest, uid, order, turn }: ReturnType<typeof sitDown>) {
  turn();
  order('place', { uid, tokens: { A: 55 } });
  order('rolls', { points: [2] });
  guest.ask('Room.draw');
  guest.ask('Room.discard', { piece_name: 'A' });
}

it('ends a fast game with the first token home, pays the winner, and starts again on request', () => {
  const table = sitDown('52_1_4_1000');
  const { guest, last, until, money } = table;
  const before = money();
  walkHome(table);
  until(() => guest.news('rank').length > 0);
  expect([last('rank').rank_info, money() - before]).toMatchObject([
    [{ name: guest.player.name, res: 1, tscore: 3 }, { res: 0, tscore: 1 }, {}, {}],
    3000,
  ]);
  guest.ask('Room.ready');
  until(() => guest.news('start_room').length === 2);
});

it('pays a winner who leaves before the last step is shown', () => {
  const table = sitDown('52_1_4_1000');
  const { guest, house, money } = table;
  const before = money();
  walkHome(table);
  guest.ask('Room.ready');
  guest.ask('Room.leave');
  expect([money() - before, house.world.rooms.find(guest.roomId)]).toEqual([3000, undefined]);
});

it('is over when the last rival gives up, even while a token walks', () => {
  const { guest, uid, house, order, last, turn, money } = sitDown();
  const rivals = ['Binu', 'Chitra', 'Dev'].map((name) => house.invite(name, Guest));
  for (const rival of rivals) rival.join('50_1_4_1000');
  const before = money();
  turn();
  order('rolls', { points: [6] });
  guest.ask('Room.draw');
  guest.ask('Room.discard', { piece_name: 'A' });
  for (const rival of rivals) rival.ask('Room.drop');
  house.clock.advance(2000);
  guest.ask('Room.chess_jump_finish', { u: uid });
  guest.ask('Room.enter_room');
  expect([money() - before, fields(last('enter_room').room_data).state]).toEqual([3000, OVER]);
});

it('ends for players who give up, leave or cannot pay for another game', () => {
  const { guest, uid, house, last, until, turn } = sitDown();
  const other = house.invite('Binu', Guest);
  other.join('50_1_4_1000');
  turn();
  other.ask('Room.drop');
  // the turn stays where it is
  expect(guest.ask('Room.draw')).toBeUndefined();
  guest.ask('Room.drop');
  expect(last('drop').uid).toBe(uid);
  until(() => guest.news('rank').length > 0);
  expect(last('rank').rank_info).toMatchObject([
    { res: 1, tscore: 3 },
    { res: 0, tscore: 1 },
    { name: guest.player.name },
    { name: other.player.name },
  ]);
  credit(guest.player, MoneyType.CASH, -1_000_000);
  credit(guest.player, MoneyType.WITHDRAW, -250_000);
  until(() => guest.news('leave_single').length > 0);
  expect([guest.news('need_recharge').length, house.world.rooms.all(guest.player)]).toEqual([0, []]);
});
