import type { Seconds } from '#engine';
import { BaseEvent } from '#src/Game/fromework/names';
import type { OwnCountdown } from '../../../component/GameHead';
import type { Group } from '../../../component/Group';
import type { NumericLabel } from '../../../component/NumericLabel';
import type { NumericEditorBox } from '../../../component/pop/NumericEditorBox';
import type { ScoreWindowClosed } from '../../../component/ScoreWindow';
import type { Common } from '../../../model/CommonModel';
import type { Sent } from '../../../model/common/record';
import type { Joined } from '../../../model/LobbyModel';
import type { CodeReply } from '../../../model/PhoneProxy';
import type { Product } from '../../../model/ShopModel';

export { IOSEvent, JavaEvent, PlatformEvent } from '#src/Game/fromework/names';

/** The events that models, scenes and views exchange on the global bus. */
export const GameEvent = {
  S2C_ORDER_SHOW: 'S2C_ORDER_SHOW',
  S2C_ORDER_CONFIRM: 'S2C_ORDER_CONFIRM',
  S2C_CARD_SHOW: 'S2C_CARD_SHOW',
  S2C_CARD_CONFIRM: 'S2C_CARD_CONFIRM',
  S2C_START_ROOM: 'S2C_START_ROOM',
  S2C_DRAW: 'S2C_DRAW',
  S2C_DISCARD: 'S2C_DISCARD',
  S2C_FINISH: 'S2C_FINISH',
  S2C_DECLEAR_SUCCESS: 'S2C_DECLEAR_SUCCESS',
  S2C_DECLEAR_FAIL: 'S2C_DECLEAR_FAIL',
  S2C_DROP: 'S2C_DROP',
  S2C_AUTOSORT: 'S2C_AUTOSORT',
  S2C_KICK: 'S2C_KICK',
  S2C_AUTOPLAY: 'S2C_AUTOPLAY',
  S2C_SCORE_WINDOW: 'S2C_SCORE_WINDOW',
  S2C_INITIATE_SPLIT: 'S2C_INITIATE_SPLIT',
  S2C_SPLIT: 'S2C_SPLIT',
  S2C_SPLIT_RESULT: 'S2C_SPLIT_RESULT',
  S2C_REJOIN: 'S2C_REJOIN',
  S2C_READY: 'S2C_READY',
  TABLE_HEAD_SORT: 'TABLE_HEAD_SORT',
  S2C_SYNC_CARD: 'S2C_SYNC_CARD',
  S2C_AUTOSORT_SWITCH: 'S2C_AUTOSORT_SWITCH',
  REFRESH_DOUBLEFREE_ICON: 'REFRESH_DOUBLEFREE_ICON',
  S2C_ENTER_ROOM: 'S2C_ENTER_ROOM',
  S2C_SWITCH_ROOM: 'S2C_SWITCH_ROOM',
  S2C_RESET: 'S2C_RESET',
  S2C_LEAVE: 'S2C_LEAVE',
  S2C_LEAVE_SINGLE: 'S2C_LEAVE_SINGLE',
  S2C_DISMISS_ROOM: 'S2C_DISMISS_ROOM',
  S2C_EXPRESSION: 'S2C_EXPRESSION',
  S2C_SEND_AVAILABLE_BALANCE: 'S2C_SEND_AVAILABLE_BALANCE',
  S2C_SEE_CARD: 'S2C_SEE_CARD',
  S2C_WAGER: 'S2C_WAGER',
  S2C_INITIATE_COMPARE: 'S2C_INITIATE_COMPARE',
  S2C_CONFIRM_COMPARE: 'S2C_CONFIRM_COMPARE',
  S2C_INITIATE_RECHARGE: 'S2C_INITIATE_RECHARGE',
  S2C_FINISH_RECHARGE: 'S2C_FINISH_RECHARGE',
  S2C_RECHARGE_AMOUNT: 'S2C_RECHARGE_AMOUNT',
  UPDATE_JOKER_CARD: 'UPDATE_JOKER_CARD',
  HIDLE_ADD_CASH: 'Hidle_Add_Cash',
  S2C_AB_DEAL: 'S2C_AB_DEAL',
  S2C_AB_BET: 'S2C_AB_BET',
  S2C_AB_BET_BATCH: 'S2C_AB_BET_BATCH',
  S2C_AB_SHOW: 'S2C_AB_SHOW',
  S2C_AB_RANK: 'S2C_AB_RANK',
  S2C_INTERACT: 'S2C_INTERACT',
  S2C_SWITCH_TABLE: 'S2C_SWITCH_TABLE',
  TABLE_LEAVE_ROOM: 'TABLE_LEAVE_ROOM',
  GAME_GROUP_ADD_HERE: 'GAME_GROUP_ADD_HERE',
  GAME_GROUP_LEFT: 'GAME_GROUP_LEFT',
  GAME_GROUP_RIGHT: 'GAME_GROUP_RIGHT',
  SCORE_WINDOW_REFRESH_TIME: 'SCORE_WINDOW_REFRESH_TIME',
  SCORE_WINDOW_REFRESH_READY: 'SCORE_WINDOW_REFRESH_READY',
  SELF_HEAD_COUNTDOWN: 'SELF_HEAD_COUNTDOWN',
  SCORE_WINDOW_CLOSE: 'SCORE_WINDOW_CLOSE',
  TABLE_REFRESH_TABLE: 'TABLE_REFRESH_TABLE',
  CARD_REFRESH_COLOR: 'CARD_REFRESH_COLOR',
  HEAR_BEAT_DELAY: BaseEvent.HEAR_BEAT_DELAY,
  CLOSE_DOUBEL_FREE: 'CLOSE_DOUBEL_FREE',
  TIMEOUT_DOUBLE: 'TIMEOUT_DOUBLE',
  TIMEOUT_FREE: 'TIMEOUT_FREE',
  CLICK_HISTORY_ITEM: 'CLICK_HISTORY_ITEM',
  UPDATE_RANK_REDDOC: 'UPDATE_RANK_REDDOC',
  S2C_INITIATE_RECHARGE_DOUBLEFREE: 'S2C_INITIATE_RECHARGE_DOUBLEFREE',
  S2C_FINISH_RECHARGE_DOUBLEFREE: 'S2C_FINISH_RECHARGE_DOUBLEFREE',
  TABLE_SWITCH_TABLE: 'TABLE_SWITCH_TABLE',
  TABLE_TOGGLE_REFRESH: 'TABLE_TOGGLE_REFRESH',
  UPDATE_RANK_SWITCH: 'UPDATE_RANK_SWITCH',
  HUNDRED_AMOUNT_RECHARGE: 'HUNDRED_AMOUNT_RECHARGE',
  HUNDRED_AMOUNT_BET: 'HUNDRED_AMOUNT_BET',
} as const;
export type GameEvent = (typeof GameEvent)[keyof typeof GameEvent];

