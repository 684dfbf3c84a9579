import { ArmatureDisplay, type Node, type Timelines } from '#engine';
import { type At, group, picture } from '#kit';

// What moves at the Ludo table: dice in the air, what a six and a hit look like, and faces over the heads.

const figure = (name: string, animations: Timelines, at: At, ...parts: readonly Node[]): ArmatureDisplay =>
  group(name, { active: false, ...at }, group('Armature', {}, ...parts)).attach(ArmatureDisplay, {
    animations,
  });
const part = (name: string, path: string, at: At = {}): Node => picture(path, { name, ...at }).node;

const ROLL = 0.9;
const TURN = 0.05;
const HOP = 24;

/** A die in the air: four pictures in turn, which hop. */
export function rollingDice(): ArmatureDisplay {
  const pictures = Array.from({ length: ROLL / TURN }, (_, i) => [i * TURN, `ludo/roll${1 + (i % 4)}`]);
  const hops = {
    0: 0,
    0.2: [HOP, 'quadOut'],
    0.4: [0, 'quadIn'],
    0.6: [HOP * 0.7, 'quadOut'],
    0.8: [0, 'quadIn'],
  } as const;
  const dice = { frame: Object.fromEntries(pictures), y: hops };
  const animations = { animation_ludo: { length: ROLL, tracks: { dice } } };
  return figure('ludo', animations, {}, part('dice', 'ludo/roll1', { scale: 0.82 }));
}

/** The effects of a six, behind the box of the dice and in front of it. */
export const sixRays = (): ArmatureDisplay =>
  figure(
    'texiao1',
    {
      click_hou: {
        length: 1.2,
        tracks: {
          rays: {
            scale: { 0: 0.6, 0.25: [1.5, 'backOut'] },
            angle: { 0: 0, 1.2: 40 },
            opacity: { 0: 0, 0.1: 255, 0.8: 255, 1.2: 0 },
          },
        },
      },
    },
    {},
    part('rays', 'win/burst'),
  );
export const sixFlash = (): ArmatureDisplay =>
  figure(
    'texiao2',
    { click_qian: { length: 0.35, tracks: { flash } } },
    {},
    part('flash', 'win/clash', { scale: 1.3 }),
  );
const flash = {
  scale: { 0: 0.3, 0.12: [1, 'quadOut'] },
  opacity: { 0: 255, 0.12: 220, 0.35: 0 },
} as const;

/** Where one token hits another. */
export const blow = (): ArmatureDisplay =>
  figure(
    'zha',
    {
      click: {
        length: 0.6,
        tracks: {
          blast: {
            scale: { 0: 0.2, 0.15: [1, 'backOut'], 0.6: 1.15 },
            opacity: { 0: 255, 0.3: 255, 0.6: 0 },
          },
          flash,
        },
      },
    },
    {},
    part('blast', 'thrown/blast', { width: 110, height: 110 }),
    part('flash', 'win/clash', { scale: 0.8 }),
  );

const FACE = 1.6;
const appears = { 0: 0, 0.24: [1, 'backOut'], [FACE - 0.2]: 1, [FACE]: [0, 'backIn'] } as const;
const swinging = (degrees: number) => ({ 0: 0, 0.4: degrees, 0.8: -degrees, 1.2: degrees, [FACE]: 0 });

export const happyFace = (): ArmatureDisplay =>
  figure(
    'emoji1',
    { happy: { length: FACE, tracks: { face: { scale: appears, angle: swinging(8) } } } },
    {},
    part('face', 'ludo/happy', { scale: 0.8 }),
  );

export function sadFace(): ArmatureDisplay {
  const tear = (begin: number) =>
    ({
      y: { [begin]: 0, [begin + 0.5]: [-46, 'quadIn'] },
      opacity: { 0: 0, [begin]: 255, [begin + 0.35]: 255, [begin + 0.5]: 0 },
    }) as const;
  const tracks = { face: { scale: appears, angle: swinging(6) }, left: tear(0.3), right: tear(0.7) };
  const drop = (name: string, x: number) => part(name, 'ludo/tear', { x, y: 4, scale: 0.8 });
  return figure(
    'emoji2',
    { cry: { length: FACE, tracks } },
    {},
    part('face', 'ludo/cry', { scale: 0.8 }),
    drop('left', -16),
    drop('right', 16),
  );
}
