import type { Point } from '#engine';

/** The betting games. */
export const PlayMethod = {
  AndarBahar: 0,
  RedAndBlack: 1,
  LuckyDice: 2,
  DragonVSTiger: 3,
  SevenUpDown: 4,
  TraditionAndarBahar: 5,
  TeenPattiWar: 6,
} as const;
export type PlayMethod = (typeof PlayMethod)[keyof typeof PlayMethod];

// Labels that the service gives to players, and to the areas on which they bet.
export const PLAYER_TYPE_BIGWINNER = 1;
export const PLAYER_TYPE_LUCKY = 2;
export const PLAYER_TYPE_MONEY = 3;
export const PLAYER_TYPE_RANDOM = 4;

// The seats.
export const PLAYER_INDEX_BIGWINNER = 0;
export const PLAYER_INDEX_LUCKY = 1;
export const PLAYER_INDEX_MONEY1 = 2;
export const PLAYER_INDEX_MONEY2 = 3;
export const PLAYER_INDEX_RANDOM1 = 4;
export const PLAYER_INDEX_RANDOM2 = 5;
/** Everybody who has no seat. */
export const PLAYER_INDEX_OTHERS = 6;
/** The player's own seat, whichever seat the service has given the player. */
export const PLAYER_INDEX_SELF = 7;
export const TRADITION_PLAYER_SELF = 7;

/** How many members a page of the room's list has. */
export const OTHER_MEMBER_PAGE_NUM = 14;

/** Why the free room offers a deposit: the chip needs one, or the balance is too low. */
export const DepositReason = { LOCKED_CHIP: 1, TOO_LITTLE: 2 } as const;

// The distances of coins from the edges of their area.
export const ODDS_TOP_OFFSET = 30;
export const ODDS_CHIP_OFFSET = 15;
export const ODDS_LUCKYDICE_OFFSET = 40;

/** Players must have deposited this much in all before they can bet, in units. */
export const COMPOSITE_MIN_RECHARGE = 10;

export const ODDS_TEXTURE_PATH = 'Texture/Composite/Odds/';
export const UI_BG_TEXTURE_PATH = 'Texture/Composite/BG/';
export const UI_SELFHEAD_BG_PATH = 'composite_ui_head_self_bg';

// ---- places from the middle of the screen

/** By seat. */
export const HeadPositions: readonly Point[] = [
  { x: -600, y: 145 },
  { x: 600, y: 145 },
  { x: -600, y: -5 },
  { x: -600, y: -155 },
  { x: 600, y: -5 },
  { x: 600, y: -155 },
  { x: -597, y: -315 },
  { x: -370, y: -315 },
];
export const TpWarHeadPositions: readonly Point[] = [
  { x: -597, y: 173 },
  { x: 597, y: 173 },
  { x: -597, y: 18 },
  { x: -597, y: -136 },
  { x: 597, y: 18 },
  { x: 597, y: -136 },
  { x: -597, y: -315 },
  { x: -507, y: -315 },
];
/** Four seats, the player, and where coins go that nobody at the table gets. */
export const TraditionHeadPosition: readonly Point[] = [
  { x: -540, y: -60 },
  { x: -285, y: -160 },
  { x: 285, y: -160 },
  { x: 540, y: -60 },
  { x: 0, y: -180 },
  { x: -600, y: -200 },
];

/** The middles of the betting areas. */
export const OddsPosition: Readonly<Record<PlayMethod, readonly Point[]>> = {
  [PlayMethod.AndarBahar]: [
    { x: -278, y: 90 },
    { x: 278, y: 90 },
    ...row(-50, -379.5, -126.5, 126.5, 379.5),
    ...row(-168, -379.5, -126.5, 126.5, 379.5),
  ],
  [PlayMethod.RedAndBlack]: [
    ...row(175, -329, 0, 329),
    ...row(15, -427.5, -230.5, 230.5, 427.5),
    ...row(-145, -280.5, 125.5, 404),
  ],
  [PlayMethod.LuckyDice]: [...row(72, -332, 0, 332), ...row(-120, -332, 0, 332)],
  [PlayMethod.DragonVSTiger]: row(-42, -320, 0, 320),
  [PlayMethod.SevenUpDown]: row(-45, -320, 0, 320),
  [PlayMethod.TraditionAndarBahar]: row(-45, -320, 0, 320),
  [PlayMethod.TeenPattiWar]: [
    { x: -350, y: 0 },
    { x: 350, y: 0 },
    { x: 0, y: -140 },
  ],
};

/** How an area looks. */
interface OddsComponent {
  readonly with: number;
  readonly height: number;
  /** The odds printed on the area; -1: none. */
  readonly odds_value: number;
  readonly odds_scale: number;
  readonly bg_img: string;
}

const dragonAndTiger = [
  area(340, 330, 2, 'blue1', 1.5),
  area(280, 330, 9, 'green3', 1.5),
  area(340, 330, 2, 'red1', 1.5),
];
const downSevenUp = [
  area(354, 308, 2, 'blue3', 1.5),
  area(266, 308, 5, 'green4', 1.5),
  area(354, 308, 2, 'red3', 1.5),
];
export const OddsComponentData: Readonly<Record<PlayMethod, readonly OddsComponent[]>> = {
  [PlayMethod.AndarBahar]: [
    area(449, 158, 1.9, 'blue1'),
    area(449, 158, 2, 'red1'),
    ...[3.5, 4.5, 5.5, 4.5, 15, 25, 50, 120].map((odds) => area(246, 114, odds, 'green2', 0.5)),
  ],
  [PlayMethod.RedAndBlack]: [
    area(390, 154, 1.9, 'red1'),
    area(260, 154, 25, 'yellow1'),
    area(390, 154, 1.9, 'black1'),
    ...['red2', 'red2', 'black2', 'black2'].map((ground) => area(193, 154, 3.8, ground)),
    area(487, 154, 2.1, 'blue2'),
    area(317, 154, 3.2, 'blue2'),
    area(232, 154, 4.3, 'blue2'),
  ],
  [PlayMethod.LuckyDice]: Array.from({ length: 6 }, () => area(328, 190, -1, 'green3')),
  [PlayMethod.DragonVSTiger]: dragonAndTiger,
  [PlayMethod.SevenUpDown]: downSevenUp,
  [PlayMethod.TraditionAndarBahar]: downSevenUp,
  [PlayMethod.TeenPattiWar]: dragonAndTiger,
};

function row(y: number, ...columns: readonly number[]): Point[] {
  return columns.map((x) => ({ x, y }));
}
function area(
  width: number,
  height: number,
  odds_value: number,
  ground: string,
  odds_scale = 1,
): OddsComponent {
  return { with: width, height, odds_value, odds_scale, bg_img: `composite_odds_bg_${ground}` };
}
