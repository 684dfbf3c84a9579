import { afterEach, expect, it, vi } from 'vitest';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { balanceOf } from '../players';
import { Guest, House } from '../testing';
import { fields } from '../wire';
import { Stakes } from './Stakes';

afterEach(() => void vi.restoreAllMocks());

const CHIP = 10_000;
/** What a chip on area 0 pays in the ordered rounds. */
const WORTH = 19_000;
const OTHER_TABLE = '12_1_100_1000';

function open(rtype: string, command: string, order: object) {
  const house = new House(2);
  const { rooms } = house.world;
  const [guest, other] = [house.invite('Asha', Guest), house.invite('Binu', Guest)];
  for (const each of [guest, other]) each.join(rtype);
  const until = (action: string) => {
    const heard = other.news(action).length;
    for (let n = 0; n < 1000 && other.news(action).length === heard; n++) house.clock.advance(100);
    expect(other.news(action).length).toBeGreaterThan(heard);
  };
  rooms.find(guest.roomId)?.commands[command]?.({ ...order });
  until('reset_room');
  until('start_bet');
  const before = balanceOf(guest.player, MoneyType.CASH);
  const bet = () => guest.ask('Room.bet', { fee: CHIP, option: 0 });
  /** How much the balance has changed since the first bet. */
  const gained = () => balanceOf(guest.player, MoneyType.CASH) - before;
  const staked = () => {
    const { uid } = guest.player;
    const { user_data } = guest.news('enter_room').findLast((news) => news.uid === uid) ?? {};
    const own = fields(fields(user_data)[uid] ?? user_data);
    return fields(Object(own.bet_record)[0]).amount;
  };
  return { house, guest, other, until, bet, gained, staked, rtype };
}

const rooms = [
  ['a betting table', () => open('8_1_100_1000', 'result', { win: [0] })],
  ['a fast room', () => open('14_1_100_1000', 'cards', { cards: [5] })],
] as const;

it.each(rooms)(
  '%s keeps the stake of a player who leaves, and pays a win once, even if they are elsewhere',
  (_, sit) => {
    const { guest, until, bet, gained, staked, rtype } = sit();
    const room = guest.roomId;
    bet();
    guest.ask('Room.leave');
    expect(gained()).toBe(-CHIP);
    guest.join(rtype);
    expect([guest.roomId, staked(), gained()]).toEqual([room, CHIP, -CHIP]);
    bet();
    guest.ask('Room.leave');
    guest.join(OTHER_TABLE);
    until('stop_bet');
    expect(gained()).toBe(-2 * CHIP);
    const told = guest.news('send_available_balance').length;
    until('reset_room');
    expect(gained()).toBe(2 * (WORTH - CHIP));
    expect(guest.news('send_available_balance').slice(told)).toMatchObject([
      { total_fee: balanceOf(guest.player, MoneyType.CASH) },
    ]);
    until('reset_room');
    expect(gained()).toBe(2 * (WORTH - CHIP));
    guest.join(rtype);
    expect([guest.roomId, staked()]).toEqual([room, 0]);
  },
);

it.each(rooms)(
  '%s pays wins when the last player leaves, and returns stakes if the service ends before the result',
  (_, sit) => {
    for (const [close, gain] of [
      ['the last one leaves', WORTH - CHIP],
      ['the service ends', 0],
      ['it ends after the result', WORTH - CHIP],
    ] as const) {
      const { house, guest, other, until, bet, gained } = sit();
      bet();
      guest.ask('Room.leave');
      if (close === 'it ends after the result') until('show');
      if (close === 'the last one leaves') other.ask('Room.leave');
      else house.world.rooms.close();
      expect([close, gained()]).toEqual([close, gain]);
    }
  },
);

it('no stake is lost or paid twice, whoever comes, bets, leaves and returns', () => {
  // whatever wins, all get back what they have staked
  vi.spyOn(Stakes.prototype, 'worth').mockImplementation(function (this: Stakes) {
    return this.sum();
  });
  const house = new House(4);
  const { world, clock } = house;
  const guests = ['Asha', 'Binu', 'Chitra'].map((name) => house.invite(name, Guest));
  const balances = () => guests.map(({ player }) => balanceOf(player, MoneyType.CASH));
  const before = balances();
  const pick = <T>(from: readonly [T, ...T[]]): T =>
    from[Math.floor(world.random() * from.length)] ?? from[0];
  const bet = (guest: Guest) => guest.ask('Room.bet', { fee: CHIP, option: pick([0, 1, 2]) });
  for (let n = 0; n < 1500; n++) {
    const move = pick<(guest: Guest) => unknown>([
      (guest) => guest.join(pick(['8_1_100_1000', OTHER_TABLE, '13_1_100_10000', '14_1_100_1000'])),
      bet,
      bet,
      (guest) => guest.ask(pick(['Room.leave', 'Room.repeat_bet', 'Room.autoplay'])),
      () => clock.advance(4000 * world.random()),
    ]);
    move(guests[n % guests.length]!);
  }
  for (const guest of guests) expect(guest.news('bet').length).toBeGreaterThan(50);
  clock.advance(300_000);
  world.rooms.close();
  expect(balances()).toEqual(before);
});
