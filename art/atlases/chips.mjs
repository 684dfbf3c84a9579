import { chips } from '../draw/pieces.mjs';

// apart from the cards: the lobby shows them first
export default { scale: 2, small: true, frames: [chips] };
