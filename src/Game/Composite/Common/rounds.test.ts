import { expect, it, vi } from 'vitest';
import { app, loop, type Node, scenes, tweens } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { tap } from '#src/headless/testing';
import { tellBalance } from '../../../../standin/news';
import { balanceOf, credit } from '../../../../standin/players';
import type { Fields } from '../../../../standin/wire';
import { TraditionPlayerHead } from '../TraditionAndarBahar/Script/TraditionPlayerHead';
import { CompositePlayerHead } from './Component/CompositePlayerHead';
import { GreatWin } from './Component/GreatWin';
import { OwnWin } from './Component/OwnWin';
import { ChipManagerGold } from './Manager/ChipManagerGold';
import { all, BETWEEN, bet, leaveApp, lookAway, play, reconnect } from './testing';
import { CompositeEffect } from './UI/CompositeEffect';
import { PLAYER_INDEX_SELF } from './Utils/CompositeConst';
import { UserEvent } from './Utils/CompositeEvent';
import { Phase } from './Utils/CompositeStruct';
import { CompositeUtil } from './Utils/CompositeUtil';

const {
  GAME_LUCKYDICE: DICE,
  GAME_7UP7DOWN: SEVEN,
  GAME_DRAGON_VS_TIGER: DRAGON,
  GAME_TRADITION_AB: TRADITION,
  GAME_TEEN_PATTI_WAR: WAR,
} = PlayType;
const stays = () => {};

it.each<[string, PlayType, Fields, number, string, () => void, number]>([
  ['Lucky Dice', DICE, { cards: [3, 3, 3, 3, 3, 3] }, 3, 'stays', stays, 100],
  ['Lucky Dice', DICE, { win: [2] }, 2, 'comes back meanwhile', reconnect, 0],
  ['Lucky Dice', DICE, { win: [2] }, 2, 'looks away meanwhile', lookAway, 0],
  ['7 Up Down', SEVEN, { win: [0], more: { gold: 3 } }, 0, 'stays', stays, 3],
  ['7 Up Down', SEVEN, { win: [1], more: { gold: 1 } }, 1, 'comes back meanwhile', reconnect, 5],
  ['7 Up Down', SEVEN, { win: [1], more: { gold: 10 } }, 1, 'looks away meanwhile', lookAway, 10],
  ['Dragon vs Tiger', DRAGON, { win: [1] }, 1, 'stays', stays, 9],
  ['Dragon vs Tiger', DRAGON, { win: [0] }, 0, 'comes back meanwhile', reconnect, 2],
  ['Dragon vs Tiger', DRAGON, { win: [2] }, 2, 'looks away meanwhile', lookAway, 2],
  ['Traditional Andar Bahar', TRADITION, { win: [0], shows: 1 }, 0, 'stays', stays, 1.9],
  ['Traditional Andar Bahar', TRADITION, { win: [1], shows: 1 }, 1, 'comes back meanwhile', reconnect, 2],
  ['Traditional Andar Bahar', TRADITION, { win: [1], shows: 1 }, 1, 'looks away meanwhile', lookAway, 2],
  ['Teen Patti War', WAR, { win: [0, 1] }, 1, 'stays', stays, 1.95],
  ['Teen Patti War', WAR, { win: [1, 5] }, 2, 'comes back meanwhile', reconnect, 3],
  ['Teen Patti War', WAR, { win: [0] }, 0, 'looks away meanwhile', lookAway, 1.95],
])(
  '%s (%i), with the result %j, pays the win on area %i only once to a player who %s',
  async (_game, cls, order, area, _, happens, rate) => {
    const { table, until, ordered } = await play(cls);
    ordered(order);
    bet(area);
    const told = vi.fn();
    EventHelper.Instance.Global.bind(UserEvent.USER_WIN_MONEY, ({ detail }) => told(detail));
    until(Phase.RESULT);
    table.playUntil(() => CompositeUtil.Game.Model.show_card.length > 0);
    const pays = rate || CompositeUtil.Game.Model.getOddsRate(area);
    table.play(2);
    happens();
    until(Phase.DEALT);
    const own = told.mock.calls.filter(([{ index }]) => index === PLAYER_INDEX_SELF);
    expect(own).toEqual([[expect.objectContaining({ money: 10 * pays })]]);
  },
);

const games: [string, PlayType][] = [
  ['Andar Bahar', PlayType.GAME_ANDARBAHAR],
  ['Lucky Dice', DICE],
  ['7 Up Down', SEVEN],
  ['Dragon vs Tiger', DRAGON],
  ['Traditional Andar Bahar', TRADITION],
  ['Teen Patti War', WAR],
];

it.each(games)(
  '%s: coins staked while the app was away lie there at once, without a sound',
  async (_, cls) => {
    const { table, until } = await play(cls);
    until(BETWEEN);
    until(Phase.BETTING);
    const sound = vi.spyOn(AudioHelper.prototype, 'playEffect');
    leaveApp(table, 9);
    table.play(0.05);
    const coins = table.part(ChipManagerGold);
    const { length } = CompositeUtil.Game.Model.bet_options;
    const lying = () => Array.from({ length }, (_, area) => coins.countOn(area));
    const before = lying();
    expect(Math.max(...before)).toBeGreaterThan(0);
    expect(sound.mock.calls).toEqual([]);
    reconnect();
    table.play(0.05);
    expect(lying()).toEqual(before);
  },
);

