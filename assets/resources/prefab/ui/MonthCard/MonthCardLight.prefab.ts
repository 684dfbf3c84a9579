import { SkeletonPlayer, type Timelines } from '#engine';
import { group, picture } from '#kit';

const shining: Timelines = {
  shine: {
    length: 0.5,
    tracks: {
      spark: {
        opacity: { 0: 0, 0.2: 255, 0.5: 0 },
        scale: { 0: 0.3, 0.25: 1, 0.5: 0.3 },
        angle: { 0: 0, 0.5: 45 },
      },
    },
  },
};

/** A light that flashes once each time "shine" is played. */
export default () => {
  const spark = picture('white/sparkle', { name: 'spark', opacity: 0 });
  return group('MonthCardLight', {}, spark).attach(SkeletonPlayer, { animations: shining });
};
