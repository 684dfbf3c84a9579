import type { Node } from '#engine';
import { group, picture } from '#kit';

/** Little lights; each is [x, y, size]. */
export const sparkles = (...lights: readonly (readonly [x: number, y: number, size: number])[]): Node =>
  group(
    'Sparkles',
    {},
    ...lights.map(([x, y, size]) =>
      picture('white/sparkle', { x, y, width: size, height: size, opacity: 210 }),
    ),
  );
