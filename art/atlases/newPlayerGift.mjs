import { finished } from '../draw/finished.mjs';

export default { drawn: true, frames: [finished('newPlayerGift')] };
