import type { Handler, Part } from '#engine';
import { lang, picture, pill, text, wayOut } from '#kit';

/** The way out, beside the game's name, with the price of leaving before the end. */
export function paidWayOut(title: string, taps: Handler): readonly Part[] {
  const price = pill('dark', '-50', { left: 38, top: 86 });
  price.node.add(picture('chip/coin', { left: -26, width: 34, height: 34 }).node);
  return [wayOut(taps), price, text('label', lang(title), { left: 80, top: 27, maxWidth: 116 })];
}
