import { finished } from '../draw/finished.mjs';

export default { bundle: 'TpwarGame', drawn: true, frames: [finished('pattiWar')] };
