import { finished } from '../draw/finished.mjs';

/** Hands of three cards by name, and the blades of two that meet. */
export default { drawn: true, frames: [finished('hands')] };
