import { expect, test } from 'vitest';
import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import {
  DECLARE,
  DROPPED,
  FINISH,
  HAS_DROPPED,
  IS_OUT,
  MATCH,
  OPEN,
  OUT,
  OVER,
  PLAYS,
  TURNS,
  WAIT,
  WATCHES,
} from '#src/Game/client/global/rounds';
import type { Seat } from '#src/Game/client/model/common/seats';
import { Play } from '#src/Game/client/model/Play';
import { isFreeToSwitch, levelRoomScore, lossOf, warningOf } from './exitRules';

const { GOLD, PRACTICE } = MoneyType;
const { RUMMY_POINTS, RUMMY_TENCARD, RUMMY_POOL, RUMMY_DEALS } = PlayType;

const table = (cls: number, currency: number = GOLD, base = 0.5) =>
  new Play({ cls, currency, base, rate: 80 });
const playing: Seat = { state: PLAYS, res: OPEN };
const watching: Seat = { ...playing, state: WATCHES };
const dropped: Seat = { state: HAS_DROPPED, res: DROPPED };
const out: Seat = { state: IS_OUT, res: OUT };

test.each([
  ['a quarter before the first draw', TURNS, playing, 0.5, 10],
  ['half after the first draw', TURNS, { ...playing, draw: true }, 0.5, 20],
  ['everything once somebody has finished', FINISH, playing, 0.5, 40],
  ['everything, without rounding errors', DECLARE, playing, 0.07, 5.6],
  ['a quarter, without rounding errors', TURNS, playing, 0.07, 1.4],
])('leaving costs %s', (_, phase, own, base, cost) => {
  expect(levelRoomScore(table(RUMMY_POINTS, GOLD, base), phase, own)).toBe(cost);
});

test.each<[string, number, number, number, Seat, Seat[], string, number]>([
  ['a first drop in a pool', RUMMY_POOL, TURNS, 1, { tscore: 80 }, [{}, {}], 'LOSS_POINTS', 20],
  ['the last drop in a pool', RUMMY_POOL, TURNS, 4, { tscore: 81 }, [{}, {}], 'LOSS_POINTS_OUT', 20],
  ['a later drop', RUMMY_POOL, TURNS, 2, { tscore: 61, draw: true }, [{}], 'LOSS_POINTS_OUT', 40],
  ['a false finish in a pool', RUMMY_POOL, FINISH, 2, { tscore: 20, draw: true }, [{}], 'LOSS_POINTS', 80],
  ['a false finish in deals', RUMMY_DEALS, FINISH, 1, { tscore: 160 }, [{ tscore: 160 }], 'LOSS_CHIPS', 80],
  ['the last deal', RUMMY_DEALS, FINISH, 2, { tscore: 200 }, [{ tscore: 120 }], 'LOSS_CHIPS_OUT', 80],
  ['a tied deal', RUMMY_DEALS, FINISH, 2, { tscore: 240 }, [{ tscore: 80 }], 'LOSS_CHIPS', 80],
  ['a deal among three', RUMMY_DEALS, FINISH, 2, { tscore: 80 }, [{ tscore: 240 }, {}], 'LOSS_CHIPS', 80],
  ['a drop at a table for money', RUMMY_TENCARD, TURNS, 1, {}, [{}], 'LOSS_MONEY', 10],
])('giving a round up has its price: %s', (_, cls, phase, round, own, others, text, num) => {
  const play = new Play({ cls, currency: GOLD, base: 0.5, rate: 80, pool: 101, round: 2 });
  expect(lossOf(play, phase, round, own, others)).toEqual({ text, num });
});

test.each([
  ['points', RUMMY_POINTS, GOLD, TURNS, 1, playing, 'money'],
  ['practice', RUMMY_POINTS, PRACTICE, TURNS, 1, playing, 'plain'],
  ['points, before a round', RUMMY_POINTS, GOLD, MATCH, 1, playing, null],
  ['points, watching', RUMMY_POINTS, GOLD, TURNS, 1, watching, null],
  ['points, dropped', RUMMY_POINTS, GOLD, TURNS, 1, dropped, null],
  ['pool', RUMMY_POOL, GOLD, TURNS, 1, playing, 'tournament'],
  ['pool, before its first round', RUMMY_POOL, GOLD, MATCH, 1, playing, null],
  ['pool, between two rounds', RUMMY_POOL, GOLD, MATCH, 2, playing, 'tournament'],
  ['pool, out of it', RUMMY_POOL, GOLD, TURNS, 3, out, null],
  ['pool, over', RUMMY_POOL, GOLD, OVER, 3, playing, null],
])('warns before leaving only if it would be a loss: %s', (_, cls, currency, phase, round, own, warning) => {
  expect(warningOf(table(cls, currency), phase, round, own)).toBe(warning);
});

test.each([
  ['who watches', RUMMY_POINTS, TURNS, watching, true],
  ['who watches a pool', RUMMY_POOL, TURNS, watching, false],
  ['who waits', RUMMY_POOL, WAIT, playing, true],
  ['who has dropped', RUMMY_POINTS, TURNS, dropped, true],
  ['who plays', RUMMY_POINTS, TURNS, playing, false],
  ['who has lost while another one declares', RUMMY_POOL, FINISH, out, true],
])('lets a player switch without a question only if it is free: one %s', (_, cls, phase, own, isFree) => {
  expect(isFreeToSwitch(table(cls), phase, own)).toBe(isFree);
});