export const UserEvent = {
  USER_REGISTER_SUCCESS: 'USER_REGISTER_SUCCESS',
  USER_LOGIN_SUCCESS: 'USER_LOGIN_SUCCESS',
  USER_LOGIN_PHONE_OTP: 'USER_LOGIN_PHONE_OTP',
  USER_BIND_INVITE: 'USER_BIND_INVITE',
  USER_GET_SHARE_URL: 'USER_GET_SHARE_URL',
  USER_UPDATE_REWARD: 'USER_UPDATE_REWARD',
  USER_UPDATE_VIP_INFO: 'USER_UPDATE_VIP_INFO',
} as const;
export type UserEvent = (typeof UserEvent)[keyof typeof UserEvent];

export const LobbyEvent = {
  LOBBY_JOIN: 'LOBBY_JOIN',
  LOBBY_GET_ROOMS: 'LOBBY_GET_ROOMS',
  LOBBY_GET_GAMES: 'LOBBY_GET_GAMES',
  LOBBY_OPEN_ROOM_LIST: 'LOBBY_OPEN_ROOM_LIST',
  LOBBY_ADVERT_GET: 'LOBBY_ADVERT_GET',
  LOBBY_ADVERT_REWARD: 'LOBBY_ADVERT_REWARD',
  LOBBY_CLOSE_NOTICE: 'LOBBY_CLOSE_NOTICE',
  LOBBY_OPEN_NOTICE: 'LOBBY_OPEN_NOTICE',
  LOBBY_NOTICE_THECHARITS: 'LOBBY_NOTICE_THECHARITS',
  LOBBY_OPEN_TP: 'LOBBY_OPEN_TP',
  LOBBY_UPDATE_FRAME: 'LOBBY_UPDATE_FRAME',
  LOBBY_UPDATE_VIP_BTN_STATUS: 'LOBBY_UPDATE_VIP_BTN_STATUS',
  REFRESH_ROT: 'REFRESH_7_DAYS_TASK_ROT',
  WAITING_SUB: 'WAITING_SUB',
  LOBBY_SHOW_CHOOSEVIEW: 'LOBBY_SHOW_CHOOSEVIEW',
  LOBBY_CHOOSE_RUMMY: 'LOBBY_CHOOSE_RUMMY',
  LOBBY_CHOOSE_3PATTI: 'LOBBY_CHOOSE_3PATTI',
} as const;
export type LobbyEvent = (typeof LobbyEvent)[keyof typeof LobbyEvent];

