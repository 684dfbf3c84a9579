import type { CardCode } from '#src/Game/client/global/cards';
import type { BetRecord } from '../Common/Utils/CompositeStruct';

/** What the fast rooms tell their windows. Both rooms use the same names. */
export const RBFastEvent = {
  S2C_ENTER_ROOM_FAST: 'S2C_ENTER_ROOM_FAST',
  S2C_SWITCH_ROOM_FAST: 'S2C_SWITCH_ROOM_FAST',
  S2C_RESET_FAST: 'S2C_RESET_FAST',
  S2C_LEAVE_FAST: 'S2C_LEAVE_FAST',
  S2C_LEAVE_SINGLE_FAST: 'S2C_LEAVE_SINGLE_FAST',
  S2C_DISMISS_ROOM_FAST: 'S2C_DISMISS_ROOM_FAST',
  S2C_INTERACT_FAST: 'S2C_INTERACT_FAST',
  S2C_DEAL_FAST: 'S2C_DEAL_FAST',
  S2C_BET_FAST: 'S2C_BET_FAST',
  S2C_BET_BATCH_FAST: 'S2C_BET_BATCH_FAST',
  S2C_SHOW_FAST: 'S2C_SHOW_FAST',
  S2C_RANK_FAST: 'S2C_RANK_FAST',
  S2C_AUTO_PLAY_FAST: 'S2C_AUTO_PLAY_FAST',
  S2C_REPEAT_BET_FAST: 'S2C_REPEAT_BET_FAST',
  S2C_USER_RECORD_FAST: 'S2C_USER_RECORD_FAST',
  S2C_WINNER_RECORD_FAST: 'S2C_WINNER_RECORD_FAST',
  TABLE_REFRESH_TABLE_FAST: 'TABLE_REFRESH_TABLE_FAST',
  TABLE_REPEAT_BET_ERROR: 'TABLE_REPEAT_BET_ERROR',
} as const;
export type RBFastEvent = (typeof RBFastEvent)[keyof typeof RBFastEvent];

export const RBFastUIEvent = {
  UI_EFFECT_START_BET: 'UI_EFFECT_START_BET_FAST',
  UI_EFFECT_STOP_BET: 'UI_EFFECT_STOP_BET_FAST',
  UI_INIT_ODDS_AMOUNT: 'UI_INIT_ODDS_AMOUNT',
} as const;
export type RBFastUIEvent = (typeof RBFastUIEvent)[keyof typeof RBFastUIEvent];

export const RBFastGameEvent = {
  GAME_RECONNECT: 'GAME_RECONNECT_FAST',
} as const;
export type RBFastGameEvent = (typeof RBFastGameEvent)[keyof typeof RBFastGameEvent];

export const RBFastOddsEvent = {
  ODDS_BET_CHANGED_ALL: 'ODDS_BET_CHANGED_ALL_FAST',
  ODDS_BET_CHANGED_SELF: 'ODDS_BET_CHANGED_SELF_FAST',
  ODDS_BET_BUTTON_CLICK: 'ODDS_BET_BUTTON_CLICK_FAST',
} as const;
export type RBFastOddsEvent = (typeof RBFastOddsEvent)[keyof typeof RBFastOddsEvent];

declare module '#src/Game/fromework/names' {
  interface Details {
    // as the service sent them
    [RBFastGameEvent.GAME_RECONNECT]: unknown;
    [RBFastEvent.S2C_ENTER_ROOM_FAST]: unknown;
    [RBFastEvent.S2C_SWITCH_ROOM_FAST]: unknown;
    [RBFastEvent.S2C_LEAVE_SINGLE_FAST]: unknown;
    [RBFastEvent.S2C_DISMISS_ROOM_FAST]: unknown;
    [RBFastEvent.S2C_INTERACT_FAST]: unknown;

    [RBFastEvent.S2C_DEAL_FAST]: { readonly wildCard: CardCode | undefined };
    [RBFastEvent.S2C_BET_FAST]: { readonly bet_batch_data: readonly BetRecord[]; readonly uid: unknown };
    [RBFastEvent.S2C_BET_BATCH_FAST]: readonly BetRecord[];
    [RBFastEvent.TABLE_REPEAT_BET_ERROR]: { readonly bet_total: number };
  }
}
