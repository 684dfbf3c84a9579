import { BUTTON_CLICK } from '#src/Game/fromework/names';

export { BundleConfig, Orientation } from '#src/Game/fromework/names';

// The rummy table: sizes in design pixels, rotations in degrees. The narrow sizes are for tall screens.
export const MAX_GROUPCOUNT = 6;
export const GROUP_DEFAULT_WIDTH = 179;
export const GROUP_DEFAULT_WIDTH_NARROW = 158;
export const CARD_WIDTH = 153;
export const CARD_WIDTH_NARROW = 138;
/** What stays visible of a card that the next one overlaps. */
export const CARD_SHOW_WIDTH = 51;
export const CARD_SHOW_WIDTH_NARROW = 46;
export const CARD_HAND_POS_Y = -150;
export const HAND_CARD_SCALE = 0.8;
export const DESK_CARD_SCALE = 0.64;
export const DESK_CARD_SCALE_WILD = 0.64;
export const DESK_CARD_ROTATE_WILD = -15;
/** The scale of a card that flies to or from another player's seat. */
export const OTHER_CARD_SCALE = 0.5;

export const GROUP_ZINDEX = 5000;
export const CARD_ZINDEX = 800;
export const DEALER_ZINDEX = 700;
export const DECK_ZINDEX = 600;
export const WILD_CARD_ZINDEX = 599;
export const HEAD_ZINDEX = 500;

/** Between these two heights a dragged card shrinks from its full size to `SCALE_DESK`. */
export const SCALE_LINE_UP = 395;
export const SCALE_LINE_DOWN = 233;
export const SCALE_DESK = 0.64;

/** The most points that a rummy hand can lose. */
export const TOTAL_GAME_SCORE = 80;
export const MAX_TABLE_COUNT = 3;
export const PhoneNumberLength = 10;

// Limits that hold until the service sends its own.
export const MinSingleRecharge = 1;
export const MaxSingleRecharge = 9999;
export const RechargeGear: readonly number[] = [9000, 5000, 1000, 500, 100, 25];
export const RechargeLittle = 299;
export const RechargeMiddle = 999;
export const MinSingleWidthdraw = 100;
export const MaxSingleWidthdraw = 9999;

/** What stands before an amount, in rupees or in gold. The word for gold needs a space after it. */
export const MoneySymbol = '₹';
export const FailMoneySymbol = 'Gold ';
/** What a draw is paid with, by `MoneyType`. */
export const LotteryCostType: readonly string[] = ['', '[Deposit]', '[Practice]', '[Withdraw]', '[Bonus]'];
export const ThreeSlotBundleName = 'ThreeSlot';

export const Scene = {
  Launch: 'Launch',
  Login: 'Login',
  Lobby: 'Lobby',
  Game: 'Game',
  TeenPatti: 'TeenPatti',
  AndarBahar: 'AndarBahar',
  RedAndBlack: 'RedAndBlack',
  LuckyDice: 'LuckyDice',
  DragonVSTiger: 'DragonVSTiger',
  TeenPattiWar: 'TeenPattiWar',
  SevenUpDown: 'SevenUpDown',
  TraditionAndarBahar: 'TraditionAndarBahar',
  BlastSpace: 'BlastSpace',
  Ludo: 'Ludo',
  Slot: 'Slot',
} as const;
export type Scene = (typeof Scene)[keyof typeof Scene];

export const Layer = {
  Canvas: 'Canvas',
  UILayer: 'UILayer',
  BGLayer: 'BGLayer',
  TopLayer: 'TopLayer',
} as const;
export type Layer = (typeof Layer)[keyof typeof Layer];

export const LoginType = {
  Guest: 'guest',
  Phone: 'phone',
  FaceBook: 'facebook',
  Google: 'google',
  GameCenter: 'GameCenter',
} as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

