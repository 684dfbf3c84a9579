// Grounds for the wallet's screens: cells to choose from, plates for amounts, the leaves of the date picker.
import { frame } from './frame.mjs';
import { fade } from './panels.mjs';
import { circle, ellipse, group, inset, line, moved, picture, rect, text } from './svg.mjs';
import { color, gem, goldRim, gradient, ink, tokens } from './tokens.mjs';

const { radius, glow } = tokens;
/** Heights of the shop's rows. A cell only stretches sideways, so that its colours run from top to bottom. */
const GEAR = 228;
const WAY = 56;
const OFFER = 178;

export const shopCells = [
  ...Object.entries({ gear: GEAR, way: WAY, card: OFFER }).map(([name, height]) =>
    cell(`shop/${name}`, height, (box) => plain(box, gradient.row[0])),
  ),
  cell('shop/gear-on', GEAR, chosen),
  cell('shop/way-on', WAY, chosen),
  cell('shop/offer', OFFER, (box) => plain(box, gradient.ruby, gem.ruby[0])),
  frame('shop/dashes', [292, 2], () =>
    line(0, 1, 292, 1, { stroke: '#3F7FA8', strokeWidth: 2, strokeDasharray: '7 6' }),
  ),
];

export const withdrawPlates = [
  plate('withdraw/gear', ['#F6E7C6', '#DDBD82'], '#8A6A33'),
  plate('withdraw/gear-on', gradient.ruby, color.gold[500]),
  frame('withdraw/balance', [48, 118], (box) => plain(box, ['#0E7F77', color.teal[700]], color.teal[300]), {
    margin: 6,
    slice: sides(118, radius.row),
  }),
];

/** How photos of an identity card should look. */
export const sampleCards = [
  sampleCard('withdraw/card-front', [
    rect([18, 44, 66, 80], 8, { fill: '#B9CBD6' }),
    circle(51, 74, 15, { fill: '#6F8A99' }),
    ellipse(51, 114, 25, 18, { fill: '#6F8A99' }),
    words([104, 50], [120, 88, 104]),
  ]),
  sampleCard('withdraw/card-back', [
    words([22, 50], [126, 140, 96, 118]),
    rect([186, 44, 72, 72], 6, { fill: '#2C3E4A' }),
    ...[0, 1, 2, 3, 4].flatMap((x) =>
      [0, 1, 2, 3, 4]
        .filter((y) => (x * 3 + y * 5 + x * y) % 4 < 2)
        .map((y) => rect([192 + x * 12.5, 50 + y * 12.5, 10, 10], 1, { fill: '#F4EFE2' })),
    ),
  ]),
];

export const orderSigns = [
  orderSign('records/deposit', gem.turquoise, 'download'),
  orderSign('records/withdrawal', gem.amethyst, 'upload'),
];

/** The row of a transaction: its ground, which the client colours, and its edge. */
export const recordRows = [
  frame('records/row', [56, 58], (box) => rect(box, radius.row, { fill: ['#FFFFFF', '#A8BEC8'] }), {
    slice: sides(58, radius.row),
  }),
  frame('records/row-edge', [56, 58], (box) => rim(box), { slice: sides(58, radius.row) }),
];

export const calendarLeaves = [
  frame('records/month', [64, 120], drawMonth, { slice: 28 }),
  frame('records/day', [52, 46], (box) => rect(box, 12, { fill: color.well, opacity: 0.55 })),
  frame('records/day-on', [52, 46], drawToday, { margin: 3 }),
];

/** A slice with which only the middle stretches, and only sideways. */
function sides(height, r) {
  return [r + 4, height / 2 - 1, r + 4, height / 2 - 1];
}

function cell(name, height, draw) {
  return frame(name, [56, height], draw, { margin: 12, slice: sides(height, radius.row) });
}

function plain(box, fill, edge) {
  return [
    rect(moved(box, 0, 4), radius.row, { fill: ink, opacity: 0.35 }),
    rect(box, radius.row, { fill }),
    rim(box, edge),
  ];
}

function rim(box, edge = '#9CD8F5') {
  const stroke = [
    [0, edge, 0.6],
    [1, edge, 0.16],
  ];
  return rect(inset(box, 1), radius.row - 1, { fill: 'none', stroke, strokeWidth: 1.6 });
}

function chosen(box) {
  const [faint, soft] = glow.lit;
  return [
    ...[faint, soft].map(([by, opacity]) =>
      rect(inset(box, -by), radius.row + by, { fill: glow.color, opacity }),
    ),
    rect(box, radius.row, { fill: goldRim }),
    rect(inset(box, 3), radius.row - 3, { fill: gradient.rowPicked }),
  ];
}

function plate(name, fill, lip) {
  const draw = (box) => [
    rect(moved(box, 0, 5), 16, { fill: ink, opacity: 0.35 }),
    rect(moved(box, 0, 2.5), 16, { fill: lip }),
    rect(box, 16, { fill }),
    rect([4, 3, box[2] - 8, 20], 12, { fill: fade('#FFFFFF', 0.35) }),
  ];
  return frame(name, [48, 58], draw, { margin: 6, slice: [20, 28, 20, 28] });
}

function sampleCard(name, parts) {
  const draw = (box) => [
    rect(moved(box, 0, 4), 14, { fill: ink, opacity: 0.4 }),
    rect(box, 14, { fill: ['#FFFDF6', '#E9E0CB'] }),
    rect([14, 16, 252, 12], 6, { fill: [color.teal[500], color.teal[700]] }),
    ...parts,
    text(140, 148, '1234 5678 9012', { size: 24, fill: '#2C3E4A' }),
  ];
  return frame(name, [280, 176], draw, { margin: 6 });
}

/** Bars of these lengths, which stand for lines of text. */
function words([x, y], lengths) {
  return lengths.map((length, line) => rect([x, y + line * 20, length, 9], 4, { fill: '#9DB0BC' })).join('');
}

function orderSign(name, jewel, glyph) {
  const disc = [
    circle(30, 33, 29, { fill: ink, opacity: 0.4 }),
    circle(30, 30, 30, { fill: goldRim }),
    circle(30, 30, 27, { fill: jewel.slice(0, 2) }),
    ellipse(30, 18, 19, 10, { fill: fade('#FFFFFF', 0.3) }),
  ];
  const arrow = group({ x: 13, y: 13, scale: 34 / 48 }, picture(`glyphs/${glyph}`).body);
  return frame(name, [60, 60], () => [...disc, arrow], { margin: 4 });
}

function drawMonth(box) {
  return [rect(box, 20, { fill: goldRim }), rect(inset(box, 3), 17, { fill: gradient.ruby })];
}

function drawToday(box) {
  return [
    rect(moved(box, 0, 3), 12, { fill: tokens.button.kinds.gold.lip }),
    rect(box, 12, { fill: tokens.button.kinds.gold.face }),
    rect([4, 3, 44, 16], 9, { fill: fade('#FFFFFF', 0.5) }),
  ];
}
