import { beforeEach, describe, expect, it, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import { Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { DozoZoduModel } from '#src/Game/Composite/dozoZodu/DozoZoduModel';
import { DozoZoduProxy } from '#src/Game/Composite/dozoZodu/DozoZoduProxy';
import { RBFastModel } from '#src/Game/Composite/RedAndBlack/RBFastModel';
import { RBFastProxy } from '#src/Game/Composite/RedAndBlack/RBFastProxy';
import { ErrorCode, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { updateUser } from '#src/Game/client/model/user';
import { useHeadless } from '#src/headless/testing';
import { HOUR } from '../clock';
import { Booking, balanceOf, credit } from '../players';
import { Guest, House, Visitor } from '../testing';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  endRun();
  useHeadless();
  DozoZoduProxy.Instance.Init();
  RBFastProxy.Instance.Init();
});

const rooms = {
  'red and black': { rtype: '14_1_100_1000', model: () => RBFastModel.Instance },
  jackpot: { rtype: '15_1_100_1000', model: () => DozoZoduModel.Instance },
};

function sitDown(name: keyof typeof rooms) {
  const house = new House(4);
  const guest = house.invite('Asha', Visitor);
  updateUser({ uid: guest.player.uid, token: guest.player.token });
  const { rtype, model } = rooms[name];
  guest.join(rtype);
  const until = (phase: number) => {
    for (let n = 0; n < 400 && model().roomData.state !== phase; n++) house.clock.advance(100);
    expect(model().roomData.state).toBe(phase);
  };
  /** Waits until the cards lie on the table. */
  const shown = () => {
    until(Phase.RESULT);
    house.clock.advance(1000);
    expect(model().show_card.length).toBeGreaterThan(0);
  };
  const money = () => balanceOf(guest.player, MoneyType.CASH) / 1000;
  const order = (cards: number[]) => house.world.rooms.find(guest.roomId)?.commands.cards?.({ cards });
  return { house, guest, model: model(), until, shown, money, order };
}

/** A hand of each kind but three equal cards, as these win the jackpot too. */
const hands = [
  [2, 20, 41],
  [5, 21, 40],
  [2, 5, 9],
  [4, 21, 38],
  [4, 5, 6],
];

it.each(['red and black', 'jackpot'] as const)(
  '%s: the room pays by the odds that it has told the client',
  (name) => {
    const { guest, model, until, shown, money, order } = sitDown(name);
    credit(guest.player, MoneyType.CASH, 100_000_000);
    guest.ask('Room.enter_room');
    for (let round = 0; round < 30; round++) {
      until(Phase.BETTING);
      for (const option of model.bet_options.keys()) guest.ask('Room.bet', { fee: 10_000, option });
      expect([model.getBetAmount(), model.total_fee]).toEqual([10 * model.bet_options.length, money()]);
      const before = money();
      shown();
      const rates = model.win_options.map((option) => Object(model.bet_options[Number(option)]).x);
      const won = rates.reduce((sum, rate) => sum + 10 * rate, 0);
      expect(model.declearData.win_fee).toBeCloseTo(won);
      expect(money()).toBeCloseTo(before + won);
      if (name === 'jackpot') order(hands[round % hands.length] ?? []);
      until(0);
    }
    guest.ask('Room.user_record', { page: 3, count: 10 });
    expect(model.user_record).toHaveLength(10);
    expect(model.user_record[0]?.getBetAmount(0)).toBe(10);
  },
);

describe('a fast room', () => {
  it('repeats the last stakes, by hand or by itself until the money is gone', () => {
    const { guest, model, until, shown } = sitDown('red and black');
    until(Phase.BETTING);
    expect(model.userData?.repeat).toBe(false);
    guest.ask('Room.autoplay');
    expect(model.userData?.auto).toBe(false);
    for (const option of [0, 7]) guest.ask('Room.bet', { fee: 50_000, option });
    shown();
    until(Phase.BETTING);
    expect(model.userData?.repeat).toBe(true);
    guest.ask('Room.repeat_bet');
    expect(model.playerBetRecord.map(({ amount }) => amount)).toEqual([50, 0, 0, 0, 0, 0, 0, 50, 0, 0]);
    guest.ask('Room.autoplay');
    expect(guest.ask('Room.bet', { fee: 10_000, option: 0 })).toBe(ErrorCode.ROOM_AUTO_BETTING);
    shown();
    until(Phase.BETTING);
    until(Phase.RESULT);
    expect([model.userData?.auto, model.getBetAmount()]).toEqual([true, 100]);
    guest.player.wallet.clear();
    until(Phase.BETTING);
    until(Phase.RESULT);
    expect([model.userData?.auto, model.getBetAmount()]).toEqual([false, 0]);
  });

  it('plays by itself while the phone sends heartbeats, and then says once what that has brought', () => {
    const { house, guest, model, until, shown, money } = sitDown('red and black');
    credit(guest.player, MoneyType.CASH, 100_000_000);
    until(Phase.BETTING);
    guest.ask('Room.bet', { fee: 10_000, option: 0 });
    shown();
    until(Phase.BETTING);
    const before = money();
    guest.ask('Room.autoplay');
    for (let beats = 0; beats < 60; beats++) {
      house.clock.advance(10_000);
      guest.ask('Hb.hb');
    }
    expect(model.userData?.auto).toBe(true);
    const rounds = () => guest.player.transactions.filter(({ type }) => type === Booking.LOST).length;
    const watched = rounds();
    house.clock.advance(HOUR);
    expect(rounds() - watched).toBeOneOf([5, 6]);
    const kicked = guest.news('reset_room').filter(({ kick_data }) => guest.player.uid in Object(kick_data));
    expect([kicked.length, model.userData?.auto]).toEqual([1, false]);
    guest.ask('Room.enter_room');
    expect(model.missedWin).toBeCloseTo(money() - before);
    model.missedWin = undefined;
    guest.ask('Room.enter_room');
    expect(model.missedWin).toBeUndefined();
  });

  it("lists the player's bets in this room, not in the other", () => {
    const { guest, until, shown } = sitDown('red and black');
    until(Phase.BETTING);
    guest.ask('Room.bet', { fee: 10_000, option: 0 });
    shown();
    const records = () => {
      guest.ask('Room.user_record', { page: 1, count: 10 });
      return guest.news('user_record').at(-1)?.total;
    };
    const before = records();
    guest.join(rooms.jackpot.rtype);
    expect([before, records()]).toEqual([1, 0]);
  });

  it('refuses a bet without money, and one above the limit', () => {
    const { guest, model, until } = sitDown('jackpot');
    until(Phase.BETTING);
    guest.player.wallet.set(MoneyType.CASH, 5000);
    guest.player.wallet.set(MoneyType.WITHDRAW, 0);
    expect(guest.ask('Room.bet', { fee: 10_000, option: 0 })).toBe(ErrorCode.USER_CURRENCY_ERROR_FROZEN);
    credit(guest.player, MoneyType.CASH, 100_000_000);
    for (let bet = 0; bet < 12; bet++) guest.ask('Room.bet', { fee: 1_000_000, option: 0 });
    expect([model.getBetAmount(), guest.news('bet').at(-1)]).toMatchObject([10_000, { bet_err: 1 }]);
  });

  it.each([
    ['points', '1_1_2_10000', 800_000],
    ['a pool', '2_1_2_500000_101', 500_000],
    ['Teen Patti', '5_1_5_10000', 30_000],
    ['Ludo', '52_1_4_25000', 25_000],
    ['Blast', '16_1_100_1000', 0],
    ['practice', '1_2_2_1000', 0],
  ])('keeps back the money that a game beside it may cost: %s', (_, rtype, cost) => {
    const { house, guest } = sitDown('jackpot');
    const { player } = guest;
    house.invite('Asha', Guest).join(rtype);
    const held = balanceOf(player, MoneyType.CASH) - house.world.rooms.free(player);
    expect([player.rooms.size, held]).toEqual([2, cost]);
  });

  it('refuses bets with money that the game beside it may still cost', () => {
    const { house, guest, until, shown } = sitDown('jackpot');
    const { player } = guest;
    player.wallet.set(MoneyType.CASH, 650_000);
    house.invite('Asha', Guest).join('1_1_2_10000');
    until(Phase.BETTING);
    const bet = () => guest.ask('Room.bet', { fee: 50_000, option: 0 });
    expect([bet(), bet(), bet()]).toEqual([undefined, undefined, ErrorCode.USER_CURRENCY_ERROR_FROZEN]);
    expect([balanceOf(player, MoneyType.CASH), house.world.rooms.free(player)]).toEqual([800_000, 0]);
    shown();
    until(Phase.BETTING);
    player.wallet.set(MoneyType.CASH, 800_000).set(MoneyType.WITHDRAW, 0);
    expect(guest.ask('Room.repeat_bet')).toBe(ErrorCode.USER_CURRENCY_ERROR_FROZEN);
  });

  it('gives the pool to three equal cards, and tells everybody', () => {
    const { house, guest, until, shown, money, order } = sitDown('jackpot');
    const other = house.invite('Binu', Guest);
    order([13, 29, 45]);
    until(0);
    until(Phase.BETTING);
    guest.ask('Room.bet', { fee: 10_000, option: 5 });
    const pool = DozoZoduModel.Instance.jackpot_total_pool;
    const before = money();
    shown();
    expect(money()).toBeGreaterThan(before + 10 * 200);
    expect(other.heard).toMatchObject([{ name: 'S2C_System_msg', data: { rtype: '15_1_100_1000' } }]);
    until(0);
    expect(DozoZoduModel.Instance.jackpot_total_pool).toBeLessThan(0.6 * pool);
    expect(DozoZoduModel.Instance.jackpot_round).toBe(0);
    const { name, win_fee } = DozoZoduModel.Instance.bigWinnerData;
    expect([name, win_fee]).toEqual([guest.player.name, money() - before - 10 * 200]);
    expect(balanceOf(guest.player, MoneyType.CASH) % 10).toBe(0);
    guest.ask('Room.get_jackpot_history', { page: 1, count: 10 });
    expect(DozoZoduModel.Instance.jackpot_record).toHaveLength(10);
    expect(DozoZoduModel.Instance.jackpot_record[0]?.show_card).toEqual([13, 29, 45]);
  });

  it('gives the whole prize, to the last paisa, to the only player who has bet on it', () => {
    const { house, guest, until, shown, order } = sitDown('jackpot');
    const other = house.invite('Binu', Guest);
    until(0);
    // so that no computer bets
    vi.spyOn(house.world, 'random').mockReturnValue(0);
    order([13, 29, 45]);
    until(Phase.BETTING);
    for (const fee of [50_000, 50_000, 10_000, 10_000]) guest.ask('Room.bet', { fee, option: 5 });
    shown();
    until(0);
    const cash = 1000 * DozoZoduModel.Instance.bigWinnerData.win_fee;
    expect(other.heard).toMatchObject([{ data: { d: [{ cash }] } }]);
  });
});
