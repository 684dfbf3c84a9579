import { finished } from '../draw/finished.mjs';

export default { bundle: 'DozoZodu', frames: [finished('dozoZodu')] };
