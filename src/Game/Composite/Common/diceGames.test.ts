import { expect, it, test, vi } from 'vitest';
import { app, type Component, loop, type Node, Sprite, scenes, tweens } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { walletData } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { Seated } from '#src/headless/seated';
import { tap } from '#src/headless/testing';
import type { Fields } from '../../../../standin/wire';
import { LuckyDiceDealer } from '../LuckyDice/Script/LuckyDiceDealer';
import { LuckyDiceModel } from '../LuckyDice/Script/LuckyDiceModel';
import { GoldRates } from '../SevenUpDown/Script/GoldRates';
import { AT_REST, SUDDealer } from '../SevenUpDown/Script/SUDDealer';
import { SUDModel } from '../SevenUpDown/Script/SUDModel';
import { CompositeOdds } from './Component/CompositeOdds';
import { ResultItem } from './Component/ResultItem';
import { PLAYER_INDEX_SELF } from './Utils/CompositeConst';
import { OddsEvent, UserEvent } from './Utils/CompositeEvent';
import { Phase } from './Utils/CompositeStruct';

const BETWEEN = 0;
const games = {
  'Lucky Dice': { cls: PlayType.GAME_LUCKYDICE, model: () => LuckyDiceModel.Instance },
  '7 Up Down': { cls: PlayType.GAME_7UP7DOWN, model: () => SUDModel.Instance },
};
type Name = keyof typeof games;

async function open(name: Name) {
  const { cls, model } = games[name];
  const table = await Seated.at(cls);
  Object.assign(walletData, { totalRecharge: 100 });
  const until = (state: number) => table.playUntil(() => model().roomData.state === state);
  /** The next round brings this, and its bets are open. */
  const ordered = (order: Fields) => {
    table.order('result', order);
    until(BETWEEN);
    until(Phase.BETTING);
    heard.length = 0;
  };
  const heard: string[] = [];
  const { Global } = EventHelper.Instance;
  for (const event of [OddsEvent.ODDS_SHOW_WIN, OddsEvent.ODDS_RECYCLING])
    Global.bind(event, () => heard.push(event));
  return { table, until, ordered, heard };
}
const all = <T extends Component>(type: abstract new () => T) => scenes.current.getAll(type);
const reconnect = () => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
const lookAway = () => ['hidden', 'shown'].map((name) => app.emit(name, undefined));
const { ODDS_SHOW_WIN: WIN, ODDS_RECYCLING: PAY } = OddsEvent;

it.each<[Name, Fields, number, string, () => void, number]>([
  ['Lucky Dice', { cards: [3, 3, 3, 3, 3, 3] }, 3, 'stays', () => {}, 100],
  ['Lucky Dice', { win: [2] }, 2, 'comes back while the dice roll', reconnect, 0],
  ['Lucky Dice', { win: [2] }, 2, 'looks away while the dice roll', lookAway, 0],
  ['7 Up Down', { win: [0], more: { gold: 3 } }, 0, 'stays', () => {}, 3],
  ['7 Up Down', { win: [1], more: { gold: 1 } }, 1, 'comes back while the dice roll', reconnect, 5],
  ['7 Up Down', { win: [1], more: { gold: 10 } }, 1, 'looks away while the dice roll', lookAway, 10],
])('%s pays %j on area %i once to who %s', async (name, order, area, _, happens, rate) => {
  const { table, until, ordered } = await open(name);
  ordered(order);
  const odds = all(CompositeOdds).find(({ Index }) => Index === area);
  if (odds) tap(odds.node);
  const told = vi.fn();
  EventHelper.Instance.Global.bind(UserEvent.USER_WIN_MONEY, ({ detail }) => told(detail));
  until(Phase.RESULT);
  table.playUntil(() => games[name].model().show_card.length > 0);
  const pays = rate || games[name].model().getOddsRate(area);
  table.play(2);
  happens();
  until(Phase.DEALT);
  const own = told.mock.calls.filter(([{ index }]) => index === PLAYER_INDEX_SELF);
  expect(own).toEqual([[expect.objectContaining({ money: 10 * pays })]]);
});

