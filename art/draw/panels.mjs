// Panels, their title plaque, wells and rows.
import { frame, pressed } from './frame.mjs';
import { notched, plaque } from './outlines.mjs';
import { circle, group, inset, moved, path, rect } from './svg.mjs';
import { color, goldRim, gradient, ink, tokens } from './tokens.mjs';

const { panel, shadow, radius, title } = tokens;
const corner = panel.slice;
const small = [corner * 2 + 16, corner * 2 + 64];
const usualHeight = panel.size.form[1];

export const panels = [
  frame('ui/panel', small, (box) => [softShadow(box, radius.panel), face(box, radius.panel), inlay(box)], {
    margin: 40,
    slice: corner,
  }),
  plainPanel('ui/panel-plain'),
  frame('ui/title', [180, title.h], drawTitle, { margin: 12, slice: [72, 30, 72, 30] }),
  frame('ui/well', [40, 40], (box) => well(box, 16, 0.55), { slice: 18 }),
  frame('ui/rim', [56, 56], (box) => rimOnly(box, 20), { slice: 24 }),
];

/** `depth` is the `spread`, `dy` and `alpha` of the shadow, which is lighter by day. */
export function plainPanel(name, depth) {
  return frame(name, small, (box) => [softShadow(box, 22, depth), face(box, 22)], {
    margin: 40,
    slice: corner,
  });
}

const rowLooks = {
  'ui/row-0': gradient.row[0],
  'ui/row-1': gradient.row[1],
  'ui/row-poor': gradient.rowPoor,
};
export const rows = [
  ...Object.entries(rowLooks).map(([name, colours]) => row(name, (box) => plainRow(box, colours))),
  row('ui/row-picked', (box) => [
    rect(box, 18, { fill: goldRim }),
    rect(inset(box, 3), 15, { fill: gradient.rowPicked }),
    rect([5, 5, box[2] - 10, 28], 12, { fill: fade('#FFFFFF', 0.16) }),
  ]),
  score('ui/score', [color.night[900], color.night[900]], ['#133B5B', '#0D2C47']),
  score('ui/score-own', goldRim, ['#1C7FA0', '#0F4D6E']),
];

export function face(box, r, body = gradient.panel) {
  const [, , , h] = box;
  const tall = (stops) => pressed(stops, usualHeight, h, corner, corner);
  const light = [
    [0, '#BFE8FF', 0.5],
    [0.25, '#BFE8FF', 0.1],
    [1, '#BFE8FF', 0.04],
  ];
  return [
    rect(box, r, { fill: tall(goldRim) }),
    rect(inset(box, panel.rim), r - panel.rim, { fill: panel.lineColor }),
    rect(inset(box, panel.rim + panel.line), r - 5, { fill: tall(body) }),
    rect(inset(box, 6.2), r - 6.2, { fill: 'none', stroke: tall(light), strokeWidth: 2 }),
  ];
}

function inlay(box) {
  const [x, y, w, h] = inset(box, panel.inlayInset + 2.5);
  const corners = [x, x + w].flatMap((cx) => [y, y + h].map((cy) => [cx, cy]));
  return [
    inlayLine(box),
    ...corners.map(([cx, cy]) => circle(cx, cy, panel.dot, { fill: color.gold[300], opacity: 0.8 })),
  ];
}

export const inlayLine = (box) =>
  path(notched(inset(box, panel.inlayInset), panel.inlayNotch), {
    fill: 'none',
    stroke: color.gold[300],
    strokeWidth: panel.inlayStroke,
    opacity: panel.inlayAlpha,
  });

/** A blurred shadow, made of stacked shapes that together fade out evenly. */
export function softShadow(box, r, { spread, dy, alpha } = shadow.panel) {
  const steps = Math.round(spread * 0.8);
  const opacity = 1 - (1 - alpha) ** (1 / steps);
  return Array.from({ length: steps }, (_, index) => {
    const grown = (spread * (steps - index)) / steps;
    return rect(moved(inset(box, -grown), 0, dy), r + grown, { fill: shadow.color, opacity });
  });
}

function drawTitle(box) {
  const [, , w, h] = box;
  const layer = (dx, dy) => plaque([dx / 2, dy / 2, w - dx, h - dy]);
  return [
    path(plaque([-3, 4, w + 6, h + 4]), { fill: ink, opacity: 0.4 }),
    path(layer(0, 0), { fill: goldRim }),
    path(layer(11, 8), { fill: '#3A0716' }),
    path(layer(15, 10.5), { fill: gradient.ruby }),
    rect([h * 0.62, 7, w - h * 1.24, 2], 1, { fill: '#FFFFFF', opacity: 0.35 }),
    bud(h * 0.66, h / 2, 1),
    bud(w - h * 0.66, h / 2, -1),
  ];
}

const bud = (x, y, direction) =>
  group(
    { x, y, scale: direction, scaleY: 1 },
    path('M0 -8C3 -3 7 -1 12 0C7 1 3 3 0 8C-3 3 -7 1 -12 0C-7 -1 -3 -3 0 -8Z', {
      fill: [color.gold[100], color.gold[400]],
    }),
    circle(18, 0, 2.2, { fill: color.gold[300] }),
    circle(24, 0, 1.5, { fill: color.gold[300] }),
  );

export function well(box, r, alpha) {
  const edge = [
    [0, '#000000', 0.5],
    [0.4, '#4FA0CC', 0.14],
    [1, '#8FD0F5', 0.3],
  ];
  return [
    rect(box, r, { fill: color.well, opacity: alpha }),
    rect(inset(box, 0.8), r - 0.8, { fill: 'none', stroke: edge, strokeWidth: 1.6 }),
  ];
}

const rimOnly = (box, r) => rect(inset(box, 2), r - 2, { fill: 'none', stroke: goldRim, strokeWidth: 4 });

function row(name, draw) {
  const box = [60, tokens.row.h];
  const dark = (area) => rect(moved(area, 0, 4), 18, { fill: ink, opacity: 0.35 });
  return frame(name, box, (area) => [dark(area), draw(area)], { margin: 12, slice: [24, 36, 24, 36] });
}

const plainRow = (box, colours) => [
  rect(box, 18, { fill: colours }),
  rect(inset(box, 1), 17, {
    fill: 'none',
    stroke: [
      [0, '#9CD8F5', 0.5],
      [1, '#9CD8F5', 0.08],
    ],
    strokeWidth: 1.6,
  }),
];

function score(name, rim, body) {
  const draw = (box) => [rect(box, 16, { fill: rim }), rect(inset(box, 2.5), 13.5, { fill: body })];
  return frame(name, [48, tokens.row.scoreH], draw, { slice: [20, 44, 20, 44] });
}

export const fade = (colour, alpha) => [
  [0, colour, alpha],
  [1, colour, 0],
];
