import type { Label, Node, Part } from '#engine';
import { color, glyph, row, text } from '#kit';

/** The time that is left of the offer, to the right of the parts in `before`. */
export function timeLeft(...before: readonly Part[]): { readonly node: Node; readonly time: Label } {
  const time = text('number', '', { size: 26, color: color.money });
  return {
    time,
    node: row({ y: -136, gap: 10, height: 40 }, ...before, glyph('clock', 30, { color: color.money }), time),
  };
}
