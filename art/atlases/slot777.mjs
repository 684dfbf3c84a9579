import { finished } from '../draw/finished.mjs';

export default { bundle: 'ThreeSlot', frames: [finished('slot777')] };
