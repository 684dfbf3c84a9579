import type { Node } from '#engine';
import { picture, pulsing } from '#kit';

/** Lights that join in one after the other; only the first one shines from the start. */
export const lights = (
  ...places: readonly (readonly [x: number, y: number, size: number])[]
): readonly Node[] =>
  places.map(
    ([x, y, size], n) =>
      pulsing(picture('white/sparkle', { name: 'Light', x, y, width: size, height: size, active: n === 0 }))
        .node,
  );
