import { finished } from '../draw/finished.mjs';

/** What players throw at each other. */
export default { drawn: true, small: true, frames: [finished('thrown')] };
