import type { Button, Handler, Label, Node, Part } from '#engine';
import { row } from './arrange';
import { roundButton } from './button';
import { picture } from './picture';
import { type At, labelOf } from './place';
import { text } from './text';
import { purse } from './tile';

// What stands in the corners of every table, at any width of the screen.

/** Top left. */
export const wayOut = (taps: Handler): Button =>
  roundButton('blue', 'back', { name: 'Back', left: 15, top: 15, width: 54, taps, key: 'Escape' });

/** Beside the way out: the room's name, with details below it. */
export function roomSign(...details: readonly Part[]): { readonly name: Label; readonly details: Node } {
  const name = text('label', '', { left: 80, top: 14, width: 172, lines: 1, align: 'left', weight: 700 });
  return { name, details: row({ left: 80, top: 43, height: 26, gap: 6 }, ...details) };
}

/** Top right: round buttons for everything that is not a move. */
export const tools = (...buttons: readonly Part[]): Node =>
  row({ right: 15, top: 17, height: 50 }, ...buttons);

/** What the player has: money, or practice chips with their own coin. One of the two labels is seen at a time. */
export function tablePurse({ width = 190, height = 46, ...at }: At = {}) {
  const back = purse({ width, height, ...at });
  const money = labelOf(back);
  const place = { x: money.node.x, width: money.node.width };
  const practice = text('money', '', { ...place, lines: 1, align: 'left', active: false });
  // covers the rupee in the purse
  practice.node.add(picture('chip/coin', { x: (height - width) / 2 - place.x }).node);
  back.node.add(practice.node);
  return { node: back.node, money, practice };
}
