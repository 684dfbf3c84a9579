import type { Controller } from '../world';

/** Offers at a table after a loss. None runs. */
export const packages: Controller = {
  getDoubleGiftOrderInfo: () => ({ code: 404 }),
  getLostGiftOrderInfo: () => ({ code: 404 }),
};
