import { Layout, type Node, type Part } from '#engine';
import { type At, group } from './place';

interface ArrangeOptions extends At {
  /** between the parts; 12 unless given */
  readonly gap?: number;
}

/** Side by side around the middle; inactive parts leave no gap. */
export const row = (options: ArrangeOptions, ...parts: readonly Part[]): Node =>
  arrange('horizontal', options, parts);
/** One below the other. */
export const column = (options: ArrangeOptions, ...parts: readonly Part[]): Node =>
  arrange('vertical', options, parts);
/** From the top left, as many in a row as its width holds. */
export const grid = (options: ArrangeOptions & { readonly width: number }, ...parts: readonly Part[]): Node =>
  arrange('grid', options, parts);

function arrange(
  direction: Layout['direction'],
  { gap = 12, ...at }: ArrangeOptions,
  parts: readonly Part[],
): Node {
  const made = group(direction, at, ...parts);
  made.attach(Layout, { direction, spacingX: gap, spacingY: gap }).updateLayout();
  return made;
}
