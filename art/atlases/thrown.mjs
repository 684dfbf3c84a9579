import { finished } from '../draw/finished.mjs';

/** What players throw at each other. */
export default { drawn: true, frames: [finished('thrown')] };
