import { finished } from '../draw/finished.mjs';

/** What the ends of several games have in common. */
export default { drawn: true, frames: [finished('win')] };
