import { FOREVER, type Node, type Part, SkeletonPlayer, script, type Timelines } from '#engine';
import { type At, group, picture, text } from '#kit';
import { WheelHand } from '#src/Game/client/logic/ui/TurnTable/WheelHand';

// The wheel: a peacock opens its tail behind a disc of eight sectors.

const MIDDLE = { x: -220, y: 8 };
const ROUND = 360;

export function wheel() {
  const prize0 = sector('phone', picture('wheel/phone', { y: 140 }));
  const [prize1, prize2, prize3] = [
    priced('cash', 'prizes/coins'),
    priced('rich', 'prizes/notes'),
    priced('bonus', 'props/bag', { width: 90, height: 90 }),
  ];
  const spokes = around(8, 22.5, (angle, i) =>
    picture(`wheel/spoke${1 + (i % 2)}`, { angle, anchorY: 2 / 240, zIndex: 1 }),
  );
  const panBg = group('panBg', {}, prize0, ...spokes, prize1, prize2, prize3);
  const hand = group('hand', { y: 310 }, picture('wheel/hand', { y: -55 }));
  const lamps = group('lamps', {}, ...around(LAMPS, 7.5, lamp));
  const whole = group(
    'wheel',
    MIDDLE,
    tail(),
    picture('wheel/stand', { y: -262 }),
    picture('wheel/rim'),
    panBg,
    lamps,
    picture('wheel/hub'),
    hand,
  );
  script(hand, WheelHand, { wheel: panBg });
  const lights = lamps.attach(SkeletonPlayer, { animations: lampLights, autoplay: 'idle' });
  return { whole, panBg, prize1, prize2, prize3, lights };
}

const around = (count: number, first: number, make: (angle: number, i: number) => Part): Part[] =>
  Array.from({ length: count }, (_, i) => make(first + (i * ROUND) / count, i));

const sector = (kind: string, ...parts: readonly Part[]): Node =>
  group(kind, {}, picture(`wheel/sector-${kind}`, { anchorY: 0 }), ...parts);

const priced = (kind: string, path: string, size: At = {}): Node => {
  const amount = text('number', '', { y: 198, size: 38, weight: 800, maxWidth: 116 });
  amount.shadow = { color: 0x04101d, x: 0, y: -2 };
  return Object.assign(sector(kind, picture(path, { y: 126, ...size }), amount), { active: false });
};

// ---- lamps

const LAMPS = 24;
const RADIUS = 254;

const lamp = (angle: number, i: number): Part => {
  const way = (angle * Math.PI) / 180;
  return picture('wheel/lamp', { name: `lamp${i}`, x: RADIUS * Math.sin(way), y: RADIUS * Math.cos(way) });
};

/** Every other lamp is lit, in turn; on a win all of them blink. */
const lampLights: Timelines = {
  idle: { length: 1, times: FOREVER, tracks: forEachLamp((i) => (i % 2 ? steps(255, 0) : steps(0, 255))) },
  won: { length: 0.5, tracks: forEachLamp(() => ({ 0: 255, 0.24: 255, 0.25: 60, 0.49: 60 })) },
};

function forEachLamp(opacity: (i: number) => Record<number, number>) {
  return Object.fromEntries(Array.from({ length: LAMPS }, (_, i) => [`lamp${i}`, { opacity: opacity(i) }]));
}
function steps(first: number, second: number): Record<number, number> {
  return { 0: first, 0.49: first, 0.5: second, 0.99: second };
}

// ---- the tail

const FEATHERS = 18;
const PITCH = 13.2;

/** Opens feather by feather, from the middle to the sides. */
function tail(): Part {
  const feathers = Array.from({ length: FEATHERS }, (_, i) => {
    const angle = (i - (FEATHERS - 1) / 2) * PITCH;
    return picture('wheel/feather', { name: `feather${i}`, angle, anchorY: 6 / 370 });
  });
  const tracks = Object.fromEntries(
    feathers.map(({ node }, i) => {
      const at = 0.1 + 0.05 * Math.abs(i - (FEATHERS - 1) / 2);
      return [node.name, { scale: { 0: 0.6, [at]: [0.6, 'backOut'], [at + 0.4]: 1 } as const }];
    }),
  );
  const whole = group('tail', {}, ...feathers);
  whole.attach(SkeletonPlayer, { animations: { open: { length: 1.1, tracks } }, autoplay: 'open' });
  return whole;
}
