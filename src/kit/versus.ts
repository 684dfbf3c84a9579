import type { Degrees, Node, Timeline, Track } from '#engine';
import { picture } from './picture';
import { type At, group } from './place';
import { text } from './text';

/** A blade swings from this angle to where it rests. */
const swing = (from: Degrees): Track => ({
  angle: { 0: from, 0.22: [0, 'quadIn'], 0.3: [from / 12, 'quadOut'], 0.38: 0 },
  opacity: { 0: 0, 0.08: 255 },
});
/** The animation of `versus`. */
export const clash: Timeline = {
  length: 1.3,
  tracks: {
    LeftBlade: swing(57),
    RightBlade: swing(-57),
    Clash: { scale: { 0.2: 0.3, 0.42: [1.9, 'quadOut'] }, opacity: { 0.18: 0, 0.24: 255, 0.45: 0 } },
    Shield: { scale: { 0.24: 0, 0.5: [1, 'backOut'] } },
    '.': { opacity: { 0: 255, 1.15: 255, 1.3: 0 } },
  },
};

/** Two blades meet behind a shield. */
export function versus(at: At = {}): Node {
  const hilt = { anchorY: 1 - 98 / 176, scaleY: 0.88 };
  return group(
    'VS',
    at,
    picture('hands/blade', { name: 'LeftBlade', ...hilt, angle: 33, scaleX: -0.88 }),
    picture('hands/blade', { name: 'RightBlade', ...hilt, angle: -33, scaleX: 0.88 }),
    picture('hands/clash', { name: 'Clash', opacity: 0 }),
    picture('hands/shield', { name: 'Shield' }, text('heading', 'VS', { size: 40 })),
  );
}
