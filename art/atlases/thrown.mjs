import { finished } from '../draw/finished.mjs';

/** What players throw at each other. */
export default { frames: [finished('thrown')] };
