import type { Controller } from '../world';

export const bankruptcy: Controller = {
  bankruptcy: () => ({ code: 1, data: { recommend_gear_amount: 100_000 } }),
};
