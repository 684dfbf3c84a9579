import { finished } from '../draw/finished.mjs';
import { offerGrounds } from '../draw/offers.mjs';

export default { drawn: true, frames: [offerGrounds, finished('offers')] };
