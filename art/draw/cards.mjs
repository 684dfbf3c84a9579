// Playing cards: paper, backs, marks that the client tints, courts in their arch, and the bars under melds.
import { frame } from './frame.mjs';
import { arch } from './outlines.mjs';
import { clipped, group, inset, moved, path, picture, rect, text } from './svg.mjs';
import { color, gold, gradient, ink, tokens } from './tokens.mjs';

const { card, groupBar, glow, shadow } = tokens;
const size = [card.w, card.h];
const white = '#FFFFFF';
const ranks = ['A', 'K', 'Q', 'J', '10', '9', '8', '7', '6', '5', '4', '3', '2'];

export const cards = [
  frame('card/face', size, (box) => [lying(box), paper(box)], { margin: 6 }),
  frame('card/back', size, (box) => [lying(box), picture('cards/back').body], { margin: 6 }),
  frame('card/veil', size, (box) => rect(box, 12, { fill: white })),
  frame('card/lit', size, (box) => outlines(box), { margin: 12, slice: 24 }),
  ...ranks.map((rank) => frame(`card/rank-${rank}`, [46, 44], () => drawRank(rank))),
  ...['D', 'C', 'H', 'S'].map((suit) => frame(`card/suit-${suit}`, [96, 96], () => drawSuit(suit))),
  ...['K', 'Q', 'J'].map((court) =>
    frame(`card/court-${court}`, [card.court.w, card.court.h], () => drawCourt(court), { margin: 4 }),
  ),
  frame('card/joker', [124, 160], () => group({ x: -13 }, picture('cards/joker').body)),
  frame('card/joker-name', [24, 136], () => drawJokerName()),
  frame('card/wild', [36, 36], () => picture('cards/wild').body),
];

export const melds = [
  ...Object.entries(groupBar.fill).map(([kind, look]) =>
    frame(`card/group-${kind}`, [40, groupBar.h], (box) => drawGroupBar(box, look), {
      margin: 4,
      slice: [16, 17, 16, 17],
    }),
  ),
  frame('card/slot', [102, 137], (box) => [
    rect(box, 12, { fill: '#04302C', opacity: 0.6 }),
    rect(inset(box, 1), 11, {
      ...slotLine,
      stroke: '#9DE3C8',
      strokeWidth: 1.8,
      opacity: 0.5,
      strokeDasharray: '8 6',
    }),
  ]),
  frame(
    'card/slot-lit',
    [102, 137],
    (box) => [
      rect(inset(box, -7), 17, { fill: color.gold[300], opacity: 0.16 }),
      rect(inset(box, -3.5), 14, { fill: color.gold[300], opacity: 0.24 }),
      rect(box, 12, { fill: '#04302C' }),
      rect(box, 12, { ...slotLine, stroke: [gold[0], gold[2], gold[3]], strokeWidth: 3 }),
    ],
    { margin: 8 },
  ),
];
const slotLine = { fill: 'none' };

/** The thin shadow that sets the cards of a fan apart. */
export const lying = ([, , w, h]) => [
  rect([-3, 1, w + 6, h + 5], 14, { fill: shadow.color, opacity: 0.16 }),
  rect([-1.5, 1, w + 3, h + 3.5], 13, { fill: shadow.color, opacity: 0.26 }),
];

export const paper = (box) => [
  rect(box, 12, { fill: '#C9B998' }),
  rect(inset(box, 0.8), 11.4, { fill: gradient.paper }),
  rect(inset(box, 1.5), 10.8, { fill: 'none', stroke: white, strokeWidth: 1.4, opacity: 0.8 }),
];

const outlines = (box) =>
  glow.lit.map(([grown, opacity]) => rect(inset(box, -grown), 12 + grown, { fill: glow.color, opacity }));

/** Ranks stand on the middle of their box; the two digits of 10 are drawn narrow to fit the same width. */
function drawRank(rank) {
  const look = { size: card.rank.size, fill: white };
  if (rank !== '10') return text(23, 22, rank, look);
  return group(
    { x: 19, y: 22, scale: 0.8, scaleY: 1 },
    text(0, 0, '1', { ...look, textAnchor: 'end' }),
    text(-2, 0, '0', { ...look, textAnchor: 'start' }),
  );
}

const drawSuit = (suit) => group({ x: 48, y: 48 }, path(tokens.shape.suit[suit], { fill: white }));

function drawCourt(court) {
  const { w, h } = card.court;
  const window = arch([0, 0, w, h], 44, 9);
  const air = { K: ['#FFE7A6', '#F0A93A'], Q: ['#C9F5EA', '#35B7A6'], J: ['#CFE6FB', '#4F97D6'] }[court];
  const figure = picture(`cards/court-${court}`);
  const place = { x: w / 2 - 95 * 0.61 - (court === 'J' ? 3 : 0), y: 80 - 120 * 0.61, scale: 0.61 };
  return [
    path(window, { fill: air }),
    clipped(path(window, {}), group(place, figure.body)),
    path(window, { fill: 'none', stroke: [color.gold[300], color.gold[500]], strokeWidth: 2.4 }),
  ];
}

const drawJokerName = () =>
  [...'JOKER'].map((letter, index) => text(12, 16 + index * 26, letter, { size: 27, fill: white }));

function drawGroupBar(box, { top, bottom, edge }) {
  const [, , w, h] = box;
  const light = [
    [0, edge, 0.9],
    [1, edge, 0.15],
  ];
  return [
    rect(moved(inset(box, -1), 0, 3), 12, { fill: ink, opacity: 0.5 }),
    rect(box, 12, { fill: bottom }),
    rect([0, 0, w, h - 3], 12, { fill: [top, bottom] }),
    rect([1, 1, w - 2, h - 5], 11, { fill: 'none', stroke: light, strokeWidth: 1.6 }),
  ];
}
