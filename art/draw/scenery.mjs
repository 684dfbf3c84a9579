// The palace terrace at night, as wide as the widest phones show it, and what hangs in its air.
import { frame } from './frame.mjs';
import { arch } from './outlines.mjs';
import { random } from './random.mjs';
import { circle, ellipse, group, path, picture, radial, rect, short, times } from './svg.mjs';
import { color, gradient, ink } from './tokens.mjs';

const wide = 1680;
const high = 720;
const middle = wide / 2;

/** Only the night air and the rail: the login screen puts its own moon and peacock in front. */
export const loginNight = frame('background/login', [wide, high], () => [night(4), haze(0.34), rail(610)]);

/** The city by night, dimmed so that the games stand out in front of it. */
export const lobbyNight = frame('background/lobby', [wide, high], () => [
  night(9),
  palace(middle + 370, 600, 1.05, far),
  palace(middle - 550, 600, 0.9, far),
  haze(0.34),
  palace(middle - 80, 640, 1.35, near),
  palace(middle + 750, 640, 1.1, near),
  palace(middle - 910, 640, 1.1, near),
  rail(612),
  rect([0, 0, wide, high], 0, { fill: dimming }),
]);

const SIGN = 46;
const sign = (name, source) => {
  const { width, body } = picture(source);
  return frame(name, [SIGN, SIGN], () => group({ scale: SIGN / width }, body));
};

export const loginPictures = [
  sign('login/shield', 'props/shield'),
  sign('login/scales', 'login/scales'),
  frame('login/moon', [304, 304], drawMoon),
  frame('login/peacock', [660, 420], () => picture('brand/peacock').body),
  frame('login/garland', [340, 68], drawGarland),
  frame('login/logo', [620, 170], () => picture('brand/logo').body),
];

const far = { walls: ['#1C6C98', '#1A7F9A'], opacity: 0.85, light: 0.2 };
const near = { walls: ['#0E3D66', '#0C3556'], opacity: 1, light: 0.5 };
const dimming = [
  [0, '#04122A', 0.34],
  [0.5, '#04122A', 0.27],
  [1, '#04122A', 0.34],
];

function night(seed) {
  const clouds = [
    [320, 150, 1.3, 0.14],
    [900, 90, 1.6, 0.12],
    [1280, 200, 1.2, 0.12],
    [720, 260, 1, 0.1],
    [1560, 120, 1.3, 0.12],
  ];
  return [
    rect([0, 0, wide, high], 0, { fill: gradient.sky }),
    stars(seed, 200),
    clouds.map(([x, y, scale, opacity]) => group({ x, y, scale, opacity }, path(cloud, { fill: '#CFEFFF' }))),
  ];
}

const cloud =
  'M-90 10C-96 -6 -70 -14 -58 -8C-54 -28 -18 -32 -6 -16C8 -30 40 -24 42 -8C60 -16 92 -6 88 10C60 14 -60 14 -90 10Z';

function stars(seed, count) {
  const next = random(seed);
  return times(count, () => {
    const [x, y, size] = [next() * wide, next() ** 1.4 * 430, next()];
    const opacity = 0.8 * (0.25 + 0.75 * next()) * (1 - (y / 430) * 0.7);
    return circle(x, y, 0.6 + size * 1.1, { fill: size > 0.8 ? '#FFF3C8' : '#DCEBFF', opacity });
  });
}

const haze = (alpha) =>
  rect([0, 330, wide, 300], 0, {
    fill: [
      [0, '#2AA6AE', 0],
      [1, '#2AA6AE', alpha],
    ],
  });

/** One flat silhouette: a hall with a great dome, two side domes and four pavilions. */
function palace(x, y, scale, { walls, opacity, light }) {
  const outline = [
    block(-330, -96, 660, 200),
    dome(0, -176, 170, 120) + block(-92, -180, 184, 90) + block(-104, -186, 208, 12),
    dome(-235, -140, 86, 70) + block(-282, -144, 94, 60),
    dome(235, -140, 86, 70) + block(188, -144, 94, 60),
    pavilion(-140, -96, 60, 92) + pavilion(140, -96, 60, 92),
    pavilion(-318, -96, 44, 66) + pavilion(318, -96, 44, 66),
    block(-340, -102, 680, 10),
  ];
  return group(
    { x, y, scale, opacity },
    path(outline.join(''), { fill: walls }),
    group({ opacity: light }, windows()),
  );
}

