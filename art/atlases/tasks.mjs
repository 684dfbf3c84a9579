import { finished } from '../draw/finished.mjs';

const alcove = { margin: 14 };

export default {
  bundle: 'SevenDaysTask',
  drawn: true,
  frames: [finished('tasks', { alcove, 'alcove-day': alcove })],
};
