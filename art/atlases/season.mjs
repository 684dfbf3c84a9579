import { finished } from '../draw/finished.mjs';
import { frame } from '../draw/frame.mjs';
import { drawGarland } from '../draw/scenery.mjs';

const row = { margin: 2, slice: 20 };
const card = { margin: 10 };

export default {
  frames: [
    finished('season', {
      board: { margin: 14, slice: 30 },
      row,
      'row-claim': row,
      'prize-100': card,
      'prize-10': card,
      'prize-2': card,
      'prize-bonus': card,
    }),
    finished('prizes'),
    frame('season/garland', [220, 48], (box) => drawGarland(box, 30), { margin: 9 }),
  ],
};
