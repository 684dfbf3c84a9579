import { finished } from '../draw/finished.mjs';
import { offerGrounds } from '../draw/offers.mjs';

export default { frames: [offerGrounds, finished('offers')] };
