import type { Part, Sprite } from '#engine';
import { type At, picture } from '#kit';

/** 371 x 266 unless its size is given. */
export const well = (at: At, ...parts: readonly Part[]): Sprite =>
  picture('ui/well', { name: 'Well', width: 371, height: 266, ...at }, ...parts);
