import { finished } from '../draw/finished.mjs';

export default { bundle: 'RBFast', frames: [finished('redBlack')] };
