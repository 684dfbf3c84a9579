// Tables seen from above: a dark room, a wooden rim, a gold line and felt.
import { frame } from './frame.mjs';
import { tableTop } from './outlines.mjs';
import { circle, group, path, radial, rect, times } from './svg.mjs';
import { gold, gradient, ink, tokens } from './tokens.mjs';

const [wide, high] = [1680, 720];
const { felt, wood } = gradient;

export const cardTable = frame('background/table-green', [wide, high], () => [
  drawTable({ cy: 404, rx: 566, ry: 330, power: 2.6, colours: felt.green }),
  group({ x: wide / 2, y: 262, scale: 1.5, opacity: 0.13 }, flower()),
]);

export const bettingTable = frame('background/table-blue', [wide, high], () =>
  drawTable({ cy: 470, rx: 640, ry: 420, power: 3.2, colours: felt.blue }),
);

function drawTable({ cy, rx, ry, power, colours }) {
  const layer = (by, look, dy = 0) => path(tableTop(wide / 2, cy + dy, rx - by, ry - by, power), look);
  const drawn = (stroke, strokeWidth, opacity) => ({ fill: 'none', stroke, strokeWidth, opacity });
  const room = [
    [0, '#0E3A5C'],
    [0.6, '#08233D'],
    [1, ink],
  ];
  const polish = [
    [0, '#FFD9A6', 0.9],
    [0.25, '#FFD9A6', 0.12],
    [1, '#FFD9A6', 0],
  ];
  return [
    rect([0, 0, wide, high], 0, { fill: radial(room, 0.5, 0.35, 0.75) }),
    times(16, (index) => layer((index - 16) * 2.4, { fill: tokens.shadow.color, opacity: 0.05 }, 14)),
    layer(0, { fill: '#1B0905' }, 5),
    layer(0, { fill: wood }),
    layer(2, drawn(polish, 2.6)),
    layer(13, drawn('#2A120B', 1.6, 0.7)),
    layer(15, drawn('#D99A66', 1, 0.35)),
    layer(26, { fill: [gold[1], gold[3], gold[4]] }),
    layer(30, { fill: '#03231F' }),
    layer(31, { fill: radial(colours, ...felt.centre, felt.radius) }),
    times(16, (index) => layer(32 + index * 0.9, drawn('#02201C', 2 + index * 1.9, 0.045))),
    layer(60, drawn('#BFF3DA', 1.6, 0.22)),
  ];
}

/** The flower of the card back, woven into the felt. */
function flower() {
  const petal = 'M0 -30C10 -42 13 -58 0 -78C-13 -58 -10 -42 0 -30Z';
  const drop = 'M0 -22C10 -13 15 -4 15 5C15 15 8 21 0 21C-8 21 -15 15 -15 5C-15 -4 -10 -13 0 -22Z';
  return [
    times(16, (index) =>
      group(
        { turn: index * 22.5 },
        path(petal, { fill: index % 2 ? '#0A4F43' : '#BFF3DA', opacity: index % 2 ? 1 : 0.8 }),
      ),
    ),
    circle(0, 0, 28, { fill: 'none', stroke: '#BFF3DA', strokeWidth: 2.4 }),
    path(drop, { fill: '#BFF3DA' }),
  ];
}
