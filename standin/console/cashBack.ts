import type { Controller } from '../world';

const DAY = 86_400;

/** A part of the losses comes back. */
export const cashBack: Controller = {
  getLoseReturnData: () => ({
    code: 200,
    data: {
      user_data: { status: 0, return_amount: 2_500, count_down: DAY / 2 },
      config: [
        { lose_min: 100_000, return_rate: 3 },
        { lose_min: 1_000_000, return_rate: 5 },
      ],
    },
  }),
};
