import type { Controller } from '../world';

/** Friends brought along. */
export const refer: Controller = {
  getRules: () => ({ code: 1, data: {} }),
};
