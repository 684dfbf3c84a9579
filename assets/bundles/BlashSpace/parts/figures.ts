import { ArmatureDisplay, type Node, type Point, type Timelines, type Track } from '#engine';
import { type At, frame, group, picture } from '#kit';

// What moves in the sky: the rocket, its fire and its end, rocks and meteors.

/** A picture whose anchor is the point `pin`, given from its top left corner. */
export function pinned(path: string, pin: Point, at: At = {}): Node {
  const { width, height } = frame(path);
  return picture(path, { anchorX: pin.x / width, anchorY: 1 - pin.y / height, ...at }).node;
}

const figure = (name: string, animations: Timelines, at: At, ...parts: readonly Node[]): ArmatureDisplay =>
  group(name, at, group('Armature', {}, ...parts)).attach(ArmatureDisplay, { animations });

/** The y of the nozzle, from the middle of the rocket. */
const NOZZLE = -92;
const FLAMES = [1, 2, 3, 4].map((number) => `blast/flame${number}`);
const PICTURES_A_SECOND = 12;

const flame = (scale: number) =>
  pinned(FLAMES[0] ?? '', { x: 45, y: 14 }, { name: 'flame', y: NOZZLE, scale });

/** The flame's four pictures in turn, for this many seconds. */
function burning(seconds: number): Track {
  const pictures = Array.from({ length: seconds * PICTURES_A_SECOND }, (_, at) => [
    at / PICTURES_A_SECOND,
    FLAMES[at % FLAMES.length] ?? '',
  ]);
  return { frame: Object.fromEntries(pictures) };
}

const SWAY = 1.5;
const hull: Track = { angle: { 0: 0, 0.5: [SWAY, 'sineOut'], 1.5: [-SWAY, 'sineInOut'], 2: [0, 'sineIn'] } };
const trembling: Track = { x: { 0: 0, 0.05: 1.5, 0.15: -1.5, 0.2: 0 } };

/** The rocket's hull, with a small flame that only shows together with the trail. */
export function rocketBody() {
  const small = flame(0.7);
  const figures = {
    flying: { length: 2, tracks: { flame: burning(2), hull } },
    ready: { length: 0.2, tracks: { hull: trembling } },
  };
  const body = figure('Rocket', figures, {}, small, picture('blast/rocket', { name: 'hull' }).node);
  return { body, flame: small };
}

export const exhaust = (): ArmatureDisplay =>
  figure(
    'Fire',
    { take_off: { length: 4 / PICTURES_A_SECOND, tracks: { flame: burning(4 / PICTURES_A_SECOND) } } },
    {},
    flame(1.15),
  );

export const heat = (): Node =>
  pinned('blast/heat', { x: 75, y: 115 }, { name: 'ShakeImage', active: false });

// ---- the explosion

const WAVE = 0.25;

export function firstBoom(): ArmatureDisplay {
  const star = { scale: { 0: 0.2, [WAVE]: [1.1, 'quadOut'] } } as const;
  const ring = { scale: { 0: 0.2, [WAVE]: [1.7, 'quadOut'] } } as const;
  const rays = { opacity: { 0: 0, [WAVE]: 255 } };
  return figure(
    'Boom1',
    { flying_boom: { length: WAVE, tracks: { star, ring, rays } } },
    { active: false },
    picture('blast/boom-rays', { name: 'rays' }).node,
    picture('blast/boom-ring', { name: 'ring' }).node,
    picture('blast/boom-star', { name: 'star' }).node,
  );
}

const END = 0.6;
/** The pieces into which the rocket bursts, and where they fly. */
const BITS: readonly {
  readonly path: string;
  readonly pin: Point;
  readonly to: Point;
  readonly turn: number;
}[] = [
  { path: 'bit-nose', pin: { x: 42, y: 38 }, to: { x: -190, y: 120 }, turn: 160 },
  { path: 'bit-fin', pin: { x: 26, y: 48 }, to: { x: 220, y: 130 }, turn: -200 },
  { path: 'bit-hull', pin: { x: 40, y: 34 }, to: { x: 210, y: -110 }, turn: 120 },
  { path: 'bit-port', pin: { x: 26, y: 26 }, to: { x: -230, y: -70 }, turn: -90 },
];

