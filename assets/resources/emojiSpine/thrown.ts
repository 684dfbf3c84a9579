import { type Node, SkeletonPlayer, type Timeline, type Timelines, type Track } from '#engine';
import { group, picture } from '#kit';

/** What flies apart where a thing lands. */
interface Bits {
  readonly path: string;
  readonly size: number;
  readonly color?: number;
  /** How far they fly; they fall on the way. */
  readonly reach?: number;
}

interface Thrown {
  readonly name: string;
  readonly path: string;
  /** The name of the animation that plays as it lands. */
  readonly lands: string;
  /** What spreads behind the thing. */
  readonly burst?: { readonly path: string; readonly size: number; readonly color?: number };
  readonly bits: Bits;
  /** What the thing itself does where it lands; otherwise it disappears. */
  readonly stays?: Track;
  readonly more?: Timelines;
}

const SIZE = 84;
const COUNT = 8;
const LENGTH = 1.5;

const gone: Track = { opacity: { 0: 255, 0.06: 0 } };

/** A thing that players throw at each other: it pops up, flies, and shows what it does where it lands. */
export function thrown({ name, path, lands, burst, bits, stays = gone, more }: Thrown): SkeletonPlayer {
  const hidden = { opacity: 0 };
  const behind = burst && square('burst', burst.path, burst.size, { ...hidden, ...tint(burst.color) });
  const pieces = Array.from({ length: COUNT }, (_, i) =>
    square(`bit${i}`, bits.path, bits.size, { ...hidden, ...tint(bits.color) }),
  );
  const root = group(name, {}, ...(behind ? [behind] : []), square('thing', path, SIZE), ...pieces);
  const animations: Timelines = {
    Appear: appear,
    [lands]: landing(stays, burst !== undefined, bits.reach),
    ...more,
  };
  return root.attach(SkeletonPlayer, { animations });
}

const tint = (color: number | undefined) => (color === undefined ? {} : { color });
const square = (name: string, path: string, size: number, at: object = {}): Node =>
  picture(path, { name, width: size, height: size, ...at }).node;

export const appear: Timeline = {
  length: 0.3,
  tracks: { thing: { scale: { 0: 0, 0.3: [1, 'backOut'] } } },
};

function landing(thing: Track, hasBurst: boolean, reach = 90): Timeline {
  const spread: Track = {
    scale: { 0: 0.2, 0.16: [1, 'backOut'] },
    opacity: { 0: 255, 1: 255, [LENGTH]: 0 },
  };
  const flights = Array.from({ length: COUNT }, (_, i) => [`bit${i}`, flight(i, reach)]);
  return {
    length: LENGTH,
    tracks: { thing, ...(hasBurst && { burst: spread }), ...Object.fromEntries(flights) },
  };
}

function flight(i: number, reach: number): Track {
  const direction = ((i + 0.5) / COUNT) * 2 * Math.PI;
  const far = reach * (i % 2 ? 1 : 0.7);
  const [x, y] = [Math.cos(direction) * far, Math.sin(direction) * far];
  return {
    x: { 0: 0, 0.5: [x, 'quadOut'], 1: x * 1.1 },
    y: { 0: 0, 0.5: [y, 'quadOut'], 1: [y - 50, 'quadIn'] },
    opacity: { 0: 255, 0.5: 255, 1: 0 },
    angle: { 0: 0, 1: i % 2 ? 200 : -200 },
  };
}
