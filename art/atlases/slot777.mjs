import { finished } from '../draw/finished.mjs';

export default { bundle: 'ThreeSlot', drawn: true, frames: [finished('slot777')] };
