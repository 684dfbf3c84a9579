import { cards, melds } from '../draw/cards.mjs';
import { seats } from '../draw/seats.mjs';

export default { scale: 2, small: true, frames: [cards, melds, seats] };