/** Lit windows in three rows; some rooms are darker than others. */
function windows() {
  const lit = (x, y, w, h, opacity) =>
    path(arch([x - w / 2, y, w, h], w * 0.6, 1), { fill: ['#FFE7A0', '#F79B2A'], opacity });
  const hall = [-60, -30, 0, 30, 60].map((x, index) => lit(x, -166, 16, 36, index % 2 ? 0.75 : 0.95));
  const wings = [-255, -235, -215, 215, 235, 255].map((x, index) =>
    lit(x, -130, 11, 26, index % 3 === 1 ? 0.95 : 0.65),
  );
  const ground = times(17, (index) =>
    lit(index * 38 - 304, -78, 18, 40, [0.9, 0.5, 0.75, 0.35][(index * 7) % 4]),
  );
  return [hall, wings, ground];
}

const block = (x, y, w, h) => `M${short(x)} ${short(y)}h${short(w)}v${short(h)}h${short(-w)}Z`;

function dome(x, y, w, h) {
  const at = (dx, dy) => `${short(x + dx * w)} ${short(y - dy * h)}`;
  const shell = `M${at(-0.5, 0)}C${at(-0.62, 0.42)} ${at(-0.22, 0.62)} ${at(0, 1)}C${at(0.22, 0.62)} ${at(0.62, 0.42)} ${at(0.5, 0)}Z`;
  const ball = `M${short(x - 3.4)} ${short(y - h * 1.08)}a3.4 3.4 0 1 1 6.8 0a3.4 3.4 0 1 1 -6.8 0Z`;
  return shell + block(x - 1.5, y - h * 1.22, 3, h * 0.32) + ball;
}

function pavilion(x, y, w, h) {
  const post = w * 0.12;
  const posts = [-0.5, -0.17, 0.17, 0.5].map((at) =>
    block(x + at * w - post / 2, y - h * 0.52, post, h * 0.52),
  );
  return [
    dome(x, y - h * 0.56, w * 0.92, h * 0.46),
    block(x - w * 0.6, y - h * 0.58, w * 1.2, h * 0.07),
    ...posts,
    block(x - w * 0.58, y - h * 0.08, w * 1.16, h * 0.08),
  ].join('');
}

/** The terrace's rail: posts and pierced panels. */
function rail(y) {
  const opening = (index) =>
    path(arch([index * 32 + 5, y + 14, 22, 50], 14, 2), { fill: '#0E5572', opacity: 0.55 });
  return [
    rect([0, y, wide, high - y], 0, { fill: ['#0C2F4E', '#061A2E'] }),
    rect([0, y - 7, wide, 13], 0, { fill: [color.night[500], color.night[700]] }),
    rect([0, y - 7, wide, 2], 0, { fill: '#9CD8F5', opacity: 0.6 }),
    times(Math.ceil(wide / 32), opening),
    rect([0, y + 70, wide, 7], 0, { fill: color.night[600] }),
  ];
}

function drawMoon() {
  const light = [
    [0, '#FFFDF2'],
    [0.7, '#FBEFC8'],
    [1, '#E9CF95'],
  ];
  const sea = { fill: '#E2C88F', opacity: 0.32 };
  return [
    circle(152, 152, 151, { fill: radial(light, 0.42, 0.38, 0.7) }),
    ellipse(109, 137, 30, 24, sea),
    ellipse(190, 198, 40, 30, sea),
    ellipse(182, 91, 18, 15, sea),
  ];
}

/** A swag of marigolds; the client hangs one beside the other. */
export function drawGarland([, , w], depth = 46, r = 8) {
  const flowers = Math.round(w / (r * 1.55));
  const colours = [
    ['#FF8A2A', '#D2470F'],
    ['#FFB52E', '#E8760E'],
    ['#FF8A2A', '#D2470F'],
    ['#FFF3C8', '#F2D68A'],
  ];
  return times(flowers + 1, (index) => {
    const along = index / flowers;
    const [x, y] = [w * along, r + 1 + depth * 4 * along * (1 - along)];
    return [
      circle(x, y + 1.5, r, { fill: ink, opacity: 0.25 }),
      circle(x, y, r, { fill: colours[index % 4] }),
      circle(x - r * 0.15, y - r * 0.2, r * 0.42, { fill: '#FFFFFF', opacity: 0.28 }),
    ].join('');
  });
}
