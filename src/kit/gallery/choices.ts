import type { Node } from '#engine';
import { group, head, headFrame, list, listRow, text } from '#kit';

export const choices = (): Node =>
  group(
    'Choices',
    {},
    ...[0, 1, 4, 7, 10, 13, 15].flatMap((level, i) => [
      head(80, { x: -500 + i * 120, y: 220 }, i + 1),
      headFrame(80, { x: -500 + i * 120, y: 220 }, level),
    ]),
    list(
      { width: 984, height: 360, y: -80 },
      ...Array.from({ length: 30 }, (_, i) =>
        listRow(i % 2 ? 'plain' : 'other', { width: 984 }, text('row', `Row ${i}`)),
      ),
    ),
  );
