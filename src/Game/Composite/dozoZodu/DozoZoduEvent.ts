import { RBFastEvent, RBFastGameEvent, RBFastOddsEvent, RBFastUIEvent } from '../RedAndBlack/RBFastEvent';

export const DozoZoduEvent = {
  ...RBFastEvent,
  S2C_JACKPOT_RECORD_FAST: 'S2C_JACKPOT_RECORD_FAST',
} as const;
export type DozoZoduEvent = (typeof DozoZoduEvent)[keyof typeof DozoZoduEvent];

export const DozoZoduUIEvent = {
  ...RBFastUIEvent,
  UI_EFFECT_JACKPOT: 'UI_EFFECT_JACKPOT',
  UI_JACKPOT_REFRESH_TIME: 'UI_JACKPOT_REFRESH_TIME',
  UI_JACKPOT_REFRESH_MONEY: 'UI_JACKPOT_REFRESH_MONEY',
  UI_ODDS_SHOW_WIN: 'UI_ODDS_SHOW_WIN',
} as const;
export type DozoZoduUIEvent = (typeof DozoZoduUIEvent)[keyof typeof DozoZoduUIEvent];

export const DozoZoduGameEvent = {
  ...RBFastGameEvent,
  GAME_JOIN_MARQUEE: 'GAME_JOIN_MARQUEE',
} as const;
export type DozoZoduGameEvent = (typeof DozoZoduGameEvent)[keyof typeof DozoZoduGameEvent];

export const DozoZoduOddsEvent = RBFastOddsEvent;
export type DozoZoduOddsEvent = RBFastOddsEvent;
