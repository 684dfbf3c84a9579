import type { Controller } from '../world';
import { assistant } from './assistant';
import { bankruptcy } from './bankruptcy';
import { cashBack } from './cashBack';
import { contest } from './contest';
import { deposits } from './deposits';
import { identity } from './identity';
import { monthCards } from './monthCards';
import { newPlayerGift } from './newPlayerGift';
import { packages } from './packages';
import { records } from './records';
import { redDots } from './redDots';
import { refer } from './refer';
import { signIn } from './signIn';
import { tasks } from './tasks';
import { vip } from './vip';
import { withdrawals } from './withdrawals';

/** Actions of the wallet and console service. */
export const consoleActions: Controller = {
  ...assistant,
  ...bankruptcy,
  ...cashBack,
  ...contest,
  ...deposits,
  ...identity,
  ...monthCards,
  ...newPlayerGift,
  ...packages,
  ...records,
  ...redDots,
  ...refer,
  ...signIn,
  ...tasks,
  ...vip,
  ...withdrawals,
};
