import { describe, expect, test } from 'vitest';
import { ErrorCode, MoneyType, PlayType, UserState } from '#src/Game/client/global/enum/game/Game';
import type { RoomType } from './catalogue';
import type { Person } from './company';
import { states } from './console';
import type { Seat } from './Desk';
import { GameRoom, type Requests } from './GameRoom';
import { balanceOf, type Player } from './players';
import type { Commands, Game } from './rooms';
import { Guest, House } from './testing';
import { fields, number } from './wire';
import type { World } from './world';

const [BETTING, SHOW] = [2, 3];

interface Better extends Seat {
  stake: number;
}

/** The smallest game that uses all parts of a desk: each bet wins double its stake, or nothing. */
class CoinRoom extends GameRoom<Better> {
  private wins = true;

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    super(world, { id, type, seats: [], state: 0, deadline: 0 }, close);
    this.table.seats.push(this.newSeat(this.desk.newcomer()));
    this.begin();
  }

  private begin() {
    this.desk.beginRound();
    this.desk.phase(BETTING, 10, () => this.show());
    this.desk.every(3, () => this.desk.tell('bet_batch', {}));
  }

  private show() {
    this.desk.phase(SHOW, 5, () => this.begin());
    this.desk.pay(this.table.seats.map((seat) => [seat, this.wins ? 2 * seat.stake : 0]));
    this.desk.tell('show', (viewer) => ({ stake: viewer.stake }));
  }

  protected newSeat(person: Person, player?: Player): Better {
    return { ...person, player, state: UserState.ROOM_USER_STATE_PLAY, stake: 0 };
  }
  protected vacate(seat: Better) {
    this.table.seats = this.table.seats.filter((other) => other !== seat);
  }

  protected readonly requests: Requests<Better> = {
    enter_room: ({ uid }) => this.desk.tell('enter_room', { uid }),
    bet: (seat, { fee }) => {
      seat.stake = number(fee);
      this.desk.pay([[seat, -seat.stake]]);
    },
  };
  override readonly commands: Commands = { lose: () => void (this.wins = false) };
}

const coins: Game = {
  classes: [PlayType.TP_3PATTI, PlayType.TP_JOKER, PlayType.GAME_RB_FAST, PlayType.GAME_LOTO_FAST],
  entryOf: () => 0,
  open: (world, id, type, close) => new CoinRoom(world, id, type, close),
};

const TABLE = '5_1_5_100';
const OTHER_TABLE = '7_1_5_100';
const FAST = '14_1_100_1000';
const OTHER_FAST = '15_1_100_1000';

function open() {
  const house = new House(1, [coins]);
  return { house, guest: house.invite('Asha', Guest), rooms: house.world.rooms };
}

test('a desk runs phases, pays, and stops when the last player has gone', () => {
  const { house, guest, rooms } = open();
  guest.join(TABLE);
  const before = balanceOf(guest.player, 1);
  guest.ask('Room.bet', { fee: 500 });
  house.clock.advance(12_000);
  expect(guest.news('bet_batch')).toHaveLength(3);
  expect(guest.news('show')).toMatchObject([{ rid: guest.roomId, stake: 500 }]);
  expect(balanceOf(guest.player, 1)).toBe(before + 500);

  rooms.find(guest.roomId)?.commands.lose?.({});
  rooms.find(guest.roomId)?.hurry();
  house.clock.advance(10_000);
  expect(balanceOf(guest.player, 1)).toBe(before + 500);

  guest.ask('Room.leave');
  expect(guest.news('leave_single')).toMatchObject([{ uid: guest.player.uid }]);
  expect([guest.player.rooms.size, rooms.find(guest.roomId)]).toEqual([0, undefined]);
  const heard = guest.heard.length;
  house.clock.advance(60_000);
  expect(guest.heard).toHaveLength(heard);
});

test('the lobby knows what the player won or lost at the last table in rounds they did not see end', () => {
  const { house, guest, rooms } = open();
  const missed = () => fields(guest.ask('Lobby.get_rooms')).win_fee;
  const round = (fee: number) => {
    guest.ask('Room.bet', { fee });
    house.clock.advance(15_000);
  };
  guest.join(TABLE);
  round(500);
  rooms.find(guest.roomId)?.commands.lose?.({});
  round(300);
  round(20);
  house.clock.advance(15_000);
  // the phone sends this even while nobody looks at it
  guest.ask('Room.recharge_room_amount');
  rooms.find(guest.roomId)?.close();
  expect(missed()).toBe(-20);
  // a fast room beside the table doesn't count
  guest.join(FAST);
  expect(missed()).toBe(-20);
  guest.join(TABLE);
  expect(missed()).toBeUndefined();
});

test('money that can be withdrawn is staked last, and wins can be withdrawn', () => {
  const { house, guest } = open();
  const { CASH, WITHDRAW } = MoneyType;
  const money = () => [CASH, WITHDRAW].map((kind) => guest.player.wallet.get(kind));
  guest.join(TABLE);
  expect(money()).toEqual([1_000_000, 250_000]);
  guest.ask('Room.bet', { fee: 1_100_000 });
  expect(money()).toEqual([0, 150_000]);
  house.clock.advance(10_000);
  expect(money()).toEqual([0, 2_350_000]);
});

