import { headFrames, heads } from '../draw/seats.mjs';

export default { frames: [heads, headFrames] };
