import { beforeEach, expect, test } from 'vitest';
import { endRun } from '#src/engine/restart';
import { BlastModel } from '#src/Game/Composite/BlastSpace/Common/BlastModel';
import { BlastProxy } from '#src/Game/Composite/BlastSpace/Common/BlastProxy';
import { RoundState } from '#src/Game/Composite/BlastSpace/Common/BlastStruct';
import { rateAt, timeOf } from '#src/Game/Composite/BlastSpace/Common/curve';
import { ErrorCode, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { updateUser } from '#src/Game/client/model/user';
import { useHeadless } from '#src/headless/testing';
import { tellBalance } from '../news';
import { balanceOf, credit } from '../players';
import { House, Visitor } from '../testing';

beforeEach(() => {
  endRun();
  useHeadless();
});

function sitDown() {
  const house = new House(5);
  const guest = house.invite('Asha', Visitor);
  updateUser({ uid: guest.player.uid, token: guest.player.token });
  BlastProxy.Instance.Init();
  guest.join('16_1_100_1000');
  const model = BlastModel.Instance;
  const until = (state: number) => {
    for (let n = 0; n < 20_000 && model.roomData.state !== state; n++) house.clock.advance(50);
    expect(model.roomData.state).toBe(state);
  };
  const order = (at: number) => house.world.rooms.find(guest.roomId)?.commands.crash?.({ at });
  const money = () => balanceOf(guest.player, MoneyType.CASH);
  return { house, guest, model, until, order, money };
}

test('fifty flights: balance, records and history agree with what was played', () => {
  const { house, guest, model, until, money } = sitDown();
  credit(guest.player, MoneyType.CASH, 100_000_000);
  let expected = money();
  for (let round = 0; round < 50; round++) {
    until(RoundState.BETTING);
    guest.ask('Room.bet', { fee: 200_000, multiple: 2, auto: round % 2 === 0 });
    expected -= 200_000;
    until(RoundState.FLYING);
    const end = model.roomData.getEndTime();
    if (end >= timeOf(1.5)) {
      house.clock.advance(1000 * timeOf(1.5) + 1);
      guest.ask('Room.escape', { multiple: 1.5 });
      expected += 300_000;
    }
    until(RoundState.CRASHED);
    expect([money(), model.total_fee]).toEqual([expected, expected / 1000]);
    expect(model.declearHistory.historyArray.at(-1)?.d).toBeCloseTo(rateAt(end), 6);
  }
  guest.ask('Room.user_record', { page: 1, count: 100 });
  const records = model.user_record;
  const won = records.filter(({ r }) => r === 1);
  expect(records).toHaveLength(50);
  expect(won.length).toBeGreaterThan(20);
  expect(won.filter(({ m, w }) => m !== 1.5 || w !== 300)).toEqual([]);
  expect(records.reduce((sum, { w, b }) => sum + w - b, 0)).toBe(300 * won.length - 200 * 50);
});

test.each([
  ['where the rocket is', 1.4, timeOf(1.5), 280, 280],
  ['with parts of a paisa, which nobody is paid', 1.37, timeOf(1.5), 16.94, 16.94, 12_370],
  ['a little above the clock, and is paid when the rocket is there', 1.51, timeOf(1.5), 0, 302],
  ['above the clock', 1.6, timeOf(1.5), 0, 0],
  ['at the very end', 3, timeOf(3), 600, 600],
  ['above the crash', 3.1, timeOf(3) + 0.3, 0, 0],
])('a player leaves %s: %d', (_, multiple, seconds, atOnce, soon, fee = 200_000) => {
  const { house, guest, model, until, order } = sitDown();
  until(RoundState.BETTING);
  order(3);
  guest.ask('Room.bet', { fee });
  until(RoundState.FLYING);
  house.clock.advance(1000 * seconds);
  guest.ask('Room.escape', { multiple });
  expect([model.own?.isFlying, model.own?.win_fee]).toEqual([atOnce === 0, atOnce]);
  house.clock.advance(200);
  expect(model.own?.win_fee).toBe(soon);
});

test('a flight ends with the first report that does not come too early, or else a moment later', () => {
  const { house, guest, model, until, order } = sitDown();
  for (const [at, reports] of [
    [1, true],
    [2, true],
    [2, false],
  ] as const) {
    until(RoundState.BETTING);
    order(at);
    until(RoundState.FLYING);
    const { lunch_time } = model.roomData;
    const end = at > 1 ? timeOf(at) : 0;
    if (at > 1) guest.ask('Room.boom');
    expect(model.roomData.state).toBe(RoundState.FLYING);
    house.clock.advance(Math.ceil(1000 * end) - 1000 * (model.sTime - lunch_time));
    if (reports) guest.ask('Room.boom');
    else house.clock.advance(501);
    expect([model.roomData.state, model.declearHistory.historyArray.at(-1)?.d]).toEqual([
      RoundState.CRASHED,
      at,
    ]);
    guest.ask('Room.boom');
    expect(model.roomData.state).toBe(RoundState.CRASHED);
  }
});

test('a bet has to be covered, and keeps its player in the room', () => {
  const { guest, model, until, money } = sitDown();
  until(RoundState.BETTING);
  expect(guest.ask('Room.bet', { fee: 2_500_000 })).toBe(ErrorCode.DATA_INVALID);
  expect(guest.ask('Room.bet', { fee: 2_000_000 })).toBe(ErrorCode.USER_CURRENCY_ERROR_FROZEN);
  guest.ask('Room.bet', { fee: 500_000 });
  guest.ask('Room.bet', { fee: 500_000 });
  expect([money(), model.own?.bet_record.amount]).toEqual([750_000, 500]);
  expect(guest.ask('Room.leave')).toBe(ErrorCode.NOT_ALLOW_LEAVE);
  expect(guest.ask('Room.switch_room', { rtype: '8_1_100_1000' })).toBe(ErrorCode.NOT_ALLOW_LEAVE);
  until(RoundState.CRASHED);
  guest.ask('Room.leave');
  expect(guest.player.rooms.size).toBe(0);
});

test.each([
  [true, 3, 200],
  [true, 1.9, -200],
  [false, 3, -200],
])(
  'while the phone sleeps, with "Auto run" %s and a flight that ends at %d, a bet brings %d',
  (auto, end, gain) => {
    const { guest, until, order, money } = sitDown();
    const before = money();
    until(RoundState.BETTING);
    order(end);
    guest.ask('Room.bet', { fee: 200_000, multiple: 2, auto });
    until(RoundState.CRASHED);
    expect(money() - before).toBe(1000 * gain);
    guest.ask('Room.user_record', { page: 1, count: 1 });
    expect(guest.news('user_record').at(-1)?.page_data).toMatchObject([{ m: gain > 0 ? 2 : 0 }]);
  },
);

test.each([
  [0.3, 400],
  [0.7, 0],
])('"Auto run" that is switched on %d s after its multiple brings %d', (late, win) => {
  const { house, guest, model, until, order } = sitDown();
  until(RoundState.BETTING);
  order(9);
  guest.ask('Room.bet', { fee: 200_000, multiple: 2 });
  until(RoundState.FLYING);
  house.clock.advance(1000 * (timeOf(2) + late));
  guest.ask('Room.autoplay', { auto: true });
  house.clock.advance(1000);
  expect([model.autoPlay, model.own?.win_fee]).toEqual([win > 0, win]);
});

test('a bet in the air is given back when the service ends', () => {
  const { house, guest, until, money } = sitDown();
  const before = money();
  until(RoundState.BETTING);
  guest.ask('Room.bet', { fee: 200_000 });
  until(RoundState.FLYING);
  house.world.rooms.close();
  expect(money()).toBe(before);
});

test('the room hears of money that comes from outside', () => {
  const { house, guest, model, until } = sitDown();
  until(RoundState.FLYING);
  credit(guest.player, MoneyType.CASH, 70_000);
  tellBalance(house.world, guest.player);
  expect(model.total_fee).toBe(balanceOf(guest.player, MoneyType.CASH) / 1000);
});
