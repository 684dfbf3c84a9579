import type { Node } from '#engine';
import {
  button,
  color,
  column,
  divider,
  emptyList,
  glyph,
  group,
  list,
  listRow,
  oneOf,
  panel,
  pill,
  type RowLook,
  row,
  segment,
  segments,
  tab,
  text,
  waitingEye,
} from '#kit';

/** Includes a list of a thousand rows, of which only those in sight are drawn. */
export const lists = (): Node =>
  group(
    'Lists',
    {},
    panel(
      'own',
      { y: -40, width: 1212, height: 560 },
      oneOf(
        column(
          { x: -505, y: 140, gap: 10 },
          ...families.map((name, i) => tab(name, { checked: i === 0, width: 150, height: 62 })),
        ),
      ),
      segments(
        { x: -126, y: 226, width: 560, height: 56 },
        ...types.map((name, i) => segment(name, { checked: i === 0 })),
      ),
      segments({ x: 430, y: 226, height: 56 }, segment('CASH', { checked: true }), segment('PRACTICE')),
      list({ x: 86, y: -40, width: 984, height: 430 }, ...Array.from({ length: 1000 }, (_, i) => room(i))),
      emptyList('No mail', { x: -505, y: -50, scale: 0.6 }),
      divider({ x: -505, y: -120, width: 150 }),
      waitingEye({ x: -505, y: -190, scale: 0.7 }),
    ),
  );
const families = ['Rummy', '3 Patti', 'Ludo'];
const types = ['Points', 'Pool', 'Deals', '10 Card'];

const looks: readonly RowLook[] = ['plain', 'picked', 'plain', 'other', 'poor'];
function room(i: number): Node {
  const look = looks[i % looks.length]!;
  const poor = look === 'poor';
  const tint = poor ? { color: color.loss } : {};
  const players = Array.from({ length: i % 2 ? 6 : 2 }, () =>
    glyph('user', 23, { color: poor ? color.loss : color.teal }),
  );
  const made = listRow(
    look,
    { width: 984 },
    text('row', 'Points', { x: -396, weight: 700, ...tint }),
    text('money', `₹${i + 1}`, { x: -220, ...tint }),
    text('row', `₹${80 * (i + 1)}`, { x: -66, ...tint }),
    row({ x: 90, gap: -3 }, ...players),
    text('label', `${(i * 37) % 400} Playing`, { x: 300, align: 'right', ...tint }),
    poor
      ? button('teal', 'Add cash', { x: 408, width: 136, height: 54 })
      : button('gold', 'PLAY', { x: 408, width: 136, height: 54, size: 27 }),
  );
  if (look === 'picked') made.node.add(pill('ribbon', 'Best for you', { x: -400, y: 40 }).node);
  return made.node;
}
