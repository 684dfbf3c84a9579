import { describe, expect, test } from 'vitest';
import { ErrorCode, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import {
  DEAL,
  DECLARE,
  DROPPED,
  EMPTY,
  FINISH,
  HAS_DROPPED,
  IS_AWAY,
  IS_OUT,
  LOST,
  MATCH,
  OUT,
  OVER,
  PLAYS,
  SPLIT,
  TOSS,
  TURNS,
  WAIT,
  WATCHES,
  WON,
} from '#src/Game/client/global/rounds';
import { balanceOf } from '../players';
import { fields, number } from '../wire';
import { deck } from './cards';
import { currentOf } from './table';
import { openHouse, type RummyGuest } from './testing';

const POINTS = '1_10_2_500';
const POINTS_OF_SIX = '1_10_6_500';
const TEN_CARDS = '3_10_6_500';
const DEALS = '4_10_2_25000_2';
const POOL = '2_10_6_25000_101';

/** Thirteen cards that can be declared, whatever the cut card is. */
const COMPLETE = [52, 53, 54, 55, 40, 41, 42, 20, 21, 22, 2, 3, 4];

const ordered = (cards: readonly number[]) => [...cards].sort((a, b) => a - b).join(' ');
const allCards = ordered(deck);

/** Checks that no card is lost or doubled, that the player sees the real table, and that the game goes on. */
function check(guest: RummyGuest, now: number) {
  const { table } = guest.room;
  const { optData, handCards, roomData } = guest.model;
  expect([optData.state, optData.curr]).toEqual([table.state, table.turn]);
  if (table.state !== EMPTY && table.state !== OVER) expect(now).toBeLessThanOrEqual(table.deadline);
  if (table.state < TURNS || table.state > DECLARE) return;
  const piles = [...table.closed, ...table.open, table.cut, ...(table.finish ? [table.finish] : [])];
  expect(ordered([...piles, ...table.order.flatMap(({ hand }) => hand)])).toBe(allCards);
  expect([ordered(handCards), roomData.realxcard]).toEqual([ordered(guest.seat?.hand ?? []), table.cut]);
}

/** Lets time pass, half a second at a time, until the condition holds. */
function playUntil(house: ReturnType<typeof openHouse>, guests: readonly RummyGuest[], holds: () => boolean) {
  for (let step = 0; step < 5000; step++) {
    house.clock.advance(500);
    for (const guest of guests) {
      if (holds()) return;
      guest.act();
      check(guest, house.clock.now());
    }
    if (holds()) return;
  }
  throw new Error(`It never came to ${holds}`);
}

const opened = (rtype: string, seed = 1) => {
  const house = openHouse(seed);
  const guest = house.invite('Asha');
  guest.join(rtype);
  const until = (holds: () => boolean) => playUntil(house, [guest], holds);
  const untilTurn = () => until(() => guest.model.checkDraw());
  return { house, guest, until, untilTurn, table: guest.room.table };
};

describe('a game runs to its end', () => {
  test.each([
    ['points', POINTS, 3],
    ['points with six seats', POINTS_OF_SIX, 2],
    ['ten cards', TEN_CARDS, 2],
  ])('%s: what one wins the others lose', (_, rtype, rounds) => {
    const { guest, until } = opened(rtype);
    until(() => guest.news('reset_room').length === rounds);
    for (const { declear_data } of guest.news('reset_room')) {
      const seats = Object.values(fields(fields(declear_data).user_data)).map(fields);
      const balance = seats.map(({ res, tscore }) => (res === WON ? 1 : -1) * number(tscore));
      expect(balance.reduce((sum, amount) => sum + amount)).toBeCloseTo(0);
    }
  });

  test.each([
    ['pool', '2_1_2_25000_101'],
    ['deals', '4_1_2_25000_2'],
  ])('%s: between two players no money is lost or made', (_, rtype) => {
    const house = openHouse();
    const guests = [house.invite('Asha'), house.invite('Binu')];
    // a lost round turns a part of the bonus into cash
    const money = () =>
      guests
        .flatMap(({ player }) => [MoneyType.CASH, MoneyType.BONUS].map((kind) => balanceOf(player, kind)))
        .reduce((sum, amount) => sum + amount);
    const before = money();
    for (const guest of guests) guest.join(rtype);
    playUntil(house, guests, () => guests.every(({ model }) => model.optData.state === OVER));
    expect(money()).toBe(before);
    expect(guests.map(({ player }) => player.rooms.size)).toEqual([0, 0]);
  });
});

test('a player who comes back at any time finds the table as it is', () => {
  const { house, guest } = opened(POOL, 3);
  const seen = new Set<number>();
  while (guest.room.table.state !== OVER) {
    house.clock.advance(700);
    guest.reload();
    check(guest, house.clock.now());
    seen.add(guest.room.table.state);
    guest.act();
  }
  expect([...seen].sort()).toEqual([WAIT, MATCH, TOSS, DEAL, TURNS, FINISH, DECLARE, OVER]);
});

test('hands are sorted as they are dealt, for players who have not switched that off', () => {
  const { guest, until, untilTurn } = opened(POINTS);
  untilTurn();
  expect(guest.news('autosort')).toHaveLength(1);
  guest.ask('Room.autosort_switch', { s: 0 });
  guest.ask('Room.drop');
  until(() => guest.news('reset_room').length === 1);
  untilTurn();
  expect(guest.news('autosort')).toHaveLength(1);
});

test('a hand stays as its player has sorted it, and ignores an order for cards of another round', () => {
  const { guest, untilTurn } = opened(POINTS);
  untilTurn();
  const hand = guest.model.handCards;
  const sorted = [hand.slice(1), hand.slice(0, 1)];
  const others = deck.filter((card) => !hand.includes(card)).slice(0, 11);
  for (const sync_card of [sorted, [others, hand.slice(0, 2)]]) {
    guest.ask('Room.sync_card', { sync_card });
    expect(guest.seat?.groups).toEqual(sorted);
  }
});

test('a player in a pool drops, goes out, comes back and splits the prize', () => {
  const { house, guest, until, untilTurn, table } = opened(POOL);
  guest.room.breaks.company = 3;
  untilTurn();
  guest.ask('Room.drop');
  expect(guest.seat).toMatchObject({ state: HAS_DROPPED, result: DROPPED, score: 20 });
  until(() => guest.model.optData.state === MATCH);
  const { declearData } = guest.model;
  const { uid } = guest.player;
  expect(declearData.userData.getUserData(uid)).toMatchObject({ res: DROPPED, tscore: 20 });
  expect(declearData.getDeclearCards(uid)).toEqual([]);
  // the player was ready for the last round, and is asked again
  expect(guest.model.own?.confirm_state).toBe(0);

  for (const seat of table.seats) seat.total = seat.player ? 90 : 40;
  untilTurn();
  guest.ask('Room.drop');
  until(() => guest.seat?.result === OUT);
  const before = balanceOf(guest.player, MoneyType.GOLD);
  expect(guest.model.allUserData.getUserData(guest.player.uid)).toMatchObject({ rejoin: true, out_round: 2 });
  house.clock.advance(8000);
  until(() => guest.news('rejoin').length > 0);
  expect(guest.news('rejoin')).toMatchObject([{ rejoin: 1 }]);
  expect(balanceOf(guest.player, MoneyType.GOLD)).toBe(before - 25_000);
  const rivals = table.seats.filter(({ player }) => !player).map(({ total }) => total);
  expect(guest.seat?.total).toBe(Math.max(...rivals) + 1);
  expect(guest.seat).toMatchObject({ score: 0, hasDrawn: false, groups: [] });

  house.clock.advance(300);
  expect(guest.ask('Room.initiate_split')).toBeUndefined();
  expect(guest.model.getCountDown()).toBe(15);
  until(() => guest.model.optData.state === OVER);
  const shares = [...guest.model.splitDataMap.values()];
  expect(shares.map(({ accepted }) => accepted)).toEqual([1, 1, 1]);
  expect(shares.reduce((sum, { amount = 0 }) => sum + amount, 0)).toBeCloseTo(100);
});

/** Asha is out of a pool, and the others play on. */
function threeInPool() {
  const house = openHouse();
  const [asha, binu] = [house.invite('Asha'), house.invite('Binu')];
  const guests = [asha, binu, house.invite('Chitra')];
  for (const guest of guests) guest.join(POOL);
  const { table } = asha.room;
  playUntil(house, guests, () => table.state === TURNS && currentOf(table) === asha.seat);
  for (const seat of table.seats) seat.total = seat === asha.seat ? 100 : 40;
  asha.ask('Room.drop');
  playUntil(house, guests, () => asha.seat?.result === OUT);
  return { house, asha, binu, table };
}

test('a player who is out of a pool and leaves does not end the vote of the others', () => {
  const { house, asha, binu, table } = threeInPool();
  for (const seat of table.seats) seat.mayRejoin = false;
  binu.ask('Room.initiate_split');
  asha.ask('Room.leave', { is_deduct: false });
  house.clock.advance(5000);
  expect(table.state).toBe(SPLIT);
});

test('the prize of a pool is not split as long as somebody may come back', () => {
  const { asha, binu } = threeInPool();
  expect([binu.model.roomData.split, binu.ask('Room.initiate_split')]).toEqual([
    false,
    ErrorCode.ROOM_SPLIT_ERROR,
  ]);
  asha.ask('Room.rejoin');
  expect([binu.model.roomData.split, binu.ask('Room.initiate_split')]).toEqual([true, undefined]);
});

test('after a refused split the next break offers another; a player who is out need not be ready', () => {
  const { guest, until, untilTurn, table } = opened(POOL);
  guest.room.breaks.company = 4;
  untilTurn();
  const [out, rival] = table.seats.filter(({ player }) => !player);
  // one goes out in this round, and one is so far ahead that it refuses
  for (const seat of table.seats) seat.total = seat === out ? 100 : seat === rival ? 0 : 60;
  const readyBefore = guest.news('ready').length;
  guest.ask('Room.drop');
  const mayAsk = () => guest.model.optData.state === MATCH && guest.model.optData.split === true;
  until(mayAsk);
  expect(guest.ask('Room.initiate_split')).toBeUndefined();
  until(() => guest.news('split_result').length > 0);
  expect(guest.model.optData.state).toBe(MATCH);
  expect(guest.model.own?.split).toBe(1);
  untilTurn();
  guest.ask('Room.drop');
  until(mayAsk);
  expect(guest.model.own?.split).toBe(0);
  expect(out?.state).toBe(IS_OUT);
  const ready = guest.news('ready').slice(readyBefore);
  expect(ready.map(({ uid }) => uid)).not.toContain(out?.uid);
});

describe('a declaration', () => {
  // three runs and a set, with sevens wild
  const complete = [1, 2, 3, 20, 21, 22, 36, 37, 38, 12, 28, 44, 60];
  const deal = (hand: readonly number[]) => {
    const game = opened(POINTS);
    const { uid } = game.guest.player;
    game.guest.room.play.wanted = { hands: new Map([[uid, hand]]), cut: 7, open: 5, closed: [10, 10] };
    game.untilTurn();
    game.guest.ask('Room.draw', { dt: 0 });
    return game;
  };

  test('wins when nothing is left over', () => {
    const { guest, until } = deal(complete);
    guest.ask('Room.finish', { c: 10, dc: [complete] });
    expect(guest.model.optData.state).toBe(FINISH);
    guest.act();
    expect(guest.seat?.result).toBe(WON);
    until(() => guest.news('reset_room').length === 1);
    const uid = guest.player.uid;
    const { declearData } = guest.model;
    expect(declearData.userData.getUserData(uid)).toMatchObject({ res: WON, score: 0 });
    expect([...declearData.cardDataMap.values()].map((groups) => groups.flat().length)).toEqual([13, 13]);
  });

  test('with a loose card costs all points, and the game goes on without the player', () => {
    const { guest, until } = deal([...complete.slice(0, -1), 54]);
    guest.ask('Room.finish', { c: 10, dc: [] });
    // the hand alone would only cost six points
    guest.ask('Room.declear', { dc: [[1, 2, 3], [20, 21, 22], [36, 37, 38], [12, 28, 44], [54]] });
    expect(guest.seat).toMatchObject({ state: HAS_DROPPED, result: DROPPED, score: 80 });
    expect(guest.news('declear_fail')).toMatchObject([{ fcard: 10 }]);
    until(() => guest.news('reset_room').length === 1);
    expect(guest.model.optData.state).toBe(MATCH);
    // once the round is over, it counts as lost, no longer as dropped
    const { declearData } = guest.model;
    const { uid } = guest.player;
    expect(declearData.userData.getUserData(uid)?.res).toBe(LOST);
    expect(declearData.getDeclearCards(uid).flat()).toHaveLength(13);
  });
});

test('the service plays for a player who is away, then puts them out and tells them what it has cost', () => {
  const { house, guest, untilTurn } = opened(POINTS);
  untilTurn();
  house.clock.advance(35_000);
  expect(guest.seat?.state).toBe(IS_AWAY);
  house.clock.advance(3000);
  expect(guest.news('discard').at(-1)).toMatchObject({ uid: guest.player.uid });
  guest.ask('Room.autoplay');
  expect(guest.seat?.state).toBe(PLAYS);

  untilTurn();
  guest.act();
  const before = balanceOf(guest.player, MoneyType.GOLD);
  house.clock.advance(600_000);
  // who was here for one turn of the round keeps the seat
  const kicks = guest.news('reset_room').map(({ kick_data }) => kick_data);
  expect(kicks).toEqual([{}, { [guest.player.uid]: 1 }]);
  expect(guest.player.rooms.size).toBe(0);
  const win_fee = balanceOf(guest.player, MoneyType.GOLD) - before;
  expect(guest.ask('Lobby.get_rooms')).toEqual({ r_cls: {}, win_fee });
});

test("a player who missed the deal and comes back later ends nobody's turn", () => {
  const house = openHouse();
  const [asha, binu] = [house.invite('Asha'), house.invite('Binu')];
  for (const guest of [asha, binu]) guest.join(POINTS);
  const { table } = asha.room;
  playUntil(house, [asha, binu], () => table.state === DEAL);
  playUntil(house, [binu], () => table.state === TURNS);
  const { deadline } = table;
  asha.reload();
  expect([table.deadline, asha.seat?.state, binu.seat?.state]).toEqual([deadline, PLAYS, PLAYS]);
});

test('a player who comes during a round watches it, and plays the next one', () => {
  const { house, guest, until } = opened(POINTS_OF_SIX);
  until(() => guest.model.optData.state === TURNS);
  const newcomer = house.invite('Binu');
  newcomer.join(POINTS_OF_SIX);
  expect(newcomer.roomId).toBe(guest.roomId);
  expect(newcomer.seat?.state).toBe(WATCHES);
  playUntil(house, [guest, newcomer], () => newcomer.model.checkDraw());
  expect(newcomer.model.handCards).toHaveLength(13);
});

test('a player who went to the lobby comes back to a running game, or leaves it at a price', () => {
  const { guest, untilTurn } = opened(POINTS);
  const { roomId } = guest;
  untilTurn();
  guest.join(TEN_CARDS);
  expect(guest.roomId).toBe(roomId);
  const before = balanceOf(guest.player, MoneyType.GOLD);
  guest.switchTable(TEN_CARDS);
  expect(guest.roomId).not.toBe(roomId);
  expect(balanceOf(guest.player, MoneyType.GOLD)).toBe(before - 20 * 500);
  expect(guest.ask('Room.enter_room', { r: roomId })).toBe(ErrorCode.ROOM_NOT_EXIST);
});

test.each<[string, (guest: RummyGuest) => void]>([
  [
    'leaves',
    (guest) => {
      const isDealt = guest.room.table.state === DEAL;
      const refusal = isDealt ? ErrorCode.NOT_ALLOW_LEAVE : undefined;
      expect(guest.ask('Room.leave', { is_deduct: false })).toBe(refusal);
      if (isDealt) guest.ask('Room.leave', { is_deduct: true });
    },
  ],
  ['changes tables', (guest) => guest.switchTable(TEN_CARDS)],
])('a player who %s as the next round begins loses nothing until cards are dealt', (_, go) => {
  for (const [phase, cost] of [
    [TOSS, 0],
    [DEAL, 20 * 500],
  ] as const) {
    const { guest, until } = opened(POINTS);
    const before = balanceOf(guest.player, MoneyType.GOLD);
    until(() => guest.model.optData.state === phase);
    go(guest);
    expect(balanceOf(guest.player, MoneyType.GOLD)).toBe(before - cost);
  }
});

test('only the first player may draw a wild card from the open pile; an empty closed pile is refilled', () => {
  const house = openHouse();
  const guests = [house.invite('Asha'), house.invite('Binu')];
  for (const guest of guests) guest.join(POINTS);
  const { play, table } = guests[0]!.room;
  play.wanted = { cut: 7, open: 23 };
  playUntil(house, guests, () => table.state === TURNS);
  const [first, second] = table.order.map((seat) => guests.find((guest) => guest.seat === seat)!);
  expect(first?.ask('Room.draw', { dt: 1 })).toBeUndefined();
  first?.ask('Room.discard', { c: 23 });
  expect(second?.ask('Room.draw', { dt: 1 })).toBe(ErrorCode.ROOM_DRAW_CARD_ERROR);

  table.open.unshift(...table.closed.splice(0));
  const cards = table.open.length;
  expect(second?.ask('Room.draw', { dt: 0 })).toBeUndefined();
  expect([table.open, table.closed.length]).toEqual([[23], cards - 2]);
});

test('a player who has won is paid even without staying for the scores', () => {
  const { house, guest, untilTurn, table } = opened(POINTS_OF_SIX);
  untilTurn();
  const before = balanceOf(guest.player, MoneyType.GOLD);
  for (const { player, hand } of table.order) if (player) hand.splice(0, 13, ...COMPLETE);
  const groups = [COMPLETE.slice(0, 4), COMPLETE.slice(4, 7), COMPLETE.slice(7, 10), COMPLETE.slice(10)];
  guest.ask('Room.draw', { dt: 0 });
  guest.ask('Room.finish', { c: guest.seat?.hand.at(-1), dc: groups });
  guest.ask('Room.declear', { dc: groups });
  expect(table.state).toBe(DECLARE);
  guest.ask('Room.leave', { is_deduct: false });
  house.clock.advance(30_000);
  expect(balanceOf(guest.player, MoneyType.GOLD)).toBeGreaterThan(before);
  expect(house.world.rooms.find(guest.roomId)).toBeUndefined();
});

test('whatever players ask for, and whenever they go, the game goes on', () => {
  const actions = Object.values(C2S).flatMap(([controller, action]) =>
    controller === 'Room' ? [action] : [],
  );
  [POINTS, POINTS_OF_SIX, TEN_CARDS, POOL, DEALS].forEach((rtype, seed) => {
    const house = openHouse(seed);
    const { random } = house.world;
    const any = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
    const guests = [house.invite('Asha'), house.invite('Binu')];
    for (let step = 0; step < 400; step++) {
      house.clock.advance(500);
      for (const guest of guests) {
        const { handCards: hand } = guest.model;
        const isSeated = guest.player.rooms.size > 0;
        if (!isSeated) guest.join(rtype);
        else if (random() < 0.005) guest.switchTable(rtype);
        else if (random() < 0.1) {
          const groups = any([[hand], [hand, hand], [], 'x']);
          const data = {
            c: any([...hand, 0]),
            dc: groups,
            sync_card: groups,
            dt: any([0, 1]),
            s: any([0, 1]),
          };
          guest.ask(`Room.${any(actions)}`, data);
        } else if (random() < 0.5) guest.act();
        if (guest.player.rooms.size > 0) check(guest, house.clock.now());
      }
    }
  });
});
