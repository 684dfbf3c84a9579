import type { Handler, Label, Node } from '#engine';
import { button, color, ink, inked, picture, row, text } from '#kit';

/** The button to pay a reduced price; the old price beside it is crossed out. */
export function discount(taps: Handler): { readonly node: Node; readonly old: Label; readonly now: Label } {
  const old = text('number', '', { size: 30, color: 0x8a4a0a });
  const now = text('number', '', { size: 40, weight: 800, ...inked(ink.gold) });
  const { node } = button('gold', '', { y: -224, width: 380, height: 80, taps });
  const bar = picture('white/pill', { height: 3, left: -6, right: -6, color: color.rubyMid });
  old.node.add(bar.node);
  node.add(row({ gap: 24, y: 3 }, old, now));
  return { node, old, now };
}
