// Buttons in five kinds. Two heights are drawn: the tall one serves from 58 up, the low one below.
import { frame } from './frame.mjs';
import { fade } from './panels.mjs';
import { circle, ellipse, inset, moved, rect } from './svg.mjs';
import { goldRim, gradient, ink, tokens } from './tokens.mjs';

const { button, roundButton, tab } = tokens;
const kinds = Object.entries(button.kinds);
const states = (kind) => (kind === 'off' ? [''] : ['', '-down']);

export const buttons = kinds.flatMap(([kind, look]) =>
  states(kind).flatMap((state) => [
    frame(`ui/button-${kind}-tall${state}`, [56, 76], (box) => bar(box, kind, look, state), {
      margin: 14,
      slice: [24, 22, 24, 28],
    }),
    frame(`ui/button-${kind}${state}`, [48, 54], (box) => bar(box, kind, look, state), {
      margin: 14,
      slice: [20, 19, 20, 23],
    }),
    frame(`ui/round-${kind}${state}`, [56, 56], () => disc(look, state), { margin: 8 }),
  ]),
);

export const tabs = [
  frame('ui/tab-on', [40, tab.h], tabOn, { margin: 6, slice: [17, 19, 17, 19] }),
  frame('ui/tab', [40, tab.h], tabOff, { margin: 6, slice: [17, 19, 17, 19] }),
];

function bar(box, kind, look, state) {
  const [, , w, h] = box;
  const lip = Math.round(h * button.lip);
  const r = Math.min(h * button.radius, button.radiusMax);
  const down = state !== '';
  const face = moved(box, 0, down ? lip - 1 : 0);
  const sheen = [4, face[1] + 4, w - 8, h * button.sheen.h];
  return [
    !down && rect([-2, lip + 3, w + 4, h + 2], r + 2, { fill: ink, opacity: 0.22 }),
    rect([-1, lip + 1.5, w + 2, h], r + 1, { fill: ink, opacity: 0.45 }),
    rect(moved(box, 0, lip), r, { fill: look.lip }),
    rect(face, r, { fill: look.face }),
    rect(inset(face, 1.2), r - 1.2, { fill: 'none', stroke: edge(look, 0.5), strokeWidth: button.rimStroke }),
    rect(sheen, r - 4, { fill: fade('#FFFFFF', button.sheen.alpha[kind] ?? button.sheen.alpha.other) }),
    down && rect(face, r, { fill: look.lip, opacity: button.pressedShade }),
  ].filter(Boolean);
}

function disc(look, state) {
  const { lip } = roundButton;
  const r = 28;
  const cy = state ? r + lip - 1 : r;
  return [
    circle(r, r + 5, r + 1.5, { fill: ink, opacity: 0.4 }),
    circle(r, r + lip, r, { fill: look.lip }),
    circle(r, cy, r, { fill: look.face }),
    circle(r, cy, r - 1.2, { fill: 'none', stroke: edge(look, 0.6), strokeWidth: button.rimStroke }),
    ellipse(r, cy - r * 0.42, r * 0.72, r * 0.4, { fill: fade('#FFFFFF', 0.24) }),
    state && circle(r, cy, r, { fill: look.lip, opacity: button.pressedShade }),
  ].filter(Boolean);
}

const edge = ({ rim }, middle) => [
  [0, rim, 0.95],
  [middle, rim, 0.25],
  [1, rim, 0.12],
];

function tabOn(box) {
  const [, , w, h] = box;
  return [
    rect([-1, 3, w + 2, h + 1], 15, { fill: ink, opacity: 0.45 }),
    rect(box, 14, { fill: goldRim }),
    rect(inset(box, 2.5), 11.5, { fill: gradient.ruby }),
    rect([5, 4.5, w - 10, h * 0.36], 9, { fill: fade('#FFFFFF', 0.24) }),
  ];
}

function tabOff(box) {
  return [
    rect(box, 14, { fill: tab.offFill[0], opacity: tab.offFill[1] }),
    rect(inset(box, 1), 13, { fill: 'none', stroke: tab.offStroke, strokeWidth: 1.6, opacity: 0.6 }),
  ];
}
