import type { Controller } from '../world';
import { deposits } from './deposits';
import { identity } from './identity';
import { offers } from './offers';
import { promotions } from './promotions';
import { records } from './records';
import { redDots } from './redDots';
import { withdrawals } from './withdrawals';

/** Actions of the wallet and console service. */
export const consoleActions: Controller = {
  ...deposits,
  ...identity,
  ...offers,
  ...promotions,
  ...records,
  ...redDots,
  ...withdrawals,
};
