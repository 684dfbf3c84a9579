import { finished } from '../draw/finished.mjs';

export default { frames: [finished('ludo')] };
