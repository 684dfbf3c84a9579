// What surrounds a player's head: frames, the turn's ring, plates and discs.
import { frame } from './frame.mjs';
import { circle, ellipse, group, inset, moved, path, picture, radial, rect, text, times } from './svg.mjs';
import { color, gold, ink, tokens } from './tokens.mjs';

const { seat } = tokens;

/** The ring of a player's turn. The waiting indicator uses it too, from the first screen on. */
export const waitingRing = frame('seat/ring', [96, 96], () => ring('#FFFFFF', seat.ringStroke));

export const seats = [
  frame(
    'seat/back',
    [84, 84],
    () => [circle(42, 47, 44, { fill: ink, opacity: 0.35 }), circle(42, 42, 42, { fill: color.night[900] })],
    { margin: 8 },
  ),
  frame('seat/empty', [84, 84], drawEmpty, { margin: 2 }),
  frame('seat/ring-back', [96, 96], () => ring(ink, 9)),
  frame('seat/plate', [40, seat.plate[1]], (box) => plate(box, '#6FB3D6', 0.6), { margin: 3, slice: 15 }),
  frame('seat/plate-turn', [40, seat.plate[1]], (box) => plate(box, '#FFE24A', 1), { margin: 3, slice: 15 }),
  frame('seat/time', [34, 34], () => [
    circle(17, 17, 17, { fill: ink }),
    circle(17, 17, seat.time, { fill: ['#FFE58C', '#F39A1B'] }),
  ]),
  frame('seat/dealer', [27, 27], () => [
    circle(13.5, 13.5, 13.5, { fill: ink }),
    circle(13.5, 13.5, seat.dealer, { fill: ['#FFFFFF', '#D7E2EA'] }),
    text(13.5, 14, 'D', { size: 18, fill: color.ruby[600] }),
  ]),
];

export const heads = Array.from({ length: 12 }, (_, index) =>
  frame(`Texture/Head/head_portrait${index + 1}`, [140, 140], () =>
    group({ x: -2, y: -2 }, picture(`heads/head${index + 1}`).body),
  ),
);

/** The frames of the 15 VIP levels, drawn round a head 80 wide; 0 is the plain line of everybody else. */
export const headFrames = [
  frame('seat/frame-0', [87, 87], () => plainLine(43.5)),
  ...Array.from({ length: 15 }, (_, index) => {
    const level = index + 1;
    const [w, h] = level < 9 ? [87, 87] : level < 14 ? [92, 101] : [101, 97];
    return frame(`prefab/ui/NewVip/res/AvatarFrame/${level}`, [w, h], () =>
      group({ x: w / 2, y: h / 2 }, drawLevel(level)),
    );
  }),
];

function drawLevel(level) {
  const tier = Math.ceil(level / 3);
  const studs = [0, 8, 12][(level - 1) % 3];
  const studColour = { 3: color.ruby[400], 5: gold[1] }[tier] ?? '#FFFFFF';
  return [
    level > 13 ? laurel() : '',
    circle(0, 0, 39.8, { fill: 'none', stroke: tokens.frame.colors[tier], strokeWidth: tokens.frame.ring }),
    circle(0, 0, 36.8, { fill: 'none', stroke: '#2A1206', strokeWidth: 1.2, opacity: 0.7 }),
    circle(0, 0, 42.9, { fill: 'none', stroke: '#FFFFFF', strokeWidth: 0.9, opacity: 0.5 }),
    times(studs, (index) => {
      const angle = (index * 2 * Math.PI) / studs;
      return circle(39.8 * Math.sin(angle), -39.8 * Math.cos(angle), 1.8, { fill: studColour });
    }),
    tier < 3 ? '' : crest(level),
    level > 9 ? jewel(0, level > 13 ? 43 : 45, 4.2, color.teal[400]) : '',
  ];
}

const petal = 'M0 0C-7 -8 -7 -18 0 -27C7 -18 7 -8 0 0Z';
const petalGold = [gold[0], gold[2], gold[4]];

function crest(level) {
  if (level < 9) return jewel(0, -39.5, 4, color.ruby[400]);
  const leaves = [-56, 56, -29, 29].map((turn) => group({ turn }, path(petal, { fill: petalGold })));
  const heart =
    level === 9
      ? [
          path('M0 0C-8 -8 -8 -20 0 -30C8 -20 8 -8 0 0Z', { fill: petalGold }),
          jewel(0, -10, 5, color.ruby[400]),
        ]
      : group({ x: -12.6, y: -32, scale: 0.35 }, picture('brand/eye').body);
  return group({ y: level > 13 ? -33 : -34.5, scale: level > 13 ? 0.5 : 0.53 }, leaves, heart);
}

const leaf = 'M0 0C-6 -4 -8 -12 -3 -20C4 -15 6 -7 0 0Z';
function laurel() {
  const side = (direction) =>
    [104, 122, 140, 158].map((degrees) => {
      const angle = (degrees * Math.PI) / 180;
      const place = { x: 42 * Math.sin(angle), y: -42 * Math.cos(angle), turn: degrees - 62, scale: 0.56 };
      return group({ scale: direction, scaleY: 1 }, group(place, path(leaf, { fill: petalGold })));
    });
  return [side(1), side(-1)];
}

const jewel = (x, y, r, colour) => [
  circle(x, y, r + 1.2, { fill: [gold[1], gold[4]] }),
  circle(x, y, r, {
    fill: radial(
      [
        [0, '#FFFFFF', 0.9],
        [0.35, colour],
        [1, colour],
      ],
      0.4,
      0.35,
      0.75,
    ),
  }),
  ellipse(x - r * 0.3, y - r * 0.35, r * 0.28, r * 0.2, { fill: '#FFFFFF', opacity: 0.8 }),
];

const plainLine = (middle) =>
  circle(middle, middle, 41.5, { fill: 'none', stroke: tokens.frame.colors[0], strokeWidth: 3.4 });

const ring = (stroke, strokeWidth) => circle(48, 48, seat.ring, { fill: 'none', stroke, strokeWidth });

const plate = (box, stroke, opacity) => [
  rect(moved(box, 0, 2), 13, { fill: ink, opacity: 0.4 }),
  rect(box, 13, { fill: ['#14405F', '#08213A'] }),
  rect(inset(box, 1), 12, { fill: 'none', stroke, strokeWidth: 1.6, opacity }),
];

function drawEmpty() {
  const pale = '#8FD9C4';
  return [
    circle(42, 42, 42, { fill: '#04181E', opacity: 0.5 }),
    circle(42, 42, 41, { fill: 'none', stroke: pale, strokeWidth: 2, strokeDasharray: '7 6', opacity: 0.7 }),
    circle(42, 33.3, 7.5, { fill: pale }),
    path('M27.800 55C27.800 45 34.500 42.500 42 42.500C49.500 42.500 56.200 45 56.200 55Z', { fill: pale }),
  ];
}
