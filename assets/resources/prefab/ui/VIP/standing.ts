import type { Handler, Label } from '#engine';
import { button, lang, text } from '#kit';

/** The top of both VIP pages: the player's level, and the way to a deposit. */
export function standing(recharge: Handler) {
  const LevelText: Label = text('row', '', { x: -559, y: 234, width: 820, lines: 1, align: 'left' });
  const add = button('gold', lang('DT_AC'), { x: 449, y: 234, width: 220, taps: recharge });
  return { LevelText, add };
}
