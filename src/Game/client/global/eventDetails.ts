import type { Node, Seconds } from '#engine';
import type { BlastGameEvent, BlastUIEvent } from '../../Composite/BlastSpace/Common/BlastEvent';
import type { UserData as Flyer } from '../../Composite/BlastSpace/Common/BlastStruct';
import type {
  AddedChip,
  BetChipEvent,
  BetOrder,
  ChangedBet,
  ChipGeneratorEvent,
  CompositeGameEvent,
  CompositeUIEvent,
  HeadRecord,
  OddsEvent,
  UserEvent as SeatEvent,
  WinRecord,
} from '../../Composite/Common/Utils/CompositeEvent';
import type { BetRecord, RankData } from '../../Composite/Common/Utils/CompositeStruct';
import type { DozoZoduUIEvent } from '../../Composite/dozoZodu/DozoZoduEvent';
import type { RBFastEvent, RBFastGameEvent } from '../../Composite/RedAndBlack/RBFastEvent';
import type { OwnCountdown } from '../component/GameHead';
import type { Group } from '../component/Group';
import type { NumericLabel } from '../component/NumericLabel';
import type { NumericEditorBox } from '../component/pop/NumericEditorBox';
import type { ScoreWindowClosed } from '../component/ScoreWindow';
import type { DailyRechargeEvent } from '../logic/active/ActiveEvent';
import type { Common } from '../model/CommonModel';
import type { Sent } from '../model/common/record';
import type { Joined } from '../model/LobbyModel';
import type { CodeReply } from '../model/PhoneProxy';
import type { Product } from '../model/ShopModel';
import type { CardCode } from './cards';
import type {
  ErrorCodeEvent,
  GameEvent,
  GameUIEvent,
  HeadChangeEvent,
  LobbyEvent,
  LogEvent,
  MarqueeEvent,
  PhoneEvent,
  RedDotEvent,
  SEVEN_DAYS_TASK,
  ShopEvent,
  SignEvent,
  UserEvent,
  VIPEvent,
  WalletEvent,
} from './enum/game/Event';

/** A part of a message as the service sent it. */
type Unread = unknown;

/** The data that each event carries. The compiler checks whoever tells an event, or listens to it. */
declare module '#src/Game/fromework/names' {
  interface Details {
    // ---- all tables

    [GameEvent.S2C_ENTER_ROOM]: Unread;
    [GameEvent.S2C_SWITCH_ROOM]: Unread;
    [GameEvent.S2C_LEAVE_SINGLE]: Unread;
    [GameEvent.S2C_DISMISS_ROOM]: Unread;
    [GameEvent.S2C_EXPRESSION]: Unread;
    [GameEvent.S2C_AUTOPLAY]: Unread;
    /** 'busy': the service was too busy for a request, and doesn't say for which. */
    [GameEvent.TABLE_REFRESH_TABLE]: 'busy' | undefined;
    [GameEvent.S2C_DRAW]: Unread;
    [GameEvent.TABLE_LEAVE_ROOM]: { readonly isRecharge: boolean };

    // ---- rummy

    [GameEvent.GAME_GROUP_ADD_HERE]: Group;
    [GameEvent.GAME_GROUP_LEFT]: Group;
    [GameEvent.GAME_GROUP_RIGHT]: Group;
    [GameEvent.SCORE_WINDOW_REFRESH_TIME]: { readonly time: Seconds };
    [GameEvent.SCORE_WINDOW_REFRESH_READY]: Common.Seat;
    [GameEvent.SCORE_WINDOW_CLOSE]: ScoreWindowClosed;
    [GameEvent.SELF_HEAD_COUNTDOWN]: OwnCountdown;
    [GameEvent.CARD_REFRESH_COLOR]: boolean;

    // ---- Teen Patti

