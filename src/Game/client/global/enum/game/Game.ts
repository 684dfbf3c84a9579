export const Pattern = {
  Diamond: 0,
  Club: 1,
  Heart: 2,
  Spade: 3,
  LittleJoker: 4,
  BigJoker: 5,
  WildCard: 6,
} as const;
export type Pattern = (typeof Pattern)[keyof typeof Pattern];

export const GroupType = {
  Invalid: 0,
  Sequence: 1,
  PureSequence: 2,
  Set: 3,
  ValidSet: 4,
} as const;
export type GroupType = (typeof GroupType)[keyof typeof GroupType];

export const CardStatus = {
  Hand: 0,
  CloseDeck: 1,
  OpenDeck: 2,
  Other: 99,
} as const;
export type CardStatus = (typeof CardStatus)[keyof typeof CardStatus];

export const RedDotKey = {
  Mail: 'Mail',
  Notice: 'Notice',
  SignIn: 'SignIn',
  RechargeActivity: 'RechargeActivity',
  ServiceUnread: 'ServiceUnread',
  MonthCard: 'MonthCard',
  VIPShop: 'VIPShop',
} as const;
export type RedDotKey = (typeof RedDotKey)[keyof typeof RedDotKey];

export const ErrorCode = {
  USER_EXIST: 10,
  USER_REG_FAILED: 11,
  USER_NOT_EXIST: 12,
  USER_CURRENCY_ERROR: 13,
  USER_PHONE_NOT_EMPTY: 14,
  EXCEED_MAX_SEND_COUNT: 15,
  USER_MARKET_SMS_CONTENT: 16,
  USER_SMS_CODE_EMPTY: 17,
  USER_PHONE_EXIST: 18,
  USER_PHONE_NOT_EXIST: 19,
  SEND_CURRENCY_FAIL: 20,
  ADD_USER_WALLET_FAIL: 21,
  ADD_USER_WALLET_LOG_FAIL: 22,
  UP_USER_WALLET_FAIL: 23,
  USER_BIND_OTHER_PLATFORM: 24,
  USER_NOT_LOGIN: 25,
  USER_TOKEN_EXPIRED: 26,
  USER_TOKEN_ERR: 27,
  USER_EMAIL_ERR: 28,
  USER_CODE_FAIL: 29,
  BATCH_SEND_USER_NOT_EXIST: 30,
  SUBJECT_OR_BODY_NOT_EXIST: 31,
  USER_FROZEN: 32,
  USER_PHONE_TOKEN_ERROR: 33,
  USER_PHONE_BIND_FAILED: 34,
  USER_CODE_GET_FAILED: 35,
  LOGIC_DATA_ERROR: 36,
  USER_CURRENCY_ERROR_FROZEN: 37,
  RECHARGE_ALERT_HUNDREDS: 52,
  ROOM_ID_INVALID: 100,
  ROOM_CREATE_ERROR: 101,
  ROOM_ID_ERROR: 102,
  ROOM_NOT_FINISH: 103,
  ROOM_NOT_EXIST: 104,
  ROOM_IS_FULL: 105,
  ROOM_NOT_IN: 106,
  ROOM_JOIN_FAILED: 107,
  ROOM_ALREADY_IN: 108,
  ROOM_TIMER_ACT_ERROR: 109,
  ROOM_TIMER_ADD_FAILED: 110,
  ROOM_USER_CURR_ERROR: 111,
  ROOM_USER_PLAY_ERROR: 112,
  ROOM_TYPE_ERROR: 113,
  ROOM_DRAW_CARD_ERROR: 114,
  ROOM_DISCARD_CARD_ERROR: 115,
  ROOM_USER_ORDER_ERROR: 116,
  ROOM_USER_CARD_ERROR: 117,
  ROOM_X_CARD_ERROR: 118,
  ROOM_SCORE_ERROR: 119,
  ROOM_USER_FINISH_ERROR: 120,
  ROOM_USER_DECLEAR_ERROR: 121,
  ROOM_ROBOT_LEAVE_ERROR: 122,
  ROOM_JOIN_MAX: 123,
  ROOM_SPLIT_ERROR: 124,
  ROOM_REJOIN_ERROR: 125,
  ROOM_SCORE_WINDOW_ERROR: 126,
  ROOM_ENTER_ROOM_ERROR: 129,
  NOT_ALLOW_LEAVE: 130,
  ROOM_IS_STARTED: 131,
  ALREADY_BET: 132,
  ROOM_AUTO_BETTING: 133,
  SUCCEED: 200,
  DATA_INVALID: 501,
  FUNC_INVALID: 502,
  PATH_INVALID: 503,
  CLASS_INVALID: 504,
  ROUTE_INVALID: 505,
  RULE_INVALID: 506,
  SERVER_BUSY: 507,
  SERVER_LIST_ISNULL: 600,
  SERVER_QU_ISNULL: 601,
} as const;
export type ErrorCode = (typeof ErrorCode)[keyof typeof ErrorCode];

