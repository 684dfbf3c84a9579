import { ArmatureDisplay, type Timelines, type Track } from '#engine';
import { type At, group, picture } from '#kit';

/** The coins on top of the heap, which hop in turn or fly off: `away` is how far to the side. */
const coins = [
  { x: -34, y: 78, away: -150 },
  { x: -12, y: 96, away: -70 },
  { x: 13, y: 94, away: 80 },
  { x: 36, y: 77, away: 160 },
];

/** The pot of the jackpot, full of coins. */
export function pot(name: string, at: At): ArmatureDisplay {
  const single = coins.map(({ x, y }, index) =>
    picture('chip/rupee', { name: `coin${index}`, x, y, scale: 0.56, angle: -x / 2 }),
  );
  const flying = coins.map(({ x, y }, index) =>
    picture('chip/rupee', { name: `flying${index}`, x, y, scale: 0.5, opacity: 0 }),
  );
  const whole = group(
    'pot',
    {},
    picture('fast/pot-back', { y: 44 }),
    picture('fast/pot-coins', { y: 72 }),
    ...single,
    ...flying,
    picture('fast/pot-front', { y: -32 }),
  );
  const root = group(name, at, group('Armature', {}, whole));
  return root.attach(ArmatureDisplay, { animations });
}

const HOP = 0.3;
const hop = (_: unknown, index: number): [string, Track] => [
  `coin${index}`,
  { y: { [index * HOP]: 0, [(index + 0.5) * HOP]: [6, 'quadOut'], [(index + 1) * HOP]: [0, 'quadIn'] } },
];
const hopping = Object.fromEntries(coins.map(hop));

const FLIGHT = 0.9;
const flight = ({ away }: (typeof coins)[number], index: number): [string, Track] => {
  const begin = index * 0.07;
  const [top, end] = [begin + 0.4 * FLIGHT, begin + FLIGHT];
  return [
    `flying${index}`,
    {
      x: { [begin]: 0, [end]: away },
      y: { [begin]: 0, [top]: [52, 'quadOut'], [end]: [-30, 'quadIn'] },
      angle: { [begin]: 0, [end]: -2 * away },
      opacity: { 0: 0, [begin]: 255, [top]: 255, [end]: 0 },
    },
  ];
};
const flying = Object.fromEntries(coins.map(flight));

const animations: Timelines = {
  animation_jackpot_streamer: { length: 2.4, tracks: hopping },
  animation_jackpot_grow: { length: 1.2, tracks: flying },
  animation_jackpot_fall: {
    length: 1.4,
    tracks: {
      ...flying,
      pot: { y: { 0: 190, 0.5: [0, 'backOut'] }, opacity: { 0: 0, 0.1: 255 } },
    },
  },
};
