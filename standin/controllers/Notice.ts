import type { Controller } from '../world';

export const Notice: Controller = {
  list: () => ({ data: [] }),
};
