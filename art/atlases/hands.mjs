import { finished } from '../draw/finished.mjs';

/** Hands of three cards by name, and the blades and the shield of a duel. */
export default { drawn: true, frames: [finished('hands')] };
