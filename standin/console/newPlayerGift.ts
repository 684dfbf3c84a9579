import type { Controller } from '../world';

export const newPlayerGift: Controller = {
  noviceGift: () => ({ code: 200, data: { status: 'close' } }),
};