/** Paths of prefabs. One that begins with "res/" or "ui/" lies in an asset bundle. */
export const UIPath = {
  BrokeActive: 'prefab/active/Broke/BrokeActive',
  BrokeMonthCard: 'prefab/active/Broke/BrokeMonthCard',
  BrokeNormal: 'prefab/active/Broke/BrokeNormal',
  DailyRecharge: 'prefab/active/DailyRecharge/DailyRecharge',
  FirstCharge: 'prefab/active/FirstCharge/FirstCharge',
  FreeLoseCharge: 'prefab/active/FreeLoseChange/FreeLoseCharge',
  DoubleCharge: 'prefab/active/DoubleCharge/DoubleCharge',
  Card: 'prefab/component/Card',
  Tips: 'prefab/component/Tips',
  CountDown: 'prefab/component/CountDown',
  Alert: 'prefab/component/Alert',
  TableMenu: 'prefab/component/TableMenu',
  Waiting: 'prefab/component/Waiting',
  NumericEditorBox: 'prefab/component/NumericEditorBox',
  WithdrawAlert: 'prefab/component/WithdrawAlert',
  BindAlert: 'prefab/component/BindAlert',
  NetworkDelay: 'prefab/component/NetworkDelay',
  ScoreWindow: 'prefab/ui/ScoreWindow',
  BestDeclare: 'prefab/ui/BestDeclare',
  CardRecorder: 'prefab/ui/CardRecorder',
  HelpView: 'prefab/ui/HelpView',
  FirstAward: 'prefab/ui/FirstAward',
  MailDetail: 'prefab/ui/MailDetail',
  MailUI: 'prefab/ui/MailUI',
  ScoreBoard: 'prefab/ui/game/ScoreBoard',
  TotalResult: 'prefab/ui/game/TotalResult',
  SplitPrize: 'prefab/ui/game/SplitPrize',
  TableBoard: 'prefab/game/TableBoard',
  GameInfo: 'prefab/game/GameInfo',
  TeenPattiGame: 'prefab_tp/ui/game/TeenPattiGame',
  TeenPattiInfo: 'prefab_tp/ui/game/TeenPattiInfo',
  CompareAlert: 'prefab_tp/ui/game/CompareAlert',
  HelpView_new: 'prefab_tp/ui/game/HelpView_new',
  HelpView_tp: 'prefab_tp/ui/game/HelpView_tp',
  ReferearnMain: 'prefab/ui/referearn/ReferearnMain',
  ReferBindAlert: 'prefab/ui/referearn/ReferBindAlert',
  Activity: 'prefab/ui/AddCash/Activity',
  AddCash: 'prefab/ui/AddCash/NewShop',
  ShopNode: 'prefab/ui/AddCash/NodeShop',
  LobbyView: 'prefab/ui/Lobby/LobbyView',
  SilentHotUpdate: 'prefab/ui/Lobby/SilentUpFinish',
  WalletMain: 'prefab/Wallet/WalletMain',
  WalletWithdraw: 'prefab/Wallet/WalletWithdraw',
  WalletRecent: 'prefab/Wallet/WalletRecent',
  WalletRecentDetail: 'prefab/Wallet/WalletRecentDetail',
  WalletRecentDetailAlert: 'prefab/Wallet/WalletRecentDetailAlert',
  WalletActivity: 'prefab/Wallet/WalletActivity',
  WalletRecharge: 'prefab/Wallet/WalletRecharge',
  WalletInfoAlert: 'prefab/Wallet/WalletInfoAlert',
  WalletKYC: 'prefab/Wallet/WalletKYC',
  WalletSelectImg: 'prefab/Wallet/WalletSelectImg',
  BonusRecord: 'prefab/Wallet/BonusRecord',
  RechargeView: 'prefab/Wallet/RechargeView',
  WalletWithdrawPending: 'prefab/Wallet/WalletWithdrawPending',
  GameSetting: 'prefab/ui/setting/GameSetting',
  UserSetting: 'prefab/ui/setting/UserSetting',
  LobbySetting: 'prefab/ui/setting/LobbySetting',
  GameSetView: 'prefab/ui/setting/GameSetView',
  RechargeAlert: 'prefab/ui/rechargealert/RechargeAlert',
  RechargeAlertHundreds: 'prefab/ui/rechargealert/RechargeAlertHundreds',
  Notice: 'prefab/ui/notice/Notice',
  UpdateNotice: 'prefab/ui/updateNotice/UpdateNotice',
  Signin: 'prefab/ui/sigin/Signin',
  WaterBill: 'prefab/ui/WaterBill/WaterBill',
  UserInfo: 'prefab/ui/UserInfo/UserInfo',
  Calender: 'prefab/ui/calender/Calender',
  ShopView: 'prefab/ui/Shop/ShopView',
  RewardView: 'prefab/ui/reward/RewardView',
  MonthCard: 'prefab/ui/MonthCard/MonthCard',
  MonthCardItem: 'prefab/ui/MonthCard/MonthCardItem',
  MonthCardLight: 'prefab/ui/MonthCard/MonthCardLight',
  MonthCardUpdate: 'prefab/ui/MonthCard/MonthCardUpdate',
  VIPDetail: 'prefab/ui/VIP/VIPDetail',
  VIPDetailItem: 'prefab/ui/VIP/VIPDetailItem',
  VIPShop: 'prefab/ui/VIP/VIPShop',
  VIPShopItem: 'prefab/ui/VIP/VIPShopItem',
  HallHeadChange: 'prefab/ui/HeadChange/HeadChange',
  ServiceView: 'prefab/ui/Service/ServiceView',
  TurntableActivity: 'prefab/ui/TurntableActivity/TurntableActivity',
  NewPlayerGift: 'prefab/ui/NewPlayerGift/NewPlayerGift',
  VipUpgrade: 'prefab/ui/NewVip/VipUpgrade',
  VipBroadcast: 'prefab/ui/NewVip/VipBroadcast',
  TheCharits: 'prefab/ui/TheCharits/prefab/TheCharits',
  TheCharitsHistory: 'prefab/ui/TheCharits/prefab/HistoryRank',
  TheCharitsRules: 'prefab/ui/TheCharits/prefab/RankRules',
  AntiLose: 'prefab/ui/AntiLose/AntiLose',
  PayTableNode: 'prefab/slotsevent/PayTableNode',
  Slot_777: 'prefab/slotsevent/Slot_777',
  slotSeven: 'prefab/slotsevent/Hall_Slot_777',
  ABDealer: 'prefab_composite/ab/ABDealer',
  RBDealer: 'prefab_composite/rb/RBDealer',
  RBHelp: 'prefab_composite/rb/RBHelp',
  RBRecord: 'prefab_composite/rb/RBRecord',
  LuckyDiceDealer: 'prefab_composite/luckydice/LuckyDiceDealer',
  LuckyDiceHelp: 'prefab_composite/luckydice/LuckyDiceHelp',
  LuckyDiceRecord: 'prefab_composite/luckydice/LuckyDiceRecord',
  DTDealer: 'prefab_composite/dragonvstiger/DTDealer',
  SUDDealer: 'prefab_composite/sevenupdown/SUDDealer',
  SUDHelp: 'prefab_composite/sevenupdown/SUDHelp',
  SUDRecord: 'prefab_composite/sevenupdown/SUDRecord',
  TraditionABDealer: 'prefab_composite/tranditionab/TraditionABDealer',
  DozoZoduMarquee: 'prefab_composite/dozozodu/DozoZoduMarquee',
  CompositeChip: 'prefab_composite/common/CompositeChip',
  CompositeOdds: 'prefab_composite/common/CompositeOdds',
  CompositeCard: 'prefab_composite/common/CompositeCard',
  PlayerHead: 'prefab_composite/common/CompositePlayerHead',
  OtherMember: 'prefab_composite/common/CompositeMemberRank',
  BlastHelp: 'prefab_composite/blastspace/BlastHelp',
  BlastRecordAlert: 'prefab_composite/blastspace/BlastRecordAlert',
  Seting: 'prefab_composite/ludo/Seting',
  GameLayer: 'prefab_composite/ludo/gameLayer',
  LudoCDown: 'prefab_composite/ludo/Cdown',
  LudoOver: 'prefab_composite/ludo/gameOver',
  ChangeTable: 'prefab_composite/changetable/ChangeTable',
  ReferAndEarn: 'res/prefab/ReferAndEarn',
  TurnTable: 'res/prefab/TurnTable',
  TurnTableAddress: 'res/prefab/TurnAddress',
  TurnTableBuy: 'res/prefab/TurnCountBuy',
  ABHelp: 'res/prefab/ABHelp',
  ABRecord: 'res/prefab/ABRecord',
  DTHelp: 'res/prefab/DTHelp',
  DTRecord: 'res/prefab/DTRecord',
  TpWarHelp: 'res/prefab/TpWarHelp',
  TpWarRecord: 'res/prefab/TpWarRecord',
  TpWarChangeTable: 'res/prefab/TpWarChangeTable',
  TraditionABHelp: 'res/prefab/TraditionABHelp',
  TraditionABRecord: 'res/prefab/TraditionABRecord',
  RBFast: 'res/prefab/RBFast',
  RBFastHelp: 'res/prefab/RBFastHelp',
  RBFastRecordAlert: 'res/prefab/RBFastRecordAlert',
  DozoZodu: 'res/prefab/DozoZodu',
  DozoZoduRecord: 'res/prefab/DozoZoduRecord',
  DozoZoduHelp: 'res/prefab/DozoZoduHelp',
  DozoZoduRecordAlert: 'res/prefab/DozoZoduRecordAlert',
  SevenDaysTask: 'res/prefab/7DaysTask',
  WeekDaysTask: 'res/prefab/WeekDailyTask',
  NewVip: 'res/prefab/NewVip',
} as const;
export type UIPath = (typeof UIPath)[keyof typeof UIPath];

