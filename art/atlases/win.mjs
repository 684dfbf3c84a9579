import { finished } from '../draw/finished.mjs';

/** Pictures that several games show when they end. */
export default { drawn: true, frames: [finished('win')] };
