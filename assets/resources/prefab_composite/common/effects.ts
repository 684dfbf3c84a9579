import { ArmatureDisplay, type Node, Prefab, type Timeline, type Timelines } from '#engine';
import { type At, color, group, lang, picture, pill, type Text, text } from '#kit';
import type { Area } from '#src/Game/Composite/Common/Utils/layout';
import { areaTitle } from './areas';

/** Where a win shows, from the middle of its area. */
const WIN_Y = -15;
/** How far the crown stands above the place of the effect. */
const ABOVE = 30;
/** The size of the dark disc that sets the crown off from the coins. */
const DARK = 200;

export const winPlaces = (areas: readonly Area[], below = WIN_Y) =>
  areas.map(({ x, y }) => ({ x, y: y + below }));

/** A laurel grows in front of a burst of light. In it, "win" shows a crown, and "win_3" the rate ×3. */
export const winSign = (scale: number, rates: readonly number[] = []): Prefab =>
  new Prefab('WinSign', () => {
    // placed by its foot, from which it grows
    const branch = (name: string, scaleX: number) =>
      group(name, { y: -45, scaleX }, picture('betting/win-branch', { x: -26, y: 43 }));
    const outline = { color: color.night, width: 6 };
    const middles = rates.map((rate) =>
      text('number', `×${rate}`, { name: `rate${rate}`, size: 46, color: color.money, outline, opacity: 0 }),
    );
    const root = group(
      'WinSign',
      { scale },
      group(
        'Sign',
        { y: ABOVE },
        picture('white/glow', { name: 'dark', width: DARK, height: DARK, color: color.night, opacity: 180 }),
        picture('betting/win-burst', { name: 'burst' }),
        branch('left', 1),
        branch('right', -1),
        picture('betting/crown', { name: 'crown', scale: 0.62, opacity: 0 }),
        ...middles,
      ),
    );
    const calls = rates.map((rate) => [`win_${rate}`, shows(`rate${rate}`)]);
    root.attach(ArmatureDisplay, { animations: { win: shows('crown'), ...Object.fromEntries(calls) } });
    return root;
  });

const grows = { scaleY: { 0: 0, 0.5: [1, 'backOut'] } } as const;
const shows = (middle: string): Timeline => ({
  length: 2.5,
  tracks: {
    burst: { scale: { 0: 0.2, 0.3: [1, 'backOut'] }, angle: { 0: 0, 2.5: -50 } },
    [middle]: {
      opacity: { 0: 255 },
      scale: { 0: 0, 0.15: 0, 0.45: [1, 'backOut'], 1.2: 1, 1.5: 1.08, 1.8: 1 },
    },
    left: grows,
    right: grows,
  },
});

/** A call to all players, which comes in from the left, stays a moment and leaves. */
export function banner(call: Text, at: At): ArmatureDisplay {
  const plaque = pill('title', call, { name: 'call' });
  const light = picture('white/glow', { name: 'light', width: 620, height: 150, color: 0xffc247 });
  const root = group('Banner', { ...at, active: false }, light, plaque);
  return root.attach(ArmatureDisplay, { animations: calls });
}
const calls: Timelines = {
  animation: {
    length: 1.2,
    tracks: {
      light: { opacity: { 0: 0, 0.25: 150, 0.9: 120, 1.2: 0 } },
      call: {
        x: { 0: -260, 0.25: [0, 'backOut'], 0.95: 0, 1.2: [260, 'quadIn'] },
        opacity: { 0: 0, 0.15: 255, 1: 255, 1.2: 0 },
      },
    },
  },
};

/** How a round has ended, in large letters that come and go; `animation` is the name to play it by. */
export const called = (animation: string, title: Text, at: At): ArmatureDisplay =>
  group(
    'Call',
    { ...at, active: false },
    picture('hands/clash', { name: 'clash', scale: 2.6 }),
    group('call', {}, areaTitle(title, 62, { outline: { color: color.rubyDark, width: 8 } })),
  ).attach(ArmatureDisplay, {
    animations: {
      [animation]: {
        length: 1.9,
        tracks: {
          clash: {
            scale: { 0: 0, 0.3: [1, 'backOut'] },
            opacity: { 0: 255, 1.5: 220, 1.9: 0 },
            angle: { 0: 0, 1.9: 30 },
          },
          call: { scale: { 0: 0, 0.15: 0, 0.45: [1, 'backOut'], 1.6: 1.05, 1.9: 0 } },
        },
      },
    },
  });

/** The clock of the betting time, with the call to bet below it. */
export function clock(at: At, tag: At) {
  const { face, Ring, Time } = clockFace(at);
  const CountDown: Node = group('CountDown', { active: false }, face, pill('gold', lang('BET_NOW'), tag));
  return { CountDown, Ring, Time };
}

export function clockFace(at: At) {
  const Ring = picture('betting/clock-ring', { name: 'Ring', mode: 'radial', color: color.money });
  Ring.fill = { upright: false, start: 0.25, range: -1, center: { x: 0.5, y: 0.5 } };
  const Time = text('big', '', { size: 56 });
  const face = group('Clock', at, picture('betting/clock'), Ring, Time);
  return { face, Ring, Time };
}

/** The animation "card" shuffles the nodes "card0" to "card2", by up to `far` to each side. */
export const shuffling = (far: number): Timelines => ({
  card: {
    length: 1.1,
    tracks: Object.fromEntries(
      [-1, 1, 0].map((way, i) => [
        `card${i}`,
        {
          x: { 0: 0, 0.2: way * far, 0.4: 0, 0.65: -way * far, 0.9: 0 },
          angle: { 0: 0, 0.2: -way * 12, 0.4: 0, 0.65: way * 12, 0.9: 0 },
        },
      ]),
    ),
  },
});
