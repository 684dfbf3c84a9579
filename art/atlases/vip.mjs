import { finished } from '../draw/finished.mjs';
import { vipGrounds } from '../draw/offers.mjs';

export default { frames: [vipGrounds, finished('vip')] };