    [GameEvent.S2C_SEE_CARD]: Unread;
    [GameEvent.S2C_WAGER]: Unread;
    [GameEvent.S2C_INITIATE_COMPARE]: Unread;
    [GameEvent.S2C_CONFIRM_COMPARE]: Unread;
    [GameEvent.S2C_INITIATE_RECHARGE]: Unread;
    [GameEvent.S2C_RECHARGE_AMOUNT]: Unread;
    [GameEvent.UPDATE_JOKER_CARD]: Unread;

    // ---- betting games

    [CompositeGameEvent.GAME_RECONNECT]: Unread;
    [GameEvent.S2C_INTERACT]: Unread;
    [GameEvent.S2C_SWITCH_TABLE]: Unread;
    [GameEvent.S2C_AB_DEAL]: { readonly wildCard: CardCode | undefined };
    [GameEvent.S2C_AB_BET]: { readonly bet_batch_data: readonly BetRecord[]; readonly uid: unknown };
    [GameEvent.S2C_AB_BET_BATCH]: readonly BetRecord[];
    [GameEvent.S2C_AB_RANK]: RankData;
    [SeatEvent.USER_REFRESH_DATA]: HeadRecord;
    [SeatEvent.USER_WIN_MONEY]: WinRecord;
    [BetChipEvent.BET_CHIP_CLICK]: number;
    [ChipGeneratorEvent.GENERATOR_BET]: BetOrder;
    [ChipGeneratorEvent.GENERATOR_ADDCHIP]: AddedChip;
    [OddsEvent.ODDS_ONLOAD]: { readonly index: number; readonly node: Node };
    [OddsEvent.ODDS_CLICK]: { readonly index: number };
    [OddsEvent.ODDS_REFUSED]: number;
    [OddsEvent.ODDS_BET_CHANGED_ALL]: ChangedBet;
    [OddsEvent.ODDS_BET_CHANGED_SELF]: ChangedBet;
    [OddsEvent.ODDS_SHOW_STAR1]: { readonly index: number };
    [OddsEvent.ODDS_SHOW_STAR2]: { readonly index: number };
    [OddsEvent.ODDS_SPECIAL]: Unread;
    [CompositeUIEvent.UI_MEMBER_COUNT_CHANGE]: number;
    [CompositeUIEvent.UI_PLAY_GOLD_DICE_EFF]: number;

    // ---- fast rooms

    [RBFastGameEvent.GAME_RECONNECT]: Unread;
    [RBFastEvent.S2C_ENTER_ROOM_FAST]: Unread;
    [RBFastEvent.S2C_SWITCH_ROOM_FAST]: Unread;
    [RBFastEvent.S2C_LEAVE_SINGLE_FAST]: Unread;
    [RBFastEvent.S2C_DISMISS_ROOM_FAST]: Unread;
    [RBFastEvent.S2C_INTERACT_FAST]: Unread;
    [RBFastEvent.S2C_DEAL_FAST]: { readonly wildCard: CardCode | undefined };
    [RBFastEvent.S2C_BET_FAST]: { readonly bet_batch_data: readonly BetRecord[]; readonly uid: unknown };
    [RBFastEvent.S2C_BET_BATCH_FAST]: readonly BetRecord[];
    [RBFastEvent.TABLE_REPEAT_BET_ERROR]: { readonly bet_total: number };
    [DozoZoduUIEvent.UI_JACKPOT_REFRESH_MONEY]: { readonly money: number };
    [DozoZoduUIEvent.UI_JACKPOT_REFRESH_TIME]: { readonly startTime: number };

    // ---- Blast Space

    [BlastGameEvent.GAME_RECONNECT]: Unread;
    [BlastGameEvent.S2C_ENTER_ROOM_BLAST]: Unread;
    [BlastGameEvent.S2C_SWITCH_ROOM_BLAST]: Unread;
    [BlastGameEvent.S2C_LEAVE_SINGLE_BLAST]: Unread;
    [BlastGameEvent.S2C_DISMISS_ROOM_BLAST]: Unread;
    [BlastUIEvent.BLAST_ROCKET_ESCAPE]: Flyer;
    [BlastUIEvent.BLAST_ROCKET_ESCAPE_BATCH]: Unread;
    [BlastUIEvent.BLAST_SYNC_TIME_RATE]: { readonly time: Seconds; readonly rate: number };

