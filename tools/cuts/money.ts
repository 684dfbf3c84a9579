import { scenes } from '#engine';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { walletData } from '#src/Game/client/model/wallet';
import type { MoneyAction } from '#src/Game/client/model/wallet/moves';
import { tap } from '#src/headless/testing';
import { screensMenu } from '#src/screens/menu';
import { ScreensMenu } from '#src/screens/ScreensMenu';
import { balanceOf } from '../../standin/players';
import type { Trouble } from '../../standin/troubles';
import { find, look } from '../eyes';
import type { Hands } from './driver';

/** A button that moves money. */
export interface Purchase {
  /** By its name in the developer menu. */
  readonly screen: string;
  /** What is pressed there first. */
  readonly choice?: string;
  readonly button: string;
  readonly request: MoneyAction | `BonusDraw.${MoneyAction}`;
}

export const money: Readonly<Record<string, Purchase>> = {
  deposit: { screen: 'shop', choice: '₹1000', button: 'ADD CASH', request: 'payV2' },
  withdraw: { screen: 'withdraw', choice: '₹500', button: 'WithdrawButton', request: 'withdlg' },
  'take a withdrawal back': {
    screen: 'bill',
    choice: 'ui/round-gold',
    button: 'Cancel',
    request: 'withdraw/retract',
  },
  'buy a VIP pack': { screen: 'vip-store', button: '₹64', request: 'vipGiftBuy' },
  'buy spins': { screen: 'wheel-buy', button: 'ui/button-teal-tall', request: 'BonusDraw.buy_draw' },
  'spin the wheel': { screen: 'wheel', button: 'SPIN', request: 'BonusDraw.user_draw' },
  'sign in': { screen: 'sign-in', button: 'Collect', request: 'userSigned' },
  'collect a coupon': { screen: 'coupons', button: 'Collect', request: 'monthlycardrewards' },
  'collect all coupons': { screen: 'coupons', button: 'Collect all', request: 'monthlycardrewards' },
  'collect ended coupons': { screen: 'coupons-ended', button: 'Collect', request: 'monthlycardrewards' },
  'claim cash back': { screen: 'cash-back-due', button: 'Claim', request: 'receiveReturnLoseAmount' },
  "claim a new player's task": { screen: 'tasks', button: 'Claim', request: 'newUserTask/taskReceive' },
  'claim a daily task': { screen: 'tasks-daily', button: 'Claim', request: 'dailyWeekTask/taskReceive' },
  'claim a commission': { screen: 'refer', button: 'Claim', request: 'receiveCommission' },
  'claim the bonus': { screen: 'lobby', button: 'BonusButton', request: 'bonusreceive' },
  "claim a contest's reward": {
    screen: 'contest',
    choice: 'Yesterday',
    button: 'Claim',
    request: 'acceptReward',
  },
  'claim an instalment': { screen: 'new-player-gift-bought', button: 'Claim', request: 'getDailyNoviceGift' },
  'claim a VIP prize': { screen: 'vip', button: 'Claim', request: 'acceptPrize' },
  'empty the VIP pot': { screen: 'vip', button: 'Collect', request: 'withdrawPrize2WalletFromPot' },
};

/** What happens to the answer. `slow`: all answers take a moment, and the taps fall between them. */
export const ANSWERS = ['slow', 'late', 'lost', 'empty', 'error', 'cut', 'refused'] as const satisfies (
  | Trouble['kind']
  | 'slow'
)[];
export type Answer = (typeof ANSWERS)[number];

const LATE = 4000;
/** How long a slow line takes, in milliseconds; and between two taps on it, in seconds. */
const MOMENT = 300;
const APART = 0.15;
const TAPS = 4;
/** How long the player is watched, in seconds: a request is given up after 30, and a wheel turns for 8. */
const patience: Readonly<Record<Answer, number>> = {
  slow: 14,
  late: 14,
  lost: 32,
  empty: 4,
  error: 4,
  cut: 4,
  refused: 4,
};
const STEP = 0.5;
const LONGEST_WAY = 15;

/**
 * Taps the button several times, with trouble for the answer. Returns what went wrong: the request has to go
 * out once, the balance has to be right, and the player has to be told.
 */
export async function tryAnswer(hands: Hands, purchase: Purchase, kind: Answer): Promise<string[]> {
  const { screen, choice, button, request } = purchase;
  await open(hands, screen);
  if (choice) {
    await see(hands, choice);
    await hands.press(choice);
  }
  await see(hands, button);
  // what the button needs may still be on its way
  await hands.pass(4);
  let sent = 0;
  hands.onRequest = (name) => {
    if (name === request) sent++;
  };
  const isSlow = kind === 'slow';
  hands.service.troubles.order(
    isSlow ? { request: '*', kind: 'late', delay: MOMENT } : { request, kind, delay: LATE, times: 1 },
  );
  const before = look(scenes.stage, []);
  const at = find(scenes.stage, button);
  for (let taps = 0; taps < TAPS && at; taps++) {
    tap(at);
    if (isSlow) await hands.pass(APART);
  }

  const news = new Set<string>();
  for (let passed = 0; passed < patience[kind]; passed += STEP) {
    await hands.pass(STEP);
    for (const line of look(scenes.stage, ['Waiting'])) if (!before.includes(line)) news.add(line);
  }
  const { player } = hands;
  const [cash, bonus] = [balanceOf(player, MoneyType.CASH), player.wallet.get(MoneyType.BONUS) ?? 0];
  const faults = {
    [`went out ${sent} times`]: sent !== 1,
    [`shows ${walletData.total} in place of ${cash / 1000}`]: Math.abs(walletData.total - cash / 1000) > 0.01,
    [`shows a bonus of ${walletData.bonus} in place of ${bonus / 1000}`]: walletData.bonus !== bonus / 1000,
    'tells the player nothing': news.size === 0,
  };
  return Object.entries(faults).flatMap(([fault, isSo]) => (isSo ? [fault] : []));
}

/** Waits until it is there: some screens open by way of another. */
async function see(hands: Hands, what: string): Promise<void> {
  for (let passed = 0; passed < LONGEST_WAY && !find(scenes.stage, what); passed += STEP)
    await hands.pass(STEP);
}

async function open(hands: Hands, screen: string): Promise<void> {
  scenes.run('Screens', screensMenu);
  await hands.until(() => scenes.current.name === 'Screens');
  const menu = scenes.current.getBelow(ScreensMenu);
  menu?.onMode(null, 'cash');
  menu?.onScreen(null, screen);
}