export const MailEvent = {
  MAIL_GET_LIST: 'MAIL_GET_LIST',
  MAIL_DETAIL_CLOSE: 'MAIL_DETAIL_CLOSE',
} as const;
export type MailEvent = (typeof MailEvent)[keyof typeof MailEvent];

export const MonthCardEent = {
  MONTHCARD_GET_LIST: 'MONTHCARD_GET_LIST',
  MONTHCARD_CLOSE_VIEW: 'MONTHCARD_CLOSE_VIEW',
} as const;
export type MonthCardEent = (typeof MonthCardEent)[keyof typeof MonthCardEent];

export const VIPEvent = {
  VIP_GET_CONGIF: 'VIP_GET_CONGIF',
  VIP_GET_GIFT_LIST: 'VIP_GET_GIFT_LIST',
  VIP_GET_WITHDRAW_RULE: 'VIP_GET_WITHDRAW_RULE',
  VIP_UI_CLOSE_SHOP: 'VIP_UI_CLOSE_SHOP',
  VIP_SHOP_BUY_FAILED: 'VIP_SHOP_BUY_FAILED',
  VIP_UPGRADE_GET_REWARDS: 'VIP_UPGRADE_GET_REWARDS',
} as const;
export type VIPEvent = (typeof VIPEvent)[keyof typeof VIPEvent];

export const RedDotEvent = {
  REFRESH_RED_DOT_DATA: 'REFRESH_RED_DOT_DATA',
  REFRESH_RED_DOT: 'REFRESH_RED_DOT',
} as const;
export type RedDotEvent = (typeof RedDotEvent)[keyof typeof RedDotEvent];

export const WalletEvent = {
  RECHARGE_GET_GOODS: 'RECHARGE_GET_GOODS',
  RECHARGE_GET_USERINFO: 'RECHARGE_GET_USERINFO',
  RECENT_LOG_REFRESH: 'RECENT_LOG_REFRESH',
  RECENT_KYC_QUERY: 'RECENT_KYC_QUERY',
  RECENT_CHECK_PHONE_MAIL: 'RECENT_CHECK_PHONE_MAIL',
  KYC_MOBILE_BIND_CODE: 'KYC_MOBILE_BIND_CODE',
  KYC_MOBILE_BIND_PHONE: 'KYC_MOBILE_BIND_PHONE',
  KYC_MOBILE_BIND_EMAIL: 'KYC_MOBILE_BIND_EMAIL',
  KYC_APPLY_BACK: 'KYC_APPLY_BACK',
  RECHARGE_GET_CALCULATOR: 'RECHARGE_GET_CALCULATOR',
  RECHARGE_ACT_REFRESH: 'RECHARGE_ACT_REFRESH',
  WITHDRAW_CHECK_BANK: 'WITHDRAW_CHECK_BANK',
  WITHDRAW_SET_BANK: 'WITHDRAW_SET_BANK',
  WITHDRAW_APPLY: 'WITHDRAW_APPLY',
  WALLET_USER_GET_WALLET: 'WALLET_USER_GET_WALLET',
  REFRESH_NOTICE_REFRESH: 'REFRESH_NOTICE_REFRESH',
  REFRESH_BONUS_RECORD: 'REFRESH_BONUS_RECORD',
  BONUS_GET_UNREWARD: 'BONUS_GET_UNREWARD',
  REFRESH_TURNTABLE_BUY_BONUSALUE: 'REFRESH_TURNTABLE_BUY_BONUSALUE',
  WALLET_PAYMENT_TYPE: 'WALLET_PAYMENT_TYPE',
  WALLET_PAYMENT: 'WALLET_PAYMENT',
  RECHARGE_CLOSE_WEBVIEW: 'RECHARGE_CLOSE_WEBVIEW',
  RECHARGE_BROWSER_END: 'RECHARGE_BROWSER_END',
  ACTIVITY_SELECT: 'ACTIVITY_SELECT',
  STATE_DROP_SELECT: 'STATE_DROP_SELECT',
  KYC_SELECT_TOGGLE: 'KYC_SELECT_TOGGLE',
  ADDCASH_ITEM_CLICKED: 'ADDCASH_ITEM_CLICKED',
  REFRESH_WATER_BILL_STATUS: 'REFRESH_WATER_BILL_STATUS',
  REFRESH_NEW_PLAYER_GIFT_STATUS: 'REFRESH_NEW_PLAYER_GIFT_STATUS',
  REFRESH_TURNTABLE_RED_STATUS: 'REFRESH_TURNTABLE_RED_STATUS',
  REFRESH_TURNTABLE_DRAW_COUNT: 'REFRESH_TURNTABLE_DRAW_COUNT',
  REFRESH_DIWALI_StATUS: 'REFRESH_DIWALI_StATUS',
  GET_NEW_PLAYER_GIFT_INFO: 'GET_NEW_PLAYER_GIFT_INFO',
  RECENT_ITEM_CLICKED: 'RECENT_ITEM_CLICKED',
  KYC_MOBILE_CHANGE_CODE: 'KYC_MOBILE_CHANGE_CODE',
  BONUS_REWARD_UNREWARD: 'BONUS_REWARD_UNREWARD',
} as const;
export type WalletEvent = (typeof WalletEvent)[keyof typeof WalletEvent];

