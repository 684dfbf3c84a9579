import { expect, test, vi } from 'vitest';
import { Sprite } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { LuckyDiceDealer } from '../LuckyDice/Script/LuckyDiceDealer';
import { GoldRates } from '../SevenUpDown/Script/GoldRates';
import { AT_REST, SUDDealer } from '../SevenUpDown/Script/SUDDealer';
import { SUDModel } from '../SevenUpDown/Script/SUDModel';
import { ResultItem } from './Component/ResultItem';
import { ChipManagerGold } from './Manager/ChipManagerGold';
import { all, BETWEEN, lookAway, play, reconnect } from './testing';
import { OddsEvent } from './Utils/CompositeEvent';
import { Phase } from './Utils/CompositeStruct';

const { ODDS_SHOW_WIN: WIN, ODDS_RECYCLING: PAY } = OddsEvent;

test('Lucky Dice: each die lands on the area of its face, next to others with that face', async () => {
  const { table, until, ordered, heard } = await play(PlayType.GAME_LUCKYDICE);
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

test('with six different dice nobody wins, and the banker takes all coins', async () => {
  const { table, until, ordered, heard } = await play(PlayType.GAME_LUCKYDICE);
  const coins = table.part(ChipManagerGold);
  ordered({ cards: [0, 1, 2, 3, 4, 5] });
  until(Phase.RESULT);
  const lying = coins.Chips.count;
  table.playUntil(() => heard.includes(PAY));
  table.play(0.7);
  expect([lying > 0, coins.Chips.count]).toEqual([true, 0]);
});

test('a reset during a throw removes the dice; no winner is marked, and no coins change hands', async () => {
  const { table, until, ordered, heard } = await play(PlayType.GAME_LUCKYDICE);
  const reset = () => EventHelper.Instance.Global.emit('S2C_RESET');
  ordered({ win: [2] });
  until(Phase.RESULT);
  table.playUntil(() => table.part(LuckyDiceDealer).DiceParent.children.some(({ active }) => active));
  reset();
  table.play(5);
  expect([heard, table.part(LuckyDiceDealer).DiceParent.children]).toEqual([[], []]);
});

test('a gold round has gold dice and shows its rates until it pays; the bell ends in its place', async () => {
  const { table, until, ordered, heard } = await play(PlayType.GAME_7UP7DOWN);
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

test('a reconnect during a throw ends it and pays at once, and the lamp stops flaring', async () => {
  const { table, until, ordered, heard } = await play(PlayType.GAME_7UP7DOWN);
  const { DragonBonus, Lamp } = table.part(SUDDealer);
  ordered({ cards: [4, 1], more: { gold: 10 } });
  until(Phase.RESULT);
  table.playUntil(() => DragonBonus.isPlaying);
  const flares = vi.spyOn(Lamp, 'play');
  reconnect();
  table.play(0.05);
  expect(heard).toEqual([PAY]);
  expect(DragonBonus.node).toMatchObject(AT_REST);
  table.play(4);
  expect([DragonBonus.isPlaying, heard, flares.mock.lastCall?.[0]]).toEqual([false, [PAY], 'burn']);
});

test('a player who comes back during a throw finds the bell in its place, with the dice in it', async () => {
  const { table, until, ordered, heard } = await play(PlayType.GAME_7UP7DOWN);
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
