// Grounds for offers, gifts and the VIP programme: panels in a jewel's colour, and rays behind pictures.
import { frame } from './frame.mjs';
import { face, fade, inlayLine, softShadow } from './panels.mjs';
import { group, inset, moved, path, rect, times } from './svg.mjs';
import { color, goldRim, ink, tokens } from './tokens.mjs';

const { panel, radius, betArea } = tokens;
const corner = panel.slice;
const small = [corner * 2 + 16, corner * 2 + 64];

const RAYS = 22;
const REACH = 300;

export const offerGrounds = [
  ...['blue', 'violet', 'teal', 'green'].map((tone) =>
    frame(
      `offers/panel-${tone}`,
      small,
      (box) => [softShadow(box, radius.panel), face(box, radius.panel, betArea.fill[tone]), inlayLine(box)],
      { margin: 40, slice: corner },
    ),
  ),
  frame('offers/rays', [2 * REACH, 2 * REACH], drawRays),
  frame('offers/sum', [84, 78], drawSum, { slice: [40, 38, 40, 38] }),
  frame('offers/cell', [60, 86], drawCell, { margin: 3, slice: [24, 22, 24, 22] }),
  frame('offers/cell-lit', [60, 86], drawLitCell, { margin: 10, slice: [24, 22, 24, 22] }),
];

/** White rays, which the client lays over a ground almost transparently. */
function drawRays() {
  const half = REACH * Math.tan(Math.PI / RAYS / 2);
  const ray = path(`M0 0L${-half} ${-REACH}H${half}Z`, { fill: '#FFFFFF' });
  return group(
    { x: REACH, y: REACH },
    times(RAYS, (index) => group({ turn: (index * 360) / RAYS }, ray)),
  );
}

/** The ground of a large amount, with a golden rim. */
function drawSum(box) {
  return [rect(box, 39, { fill: goldRim }), rect(inset(box, 2), 37, { fill: [color.well, '#071C33'] })];
}

function drawCell(box) {
  const stroke = [
    [0, '#9CD8F5', 0.75],
    [1, '#9CD8F5', 0.2],
  ];
  return [
    rect(box, 18, { fill: ['#0B2C5A', '#061A33'] }),
    rect(inset(box, 1), 17, { fill: 'none', stroke, strokeWidth: 1.8 }),
  ];
}
function drawLitCell(box) {
  const outline = ([by, opacity]) =>
    rect(inset(box, -by), 18 + by, { fill: 'none', stroke: tokens.glow.color, strokeWidth: 3, opacity });
  return [
    tokens.glow.lit.slice(0, 2).map(outline),
    rect(inset(box, -2), 20, { fill: goldRim }),
    rect(inset(box, 2), 16, { fill: ['#1AA093', '#0B6F73', '#064A54'] }),
    rect([box[0] + 4, 4, box[2] - 8, 26], 13, { fill: fade('#FFFFFF', 0.2) }),
  ];
}

/** The grounds of the VIP page. */
export const vipGrounds = [
  // fades into the panel
  frame('vip/velvet', [64, 262], (box) => rect(box, 14, { fill: velvet }), { slice: [20, 130, 20, 130] }),
  frame('vip/pot-card', [48, 102], drawPotCard, { margin: 3, slice: [22, 50, 22, 50] }),
  frame('vip/marker', [26, 13], () => path('M0 13L13 0L26 13Z', { fill: '#FFFFFF' })),
];

const velvet = [
  [0, '#6F56D0', 0.55],
  [0.5, '#5E42B4', 0.46],
  [1, '#5E42B4', 0],
];

function drawPotCard(box) {
  return [
    rect(moved(box, 0, 3), 20, { fill: ink, opacity: 0.35 }),
    rect(box, 20, { fill: ['#0F7F79', '#085A60'] }),
    rect(inset(box, 1), 19, { fill: 'none', stroke: color.teal[300], strokeWidth: 1.6, opacity: 0.7 }),
  ];
}
