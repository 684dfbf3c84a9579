import { SkeletonPlayer, type Timelines } from '#engine';
import { type At, group, picture } from '#kit';

/** The layers of a chest, the lowest first. */
const PARTS = ['light', 'back', 'coins', 'body', 'lid', 'lock'] as const;

/** A chest that can be closed, full to the brim, ready to be opened, and empty. */
export function chest(kind: 'teal' | 'ruby', at: At, look = 'closed'): SkeletonPlayer {
  const path = { back: `${kind}-back`, body: `${kind}-body`, lid: `${kind}-lid` };
  const layers = PARTS.map((name) => picture(`tasks/chest-${{ ...sameForAll, ...path }[name]}`, { name }));
  const box = group('box', { width: 124, height: 140 }, ...layers);
  return group('Chest', { width: 124, height: 140, ...at }, box).attach(SkeletonPlayer, {
    animations: looks,
    autoplay: look,
  });
}
const sameForAll = { light: 'light', coins: 'coins', lock: 'lock' };

const [HIDDEN, SEEN] = [{ opacity: { 0: 0 } }, { opacity: { 0: 255 } }];

const looks: Timelines = {
  closed: { length: 0, tracks: { light: HIDDEN, back: HIDDEN, coins: HIDDEN, lid: SEEN } },
  full: { length: 0, tracks: { light: HIDDEN, lid: HIDDEN } },
  opened: { length: 0, tracks: { light: HIDDEN, back: SEEN, coins: HIDDEN, lid: HIDDEN } },
  ready: {
    length: 1.2,
    tracks: {
      box: { y: { 0: 0, 0.12: [6, 'quadOut'], 0.24: [0, 'quadIn'], 1.2: 0 } },
      light: { opacity: { 0: 200, 0.6: 255, 1.2: 200 } },
      lid: HIDDEN,
    },
  },
  open: {
    length: 0.9,
    tracks: {
      lid: { y: { 0: 0, 0.25: [20, 'quadOut'] }, opacity: { 0.05: 255, 0.25: 0 } },
      back: { scale: { 0: 0.9, 0.3: [1, 'backOut'] } },
      coins: { scale: { 0: 0.7, 0.35: [1.1, 'backOut'] }, opacity: { 0.5: 255, 0.9: 0 } },
      light: { scale: { 0: 0.6, 0.5: [1.25, 'circOut'] }, opacity: { 0: 255, 0.5: 255, 0.9: 0 } },
    },
  },
};
