import { dice } from '../draw/pieces.mjs';

// thrown, they are shown at more than twice their size
export default { scale: 3, drawn: true, small: true, frames: [dice] };
