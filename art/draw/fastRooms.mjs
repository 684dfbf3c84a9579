// Pictures that stretch in the windows of the fast rooms: grounds of the areas, and beads of past rounds.
import { frame } from './frame.mjs';
import { inset, moved, rect } from './svg.mjs';
import { goldRim, ink, tokens } from './tokens.mjs';

const { betArea, glow } = tokens;
const tones = ['red', 'orange', 'black', 'blue', 'teal', 'violet', 'green'];
const RADIUS = 15;
const corner = 18;
const small = [2 * corner + 24, 2 * corner + 24];

export const fastShapes = [
  tones.map((tone) =>
    frame(`fast/area-${tone}`, small, (box) => drawArea(box, betArea.fill[tone]), {
      margin: 6,
      slice: corner,
    }),
  ),
  tones.map((tone) =>
    frame(`fast/bead-${tone}`, [36, 34], (box) => drawBead(box, betArea.fill[tone]), { slice: 14 }),
  ),
  frame('fast/area-lit', small, drawLight, { margin: 12, slice: corner }),
];

function drawArea(box, fill) {
  const layer = (by, look) => rect(inset(box, by), RADIUS - by, look);
  return [
    rect(moved(box, 0, 3), RADIUS, { fill: ink, opacity: 0.45 }),
    layer(0, { fill: goldRim }),
    layer(2.6, { fill: ink }),
    layer(3.9, { fill: fill[0] }),
    layer(5.2, { fill }),
  ];
}

function drawBead(box, [light, , dark]) {
  const line = [
    [0, '#FFFFFF', 0.65],
    [1, '#FFFFFF', 0.25],
  ];
  return [
    rect(box, 9, { fill: [light, dark] }),
    rect(inset(box, 0.8), 8.2, { fill: 'none', stroke: line, strokeWidth: 1.6 }),
  ];
}

function drawLight(box) {
  const outline = ([by, opacity]) =>
    rect(inset(box, -by), RADIUS + by, { fill: 'none', stroke: glow.color, strokeWidth: 4, opacity });
  return glow.lit.map(outline);
}
