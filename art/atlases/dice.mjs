import { dice } from '../draw/pieces.mjs';

export default { frames: [dice] };
