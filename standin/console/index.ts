import type { Controller } from '../world';
import { deposits } from './deposits';
import { offers } from './offers';

/** Actions of the wallet and console service. */
export const consoleActions: Controller = { ...deposits, ...offers };
