import type { Controller } from '../world';

/** The figure that leads new players around has nothing to say. */
export const assistant: Controller = {
  secretaryglobal: () => ({ code: 200, data: { status: 0 } }),
};
