import { packing, startPieces } from '../draw/ui.mjs';

// every start waits for it
export default { ...packing, frames: startPieces };