export const TeenPattiEvent = {
  TP_CLOSE_COMPATE: 'TP_CLOSE_COMPATE',
} as const;
export type TeenPattiEvent = (typeof TeenPattiEvent)[keyof typeof TeenPattiEvent];

export const SignEvent = {
  SIGN_GET_USER_SIGNED: 'SIGN_GET_USER_SIGNED',
  SIGN_USER_SIGNED: 'SIGN_USER_SIGNED',
} as const;
export type SignEvent = (typeof SignEvent)[keyof typeof SignEvent];

export const ReferEvent = {
  REFER_GETRULE_SUCCESS: 'REFER_GETRULE_SUCCESS',
  REFER_GETTOTALAMOUNT_SUCCESS: 'REFER_GETTOTALAMOUNT_SUCCESS',
  REFER_GETBONUS_SUCCESS: 'REFER_GETBONUS_SUCCESS',
  REFER_GETRALS_SUCCESS: 'REFER_GETRALS_SUCCESS',
  REFER_GETRANK_SUCCESS: 'REFER_GETRANK_SUCCESS',
} as const;
export type ReferEvent = (typeof ReferEvent)[keyof typeof ReferEvent];

export const LotteryEvent = {
  LOTTERY_GET_INFO: 'LOTTERY_GET_INFO',
  LOTTERY_DO_LOTTERY: 'LOTTERY_DO_LOTTERY',
} as const;
export type LotteryEvent = (typeof LotteryEvent)[keyof typeof LotteryEvent];

export const PhoneEvent = {
  PHONE_CHECK_CODE: 'PHONE_CHECK_CODE',
} as const;
export type PhoneEvent = (typeof PhoneEvent)[keyof typeof PhoneEvent];

export const ServerEvent = {
  SERVER_CONFIG: 'SERVER_CONFIG',
  HOT_UPDATE_NOTICE: 'HOT_UPDATE_NOTICE',
} as const;
export type ServerEvent = (typeof ServerEvent)[keyof typeof ServerEvent];

export const TipsEvent = {
  TIPS_READY_BUTTON_CLICKED: 'TIPS_READY_BUTTON_CLICKED',
  TIPS_SYSTEM_WITHDRAW_ALERT: 'TIPS_SYSTEM_WITHDRAW_ALERT',
} as const;
export type TipsEvent = (typeof TipsEvent)[keyof typeof TipsEvent];

export const ShopEvent = {
  SHOP_PRODUCT_LIST: 'SHOP_PRODUCT_LIST',
  SHOP_RECEIPT_CALLBACK: 'SHOP_RECEIPT_CALLBACK',
} as const;
export type ShopEvent = (typeof ShopEvent)[keyof typeof ShopEvent];

