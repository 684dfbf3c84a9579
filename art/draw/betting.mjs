// Pictures of betting tables: the grounds of areas and of the player's plate, lights, the strip of results.
import { frame } from './frame.mjs';
import { fade } from './panels.mjs';
import { circle, group, inset, moved, path, picture, radial, rect, times } from './svg.mjs';
import { color, gold, goldRim, ink } from './tokens.mjs';

/** A finished picture whose corners keep their size. */
function sliced(name, source, margin, slice) {
  const { width, height, body } = picture(`bettingGrounds/${source}`);
  const size = [width - 2 * margin, height - 2 * margin];
  return frame(name, size, () => group({ x: -margin, y: -margin }, body), { margin, slice });
}

const area = (colour) =>
  sliced(`Texture/Composite/Odds/composite_odds_bg_${colour}`, `area-${colour}`, 8, 44);
const areas = ['blue1', 'blue3', 'green2', 'green3', 'green4', 'red1', 'red3'].map(area);

/** Colours of the player's plate, by the number that a game gives to `footBar()`. */
const plates = { 0: 'blue', 2: 'violet', 3: 'teal', 4: 'ruby' };
const ownPlates = Object.entries(plates).map(([number, colour]) =>
  sliced(`Texture/Composite/BG/composite_ui_head_self_bg${number}`, `self-${colour}`, 4, 24),
);

const lit = [
  [4.5, 0.9],
  [7, 0.26],
  [10, 0.16],
];
/** The light round the chosen chip, which covers its middle. */
const chipLight = [
  [0.5, gold[1], 1],
  [0.62, gold[1], 0.8],
  [0.74, gold[1], 0.34],
  [0.88, gold[1], 0.09],
  [1, gold[1], 0],
];
const cells = {
  blue: ['#2C74BC', '#0B2C5A', '#B5DCFF'],
  green: ['#1F9A6C', '#0A4A3D', '#A9F0CF'],
  red: ['#C9184F', '#6E0B30', '#FFB3C6'],
};

export const bettingShapes = [
  areas,
  ownPlates,
  frame('betting/area-lit', [100, 100], drawLight, { margin: 14, slice: 40 }),
  frame('betting/pill', [54, 50], (box) => rect(box, 25, { fill: '#071A2C', opacity: 0.92 }), {
    slice: [26, 24, 26, 24],
  }),
  frame('betting/coin', [25, 25], drawCoin, { margin: 1 }),
  frame('betting/chip-light', [128, 128], () => circle(64, 64, 64, { fill: radial(chipLight) })),
  frame('betting/strip', [60, 30], drawStrip, { slice: [20, 14, 20, 14] }),
  Object.entries(cells).map(([name, colours]) =>
    frame(`betting/cell-${name}`, [40, 22], (box) => drawCell(box, colours), { slice: [12, 10, 12, 10] }),
  ),
  frame('betting/cell-new', [40, 22], (box) => rect(inset(box, -1), 12, newest), {
    margin: 3,
    slice: [12, 10, 12, 10],
  }),
];

/** A wide button in the colours of a side. It has no pressed look: the client shows presses by itself. */
export const sideButton = (name, [light, dark]) =>
  frame(name, [250, 78], (box) => drawSide(box, light, dark), { margin: 4 });

function drawSide(box, light, dark) {
  const [, , width, height] = box;
  return [
    rect(moved(box, 0, 3), 18, { fill: ink, opacity: 0.5 }),
    rect(box, 18, { fill: goldRim }),
    rect(inset(box, 3.5), 15, { fill: ink, opacity: 0.9 }),
    rect(inset(box, 5), 13.5, { fill: [light, dark] }),
    rect([8, 8, width - 16, height * 0.36], 11, { fill: fade('#FFFFFF', 0.24) }),
  ];
}

/** A coin with a flower, lit evenly because it may lie on the table at any angle. */
function drawCoin() {
  const petal = 'M0 -1C2.2 -3.5 2.2 -6.3 0 -8C-2.2 -6.3 -2.2 -3.5 0 -1Z';
  const ring = (r, fill) => circle(12.5, 12.5, r, { fill });
  return [
    circle(12.5, 12.5, 13.4, { fill: ink, opacity: 0.35 }),
    ring(12.5, '#6A3406'),
    ring(11.6, '#FFE08A'),
    ring(10, '#C9750F'),
    ring(
      9.3,
      radial([
        [0, '#FFD468'],
        [1, '#F3A022'],
      ]),
    ),
    group(
      { x: 12.5, y: 12.5 },
      times(8, (index) => group({ turn: index * 45 }, path(petal, { fill: color.teal[500] }))),
      circle(0, 0, 2, { fill: gold[0] }),
    ),
  ];
}

const newest = { fill: 'none', stroke: gold[1], strokeWidth: 2.4 };

function drawLight(box) {
  return times(lit.length, (index) => {
    const [grown, opacity] = lit[index];
    const look = { fill: 'none', stroke: gold[1], strokeWidth: 4.5, opacity };
    return rect(inset(box, 2.2 - grown), 22 + grown, look);
  });
}

function drawStrip(box) {
  return [
    rect(box, 15, { fill: ink, opacity: 0.72 }),
    rect(inset(box, 0.7), 14.3, { fill: 'none', stroke: gold[2], strokeWidth: 1.4, opacity: 0.6 }),
  ];
}

function drawCell(box, [light, dark, line]) {
  return [
    rect(box, 11, { fill: [light, dark] }),
    rect(inset(box, 0.7), 10.3, { fill: 'none', stroke: line, strokeWidth: 1.4, opacity: 0.75 }),
  ];
}
