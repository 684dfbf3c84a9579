import type { Controller } from '../world';

export const Hb: Controller = {
  hb: () => 0,
};
