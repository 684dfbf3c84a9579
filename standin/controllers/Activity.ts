import type { Controller } from '../world';

export const Activity: Controller = {
  list: ({ world }) => ({ stime: Math.floor(world.clock.now() / 1000), activity_time_list: [] }),
  task_info: () => ({}),
};
