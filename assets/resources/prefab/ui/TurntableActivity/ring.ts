import { type Degrees, FOREVER, type Part, SkeletonPlayer, script, type Timelines } from '#engine';
import { group, picture, text } from '#kit';
import { PrizeKind, prizes } from '#src/Game/client/logic/ui/TurntableActivity/prizes';
import { SeasonArrows } from '#src/Game/client/logic/ui/TurntableActivity/SeasonArrows';

// The ring of prizes, with the arrows that run round it.

const { JACKPOT, CASH_20000, CASH_10000, CASH_3000, CASH_100, CASH_20, CASH_2, BONUS } = PrizeKind;

/** Anchors of the pictures on the ring. They turn about its middle, which lies below them. */
const FRAME = 1 - 266 / 140;
const ARROW = 1 - 312 / 76;

export function ring() {
  const sectors = Object.values(PrizeKind).flatMap((kind) =>
    prizes[kind].centres.map((angle) => group('sector', { angle }, ...contents[kind](angle))),
  );
  const lightFrames = [0, 1, 2].map((i) => {
    const frame = picture('season/frame1', { name: 'frame', anchorY: FRAME });
    return group(`liangkuan${i}`, { angle: -120 * i }, frame).attach(SkeletonPlayer, { animations: beads });
  });
  const Ring = group('ring', {}, picture('season/ring'), ...sectors, ...lightFrames, ...lights());
  const halo = picture('season/halo', { width: 660, height: 660 });
  const Arrows = [0, 1, 2].map(
    (i) => picture(`season/arrow${i}`, { name: `arrow${i}`, anchorY: ARROW, active: i === 0 }).node,
  );
  const wheel = script(group('wheel', { y: -30 }, halo, Ring, ...Arrows), SeasonArrows, { Ring, Arrows });
  return { wheel, lightFrames };
}

/** The beads on a frame move on by one with each picture. */
const beads: Timelines = {
  idle2: {
    length: 0.3,
    times: FOREVER,
    tracks: { frame: { frame: { 0: 'season/frame1', 0.1: 'season/frame2', 0.2: 'season/frame3' } } },
  },
};

/** A light over each sector that can light up, named by its amount and its number. */
const lights = (): Part[] =>
  [CASH_100, CASH_20, CASH_2, BONUS].flatMap((kind) => {
    const { amount, width, centres } = prizes[kind];
    return centres.map((angle, i) =>
      picture(`season/lit${width}`, { name: `${amount}_${i + 1}`, angle, anchorY: FRAME, active: false }),
    );
  });

// ---- what stands in a sector

const number = (kind: PrizeKind, at: object): Part => {
  const label = text('number', String(prizes[kind].amount), { size: 30, weight: 800, ...at });
  label.shadow = { color: 0x04101d, x: 0, y: -2 };
  return label;
};
const small = (kind: PrizeKind, path: string, width: number) => (): Part[] => [
  number(kind, { y: 219 }),
  picture(path, { y: 181, scale: width }),
];
/** A long number, along the radius; it reads from left to right. */
const long =
  (kind: PrizeKind) =>
  (angle: Degrees): Part[] => [
    text('number', String(prizes[kind].amount), {
      y: 198,
      size: 29,
      weight: 800,
      color: 0x4a1e00,
      angle: angle < -180 ? -90 : 90,
    }),
  ];

const contents: Readonly<Record<PrizeKind, (angle: Degrees) => Part[]>> = {
  [JACKPOT]: () => [picture('ui/eye', { y: 197, width: 44, height: 63 })],
  [CASH_20000]: long(CASH_20000),
  [CASH_10000]: long(CASH_10000),
  [CASH_3000]: small(CASH_3000, 'prizes/notes', 0.48),
  [CASH_100]: small(CASH_100, 'prizes/notes', 0.42),
  [CASH_20]: small(CASH_20, 'prizes/coins', 0.45),
  [CASH_2]: small(CASH_2, 'chip/rupee', 0.72),
  [BONUS]: small(BONUS, 'props/bag', 0.46),
};
