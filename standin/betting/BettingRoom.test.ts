import { beforeEach, expect, it, test } from 'vitest';
import { endRun } from '#src/engine/restart';
import { ABProxy } from '#src/Game/Composite/AndarBahar/Script/ABProxy';
import { OddsComponentData, PlayMethod } from '#src/Game/Composite/Common/Utils/CompositeConst';
import type { BettingProxy } from '#src/Game/Composite/Common/Utils/CompositeProxy';
import { Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { DTProxy } from '#src/Game/Composite/DragonVSTiger/Script/DTProxy';
import { LuckyDiceProxy } from '#src/Game/Composite/LuckyDice/Script/LuckyDiceProxy';
import { payouts } from '#src/Game/Composite/LuckyDice/Script/payouts';
import { SUDProxy } from '#src/Game/Composite/SevenUpDown/Script/SUDProxy';
import { TpWarProxy } from '#src/Game/Composite/TeenPattiWar/Script/TpWarProxy';
import { TraditionABProxy } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionABProxy';
import { ErrorCode, MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { updateUser } from '#src/Game/client/model/user';
import { seeded, useHeadless } from '#src/headless/testing';
import { catalogue } from '../catalogue';
import { balanceOf, credit } from '../players';
import { House, Visitor } from '../testing';
import { games } from './games';

beforeEach(() => {
  endRun();
  useHeadless();
});

function sitDown(cls: PlayType, proxy: BettingProxy) {
  const house = new House(3);
  const guest = house.invite('Asha', Visitor);
  const { uid, token } = guest.player;
  updateUser({ uid, token });
  proxy.Init();
  const type = catalogue.find((room) => room.cls === cls);
  guest.join(type?.rtype ?? '');
  const money = () => balanceOf(guest.player, MoneyType.CASH);
  const until = (test: () => boolean) => {
    for (let n = 0; n < 600 && !test(); n++) house.clock.advance(100);
    expect(test()).toBe(true);
  };
  const phase = (state: number) => until(() => proxy.model.roomData.state === state);
  const result = () => proxy.model.declearData?.user_data.get(String(uid));
  return { house, guest, money, until, phase, result, model: proxy.model };
}

it.each<[PlayType, BettingProxy]>([
  [PlayType.GAME_ANDARBAHAR, ABProxy.Instance],
  [PlayType.GAME_TRADITION_AB, TraditionABProxy.Instance],
  [PlayType.GAME_LUCKYDICE, LuckyDiceProxy.Instance],
  [PlayType.GAME_7UP7DOWN, SUDProxy.Instance],
  [PlayType.GAME_DRAGON_VS_TIGER, DTProxy.Instance],
  [PlayType.GAME_TEEN_PATTI_WAR, TpWarProxy.Instance],
])('class %i: the client works out the same wins as the room pays, round after round', (cls, proxy) => {
  const { guest, money, until, phase, result, model } = sitDown(cls, proxy);
  const fee = (model.chips[0] ?? 0) * 1000;
  const all = [...model.bet_options.keys()];
  const areas = games.get(cls)?.betsOnce ? [0] : all;
  const staked = fee * areas.length;
  let wins = 0;
  for (let round = 0; round < 30; round++) {
    phase(Phase.BETTING);
    const before = money();
    for (const area of areas) guest.ask('Room.bet', { fee, option: area });
    expect([before - money(), model.getBetAmount() * 1000]).toEqual([staked, staked]);
    until(() => result() !== undefined);
    const paid = money() - before + staked;
    expect(result()).toMatchObject({ win_fee: paid / 1000, total_fee: money() / 1000 });
    const won = [...model.getWinFee(guest.player.uid)].filter(([area]) =>
      model.win_options.some((option) => model.areaOf(option) === area),
    );
    // what the special area of Teen Patti War pays depends on the hand
    const isCertain = cls !== PlayType.GAME_TEEN_PATTI_WAR || !won.some(([area]) => area === 2);
    if (isCertain) expect(won.reduce((sum, [, amount]) => sum + amount * 1000, 0)).toBeCloseTo(paid);
    if (paid > 0) wins++;
    phase(0);
  }
  expect(wins).toBeGreaterThan(10);
  guest.ask('Room.rank', { page: 1, count: 100 });
  const own = model.rankData.other.find(({ uid }) => uid === guest.player.uid);
  expect(own?.count).toBe(wins);
  expect(model.declearHistory.historyArray).toHaveLength(60);
});

test('refuses bets out of time, beyond the limit, of other chips and without money', () => {
  const { guest, phase, money } = sitDown(PlayType.GAME_ANDARBAHAR, ABProxy.Instance);
  const bet = (fee: number, option = 0) => guest.ask('Room.bet', { fee, option });
  expect(bet(10_000)).toBe(ErrorCode.ROOM_USER_PLAY_ERROR);
  phase(Phase.BETTING);
  const before = money();
  expect([bet(11_000), bet(10_000, 10), bet(5_000_000)]).toEqual([
    ErrorCode.DATA_INVALID,
    ErrorCode.DATA_INVALID,
    ErrorCode.USER_CURRENCY_ERROR_FROZEN,
  ]);
  credit(guest.player, MoneyType.CASH, 9_000_000);
  expect([bet(10_000), bet(5_000_000)]).toEqual([undefined, ErrorCode.DATA_INVALID]);
  expect(money()).toBe(before + 9_000_000 - 10_000);
});

test('takes one bet in each betting time of traditional Andar Bahar', () => {
  const { house, guest, phase, money } = sitDown(PlayType.GAME_TRADITION_AB, TraditionABProxy.Instance);
  house.world.rooms.find(guest.roomId)?.commands.result?.({ shows: 2 });
  phase(0);
  const before = money();
  const refused = ErrorCode.ROOM_USER_PLAY_ERROR;
  const bet = (option: number) => guest.ask('Room.bet', { fee: 10_000, option });
  for (const _ of ['before the first cards', 'before the others']) {
    phase(Phase.BETTING);
    expect([bet(0), bet(0), bet(1)]).toEqual([undefined, refused, refused]);
    phase(Phase.RESULT);
  }
  expect(money()).toBe(before - 20_000);
});

test('lists the players in the first two seats as the winner and the lucky one', () => {
  const { guest, phase, until, model } = sitDown(PlayType.GAME_ANDARBAHAR, ABProxy.Instance);
  for (let round = 0; round < 5; round++) {
    phase(Phase.BETTING);
    guest.ask('Room.enter_room');
    guest.ask('Room.rank', { page: 1, count: 14 });
    const { millionaire, lucky } = model.rankData;
    const seated = [0, 1].map((seat) => model.allUserData.find((member) => member.seat === seat)?.uid);
    expect([millionaire.uid, lucky.uid]).toEqual(seated);
    until(() => model.roomData.state === 0);
  }
});

test('brings the ordered result, shows it to a player who comes back, and pays one who has left', () => {
  const { house, guest, phase, until, result, money, model } = sitDown(
    PlayType.GAME_ANDARBAHAR,
    ABProxy.Instance,
  );
  const order = house.world.rooms.find(guest.roomId)?.commands.result;
  order?.({ win: [0, 9] });
  phase(0);
  phase(Phase.BETTING);
  guest.ask('Room.bet', { fee: 10_000, option: 9 });
  const before = money();
  until(() => result() !== undefined);
  expect([model.win_options, money() - before]).toEqual([[0, 9], 1_200_000]);

  model.clear();
  guest.ask('Room.enter_room');
  const back = ABProxy.Instance.model;
  expect([back.win_options, back.declearData?.user_data.size]).toEqual([[0, 9], 7]);
  expect(back.show_card.length).toBeGreaterThan(40);

  order?.({ win: [1] });
  phase(0);
  phase(Phase.BETTING);
  guest.ask('Room.bet', { fee: 10_000, option: 1 });
  guest.ask('Room.leave');
  expect(money() - before).toBe(1_200_000 + 10_000);
});

test.each([...games])(
  'class %i: on average no area pays out more than its stakes; a win pays at least the printed rate',
  (_, { options, play }) => {
    const random = seeded(7);
    const paid = options.map(() => 0);
    const ROUNDS = 20_000;
    for (let n = 0; n < ROUNDS; n++) {
      const { win, rateOf } = play(random);
      for (const area of options.keys()) paid[area] = (paid[area] ?? 0) + rateOf(area) / ROUNDS;
      const tooLittle = win.filter((area) => rateOf(area) < Number(options[area]?.x ?? 0));
      if (tooLittle.length > 0) throw new Error(`${tooLittle} pay ${tooLittle.map(rateOf)}`);
    }
    expect(paid.filter((share) => share > 1.03)).toEqual([]);
  },
);

test.each([
  [PlayType.GAME_ANDARBAHAR, PlayMethod.AndarBahar],
  [PlayType.GAME_7UP7DOWN, PlayMethod.SevenUpDown],
  [PlayType.GAME_DRAGON_VS_TIGER, PlayMethod.DragonVSTiger],
])('class %i pays what is printed on the table', (cls, method) => {
  const printed = OddsComponentData[method].map(({ odds_value }) => odds_value);
  expect(games.get(cls)?.options.map(({ x }) => x)).toEqual(printed);
});

test('Lucky Dice pays what is printed on the table', () => {
  const printed = [0, 1, 2, 3, 4, 5, 6].map((dice) => payouts.get(dice) ?? 0);
  expect(Object.values(games.get(PlayType.GAME_LUCKYDICE)?.options[0] ?? {})).toEqual(printed);
});
