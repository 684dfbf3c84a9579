import { color, column, divider, type Text, text } from '#kit';

const HEIGHT = 32;

interface FactLine {
  readonly name: ReturnType<typeof text>;
  readonly value: ReturnType<typeof text>;
}

/** A caption at the left, its value at the right, and a hairline below; both hang on the caption's node. */
export function factLine(caption: Text, width: number): FactLine {
  const share = { lines: 1, height: HEIGHT } as const;
  const name = text('label', caption, {
    ...share,
    x: -width / 2,
    width: width * 0.36,
    align: 'left',
    color: color.soft,
  });
  const value = text('row', '', {
    ...share,
    x: width,
    width: width * 0.62,
    align: 'right',
    size: 22,
    weight: 700,
  });
  name.node.add(value.node);
  name.node.add(divider({ x: width / 2, y: -26, width }).node);
  return { name, value };
}

export const factLines = (y: number, lines: readonly FactLine[]) =>
  column({ y, gap: 52 - HEIGHT }, ...lines.map(({ name }) => name));
