import { packing, startPieces } from '../draw/ui.mjs';

// every start of the client waits for this atlas
export default { ...packing, frames: startPieces };
