import type { Sent } from '../common/record';

/** How a request that may be repeated is sent, and how its answer is read. */
export interface Question {
  readonly method: 'GET' | 'POST';
  /** The code of success; null: the caller reads the answer. */
  readonly done: 1 | 200 | null;
  /** The player doesn't wait for it: no waiting sign shows. */
  readonly quiet?: true;
  /**
   * Whether a request with this data is sent only once, and has failed if no answer comes: photos may take
   * minutes, and a gateway that finds them too large always will.
   */
  readonly once?: (data: Sent) => boolean;
}

const get = { method: 'GET', done: 1 } as const;
const post = { method: 'POST', done: 1 } as const;
const get200 = { method: 'GET', done: 200 } as const;
const post200 = { method: 'POST', done: 200 } as const;
const getAny = { method: 'GET', done: null } as const;
const postAny = { method: 'POST', done: null } as const;

/** Every request to the wallet and console service that moves no money, by its action. */
export const questions = {
  checkRedDot: post,
  readRedDot: post,
  alertInfo: post,
  userUnprocessedNum: post,
  'active/active.json': getAny,

  walletList: post,
  gift: postAny,
  goodsCnt: get,
  giftCalculator: get,
  getPaymentList: getAny,
  getUserRechargeInfo: getAny,
  getRechargeUserInfo: get,
  setRechargeUserInfo: post,
  kycRes: getAny,
  kyc: { ...postAny, once: () => true },
  bankAccount: getAny,
  setBankAccount: getAny,
  verifyifscapi: postAny,
  getWithNum: postAny,
  'withdraw/rule': post200,
  'withdraw/detail': post200,
  bonusList: get,
  getbonusunaccalimed: post,
  // without a picture the request is short, and may be sent again
  apply: { ...postAny, once: ({ head_pic }) => head_pic !== '' },

  vipPermissions: post,
  getGiftList: post,
  getwithviprule: post,
  getVipConfigList: get200,
  getUserVipInfo: get200,
  getUserWp: get200,
  findGiftList: get200,
  updateLastLoginTime: post200,
  setUserAvatarFrameStatus: post200,
  setAvatarFrame: post200,
  setUserJoinShowStatus: post200,

  bankruptcy: post,
  getDoubleGiftOrderInfo: { ...get200, quiet: true },
  getLostGiftOrderInfo: { ...get200, quiet: true },
  getLoseReturnData: get200,
  getMonthlyCardGiveRechargeInfo: get200,
  monthlycardlist: post,
  noviceGift: getAny,
  getUserSigned: post,
  secretaryglobal: post200,
  getuserwhethersign: post200,
  'monthlycard/getreceivestatus': post200,

  getOverallRankingList: get200,
  getBaccaratRankingList: get200,
  getCompetitionRankingList: get200,
  getPointsRankingList: get200,
  getRankingListConfig: get200,
  getRankingListHistory: get200,
  getRewardStatus: get200,

  getRules: post,
  getTotalAmount: post,
  getMyBonus: post,
  getReferrals: post,
  getRank: post,
  getteaminfo: post200,
  'newUserTask/taskList': post,
  'dailyWeekTask/taskList': post,
} as const satisfies Readonly<Record<string, Question>>;
export type QuestionAction = keyof typeof questions;
