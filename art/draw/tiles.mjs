// The lit arches of the games, and the pictures that stand in them.
import { finished } from './finished.mjs';
import { frame } from './frame.mjs';
import { arch } from './outlines.mjs';
import { clipped, ellipse, group, path, radial, rect, times } from './svg.mjs';
import { gem, goldRim, ink, tokens } from './tokens.mjs';

const { gameTile } = tokens;

export const tiles = Object.entries(gem).flatMap(([name, jewel]) => [
  frame(`lobby/tile-${name}`, [gameTile.w, gameTile.h], (box) => drawTile(box, gameTile.arch, 80, jewel), {
    margin: 12,
  }),
]);
const [featuredWidth, featuredHeight, featuredArch] = gameTile.featured;
export const featured = frame(
  'lobby/tile-featured',
  [featuredWidth, featuredHeight],
  (box) => drawTile(box, featuredArch, 126, gem.emerald),
  { margin: 12 },
);

const games = finished('games');
/** Pictures that also stand on the tabs of a room list, where they are small. */
const small = ['dt', 'joker', 'ludo', 'patti', 'rummy', 'slots', 'tradition'].map((name) => `games/${name}`);
export const smallPictures = games.filter(({ name }) => small.includes(name));
export const pictures = games.filter((game) => !smallPictures.includes(game));

export function drawTile(box, rise, footHeight, [light, middle, dark]) {
  const [, , w, h] = box;
  const [cx, cy] = [w / 2, h * 0.47];
  const layer = (by) => arch([by, by * 1.25, w - 2 * by, h - by * 2.25], rise - by * 0.2, 18 - by * 0.8);
  const ray = `M0 0L${-h * 0.054} ${-h * 0.6}H${h * 0.054}Z`;
  const foot = [
    [0, dark, 0],
    [0.42, dark, 0.9],
    [1, ink, 0.96],
  ];
  const halo = [
    [0, '#FFFFFF', 0.4],
    [1, '#FFFFFF', 0],
  ];
  const edge = [
    [0, '#FFFFFF', 0.65],
    [0.3, '#FFFFFF', 0.12],
    [1, '#FFFFFF', 0.05],
  ];
  return [
    path(arch([-5, 4, w + 10, h + 8], rise, 22), { fill: ink, opacity: 0.28 }),
    path(arch([-2, 4, w + 4, h + 5], rise, 20), { fill: ink, opacity: 0.5 }),
    path(layer(0), { fill: goldRim }),
    path(layer(gameTile.rim), { fill: tokens.panel.lineColor }),
    path(layer(5.5), { fill: [light, middle, dark] }),
    clipped(
      path(layer(5.5), {}),
      times(14, (index) =>
        group({ x: cx, y: cy, turn: (index * 360) / 14 }, path(ray, { fill: '#FFFFFF', opacity: 0.055 })),
      ),
      ellipse(cx, cy, w * 0.62, h * 0.4, { fill: radial(halo) }),
      rect([0, h - footHeight, w, footHeight], 0, { fill: foot }),
    ),
    path(layer(7.5), { fill: 'none', stroke: edge, strokeWidth: 2 }),
  ];
}