export const GameUIEvent = {
  SHOW_NUMBER_EDITBOX: 'SHOW_NUMBER_EDITBOX',
  NUMBER_EDITBOX_INPUT_START: 'NUMBER_EDITBOX_INPUT_START',
  NUMBER_EDITBOX_INPUT_CHANGE: 'NUMBER_EDITBOX_INPUT_CHANGE',
  BINDALERT_REFRESH_VIEW: 'BINDALERT_REFRESH_VIEW',
  CREATE_TABLE_SLIDER_UPDATE: BaseEvent.CREATE_TABLE_SLIDER_UPDATE,
  LOBBY_CASH_JOIN: 'LOBBY_CASH_JOIN',
  LOBBY_PRACTICE_JOIN: 'LOBBY_PRACTICE_JOIN',
  NOTICE_IMAGE_CLOSE: 'NOTICE_IMAGE_CLOSE',
  LOTTERY_TANK_CLICK: 'LOTTERY_TANK_CLICK',
  HIDE_NUMBER_EDITBOX: 'HIDE_NUMBER_EDITBOX',
} as const;
export type GameUIEvent = (typeof GameUIEvent)[keyof typeof GameUIEvent];

export const ErrorCodeEvent = {
  ERROR_EVENT_106: 'ERROR_EVENT_106',
  ERROR_EVENT_52: 'ERROR_EVENT_52',
} as const;
export type ErrorCodeEvent = (typeof ErrorCodeEvent)[keyof typeof ErrorCodeEvent];

export const SDKEvent = {
  SDKEVENT_LOGIN: 'SDKEVENT_LOGIN',
  SDKEVENT_KYC_COMMIT: 'SDKEVENT_KYC',
  SDKEVENT_RECHARGE_COUNT: 'SDKEVENT_PAY',
  SDKEVENT_FIRST_LOGIN: 'SDKEVENT_FIRST_LOGIN',
  SDKEVENT_FIRST_GAMEING: 'SDKEVENT_FIRST_GAMEING',
} as const;
export type SDKEvent = (typeof SDKEvent)[keyof typeof SDKEvent];

export const LogEvent = {
  LOGEVENT_CLIENT: 'LOGEVENT_CLIENT',
  LOGEVENT_OTHER: 'LOGEVENT_OTHER',
} as const;
export type LogEvent = (typeof LogEvent)[keyof typeof LogEvent];

export const MarqueeEvent = {
  PUSH_MESSAGE: 'PUSH_MESSAGE',
} as const;
export type MarqueeEvent = (typeof MarqueeEvent)[keyof typeof MarqueeEvent];

export const LuDoUIEvent = {
  CHESS_SELECT: 'CHESS_SELECT',
  c_DOWNTIME: 'c_DOWNTIME',
  c_GAME_SEAT: 'c_GAME_SEAT',
  c_GAME_STATE: 'c_GAME_STATE',
  c_GAME_TURN: 'c_GAME_TURN',
  c_GAME_RANK: 'c_GAME_RANK',
  c_NO_MONEY: 'c_NO_MONEY',
} as const;
export type LuDoUIEvent = (typeof LuDoUIEvent)[keyof typeof LuDoUIEvent];

export const SEVEN_DAYS_TASK = {
  OPEN_GAME: 'OPEN_GAME',
} as const;
export type SEVEN_DAYS_TASK = (typeof SEVEN_DAYS_TASK)[keyof typeof SEVEN_DAYS_TASK];

export const HeadChangeEvent = {
  CHANGEHEAD_CHOOSE: 'CHANGEHEAD_CHOOSE',
  HEAD_CHANGE: 'HEAD_CHANGE',
} as const;
export type HeadChangeEvent = (typeof HeadChangeEvent)[keyof typeof HeadChangeEvent];

declare module '#src/Game/fromework/names' {
  interface Details {
    // a room's messages, as the service sent them
    [GameEvent.S2C_ENTER_ROOM]: unknown;
    [GameEvent.S2C_SWITCH_ROOM]: unknown;
    [GameEvent.S2C_SWITCH_TABLE]: unknown;
    [GameEvent.S2C_DRAW]: unknown;
    [GameEvent.S2C_AUTOPLAY]: unknown;
    [GameEvent.S2C_SEE_CARD]: unknown;
    [GameEvent.S2C_WAGER]: unknown;
    [GameEvent.S2C_INITIATE_COMPARE]: unknown;
    [GameEvent.S2C_CONFIRM_COMPARE]: unknown;
    [GameEvent.S2C_INITIATE_RECHARGE]: unknown;
    [GameEvent.S2C_RECHARGE_AMOUNT]: unknown;
    [GameEvent.S2C_EXPRESSION]: unknown;
    [GameEvent.S2C_INTERACT]: unknown;
    [GameEvent.S2C_LEAVE_SINGLE]: unknown;
    [GameEvent.S2C_DISMISS_ROOM]: unknown;
    [GameEvent.UPDATE_JOKER_CARD]: unknown;

