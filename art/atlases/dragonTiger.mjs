import { finished } from '../draw/finished.mjs';

export default { bundle: 'DTGame', frames: [finished('dragonTiger')] };
