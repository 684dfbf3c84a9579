// Pills, badges, bars and the white shapes that the client tints.
import { frame } from './frame.mjs';
import { seal, sparkle } from './outlines.mjs';
import { fade } from './panels.mjs';
import { across, circle, group, inset, moved, path, picture, radial, rect } from './svg.mjs';
import { color, gold, goldRim, gradient, ink, tokens } from './tokens.mjs';

const { badge, tips, screen } = tokens;

export const marks = [
  frame('ui/badge', [badge.h + 4, badge.h], drawBadge, { margin: 4, slice: [14, 0, 14, 0] }),
  frame('ui/dot', [16, 16], drawDot, { margin: 2 }),
  frame('ui/tips', [68, tips.h], drawTips, { margin: 6, slice: [29, 27, 29, 27] }),
  frame('ui/purse', [60, 50], drawPurse, { slice: [26, 24, 26, 24] }),
  frame('ui/pill', [36, 30], (box) => rect(box, 15, { fill: '#04302C', opacity: 0.72 }), {
    slice: [17, 14, 17, 14],
  }),
  frame('ui/clock', [36, 24], drawClock, { slice: [13, 11, 13, 11] }),
  ...tag('ui/tag-gold', ['#FFE58C', '#F39A1B']),
  ...tag('ui/tag-teal', ['#12827E', '#0A6167']),
  ...tag('ui/tag-red', ['#E82E62', '#B80F45']),
  frame('ui/ribbon', [48, 26], drawRibbon, { margin: 4, slice: [14, 0, 8, 0] }),
  frame('ui/pointer', [16, 28], () => path('M0 0L15 14L0 28Z', { fill: '#C4760F' })),
  frame('ui/eye', [72, 104], () => picture('brand/eye').body),
  frame('ui/arc', [128, 128], drawArc),
  frame('ui/top-bar', [32, screen.topBar], drawTopBar),
  frame('ui/bottom-bar', [32, screen.bottomBar], drawBottomBar),
];

const white = '#FFFFFF';
export const whites = [
  frame('white/dot', [8, 8], (box) => rect(box, 0, { fill: white })),
  frame('white/circle', [64, 64], () => circle(32, 32, 32, { fill: white })),
  frame('white/round', [32, 32], (box) => rect(box, 12, { fill: white }), { slice: 14 }),
  frame('white/line', [32, 32], drawLine, { slice: 14 }),
  frame('white/pill', [40, 36], (box) => rect(box, 18, { fill: white }), { slice: [19, 17, 19, 17] }),
  frame('white/shade', [8, 64], (box) => rect(box, 0, { fill: fade(white, 1) })),
  frame('white/glow', [128, 128], drawGlow),
  frame('white/sparkle', [24, 24], () => path(sparkle(12, 12, 12), { fill: white })),
];

function drawBadge(box) {
  return [
    rect([-1, 1, box[2] + 2, badge.h + 2], 14, { fill: ink, opacity: 0.35 }),
    rect(inset(box, -badge.ring), 15, { fill: '#FFFFFF' }),
    rect(box, 13, { fill: badge.fill }),
  ];
}

/** The badge without a number. It is small, or its number would seem to be missing. */
function drawDot() {
  return [
    circle(8, 9, 9, { fill: ink, opacity: 0.35 }),
    circle(8, 8, 8, { fill: white }),
    circle(8, 8, 6, { fill: badge.fill }),
  ];
}

function drawTips(box) {
  const body = [
    [0, color.well, 0.94],
    [1, '#0B2C46', 0.96],
  ];
  return [
    rect(moved(box, 0, 5), 28, { fill: ink, opacity: 0.35 }),
    rect(box, 28, { fill: body }),
    rect(inset(box, 1), 27, { fill: 'none', stroke: [gold[1], gold[4]], strokeWidth: 1.8 }),
  ];
}

function drawPurse(box) {
  return [rect(box, 25, { fill: goldRim }), rect(inset(box, 2.4), 22.6, { fill: [color.well, '#0B2C46'] })];
}

function drawClock(box) {
  return [
    rect(box, 12, { fill: ink, opacity: 0.94 }),
    rect(inset(box, 0.7), 11.3, { fill: 'none', stroke: gold[2], strokeWidth: 1.4 }),
  ];
}

function tag(name, fill) {
  const draw = (box) => [
    rect([-1, 1.5, box[2] + 2, 24], 11, { fill: ink, opacity: 0.45 }),
    rect(box, 11, { fill }),
  ];
  return [frame(name, [32, 23], draw, { margin: 3, slice: [12, 10, 12, 10] })];
}

function drawRibbon([, , w, h]) {
  const shape = `M0 0H${w}V${h}H0L9 ${h / 2}Z`;
  return [
    group({ y: 3 }, path(shape, { fill: ink, opacity: 0.35 })),
    path(shape, { fill: ['#E82E62', '#B80F45'] }),
  ];
}

/** The seal on which the login screen says what a new player gets. */
export const loginSeal = frame('login/seal', [140, 140], drawSeal, { margin: 6 });

function drawSeal() {
  return [
    path(seal(70, 76, 70, 61, 16), { fill: ink, opacity: 0.4 }),
    path(seal(70, 70, 70, 61, 16), { fill: [gold[0], gold[2], gold[4]] }),
    circle(70, 70, 56, { fill: [color.ruby[400], color.ruby[600]] }),
    circle(70, 70, 52, { fill: 'none', stroke: gold[1], strokeWidth: 1.4, strokeDasharray: '3 4' }),
  ];
}

/** The waiting arc: it turns round the eye, so its tail fades out against the turn. */
function drawArc() {
  const look = { fill: 'none', strokeWidth: 7, strokeLinecap: 'round' };
  const tail = [
    [0, gold[2], 0],
    [1, gold[2], 1],
  ];
  return [
    path('M64 6A58 58 0 0 1 64 122', { ...look, stroke: [gold[0], gold[2]] }),
    path('M64 122A58 58 0 0 1 6 64', { ...look, stroke: across(tail) }),
  ];
}

function drawTopBar([, , w, h]) {
  const body = [
    [0, ink, 0.94],
    [1, '#0A2740', 0.9],
  ];
  return [rect([0, 0, w, h], 0, { fill: body }), goldLine(w, h - 2.5)];
}

function drawBottomBar([, , w, h]) {
  return [rect([0, 0, w, h], 0, { fill: gradient.bar }), goldLine(w, 0)];
}

const goldLine = (w, y) => rect([0, y, w, 2.5], 0, { fill: gold[2], opacity: 0.75 });

function drawLine(box) {
  return rect(inset(box, 0.9), 11.1, { fill: 'none', stroke: white, strokeWidth: 1.8 });
}

function drawGlow() {
  const light = [
    [0, white, 1],
    [0.25, white, 0.62],
    [0.5, white, 0.28],
    [0.75, white, 0.08],
    [1, white, 0],
  ];
  return circle(64, 64, 64, { fill: radial(light) });
}