    [GameEvent.TABLE_LEAVE_ROOM]: { readonly isRecharge: boolean };
    [GameEvent.GAME_GROUP_ADD_HERE]: Group;
    [GameEvent.GAME_GROUP_LEFT]: Group;
    [GameEvent.GAME_GROUP_RIGHT]: Group;
    [GameEvent.SCORE_WINDOW_REFRESH_TIME]: { readonly time: Seconds };
    [GameEvent.SCORE_WINDOW_REFRESH_READY]: Common.Seat;
    [GameEvent.SCORE_WINDOW_CLOSE]: ScoreWindowClosed;
    [GameEvent.SELF_HEAD_COUNTDOWN]: OwnCountdown;
    [GameEvent.CARD_REFRESH_COLOR]: boolean;
    [GameEvent.CLICK_HISTORY_ITEM]: string;

    [UserEvent.USER_LOGIN_PHONE_OTP]: CodeReply;
    [UserEvent.USER_BIND_INVITE]: unknown;
    [UserEvent.USER_UPDATE_REWARD]: unknown;

    [LobbyEvent.LOBBY_JOIN]: Joined;
    [LobbyEvent.LOBBY_GET_ROOMS]: unknown;
    [LobbyEvent.LOBBY_ADVERT_GET]: Sent;
    [LobbyEvent.LOBBY_ADVERT_REWARD]: { readonly currency: unknown; readonly reward: unknown };
    [LobbyEvent.LOBBY_OPEN_NOTICE]: Common.NoticeData;
    [LobbyEvent.LOBBY_NOTICE_THECHARITS]: { readonly data: number };
    [LobbyEvent.REFRESH_ROT]: { readonly taskType: number };
    [LobbyEvent.WAITING_SUB]: { readonly show: boolean };

    [VIPEvent.VIP_SHOP_BUY_FAILED]: number;
    [RedDotEvent.REFRESH_RED_DOT_DATA]: { readonly key: string; readonly value: unknown };

    [WalletEvent.KYC_MOBILE_BIND_CODE]: unknown;
    [WalletEvent.KYC_MOBILE_BIND_PHONE]: unknown;
    [WalletEvent.KYC_MOBILE_BIND_EMAIL]: unknown;
    [WalletEvent.KYC_APPLY_BACK]: unknown;
    [WalletEvent.KYC_SELECT_TOGGLE]: number;
    [WalletEvent.RECHARGE_GET_CALCULATOR]: Sent;
    [WalletEvent.WITHDRAW_CHECK_BANK]: unknown;
    [WalletEvent.WITHDRAW_SET_BANK]: unknown;
    [WalletEvent.BONUS_GET_UNREWARD]: number;
    [WalletEvent.ACTIVITY_SELECT]: Common.ActivityData;
    [WalletEvent.STATE_DROP_SELECT]: string;
    [WalletEvent.ADDCASH_ITEM_CLICKED]: Common.AddCashData;
    [WalletEvent.REFRESH_WATER_BILL_STATUS]: boolean;
    [WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS]: 0 | 1;

    [SignEvent.SIGN_GET_USER_SIGNED]: number;
    [PhoneEvent.PHONE_CHECK_CODE]: CodeReply;
    [ShopEvent.SHOP_PRODUCT_LIST]: readonly Product[];

    [GameUIEvent.SHOW_NUMBER_EDITBOX]: NumericLabel;
    [GameUIEvent.NUMBER_EDITBOX_INPUT_START]: NumericEditorBox;
    [GameUIEvent.NUMBER_EDITBOX_INPUT_CHANGE]: NumericEditorBox;
    [GameUIEvent.BINDALERT_REFRESH_VIEW]: CodeReply;
    [GameUIEvent.LOBBY_CASH_JOIN]: string;
    [GameUIEvent.LOBBY_PRACTICE_JOIN]: string;

    [ErrorCodeEvent.ERROR_EVENT_52]: unknown;
    [MarqueeEvent.PUSH_MESSAGE]: readonly Common.MarqueeData[];
    [LogEvent.LOGEVENT_CLIENT]: Readonly<Record<string, string>>;
    [SEVEN_DAYS_TASK.OPEN_GAME]: number;
    [HeadChangeEvent.CHANGEHEAD_CHOOSE]: { readonly index: number };
  }
}
