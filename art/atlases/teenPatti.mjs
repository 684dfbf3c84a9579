import { finished } from '../draw/finished.mjs';
import { borrowed, jokers } from '../draw/teenPatti.mjs';

export default { drawn: true, small: true, frames: [finished('teenPatti'), jokers, borrowed] };
