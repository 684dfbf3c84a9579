import { describe, expect, test } from 'vitest';
import { ErrorCode, MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import {
  DEAL,
  DROPPED,
  HAS_DROPPED,
  HAS_LEFT,
  LOST,
  MATCH,
  OPEN,
  TURNS,
  WON,
} from '#src/Game/client/global/rounds';
import { bestMatch } from '#src/Game/client/logic/ui/Lobby/rooms';
import { toList } from '#src/Game/client/model/common/record';
import { Play } from '#src/Game/client/model/Play';
import { COMPARE, DEPOSIT } from '#src/Game/client/teenpatti/model/states';
import { seeded } from '#src/headless/testing';
import { balanceOf } from '../players';
import { House } from '../testing';
import { fields, number } from '../wire';
import { currentOf } from './table';
import { TeenPattiGuest } from './testing';

const CLASSIC = '5_1_5_1000';
const JOKER = '7_1_5_1000';

const sum = (amounts: readonly unknown[]) => amounts.reduce<number>((all, amount) => all + number(amount), 0);

test.each([
  [CLASSIC, 1],
  [CLASSIC, 2],
  [JOKER, 3],
])(
  'a table of %s runs (%i): pots are paid out, computers pack, and players see only their own cards',
  (rtype, seed) => {
    const house = new House(seed);
    const random = seeded(seed);
    const guests = ['Asha', 'Binu'].map((name) => house.invite(name, TeenPattiGuest));
    for (const guest of guests) guest.join(rtype);
    const [first] = guests;
    if (!first) throw new Error('Nobody came');
    const { table } = first.room;

    for (let step = 0; first.news('reset_room').length < 50; step++) {
      expect(step).toBeLessThan(40_000);
      house.clock.advance(500);
      for (const guest of guests) {
        if (random() < 0.4) guest.act(random);
        const { state, curr, bonus, join_order } = guest.model.optData;
        expect([state, curr, bonus]).toEqual([table.state, table.turn, table.pot / 1000]);
        expect(join_order).toHaveLength(5);
      }
      expect(house.clock.now()).toBeLessThanOrEqual(table.deadline);
      if (table.state > MATCH) expect(sum(table.order.flatMap(({ stakes }) => stakes))).toBe(table.pot);
    }
    const results = first.news('reset_room');
    for (const { bonus, opt_data } of results)
      expect(sum(Object.values(fields(bonus)))).toBeCloseTo(number(fields(opt_data).bonus), 2);
    const hands = results.flatMap(({ user_data }) => Object.values(fields(user_data)).map(fields));
    const played = hands.filter(({ uid }) => guests.every(({ player }) => player.uid !== uid));
    const packed = played.filter(({ res }) => res === DROPPED);
    expect(packed.length).toBeGreaterThan(played.length / 10);
    for (const guest of guests) {
      const turns = ['card_show', 'start_room', 'wager', 'see_card', 'drop'].flatMap((name) =>
        guest.news(name),
      );
      const strangers = turns
        .flatMap(({ user_data }) => Object.values(fields(user_data)).map(fields))
        .filter(({ uid }) => uid !== guest.player.uid);
      expect(strangers.filter(({ hand, joker_card }) => hand || number(joker_card) > 1)).toEqual([]);
    }
  },
);

const PAIR = [5, 21, 40];
const SAME_PAIR = [37, 53, 24];
const TRAIL = [1, 17, 33];
const HIGH = [4, 23, 44];
const ROWS = [
  [5, 22, 39],
  [21, 38, 55],
  [37, 54, 7],
];

/** Deals these hands, with no computers at the table. The first player has the turn. */
const dealt = (...hands: readonly (readonly number[])[]) => dealtAt(CLASSIC, hands);
function dealtAt(rtype: string, hands: readonly (readonly number[])[]) {
  const house = new House();
  const arrivals = hands.map((_, at) => house.invite(`Player ${at}`, TeenPattiGuest));
  for (const guest of arrivals) guest.join(rtype);
  // the first who came deals
  const [dealer, ...others] = arrivals;
  const [first] = others;
  if (!dealer || !first) throw new Error('Too few players');
  const guests = [...others, dealer];
  const { room } = first;
  room.commands.company?.({ count: hands.length });
  const pass = (seconds: number) => house.clock.advance(seconds * 1000);
  const nextDeal = () => {
    for (const [at, guest] of guests.entries())
      room.commands.deal?.({ to: guest.player.uid, hand: hands[at] });
    while (room.table.state !== DEAL) pass(1);
    for (const guest of guests) guest.ask('Room.card_confirm');
  };
  nextDeal();
  expect(room.table.state).toBe(TURNS);
  expect(currentOf(room.table)).toBe(first.seat);
  const results = () => guests.map(({ seat }) => seat.result);
  return { guests, first, room, table: room.table, results, pass, nextDeal };
}

test.each([CLASSIC, JOKER])('nothing that a table of %s sends depends on hands that stay hidden', (rtype) => {
  /** What the first player hears of a deal in which nobody shows cards: without its end, and with it. */
  const heard = (...hands: readonly (readonly number[])[]) => {
    const { first, guests, pass, results } = dealtAt(rtype, hands);
    const [, second, third] = guests;
    first.ask('Room.wager', { fee: 1 });
    for (const guest of [second, third]) guest?.ask('Room.see_card');
    second?.ask('Room.wager', { fee: 2 });
    third?.ask('Room.initiate_compare');
    second?.ask('Room.confirm_compare', { result: false });
    first.ask('Room.enter_room');
    first.ask('Room.wager', { fee: 1 });
    for (const guest of [second, third]) guest?.ask('Room.drop');
    const running = [...first.heard];
    pass(2);
    expect(results()).toEqual([WON, DROPPED, DROPPED]);
    return { running, whole: first.heard };
  };
  const once = heard(PAIR, TRAIL, HIGH);
  expect(heard(PAIR, HIGH, SAME_PAIR).whole).toEqual(once.whole);
  expect(heard(HIGH, SAME_PAIR, TRAIL).running).toEqual(once.running);
});

describe('a side show', () => {
  /** The second player asks the first. */
  const asked = (...hands: readonly (readonly number[])[]) => {
    const game = dealt(...hands);
    const [target, asker] = game.guests;
    if (!target || !asker) throw new Error('Too few players');
    target.ask('Room.see_card');
    target.ask('Room.wager', { fee: 2 });
    expect(asker.ask('Room.initiate_compare')).toBe(ErrorCode.ROOM_USER_PLAY_ERROR);
    asker.ask('Room.see_card');
    expect(asker.ask('Room.initiate_compare')).toBeUndefined();
    expect([game.table.state, currentOf(game.table), game.table.pot]).toEqual([COMPARE, target.seat, 7000]);
    return { ...game, target, asker };
  };

  test.each([
    ['the player who was asked stays with the better hand', TRAIL, PAIR, [OPEN, LOST, OPEN]],
    ['the player who has asked stays with the better hand', PAIR, TRAIL, [LOST, OPEN, OPEN]],
    ['the player who has asked goes if the hands are equal', [5, 21, 8], [37, 53, 24], [OPEN, LOST, OPEN]],
  ])('%s', (_, target, asker, results) => {
    const game = asked(target, asker, HIGH);
    expect(game.asker.ask('Room.confirm_compare', { result: true })).toBe(ErrorCode.ROOM_USER_PLAY_ERROR);
    game.target.ask('Room.confirm_compare', { result: true });
    expect(game.results()).toEqual(results);
    expect(currentOf(game.table)).toBe(game.guests[2]?.seat);
  });

  test('changes nothing but the turn when it is refused or not answered', () => {
    for (const refuse of [true, false]) {
      const { target, pass, results, table, guests } = asked(PAIR, TRAIL, HIGH);
      if (refuse) target.ask('Room.confirm_compare', { result: false });
      else pass(10);
      expect(results()).toEqual([OPEN, OPEN, OPEN]);
      expect([table.state, currentOf(table)]).toEqual([TURNS, guests[2]?.seat]);
      expect(guests[2]?.news('confirm_compare')).toMatchObject([{ res: false }]);
    }
  });

  test.each(['asker', 'target'] as const)('ends when the %s leaves, and the turn passes on', (who) => {
    const { room, table, guests, ...game } = asked(PAIR, TRAIL, HIGH);
    room.leave(game[who].player);
    expect([table.state, currentOf(table)]).toEqual([TURNS, guests[2]?.seat]);
  });

  test('decides who gets the pot when everybody else has gone', () => {
    const { room, table, guests, asker, target, results, pass } = asked(PAIR, TRAIL, HIGH);
    const before = balanceOf(asker.player, table.type.currency);
    if (guests[2]) room.leave(guests[2].player);
    target.ask('Room.confirm_compare', { result: true });
    pass(4);
    expect(results().slice(0, 2)).toEqual([LOST, WON]);
    expect(balanceOf(asker.player, table.type.currency)).toBe(before + 7000);
  });
});

test('a player who is left alone with the pot gets it even without staying', () => {
  const { first, guests, room, table } = dealt([5, 21, 8], [37, 53, 24]);
  const winner = guests[1]!.player;
  const before = balanceOf(winner, table.type.currency);
  first.ask('Room.drop');
  room.leave(winner);
  expect(balanceOf(winner, table.type.currency)).toBe(before + 2000);
});

test('a player who has staked cannot leave for free, not even while cards are dealt', () => {
  const house = new House();
  const guest = house.invite('Asha', TeenPattiGuest);
  guest.join(CLASSIC);
  for (const state of [DEAL, TURNS]) {
    while (guest.room.table.state !== state) house.clock.advance(500);
    expect(guest.ask('Room.leave', { is_deduct: false })).toBe(ErrorCode.NOT_ALLOW_LEAVE);
  }
});

test('a full table at which only one stays gets new players', () => {
  const { first, guests, room, table, pass } = dealt(PAIR, TRAIL, HIGH, SAME_PAIR, [2, 19, 36]);
  first.ask('Room.drop');
  for (const { player } of guests.slice(1)) room.leave(player);
  pass(3);
  expect(table.state).toBe(MATCH);
});

test('two players show their cards; whoever asked loses against an equal hand', () => {
  const { first, guests, results, pass, table } = dealt([5, 21, 8], [37, 53, 24]);
  const before = guests.map(({ player }) => balanceOf(player, table.type.currency));
  first.ask('Room.initiate_compare');
  pass(4);
  expect([table.state, results()]).toEqual([MATCH, [LOST, WON]]);
  expect(guests.map(({ player }) => balanceOf(player, table.type.currency))).toEqual([
    (before[0] ?? 0) - 1000,
    (before[1] ?? 0) + 3000,
  ]);
  const hands = Object.fromEntries(guests.map(({ player, seat }) => [player.uid, seat.hand]));
  expect(guests.map((guest) => guest.news('reset_room')[0]?.hand_card)).toEqual([hands, hands]);
});

test.each([
  ['the best hands', [PAIR, SAME_PAIR, HIGH], [WON, WON, LOST]],
  ['three equal hands, in whole paise', ROWS, [WON, WON, WON]],
])('a pot that is full goes to %s', (_, hands, expected) => {
  const { guests, table, results, pass } = dealt(...hands);
  for (let turn = 0; table.state === TURNS && turn < 500; turn++) {
    const guest = guests.find(({ isAsked }) => isAsked);
    guest?.ask('Room.wager', { fee: guest.own?.max_fee });
  }
  expect(table.pot).toBeGreaterThanOrEqual(1000 * number(table.type.max_rate));
  pass(2);
  const [news] = guests[0]?.news('reset_room') ?? [];
  expect([news?.reset_type, results()]).toEqual([1, expected]);
  const shares = Object.values(fields(news?.bonus)).map((share) => 100 * number(share));
  expect(shares.map(Math.round)).toEqual(shares);
  expect(10 * sum(shares)).toBe(table.pot);
  // blind stakes are limited
  expect(Math.max(...table.order.map(({ blinds }) => blinds))).toBe(table.type.max_blind);
});

test.each([
  ['refused', false],
  ['accepted', true],
])('a side show that fills the pot ends the deal, refused or not: %s', (_, result) => {
  const { guests, table, results, pass } = dealt(TRAIL, PAIR, HIGH);
  const current = () => guests.find(({ isAsked }) => isAsked);
  for (const guest of guests) guest.ask('Room.see_card');
  const isNearlyFull = () => table.pot + 128_000 >= 1000 * number(table.type.max_rate);
  while (!isNearlyFull()) current()?.ask('Room.wager', { fee: current()?.own?.max_fee });
  current()?.ask('Room.initiate_compare');
  current()?.ask('Room.confirm_compare', { result });
  pass(4);
  expect(guests[0]?.news('reset_room')).toMatchObject([{ reset_type: 1 }]);
  expect(results()).toEqual([WON, LOST, LOST]);
});

test.each([
  [4.99, undefined],
  [5, '5_1_5_100'],
  [500, '5_1_5_1000'],
  [990_000, '5_1_5_10000'],
  [50_000_000, '5_1_5_10000'],
])('a player with %d is recommended a room that lets them in', (money, rtype) => {
  const guest = new House().invite('Asha', TeenPattiGuest);
  guest.player.wallet.clear();
  guest.player.wallet.set(MoneyType.CASH, money * 1000);
  const { g } = fields(guest.ask('Lobby.get_game_list', { cls_type: PlayType.TP_3PATTI }));
  const rooms = Object.values(fields(g)).flatMap((rows) => toList(rows).map((row) => new Play(fields(row))));
  const best = bestMatch(rooms, money);
  expect(best?.rtype).toBe(rtype);
  if (best) guest.join(best.rtype);
  expect(guest.player.rooms.size).toBe(best ? 1 : 0);
});

test('takes only valid stakes, from the player whose turn it is', () => {
  const { first, guests, table } = dealt(PAIR, TRAIL, HIGH);
  expect(guests[1]?.ask('Room.wager', { fee: 1 })).toBe(ErrorCode.ROOM_USER_CURR_ERROR);
  for (const fee of [0, -1, 3, 1.5, 'a'])
    expect(first.ask('Room.wager', { fee })).toBe(ErrorCode.DATA_INVALID);
  expect(table.pot).toBe(3000);
  first.ask('Room.wager', { fee: 2 });
  expect(guests[1]?.own).toMatchObject({ min_fee: 2, max_fee: 4 });
});

test('deposits hold the turn until they are paid or given up, but for two minutes in all', () => {
  const { first, guests, room, table, pass } = dealt(PAIR, TRAIL, HIGH);
  const [, second] = guests;
  table.stake = 64_000;
  for (const money of [1000, 250]) {
    first.player.wallet.clear();
    first.player.wallet.set(room.type.currency, money * 1000);
    first.ask('Room.recharge_room_amount');
  }
  const offers = first.news('recharge_room_amount').map(({ recharge_amount }) => recharge_amount);
  expect(offers).toEqual([100, 200]);
  expect(second?.ask('Room.initiate_recharge')).toBe(ErrorCode.ROOM_USER_CURR_ERROR);
  first.ask('Room.initiate_recharge');
  pass(60);
  expect([table.state, currentOf(table)]).toEqual([DEPOSIT, first.seat]);
  expect(second?.news('initiate_recharge')).toMatchObject([{ uid: first.player.uid }]);

  room.credited(first.player);
  expect(second?.news('finish_recharge_push_to_client')).toHaveLength(1);
  first.ask('Room.finish_recharge');
  expect([table.state, currentOf(table)]).toEqual([TURNS, first.seat]);

  for (let n = 0; n < 5; n++) {
    first.ask('Room.initiate_recharge');
    pass(15);
    room.uncredited(first.player);
  }
  expect([first.seat.result, currentOf(table)]).toEqual([OPEN, first.seat]);
  pass(5);
  expect([first.seat.result, currentOf(table)]).toEqual([DROPPED, second?.seat]);
});

test('no two players get the same chair, even after somebody has left during the deal', () => {
  const { guests, room, table, pass } = dealt(PAIR, TRAIL, HIGH, SAME_PAIR, [2, 19, 36]);
  for (const { player } of guests.slice(3)) room.leave(player);
  for (const guest of guests.slice(0, 2)) guest.ask('Room.drop');
  for (let second = 0; second < 20; second++) {
    pass(1);
    expect(new Set(table.seats.map(({ chair }) => chair)).size).toBe(table.seats.length);
  }
});

test('a player who misses two turns in a row is put out, and told what it has cost', () => {
  const { first, guests, table, pass, nextDeal } = dealt(PAIR, TRAIL, HIGH);
  const current = () => guests.find(({ isAsked }) => isAsked);
  const untilFirst = () => {
    while (currentOf(table) !== first.seat) current()?.ask('Room.wager', { fee: 1 });
  };
  for (const isHere of [false, true]) {
    untilFirst();
    // a move makes up for the turn that was missed
    if (isHere) first.ask('Room.wager', { fee: 1 });
    untilFirst();
    pass(20);
    expect(first.seat).toMatchObject({ state: HAS_DROPPED, result: DROPPED });
    current()?.ask('Room.drop');
    pass(2);
    nextDeal();
  }
  untilFirst();
  pass(20);
  expect(first.news('leave_single')).toMatchObject([{ uid: first.player.uid, time_out: true, lose_fee: 1 }]);
  expect(table.seats.filter(({ state }) => state !== HAS_LEFT)).toHaveLength(2);
});

test('says who has to go after a deal, and why', () => {
  const { first, guests, room, pass } = dealt(PAIR, TRAIL, HIGH);
  const [, second, third] = guests;
  if (!second || !third) throw new Error('Too few players');
  first.player.wallet.clear();
  first.player.wallet.set(room.type.currency, 2000);
  room.commands.kick?.({ to: third.player.uid, reason: 6 });
  first.ask('Room.drop');
  second.ask('Room.drop');
  pass(2);
  const kick_data = { [first.player.uid]: 2, [third.player.uid]: 6 };
  for (const guest of guests) expect(guest.news('reset_room')).toMatchObject([{ kick_data }]);
  expect(room.table.seats).toEqual([second.seat]);
});
