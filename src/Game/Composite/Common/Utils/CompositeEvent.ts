import type { Node, Point } from '#engine';
import { num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';

// What the parts of a betting room tell each other.

/** Events for the seats. */
export const UserEvent = {
  USER_REFRESH_DATA: 'USER_REFRESH_DATA',
  USER_WIN_MONEY: 'USER_WIN_MONEY',
  USER_SHOW_COUNTDOWN: 'USER_SHOW_COUNTDOWN',
  USER_HIDE_COUNTDOWN: 'USER_HIDE_COUNTDOWN',
} as const;
export type UserEvent = (typeof UserEvent)[keyof typeof UserEvent];

export const BetChipEvent = {
  /** Carries the value of the chip that is chosen, in units. */
  BET_CHIP_CLICK: 'BET_CHIP_CLICK',
  BET_CHIP_ENTER_ROOM: 'BET_CHIP_ENTER_ROOM',
} as const;
export type BetChipEvent = (typeof BetChipEvent)[keyof typeof BetChipEvent];

export const ChipGeneratorEvent = {
  GENERATOR_BET: 'GENERATOR_BET',
  GENERATOR_ADDCHIP: 'GENERATOR_ADDCHIP',
} as const;
export type ChipGeneratorEvent = (typeof ChipGeneratorEvent)[keyof typeof ChipGeneratorEvent];

/** Events for and from the betting areas. */
export const OddsEvent = {
  ODDS_ONLOAD: 'ODDS_ONLOAD',
  ODDS_INIT: 'ODDS_INIT',
  ODDS_CLICK: 'ODDS_CLICK',
  /** The room has refused a request; carries the error code. */
  ODDS_REFUSED: 'ODDS_REFUSED',
  ODDS_BET_CHANGED_ALL: 'ODDS_BET_CHANGED_ALL',
  ODDS_BET_CHANGED_SELF: 'ODDS_BET_CHANGED_SELF',
  ODDS_SHOW_STAR1: 'ODDS_SHOW_STAR1',
  ODDS_SHOW_STAR2: 'ODDS_SHOW_STAR2',
  /** The result is on the table: the areas that have won light up. */
  ODDS_SHOW_WIN: 'ODDS_SHOW_WIN',
  ODDS_HIDE_WIN: 'ODDS_HIDE_WIN',
  /** The coins are to change hands: this starts the settlement of the round. */
  ODDS_RECYCLING: 'ODDS_RECYCLING',
  ODDS_DISPENSE: 'ODDS_DISPENSE',
  ODDS_SPECIAL: 'ODDS_SPECIAL',
} as const;
export type OddsEvent = (typeof OddsEvent)[keyof typeof OddsEvent];

export const CompositeUIEvent = {
  UI_MEMBER_COUNT_CHANGE: 'UI_MEMBER_COUNT_CHANGE',
  /** Everything that is dealt before the bets lies on the table: the call to bet plays. */
  UI_PLAY_START_BET: 'UI_PLAY_START_BET',
  UI_PLAY_STOP_BET: 'UI_PLAY_STOP_BET',
  UI_PLAY_GOLD_DICE_EFF: 'UI_PLAY_GOLD_DICE_EFF',
  UI_HIDE_GOLD_DICE_EFF: 'UI_HIDE_GOLD_DICE_EFF',
} as const;
export type CompositeUIEvent = (typeof CompositeUIEvent)[keyof typeof CompositeUIEvent];

export const CompositeGameEvent = {
  /** The player has come into the room, or back. */
  GAME_RECONNECT: 'GAME_RECONNECT',
  UI_EFFECT_START_BET: 'UI_EFFECT_START_BET',
  UI_EFFECT_STOP_BET: 'UI_EFFECT_STOP_BET',
} as const;
export type CompositeGameEvent = (typeof CompositeGameEvent)[keyof typeof CompositeGameEvent];

// ---- what the events carry

/** A seat's new occupant; null empties it. */
export interface HeadRecord {
  readonly type: number;
  readonly index: number;
  readonly head: {
    readonly id: number;
    readonly icon_url: string;
    readonly name: string;
    /** In units. */
    readonly money: number;
    readonly vip_status: number;
    readonly vip_avatar_frame_status: number;
    readonly vip_level_val: number;
  } | null;
}

/** What a seat has won, and its balance after that. */
export interface WinRecord {
  readonly index: number;
  readonly money: number;
  readonly total: number;
  readonly vip_discount_amount?: Thousandths;
}
/** What a VIP gets on top, in units. */
export const bonusOf = ({ vip_discount_amount: bonus }: WinRecord): number =>
  bonus === undefined ? 0 : num2single(bonus);

/** Coins that a seat throws. */
export interface BetOrder {
  readonly index: number;
  readonly betData: readonly ChipDataStruct[];
}
export interface ChipDataStruct {
  readonly value: number;
  readonly dest: Point;
  /** The area on which the coin lands. */
  readonly index: number;
}

/** A coin on its way to an area. */
export interface AddedChip {
  readonly index: number;
  readonly node: Node;
  readonly value: number;
}

/** New stakes on an area: either everybody's or the player's own; the other field is null. */
export interface ChangedBet {
  readonly index: number;
  readonly self: number | null;
  readonly all: number | null;
}
