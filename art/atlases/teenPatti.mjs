import { finished } from '../draw/finished.mjs';
import { borrowed, jokers } from '../draw/teenPatti.mjs';

export default { drawn: true, frames: [finished('teenPatti'), jokers, borrowed] };
