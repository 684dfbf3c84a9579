import { headFrames, heads } from '../draw/seats.mjs';

export default { small: true, frames: [heads, headFrames] };
