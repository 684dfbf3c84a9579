import { finished } from '../draw/finished.mjs';

export default { bundle: 'SevenDaysTask', frames: [finished('tasks')] };