    // ---- the lobby and its screens

    [UserEvent.USER_LOGIN_PHONE_OTP]: CodeReply;
    [UserEvent.USER_BIND_INVITE]: Unread;
    [UserEvent.USER_UPDATE_REWARD]: Unread;
    [LobbyEvent.LOBBY_JOIN]: Joined;
    [LobbyEvent.LOBBY_GET_ROOMS]: Unread;
    [LobbyEvent.LOBBY_ADVERT_GET]: Sent;
    [LobbyEvent.LOBBY_ADVERT_REWARD]: { readonly currency: Unread; readonly reward: Unread };
    [LobbyEvent.LOBBY_OPEN_NOTICE]: Common.NoticeData;
    [LobbyEvent.LOBBY_NOTICE_THECHARITS]: { readonly data: number };
    [LobbyEvent.REFRESH_ROT]: { readonly taskType: number };
    [LobbyEvent.WAITING_SUB]: { readonly show: boolean };
    [GameUIEvent.LOBBY_CASH_JOIN]: string;
    [GameUIEvent.LOBBY_PRACTICE_JOIN]: string;
    [GameUIEvent.SHOW_NUMBER_EDITBOX]: NumericLabel;
    [GameUIEvent.NUMBER_EDITBOX_INPUT_START]: NumericEditorBox;
    [GameUIEvent.NUMBER_EDITBOX_INPUT_CHANGE]: NumericEditorBox;
    [GameUIEvent.BINDALERT_REFRESH_VIEW]: CodeReply;
    [PhoneEvent.PHONE_CHECK_CODE]: CodeReply;
    [RedDotEvent.REFRESH_RED_DOT_DATA]: { readonly key: string; readonly value: unknown };
    [MarqueeEvent.PUSH_MESSAGE]: readonly Common.MarqueeData[];
    [SignEvent.SIGN_GET_USER_SIGNED]: number;
    [VIPEvent.VIP_SHOP_BUY_FAILED]: number;
    [SEVEN_DAYS_TASK.OPEN_GAME]: number;
    [HeadChangeEvent.CHANGEHEAD_CHOOSE]: { readonly index: number };
    /** The period that was chosen. */
    [GameEvent.CLICK_HISTORY_ITEM]: string;
    [ErrorCodeEvent.ERROR_EVENT_52]: Unread;
    [LogEvent.LOGEVENT_CLIENT]: Readonly<Record<string, string>>;

    // ---- wallet and offers

    [WalletEvent.KYC_MOBILE_BIND_CODE]: Unread;
    [WalletEvent.KYC_MOBILE_BIND_PHONE]: Unread;
    [WalletEvent.KYC_MOBILE_BIND_EMAIL]: Unread;
    [WalletEvent.KYC_APPLY_BACK]: Unread;
    [WalletEvent.KYC_SELECT_TOGGLE]: number;
    [WalletEvent.RECHARGE_GET_CALCULATOR]: Sent;
    [WalletEvent.WITHDRAW_CHECK_BANK]: Unread;
    [WalletEvent.WITHDRAW_SET_BANK]: Unread;
    [WalletEvent.BONUS_GET_UNREWARD]: number;
    [WalletEvent.ACTIVITY_SELECT]: Common.ActivityData;
    [WalletEvent.STATE_DROP_SELECT]: string;
    [WalletEvent.ADDCASH_ITEM_CLICKED]: Common.AddCashData;
    [WalletEvent.REFRESH_WATER_BILL_STATUS]: boolean;
    [WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS]: 0 | 1;
    [ShopEvent.SHOP_PRODUCT_LIST]: readonly Product[];
    [DailyRechargeEvent.DAILY_RECHARGE_PAY_CLICK]: Common.AddCashData;
  }
}
