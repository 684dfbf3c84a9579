import { finished } from '../draw/finished.mjs';

export default { bundle: 'AndarBahar', frames: [finished('andarBahar')] };
