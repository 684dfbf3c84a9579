import { finished } from '../draw/finished.mjs';

/** What the ends of several games have in common. */
export default { frames: [finished('win')] };
