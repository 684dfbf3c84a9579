// Chips, coins and dice.
import { frame } from './frame.mjs';
import { circle, group, path, picture, rect } from './svg.mjs';
import { tokens } from './tokens.mjs';

const ready = (name, source) => {
  const { width, height, body } = picture(source);
  return frame(name, [width, height], () => body);
};

export const chips = [
  ...Object.keys(tokens.chip.color).map((value) => ready(`chip/${value}`, `chips/chip${value}`)),
  ready('chip/coin', 'chips/coin'),
  ready('chip/rupee', 'chips/coin-rupee'),
];

const whiteDie = { sides: ['#FFFFFF', '#E4E9F0', '#BCC8D6'], top: '#C9184F', side: '#1B2B40' };
const goldDie = { sides: ['#FFE79A', '#F9B531', '#CE7A10'], top: '#4A1E00', side: '#4A1E00' };

/** Each face in four positions: turned a little, with other numbers on the two visible sides. */
export const dice = Object.entries({ dice_: whiteDie, dice_gold_: goldDie }).flatMap(([name, look]) =>
  [0, 1, 2, 3, 4, 5].flatMap((face) =>
    [1, 2, 3, 4].map((way) =>
      frame(`Texture/Composite/SUDDice/${name}${face}_${way}`, [72, 76], () => drawDie(face + 1, way, look)),
    ),
  ),
);

const pips = {
  1: [[50, 50]],
  2: [
    [27, 27],
    [73, 73],
  ],
  3: [
    [25, 25],
    [50, 50],
    [75, 75],
  ],
  4: [
    [28, 28],
    [72, 28],
    [28, 72],
    [72, 72],
  ],
  5: [
    [26, 26],
    [74, 26],
    [50, 50],
    [26, 74],
    [74, 74],
  ],
  6: [
    [28, 22],
    [28, 50],
    [28, 78],
    [72, 22],
    [72, 50],
    [72, 78],
  ],
};

/** The numbers on the two visible sides, by the position of the die. Opposite faces add up to seven. */
function sidesOf(top, way) {
  const around = [1, 2, 3, 4, 5, 6].filter((number) => number !== top && number !== 7 - top);
  const [a, b] = around;
  const order = [a, b, 7 - a, 7 - b];
  return [order[way - 1], order[way % 4]];
}

function drawDie(top, way, { sides, top: topPips, side: sidePips }) {
  const [left, right] = sidesOf(top, way);
  const face = (matrix, fill, number, colour) =>
    `<g transform="matrix(${matrix})">${[
      rect([1.2, 1.2, 97.6, 97.6], 13, { fill }),
      ...pips[number].map(([x, y]) => circle(x, y, number === 1 ? 15 : 9.5, { fill: colour })),
    ].join('')}</g>`;
  const [k, h] = [0.00866, 0.005];
  return group(
    { x: 36, y: 38, scale: 34, turn: [-8, 4, -3, 9][way - 1] },
    path('M0 -.94L.82 -.47V.47L0 .94L-.82 .47V-.47Z', {
      fill: sides[2],
      stroke: sides[2],
      strokeWidth: 0.1,
      strokeLinejoin: 'round',
    }),
    face([k, h, -k, h, 0, -1], sides[0], top, topPips),
    face([k, h, 0, 0.01, -0.866, -0.5], sides[1], left, sidePips),
    face([k, -h, 0, 0.01, 0, 0], sides[2], right, sidePips),
    path('M-.78 -.46L0 -.02L.78 -.46M0 -.02V.9', {
      fill: 'none',
      stroke: '#FFFFFF',
      strokeWidth: 0.035,
      opacity: 0.8,
      strokeLinecap: 'round',
    }),
  );
}
