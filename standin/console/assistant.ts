import { DAY } from '../clock';
import type { Controller } from '../world';

/** The figure at the edge of the screen that tells the operator's news after a login. */
export const assistant: Controller = {
  secretaryglobal({ world }) {
    const now = world.clock.now();
    const [start_time, end_time] = [now - DAY, now + DAY].map((time) => Math.floor(time / 1000));
    return { code: 200, data: { status: world.news ? 1 : 0, start_time, end_time, content: world.news } };
  },
};
