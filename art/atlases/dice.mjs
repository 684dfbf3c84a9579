import { dice } from '../draw/pieces.mjs';

// thrown dice are shown at more than twice this size, so they need more pixels
export default { scale: 3, drawn: true, small: true, frames: [dice] };
