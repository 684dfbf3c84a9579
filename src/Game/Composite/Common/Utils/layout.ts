import type { Point } from '#engine';
import { randomFloat } from '#src/Game/fromework/global/TNumber';
import type { BettingGame } from './BettingGame';
import {
  HeadPositions,
  ODDS_CHIP_OFFSET,
  ODDS_TOP_OFFSET,
  OddsComponentData,
  OddsPosition,
  type PlayMethod,
} from './CompositeConst';
import { type Coinage, gold } from './coinage';

/** A betting area. Its position counts from the middle of the screen. */
export interface Area extends Point {
  readonly width: number;
  readonly height: number;
}

export const areasOf = (method: PlayMethod): Area[] =>
  OddsPosition[method].map(({ x, y }, index) => {
    const { with: width = 0, height = 0 } = OddsComponentData[method][index] ?? {};
    return { x, y, width, height };
  });

/** How much of an area's surface each coin takes. */
const COIN_ROOM = 900;

/** For areas where coins land anywhere but on the edges; `foot` is the height to keep free at the bottom. */
export function onAreas(areas: readonly Area[], foot = 0): Pick<BettingGame, 'landingOn' | 'roomOn'> {
  const nowhere: Area = { x: 0, y: 0, width: 0, height: 0 };
  return {
    landingOn(area) {
      const { x, y, width, height } = areas[area] ?? nowhere;
      const side = width / 2 - ODDS_CHIP_OFFSET;
      const low = y - height / 2 + ODDS_CHIP_OFFSET + foot;
      const high = y + height / 2 - ODDS_TOP_OFFSET - ODDS_CHIP_OFFSET;
      return { x: Math.round(randomFloat(x - side, x + side)), y: Math.round(randomFloat(low, high)) };
    },
    roomOn(area) {
      const { width, height } = areas[area] ?? nowhere;
      return Math.ceil((width * height) / COIN_ROOM);
    },
  };
}

export const headOf = (seat: number): Point => HeadPositions[seat] ?? { x: 0, y: 0 };

/** `counts`: how many coins stand for a chip, by its value in units. */
export const coinsFor = (counts: Readonly<Record<number, number>>): Coinage =>
  gold(
    (chip) => counts[chip] ?? 0,
    () => Object.keys(counts).map(Number),
  );
/** Coins for the usual five chips. */
export const usualCoins: Coinage = coinsFor({ 10: 2, 50: 5, 200: 7, 1000: 9, 5000: 12 });
