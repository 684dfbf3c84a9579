import type { Node } from '#engine';
import { group, picture, Turning } from '#kit';
import { FallingPetals } from '#src/Game/client/component/FallingPetals';

/** The cup that stands on the panel of the result. */
export function cup(): Node {
  const burst = picture('win/burst', { scale: 1.7 });
  burst.node.attach(Turning, { round: 24 });
  return group(
    'Cup',
    { y: 292 },
    burst,
    picture('win/laurel', { scale: 1.25, y: 2 }),
    picture('win/trophy', { y: 4 }),
  );
}

const PETALS = 16;
export function petals(): Node {
  const all = Array.from({ length: PETALS }, (_, i) =>
    picture('win/petal', { scale: 0.25 + (i % 4) * 0.07 }),
  );
  const made = group('Petals', {}, ...all);
  made.attach(FallingPetals);
  return made;
}
