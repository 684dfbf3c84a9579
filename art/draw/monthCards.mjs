// The rows of the month cards, each in the colour of its ticket.
import { frame } from './frame.mjs';
import { fade } from './panels.mjs';
import { inset, moved, rect } from './svg.mjs';
import { goldRim, ink } from './tokens.mjs';

const tones = [
  ['#128A84', '#0A5A66', '#063D50'],
  ['#B01A50', '#7A0F3C', '#4A0A2C'],
  ['#A8620E', '#74390A', '#46200A'],
];

export const cardRows = tones.map((fill, index) =>
  frame(
    `monthCards/row${index + 1}`,
    [64, 146],
    (box) => [
      rect(moved(box, 0, 4), 22, { fill: ink, opacity: 0.4 }),
      rect(box, 22, { fill: goldRim }),
      rect(inset(box, 2.5), 19.5, { fill }),
      rect([6, 5, box[2] - 12, 46], 16, { fill: fade('#FFFFFF', 0.14) }),
    ],
    { margin: 8, slice: [26, 60, 26, 60] },
  ),
);