export function secondBoom(): ArmatureDisplay {
  const fading = { 0: 255, 0.3: 255, [END]: 0 };
  const bits = BITS.map(({ path, to, turn }): [string, Track] => [
    path,
    {
      x: { 0: 0, [END]: [to.x, 'quadOut'] },
      y: { 0: 0, [END]: [to.y, 'quadOut'] },
      angle: { 0: 0, [END]: turn },
      opacity: fading,
    },
  ]);
  const tracks: Record<string, Track> = {
    rays: { opacity: { 0: 255, [END]: 0 }, angle: { 0: 0, [END]: 12 } },
    ring: { scale: { 0: 1.7, [END]: [2.3, 'quadOut'] }, opacity: { 0: 255, [END]: 0 } },
    cloud: { scale: { 0: 0.7, 0.2: [1.3, 'quadOut'], [END]: 1.5 }, opacity: fading },
    star: { scale: { 0: 1.1, 0.3: 0.9, [END]: 0.4 }, opacity: { 0: 255, 0.15: 255, 0.45: 0 } },
    ...Object.fromEntries(bits),
  };
  return figure(
    'Boom2',
    { flying_boom: { length: END, tracks } },
    { active: false },
    picture('blast/boom-rays', { name: 'rays' }).node,
    picture('blast/boom-ring', { name: 'ring' }).node,
    picture('blast/boom-cloud', { name: 'cloud' }).node,
    picture('blast/boom-star', { name: 'star' }).node,
    ...BITS.map(({ path, pin }) => pinned(`blast/${path}`, pin, { name: path })),
  );
}

// ---- the launch

const PUFFS = 9;
const SMOKE = 1.2;

/** Smoke that rolls out to both sides of the pad. */
export function smoke(at: At): ArmatureDisplay {
  const puffs = Array.from({ length: PUFFS }, (_, index): [string, Track] => {
    const side = index - (PUFFS - 1) / 2;
    const begin = (Math.abs(side) % 2) * 0.12;
    return [
      `puff${index}`,
      {
        x: { [begin]: 0, [SMOKE]: [side * 62, 'quadOut'] },
        y: { [begin]: 0, [SMOKE]: [30 - 6 * Math.abs(side), 'quadOut'] },
        scale: { [begin]: 0.4, [SMOKE]: [1.4, 'quadOut'] },
        opacity: { 0: 0, [begin + 0.05]: 230, 0.5: 200, [SMOKE]: 0 },
      },
    ];
  });
  const looks = puffs.map(
    ([name], index) => picture(`blast/smoke${1 + (index % 3)}`, { name, opacity: 0 }).node,
  );
  return figure('Smoke', { smoke: { length: SMOKE, tracks: Object.fromEntries(puffs) } }, at, ...looks);
}

// ---- the light over the newest multiple

export const stripLight = (): ArmatureDisplay =>
  figure(
    'Light',
    {
      redblack_details_light: {
        length: 0.6,
        tracks: { glow: { x: { 0: -40, 0.6: 40 }, opacity: { 0: 0, 0.3: 230, 0.6: 0 } } },
      },
    },
    { active: false },
    picture('white/glow', { name: 'glow', width: 70, height: 44, color: 0xffe08a, opacity: 0 }).node,
  );

// ---- what passes by

export function rock(number: number): ArmatureDisplay {
  const glint = { scale: { 0: 1, 1: [1.04, 'sineInOut'], 2: [1, 'sineInOut'] } } as const;
  return figure(
    `Rock${number}`,
    { [`meteorite_${number}`]: { length: 2, tracks: { look: glint } } },
    {},
    picture(`blast/rock${number}`, { name: 'look', scale: 2.2 }).node,
  );
}

export function meteor(): ArmatureDisplay {
  const look = (number: number) =>
    ({
      length: 0.4,
      tracks: {
        look: {
          frame: { 0: `blast/meteor${number}` },
          scaleY: { 0: 1, 0.2: [0.92, 'sineInOut'], 0.4: [1, 'sineInOut'] },
        },
      },
    }) as const;
  const picture = pinned('blast/meteor1', { x: 30, y: 174 }, { name: 'look' });
  return figure('Star', { meteor_1: look(1), meteor_2: look(2) }, {}, picture);
}
