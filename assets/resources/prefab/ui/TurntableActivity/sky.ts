import { FOREVER, type Part, SkeletonPlayer, type Timelines } from '#engine';
import { ground, group, picture } from '#kit';

// The night of the festival.

export const sky = (): Part[] => [
  ground('season/ground'),
  ...fireworks.map(firework),
  ...[-755, -535, -315, 315, 535, 755].map((x) => picture('season/garland', { x, top: -8 })),
  picture('season/rangoli', { y: -324 }),
  ...lamps.map(lamp),
];

// ---- fireworks

const fireworks = [
  { path: 'gold', x: -252, y: 222, scale: 0.9, at: 0 },
  { path: 'pink', x: -288, y: 110, scale: 0.46, at: 1.7 },
  { path: 'teal', x: 256, y: 206, scale: 0.98, at: 2.6 },
  { path: 'pink', x: 292, y: 96, scale: 0.46, at: 0.9 },
  { path: 'gold', x: -660, y: 240, scale: 0.9, at: 3.3 },
  { path: 'teal', x: 670, y: 236, scale: 0.9, at: 1.3 },
] as const;
const ROUND = 4.2;

/** Opens `at` seconds into each round, and then fades within a second. */
function firework({ path, x, y, scale, at }: (typeof fireworks)[number]): Part {
  const [lit, gone] = [at + 0.5, at + 1.5];
  const burst: Timelines = {
    burst: {
      length: ROUND,
      times: FOREVER,
      tracks: {
        light: {
          scale: { 0: 0, [at]: 0, [lit]: [1, 'circOut'], [gone]: 1.06 },
          opacity: { 0: 0, [at]: 255, [lit]: 255, [gone]: 0 },
        },
      },
    },
  };
  const light = picture(`season/firework-${path}`, { name: 'light' });
  const whole = group('firework', { x, y, scale }, light);
  whole.attach(SkeletonPlayer, { animations: burst, autoplay: 'burst' });
  return whole;
}

// ---- lamps of clay

const lamps = [-600, -516, -428, -340, 340, 427, 516, 600].map((x, i) => ({
  x,
  y: i % 2 ? -340 : -328,
  scale: i % 2 ? 0.94 : 0.8,
}));

const flicker: Timelines = {
  flicker: {
    length: 0.9,
    times: FOREVER,
    tracks: { flame: { scale: { 0: 1, 0.25: 1.04, 0.5: 0.98, 0.7: 1.03, 0.9: 1 } } },
  },
};

function lamp(at: (typeof lamps)[number], i: number): Part {
  const flame = picture('season/flame', { name: 'flame', y: 6, anchorY: 1 - 48 / 72 });
  const whole = group('diya', at, picture('season/diya'), flame);
  whole.attach(SkeletonPlayer, { animations: flicker, autoplay: 'flicker', timeScale: 0.8 + 0.1 * (i % 4) });
  return whole;
}
