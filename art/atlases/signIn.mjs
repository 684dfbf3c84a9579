import { finished } from '../draw/finished.mjs';
import { frame } from '../draw/frame.mjs';
import { drawGarland } from '../draw/scenery.mjs';

const garland = frame('signIn/garland', [208, 42], (box) => drawGarland(box, 29, 7), { margin: 7 });

export default { drawn: true, frames: [garland, finished('signIn')] };