export const PlayType = {
  RUMMY_POINTS: 1,
  RUMMY_POOL: 2,
  RUMMY_TENCARD: 3,
  RUMMY_DEALS: 4,
  TP_3PATTI: 5,
  TP_AK47: 6,
  TP_JOKER: 7,
  GAME_ANDARBAHAR: 8,
  GAME_REDBLACK: 9,
  GAME_LUCKYDICE: 10,
  GAME_DRAGON_VS_TIGER: 11,
  GAME_7UP7DOWN: 12,
  GAME_TRADITION_AB: 13,
  GAME_RB_FAST: 14,
  GAME_LOTO_FAST: 15,
  GAME_BLAST_SPACE: 16,
  GAME_SLOT: 17,
  GAME_SLOT_777: 18,
  GAME_TEEN_PATTI_WAR: 19,
  LUDO_GAME: 50,
  LUDO_GAME_FAST: 52,
} as const;
export type PlayType = (typeof PlayType)[keyof typeof PlayType];

export const GameType = {
  Rummy: 0,
  TeenPatti: 1,
  Game_AndarBahar: 2,
  Game_RedBlack: 3,
  Game_LuckyDice: 4,
  GAME_Dragn_VS_Tiger: 5,
  Game_7Up7Down: 6,
  Game_TPWar: 7,
  Game_joker: 8,
  Game_Tradition_AB: 13,
  Game_RB_Fast: 14,
  Game_Loto_Fast: 15,
  Game_Blast_Space: 16,
  Game_Slot: 17,
  Game_LuDo: 50,
  Game_LuDo_Fast: 52,
} as const;
export type GameType = (typeof GameType)[keyof typeof GameType];

export const PayType = {
  RECHARGE_SDK_BY_CASH_FREE_APP: 1,
  RECHARGE_SDK_BY_CASH_FREE_WEB: 2,
  RECHARGE_SDK_BY_JOY_WIN_WEB: 3,
  RECHARGE_SDK_BY_OCTRAZ_WEB: 4,
  RECHARGE_SDK_BY_IOS: 5,
  RECHARGE_SDK_BY_GRE_WEB: 6,
} as const;
export type PayType = (typeof PayType)[keyof typeof PayType];

export const ShieldType = {
  SHIELD_ARRAIGN: 0,
  SHIELD_GUIDE: 1,
  SHIELD_NORMAL: 2,
} as const;
export type ShieldType = (typeof ShieldType)[keyof typeof ShieldType];

export const VerificationType = {
  SMS_TYPE_BIND_PHONE: 1,
  SMS_TYPE_PHONE_LOGIN: 2,
  SMS_TYPE_BANK_CARD: 3,
  SMS_TYPE_CHANGE_PHONE: 4,
} as const;
export type VerificationType = (typeof VerificationType)[keyof typeof VerificationType];

export const MoneyType = {
  CASH: 1,
  PRACTICE: 2,
  WITHDRAW: 3,
  BONUS: 4,
  TOTAL_CASH: 5,
  TOTAL_WITHDRAW: 6,
  PROFIT_BONUS: 7,
  FREEZE: 8,
  GOLD: 10,
  UNCLAIMEDBONUS: 16,
  REFERANDEARN_CAN_RECEIVE: 30,
  REFERANDEARN_RECEIVED: 31,
} as const;
export type MoneyType = (typeof MoneyType)[keyof typeof MoneyType];

export const RoomState = {
  ROOM_BASE_STATE_NONE: 0,
  ROOM_BASE_STATE_WAIT: 1,
  ROOM_BASE_STATE_MATCH: 2,
  ROOM_BASE_STATE_COMPARE: 3,
  ROOM_BASE_STATE_SENDCARD: 4,
  ROOM_BASE_STATE_START: 5,
  ROOM_BASE_STATE_FINISH: 6,
  ROOM_BASE_STATE_DECLEAR: 7,
  ROOM_BASE_STATE_SPLIT: 8,
  ROOM_BASE_STATE_END: 9,
  ROOM_BASE_STATE_COMPARE_CARD: 10,
  ROOM_BASE_STATE_RECHARGE: 11,
} as const;
export type RoomState = (typeof RoomState)[keyof typeof RoomState];

export const UserState = {
  ROOM_USER_STATE_WATCH: 0,
  ROOM_USER_STATE_PLAY: 1,
  ROOM_USER_STATE_LEAVE: 2,
  ROOM_USER_STATE_DROP: 3,
  ROOM_USER_STATE_OUT: 4,
  ROOM_USER_STATE_AUTO: 5,
} as const;
export type UserState = (typeof UserState)[keyof typeof UserState];

export const TP_UserState = {
  ROOM_USER_STATE_INIT: 0,
  ROOM_USER_STATE_BLIND: 1,
  ROOM_USER_STATE_SEEN: 2,
  ROOM_USER_STATE_CHAAL: 3,
  ROOM_USER_STATE_COMPARE: 4,
  ROOM_USER_STATE_RECHARGE: 5,
} as const;
export type TP_UserState = (typeof TP_UserState)[keyof typeof TP_UserState];

export const UserResult = {
  ROOM_USER_RESULT_PLAY: 0,
  ROOM_USER_RESULT_WIN: 1,
  ROOM_USER_RESULT_LOSE: 2,
  ROOM_USER_RESULT_DROP: 3,
  ROOM_USER_RESULT_OUT: 4,
} as const;
export type UserResult = (typeof UserResult)[keyof typeof UserResult];
