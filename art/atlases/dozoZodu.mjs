import { finished } from '../draw/finished.mjs';
import { frame } from '../draw/frame.mjs';
import { drawTile } from '../draw/tiles.mjs';
import { gem } from '../draw/tokens.mjs';

/** The arch in which the cards lie. */
const arch = frame('dozoZodu/arch', [220, 280], (box) => drawTile(box, 70, 70, gem.amethyst), { margin: 12 });

export default { bundle: 'DozoZodu', drawn: true, frames: [arch, finished('dozoZodu')] };
