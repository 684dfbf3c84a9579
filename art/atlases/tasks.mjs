import { finished } from '../draw/finished.mjs';

const alcove = { margin: 14 };

export default { bundle: 'SevenDaysTask', frames: [finished('tasks', { alcove, 'alcove-day': alcove })] };
