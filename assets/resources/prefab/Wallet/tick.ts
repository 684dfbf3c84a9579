import { type At, color, glyph, picture } from '#kit';

/** Marks what is chosen, on its top right corner. */
export const tick = (at: At) =>
  picture(
    'ui/round-gold',
    { name: 'Tick', width: 31, height: 31, active: false, ...at },
    glyph('check', 19, { color: color.onGold }),
  ).node;
