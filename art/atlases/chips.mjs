import { chips } from '../draw/pieces.mjs';

// in an atlas apart from the cards, because the lobby already shows chips
export default { scale: 2, small: true, frames: [chips] };
