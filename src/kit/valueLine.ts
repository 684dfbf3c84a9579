import type { Label, Node } from '#engine';
import { type At, group } from './place';
import { type Text, text } from './text';
import { color } from './tokens';

interface ValueLineOptions extends At {
  readonly width: number;
  /** How much of the width the value gets. */
  readonly room: number;
  /** The caption's font size. */
  readonly size?: number;
  /** The colour of the value. */
  readonly ink?: number;
}

/** A caption at the left, and its amount at the right. */
export function valueLine(
  caption: Text,
  { width, room, size = 22, ink = color.main, ...at }: ValueLineOptions,
): { readonly row: Node; readonly value: Label } {
  const end = { x: width / 2, width: room, align: 'right' } as const;
  const start = { x: -width / 2, width: width - room - 8, align: 'left' } as const;
  const value = text('amount', '', { ...end, lines: 1, size: 22, weight: 700, color: ink });
  const name = text('label', caption, { ...start, lines: 1, size, color: color.soft });
  return { row: group('Line', at, name, value), value };
}