it.each([
  ['Dragon vs Tiger', DRAGON],
  ['Teen Patti War', WAR],
])('%s: a result that comes late is not shown over the next bets', async (_, cls) => {
  const { table, until, ordered } = await play(cls);
  ordered({ win: [0] });
  until(Phase.RESULT);
  table.playUntil(() => CompositeUtil.Game.Model.show_card.length > 0);
  table.play(1.7);
  table.house.world.rooms.find(table.guest.roomId)?.hurry();
  until(Phase.BETTING);
  expect(table.part(CompositeEffect).Veils.filter(({ active }) => active)).toEqual([]);
});

const balance = () =>
  [CompositePlayerHead, TraditionPlayerHead]
    .flatMap((seat) => all<CompositePlayerHead>(seat))
    .find(({ Index }) => Index === PLAYER_INDEX_SELF)?.Money_Value.text;

/** A round in which the player has bet on what wins. */
async function win(cls: PlayType) {
  const game = await play(cls);
  game.ordered({ win: [0], ...(cls === TRADITION && { shows: 1 }) });
  bet(0);
  game.until(Phase.RESULT);
  return game;
}

it.each(games)(
  '%s: a player who comes back after the round finds the win in their balance',
  async (_, cls) => {
    const { table } = await win(cls);
    table.playUntil(() => CompositeUtil.Game.Model.show_card.length > 0);
    table.play(0.5);
    app.emit('hidden', undefined);
    table.house.world.rooms.find(table.guest.roomId)?.hurry();
    app.emit('shown', undefined);
    table.play(0.7);
    expect(CompositeUtil.Game.Model.roomData.state).toBe(BETWEEN);
    expect(balance()).toBe(`${balanceOf(table.guest.player, MoneyType.CASH) / 1000}`);
  },
);

it.each(games)(
  '%s: the balance includes a deposit at once, but a win only when it is shown',
  async (_, cls) => {
    const { table } = await win(cls);
    const { Model } = CompositeUtil.Game;
    const told = vi.fn();
    EventHelper.Instance.Global.bind(UserEvent.USER_WIN_MONEY, ({ detail }) => told(detail));
    const open = Number(balance());
    table.playUntil(() => Model.show_card.length > 0);
    table.play(0.1);
    credit(table.guest.player, MoneyType.CASH, 100_000);
    tellBalance(table.house.world, table.guest.player);
    table.play(0.1);
    expect([balance(), told.mock.calls]).toEqual([`${open + 100}`, []]);
    table.playUntil(() => told.mock.calls.some(([{ index }]) => index === PLAYER_INDEX_SELF));
    // the balance takes this long to count up
    table.play(0.7);
    expect(balance()).toBe(`${open + 100 + 10 * Model.getOddsRate(0)}`);
  },
);

it.each([
  ['Andar Bahar', PlayType.GAME_ANDARBAHAR, SoundPath.common_win],
  ['Teen Patti War', WAR, SoundPath.tp_war_win],
])("%s (%i) has a fanfare, %s, for the player's own win alone", async (_, cls, fanfare) => {
  const { until, ordered } = await play(cls);
  const sound = vi.spyOn(AudioHelper.prototype, 'playEffect');
  const fanfares = () => sound.mock.calls.filter(([path]) => path === fanfare).length;
  ordered({ win: [0] });
  until(Phase.DEALT);
  expect(fanfares()).toBe(0);
  ordered({ win: [0] });
  bet(0);
  until(Phase.DEALT);
  expect(fanfares()).toBe(1);
});

it.each([
  [5, true],
  [3, false],
])(
  'a win of %i times the stake is celebrated in the middle of the screen until a tap: %s',
  async (gold, isGreat) => {
    const { table, ordered } = await play(SEVEN);
    ordered({ win: [0], more: { gold } });
    bet(0);
    const { Feast, Amount } = table.part(GreatWin);
    const { Sign } = table.part(OwnWin);
    table.playUntil(() => Feast.active || Sign.active);
    expect([Feast.active, Sign.active]).toEqual([isGreat, !isGreat]);
    table.play(0.3);
    const counted = Number(Amount.text);
    table.play(0.7);
    if (!isGreat) return;
    expect(counted).toBeGreaterThan(0);
    expect(counted).toBeLessThan(50);
    expect(Amount.text).toBe('+50');
    tap(Feast);
    table.play(0.4);
    expect(Feast.active).toBe(false);
  },
);

it.each(games.slice(1))('%s leaves no nodes, timers or tweens behind in a hundred rounds', async (_, cls) => {
  const { table, until } = await play(cls);
  const room = table.house.world.rooms.find(table.guest.roomId);
  const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
  const rounds = (times: number) => {
    for (let n = 0; n < times; n++) {
      until(Phase.BETTING, 10);
      room?.hurry();
      until(BETWEEN, 10);
      table.play(1, 10);
    }
    until(Phase.BETTING, 10);
    table.play(0.2, 10);
    return [count(scenes.stage), loop.timerCount, tweens.count];
  };
  const before = rounds(18);
  expect(rounds(100)).toEqual(before);
});
