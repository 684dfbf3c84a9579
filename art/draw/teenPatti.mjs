// The wild cards of Teen Patti, dressed as a jester, and what the table borrows from other pictures.

import { lying, paper } from './cards.mjs';
import { frame } from './frame.mjs';
import { circle, clipped, group, inset, path, picture, radial, rect, times } from './svg.mjs';
import { color, gem, gold, gradient, tokens } from './tokens.mjs';

const { card, shape } = tokens;
const size = [card.w, card.h];
const hair = { fill: 'none', strokeWidth: 1.6 };
const jester = picture('cards/joker');
/** Cuts the cap out of the jester, down to the lower edge of its band. */
const cap = 'M0 0H150V92H111C99 86 89 94 75 90C61 94 51 86 39 92H0Z';

export const jokers = [
  frame('teenPatti/joker-back', size, (box) => [lying(box), drawBack(box)], { margin: 6 }),
  frame('teenPatti/joker-face', size, (box) => [lying(box), paper(box), drawRim(box)], { margin: 6 }),
  frame('teenPatti/joker', [60, 64], () => group({ scale: 0.4 }, jester.body)),
  frame('teenPatti/hat', [90, 67], () => group({ x: -7.5, scale: 0.7 }, clipped(path(cap, {}), jester.body))),
];

export const borrowed = ['props/crown', 'games/tiger-head'].map((name) => {
  const { width, height, body } = picture(name);
  return frame(`teenPatti/${name.replace(/.*\//, '')}`, [width, height], () => body);
});

function drawBack(box) {
  const [, , w, h] = box;
  const inner = inset(box, 7);
  const lozenge = 'M0 -9L7 0L0 9L-7 0Z';
  return [
    rect(box, 12, { fill: gradient.paper }),
    rect(inner, 7, { fill: gem.ruby }),
    clipped(
      rect(inner, 7, {}),
      times(11 * 7, (index) => {
        const at = { x: 7 + (index % 7) * 20.7, y: 6 + Math.floor(index / 7) * 18 };
        return group(at, path(lozenge, { ...hair, stroke: color.ruby[300], opacity: 0.28 }));
      }),
    ),
    rect(inset(box, 12), 5, { ...hair, stroke: color.gold[300], opacity: 0.75 }),
    circle(w / 2, h / 2, 42, { fill: radial([gem.amethyst[0], gem.amethyst[1], gem.amethyst[2]]) }),
    circle(w / 2, h / 2, 42, { fill: 'none', stroke: [gold[0], gold[2], gold[4]], strokeWidth: 4 }),
    group({ x: w / 2 - 75 * 0.46, y: h / 2 - 82 * 0.46, scale: 0.46 }, jester.body),
    [-1, 1].map((side) =>
      group({ x: w / 2, y: h / 2 + side * 64, scale: 0.16 }, path(shape.suit.D, { fill: color.gold[300] })),
    ),
  ];
}

/** A gold border inside the paper's edge. */
const drawRim = (box) => [
  rect(inset(box, 5), 8, { fill: color.gold[200], opacity: 0.16 }),
  rect(inset(box, 5), 8, { fill: 'none', stroke: [gold[1], gold[2], gold[3]], strokeWidth: 3 }),
];
