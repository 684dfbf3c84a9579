import type { Controller } from '../world';

export const Notice: Controller = {
  list: ({ world: { notices } }) => ({ data: Object.keys(notices).length ? notices : [] }),
};
