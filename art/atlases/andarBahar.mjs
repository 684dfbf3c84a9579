import { finished } from '../draw/finished.mjs';

export default { bundle: 'AndarBahar', drawn: true, frames: [finished('andarBahar')] };
