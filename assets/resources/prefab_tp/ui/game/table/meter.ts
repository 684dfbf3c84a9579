import { color, frame, group, picture } from '#kit';

const SEGMENTS = 10;
const STEP = 15;

/** How strong a hand is, in ten segments. */
export function meter() {
  const segments = Array.from({ length: SEGMENTS }, (_, i) =>
    picture('white/dot', {
      x: (i - (SEGMENTS - 1) / 2) * STEP,
      width: STEP - 3,
      height: 8,
      color: color.gold,
    }),
  );
  const CardProgressBar = group('Segments', {}, ...segments);
  const CardProfressEffect = picture('white/glow', {
    width: 200,
    height: 60,
    color: color.gold,
    active: false,
  }).node;
  const CardProgress = picture('ui/progress-low', { width: SEGMENTS * STEP + 12, height: 18 });
  const node = group('Meter', { y: -250, active: false }, CardProfressEffect, CardProgress, CardProgressBar);
  const Progress_Frames = ['ui/progress-low', 'ui/progress'].map(frame);
  return { node, parts: { CardProgress, CardProgressBar, CardProfressEffect, Progress_Frames } };
}
