import { finished } from '../draw/finished.mjs';
import { frame } from '../draw/frame.mjs';
import { drawGarland } from '../draw/scenery.mjs';
import { circle, radial } from '../draw/svg.mjs';
import { gold } from '../draw/tokens.mjs';

const row = { margin: 2, slice: 20 };
const card = { margin: 10 };

const halo = [
  [0, gold[2], 0.6],
  [0.8, gold[2], 0.5],
  [0.89, gold[2], 0.2],
  [1, gold[2], 0],
];

export default {
  drawn: true,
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
    // the light round the ring, shown far larger than it is drawn
    frame('season/halo', [128, 128], () => circle(64, 64, 64, { fill: radial(halo) })),
    frame('season/garland', [220, 48], (box) => drawGarland(box, 30), { margin: 9 }),
  ],
};
