import { finished } from '../draw/finished.mjs';
import { cardRows } from '../draw/monthCards.mjs';

export default { frames: [cardRows, finished('monthCards')] };
