/** How a request that moves money is sent, and how its answer is read. */
export interface Move {
  readonly method: 'GET' | 'POST';
  /** The code of success. Any other is a refusal. */
  readonly done: 1 | 200;
  /** The game service's controller, if the request goes there. Its answer has a code only if it refuses. */
  readonly controller?: string;
  /** The text for the player if no answer comes; null: the caller tells them. */
  readonly lost?: string | null;
  /** The caller tells the player why the request was refused. */
  readonly explains?: true;
}

const order = { method: 'GET', done: 1, lost: 'WALLET_CASH_ORDER', explains: true } as const;
const post = { method: 'POST', done: 1 } as const;
const claim = { method: 'POST', done: 200 } as const;
const draw = { method: 'POST', done: 1, controller: 'BonusDraw' } as const;

/** Every request that moves money, by its action. */
export const moves = {
  payV2: order,
  pay: order,
  withdlg: { method: 'GET', done: 1, lost: 'WITHDRAW_NO_ANSWER', explains: true },
  'withdraw/retract': claim,

  vipGiftBuy: { ...post, explains: true },
  buy_draw: draw,
  user_draw: draw,

  userSigned: post,
  bonusreceive: post,
  monthlycardrewards: { ...post, lost: null, explains: true },
  'newUserTask/taskReceive': post,
  'dailyWeekTask/taskReceive': post,
  'dailyWeekTask/chestReceive': post,
  getDailyNoviceGift: claim,
  receiveReturnLoseAmount: claim,
  receiveCommission: claim,
  acceptPrize: claim,
  withdrawPrize2WalletFromPot: claim,
  acceptReward: claim,
} as const satisfies Readonly<Record<string, Move>>;
export type MoneyAction = keyof typeof moves;