test.each([
  ['Teen Patti, lost', TABLE, true, 20_000, 2_000],
  ['Teen Patti, lost with less bonus than that', TABLE, true, 600_000, 50_000],
  ['Teen Patti, won', TABLE, false, 20_000, 0],
  ['Red & Black, lost', FAST, true, 20_000, 0],
])('a tenth of a lost stake is paid back out of the bonus: %s', (_, rtype, isLost, fee, back) => {
  const { house, guest, rooms } = open();
  const money = () => [MoneyType.BONUS, MoneyType.CASH].map((kind) => balanceOf(guest.player, kind));
  guest.join(rtype);
  if (isLost) rooms.find(guest.roomId)?.commands.lose?.({});
  guest.ask('Room.bet', { fee });
  house.clock.advance(14_000);
  const [bonus = 0, cash = 0] = money();
  house.clock.advance(1_000);
  expect([bonus, ...money()]).toEqual([50_000, 50_000 - back, cash + back]);
});

describe('a service that ends amid a game', () => {
  const accountOf = ({ player: { wallet, transactions } }: Guest) =>
    structuredClone({ wallet, transactions });
  const PATTI = '5_1_5_10000';

  test.each([
    ['a pool', '2_1_6_500000_101'],
    ['Teen Patti', PATTI],
    ['Ludo', '50_1_4_25000'],
  ])('gives back what %s has taken', (_, rtype) => {
    const house = new House();
    const guest = house.invite('Asha', Guest);
    const before = accountOf(guest);
    guest.join(rtype);
    while (guest.player.transactions.length === 0) house.clock.advance(1000);
    house.world.rooms.close();
    expect(accountOf(guest)).toEqual(before);
  });

  const playedBy = ({ player }: Guest) => player.transactions.filter(({ round }) => round);

  test('gives nothing back to a player who has left', () => {
    const house = new House();
    const [leaver, other] = [house.invite('Asha', Guest), house.invite('Binu', Guest)];
    for (const guest of [leaver, other]) guest.join(PATTI);
    while (playedBy(leaver).length === 0) house.clock.advance(1000);
    leaver.ask('Room.leave');
    house.world.rooms.close();
    expect([leaver, other].map((guest) => playedBy(guest).length)).toEqual([1, 0]);
  });

  test('changes nothing once somebody has won', () => {
    const house = new House();
    const guest = house.invite('Asha', Guest);
    guest.join(PATTI);
    while (guest.news('reset_room').length === 0) house.clock.advance(1000);
    const played = playedBy(guest);
    house.world.rooms.close();
    expect(playedBy(guest)).toEqual(played);
  });
});

test('whoever cannot pay the entry gets no place', () => {
  const house = new House(1, [{ ...coins, entryOf: () => 1_250_001 }]);
  const guest = house.invite('Asha', Guest);
  expect(guest.ask('Lobby.join', { rtype: TABLE })).toBe(ErrorCode.USER_CURRENCY_ERROR);
  expect(guest.player.rooms.size).toBe(0);
});

test('those at a table hear of a VIP who comes', () => {
  const { house, guest } = open();
  guest.join(TABLE);
  const [newcomer, member] = ['Ravi', 'Meera'].map((name) => house.invite(name, Guest));
  newcomer?.join(TABLE);
  if (member) states.vip?.(member.player, house.world);
  member?.join(TABLE);
  const heard = [guest, newcomer, member].map((each) => each?.news('vip_enter_room_group'));
  const news = [{ name: member?.player.name, vip_level_val: 8 }];
  expect(heard).toMatchObject([news, news, []]);
});

test('a player has at most one table and one fast room, whose id tells its class', () => {
  const { guest, rooms } = open();
  const held = () => rooms.all(guest.player).map(({ type }) => type.rtype);
  guest.join(TABLE);
  guest.join(FAST);
  expect(held()).toEqual([TABLE, FAST]);
  expect(String(guest.roomId).slice(0, 2)).toBe('16');
  guest.join(OTHER_FAST);
  expect(held()).toEqual([TABLE, OTHER_FAST]);
  guest.join(OTHER_TABLE);
  expect(held()).toEqual([OTHER_FAST, OTHER_TABLE]);
});

test('in a room the socket tells who the player is, but a wrong token is still refused', () => {
  const { guest } = open();
  guest.join(TABLE);
  expect(guest.ask('Room.enter_room', { u: 1, t: undefined })).toBeUndefined();
  expect(guest.news('enter_room').at(-1)).toMatchObject({ uid: guest.player.uid });
  expect(guest.ask('Room.enter_room', { t: 'other' })).toBe(ErrorCode.USER_TOKEN_ERR);
  expect(guest.ask('Room.switch_room', { t: undefined, rtype: OTHER_TABLE })).toMatchObject({
    switch_room_res: true,
    u: guest.player.uid,
    room_type: OTHER_TABLE,
    cls: PlayType.TP_JOKER,
  });
});
