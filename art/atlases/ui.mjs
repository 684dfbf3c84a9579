import { otherPieces, packing } from '../draw/ui.mjs';

export default { ...packing, frames: otherPieces };
