import { seasonStates } from '../controllers/Activity';
import { progressStates } from '../progress';
import type { Controller } from '../world';
import { assistant } from './assistant';
import { bankruptcy, rescueStates } from './bankruptcy';
import { cashBack, cashBackStates } from './cashBack';
import { contest, contestStates } from './contest';
import { deposits } from './deposits';
import { experience, experienceStates } from './experience';
import { identity, identityStates } from './identity';
import { cardStates, monthCards } from './monthCards';
import { giftStates, newPlayerGift } from './newPlayerGift';
import { packageStates, packages } from './packages';
import { records } from './records';
import { redDots } from './redDots';
import { refer, referStates } from './refer';
import { repeatedTasks } from './repeatedTasks';
import { signIn, signInStates } from './signIn';
import type { States } from './states';
import { store } from './store';
import { taskStates, tasks } from './tasks';
import { vip, vipStates } from './vip';
import { walletStates, withdrawals } from './withdrawals';

/** Actions of the wallet and console service. */
export const consoleActions: Controller = {
  ...assistant,
  ...bankruptcy,
  ...cashBack,
  ...contest,
  ...deposits,
  ...experience,
  ...identity,
  ...monthCards,
  ...newPlayerGift,
  ...packages,
  ...records,
  ...redDots,
  ...refer,
  ...repeatedTasks,
  ...signIn,
  ...store,
  ...tasks,
  ...vip,
  ...withdrawals,
};

/** The states to which the command "bring" brings an account. */
export const states: States = {
  ...cardStates,
  ...cashBackStates,
  ...contestStates,
  ...experienceStates,
  ...giftStates,
  ...identityStates,
  ...packageStates,
  ...progressStates,
  ...referStates,
  ...rescueStates,
  ...seasonStates,
  ...signInStates,
  ...taskStates,
  ...vipStates,
  ...walletStates,
};
