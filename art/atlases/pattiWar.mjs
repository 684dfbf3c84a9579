import { finished } from '../draw/finished.mjs';

export default { bundle: 'TpwarGame', frames: [finished('pattiWar')] };