test('the dice of one face fill the places on its area in turn', async () => {
  const { table, until, ordered, heard } = await open('Lucky Dice');
  ordered({ cards: [2, 2, 5, 0, 2, 3] });
  until(Phase.RESULT);
  table.playUntil(() => heard.includes(WIN));
  table.play(0.4);
  const dice = () => table.part(LuckyDiceDealer).DiceParent.children.map(({ x, y }) => [x, y]);
  const places = [
    [252, 102],
    [332, 102],
    [252, -90],
    [-412, 102],
    [412, 102],
    [-412, -90],
  ];
  expect(dice()).toEqual(places);
  reconnect();
  table.play(0.1);
  expect([dice(), heard]).toEqual([places, [WIN, PAY]]);
  until(BETWEEN);
  const newest = all(ResultItem).map(({ Points }) => Points.text);
  expect(Array.from({ length: 6 }, (_, face) => newest[13 * face + 12])).toEqual([
    '1',
    '-',
    '3',
    '1',
    '-',
    '1',
  ]);
});

test('a reset clears dice in the air; only what has been won is still paid', async () => {
  const { table, until, ordered, heard } = await open('Lucky Dice');
  const reset = () => EventHelper.Instance.Global.emit('S2C_RESET');
  ordered({ win: [2] });
  until(Phase.RESULT);
  table.playUntil(() => table.part(LuckyDiceDealer).DiceParent.children.some(({ active }) => active));
  reset();
  table.play(5);
  expect([heard, table.part(LuckyDiceDealer).DiceParent.children]).toEqual([[], []]);
});

test('the bell brings the dice to the middle and rests again; gold shows for as long as it pays', async () => {
  const { table, until, ordered, heard } = await open('7 Up Down');
  const { DragonBonus, GoldDice } = table.part(SUDDealer);
  const pictures = () =>
    ['tz1', 'tz2'].map(
      (slot) =>
        DragonBonus.slot(slot)
          ?.getBelow(Sprite)
          ?.path.match(/dice_(gold_)?\d/)?.[0],
    );
  const rates = () => table.part(GoldRates).node.children.length;
  ordered({ cards: [3, 0], more: { gold: 2.5 } });
  const before = SUDModel.Instance.declearHistory.getNearDice();
  until(Phase.RESULT);
  table.playUntil(() => GoldDice.node.active);
  table.play(0.3);
  expect(pictures()).toEqual(before.map((face) => `dice_gold_${face}`));
  table.playUntil(() => DragonBonus.node.scale === 1 && DragonBonus.node.y === 0);
  table.playUntil(() => heard.includes(WIN));
  expect([pictures(), rates()]).toEqual([['dice_gold_3', 'dice_gold_0'], 3]);
  expect(DragonBonus.node).toMatchObject(AT_REST);
  table.playUntil(() => heard.includes(PAY));
  expect(rates()).toBe(0);
  until(BETWEEN);
  expect(pictures()).toEqual(['dice_3', 'dice_0']);
});

test('who comes back to the app during a throw finds the bell in its place, with the dice in it', async () => {
  const { table, until, ordered, heard } = await open('7 Up Down');
  const { DragonBonus } = table.part(SUDDealer);
  ordered({ cards: [4, 1], more: { gold: 1 } });
  until(Phase.RESULT);
  table.playUntil(() => DragonBonus.isPlaying);
  lookAway();
  expect(DragonBonus.node).toMatchObject(AT_REST);
  table.play(0.1);
  expect(DragonBonus.slot('tz1')?.getBelow(Sprite)?.path).toMatch(/dice_4/);
  expect(heard).not.toContain(WIN);
});

it.each<Name>(['Lucky Dice', '7 Up Down'])('%s leaves nothing behind, a hundred times', async (name) => {
  const { table, until } = await open(name);
  const room = table.house.world.rooms.find(table.guest.roomId);
  const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
  const rounds = (times: number) => {
    for (let n = 0; n < times; n++) {
      until(Phase.BETTING);
      room?.hurry();
      table.playUntil(() => games[name].model().roomData.state === BETWEEN, 10);
      table.play(2.8, 10);
    }
    return [count(scenes.stage), loop.timerCount, tweens.count];
  };
  const before = rounds(14);
  expect(rounds(100)).toEqual(before);
});
