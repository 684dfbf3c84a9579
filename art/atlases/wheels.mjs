import { finished } from '../draw/finished.mjs';

export default { bundle: 'turnTable', frames: [finished('wheels')] };