/** Pages whose component the opener looks up by name. */
export const UIPath2 = {
  CashBackLose: { prefab: 'ui/CashBackLose', clsname: 'CashBackLose' },
} as const;

export const SoundPath = {
  bgm_game: 'sound/bgm/bgm_game',
  bgm_lobby: 'sound/bgm/bgm_lobby',
  bgm_game_composite: 'sound/bgm/bgm_game_composite',
  bgm_tpwar: 'sound/bgm/bgm_tpwar',
  bgm_slot_200: 'sound/bgm/bgm_game',
  common_button_click: BUTTON_CLICK,
  common_chip: 'sound/common/common_chip',
  common_chip_collect: 'sound/common/common_chip_collect',
  common_discard: 'sound/common/common_discard',
  common_draw: 'sound/common/common_draw',
  common_shuffle_cards: 'sound/common/common_shuffle_cards',
  common_win: 'sound/common/common_win',
  composite_dice_drop: 'sound/composite/composite_dice_drop',
  composite_odds_stop: 'sound/composite/composite_odds_stop',
  composite_countdown_0: 'sound/composite/composite_countdown_0',
  composite_countdown_1: 'sound/composite/composite_countdown_1',
  composite_dice_shake: 'sound/composite/composite_dice_shake',
  composite_start_betting: 'sound/composite/composite_start_betting',
  composite_stop_betting: 'sound/composite/composite_stop_betting',
  sud_dice_drop: 'sound/composite/sud_dice_drop',
  dt_dragon_win: 'sound/composite/dt_dragon_win',
  dt_tie_win: 'sound/composite/dt_tie_win',
  dt_tiger_win: 'sound/composite/dt_tiger_win',
  blast_boom: 'sound/composite/blast_boom',
  blast_flying: 'sound/composite/blast_flying',
  blast_takeoff: 'sound/composite/blast_takeoff',
  rummy_finish: 'sound/rummy/rummy_finish',
  rummy_five_seconds: 'sound/rummy/rummy_five_seconds',
  rummy_own_round: 'sound/rummy/rummy_own_round',
  tp_chip_collect: 'sound/teenpatti/tp_chip_collect',
  tp_compare: 'sound/teenpatti/tp_compare',
  tp_pack: 'sound/teenpatti/tp_pack',
  tp_seen: 'sound/teenpatti/tp_seen',
  tp_side_show: 'sound/teenpatti/tp_side_show',
  tp_vs: 'sound/teenpatti/win',
  tp_war_dh: 'sound/tpWar/dognhua',
  tp_war_win: 'sound/tpWar/win',
  composite_dice_jump: 'sound/ludo/composite_dice_jump',
  turnTable_gird: 'sound/turntable/turnGird',
  turnTable_award: 'sound/turntable/REWARD',
  turnTable_flyGold: 'sound/turntable/flyGold',
  slot_line: 'sound/turntable/slot_line',
  slot_spin_start: 'sound/turntable/slot_spin_start',
  slot_spin_stop: 'sound/turntable/slot_spin_stop',
  slot_scatter_track: 'sound/turntable/slot_scatter_track',
} as const;
export type SoundPath = (typeof SoundPath)[keyof typeof SoundPath];
