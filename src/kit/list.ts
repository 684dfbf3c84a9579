import { type Label, Layout, type Part, ScrollView, type Sprite } from '#engine';
import { picture } from './picture';
import { type At, group } from './place';
import { ScrollBar } from './scrollBar';
import { type Text, type TextOptions, text } from './text';
import { color, space } from './tokens';

/** The width of a row's outline, half of which lies outside the row. */
const LINE = 2;

export interface ListOptions extends At {
  readonly width: number;
  readonly height: number;
  readonly horizontal?: boolean;
  /** between the rows */
  readonly gap?: number;
  /** space above the first one, for something that stands out over its edge */
  readonly lead?: number;
}

/**
 * Rows one below the other, scrolled by the finger, with a thin scroll bar at the right. To have the list
 * filled, attach a `ListView` to its node.
 */
export function list(options: ListOptions, ...rows: readonly Part[]): ScrollView {
  const { horizontal = false, gap = space.rows, lead = LINE, ...at } = options;
  const { width, height } = at;
  const content = group('Content', horizontal ? { height } : { width }, ...rows);
  content.attach(Layout, {
    direction: horizontal ? 'horizontal' : 'vertical',
    spacingX: gap,
    spacingY: gap,
    padding: horizontal ? { left: LINE, right: LINE } : { top: lead, bottom: LINE },
  });
  const across = horizontal ? { width, height: height + 2 * LINE } : { width: width + 2 * LINE, height };
  const view = group('View', { ...across, clip: 'box' }, content);
  const made = group('List', at, view).attach(ScrollView, { content, horizontal, vertical: !horizontal });
  if (!horizontal) made.node.add(scrollBar(made, { x: width / 2 + 10, height }).node);
  return made;
}

function scrollBar(view: ScrollView, at: At): ScrollBar {
  const thumb = picture('white/pill', { width: 6, height: 60, color: color.gold });
  const track = picture('white/pill', { name: 'ScrollBar', width: 6, color: color.well, ...at }, thumb);
  return track.node.attach(ScrollBar, { view, thumb: thumb.node });
}

/** The caption above a column of a list, on up to two narrow lines. */
export function listHead(caption: Text, options: TextOptions & { readonly width: number }): Label {
  const made = text('caption', caption, { lines: 2, ...options });
  made.lineHeight = 19;
  return made;
}

/** plain and other take turns; picked: recommended, or the player's own; poor: the player can't afford it. */
export type RowLook = keyof typeof rowLooks;
export const rowLooks = {
  plain: 'ui/row-0',
  other: 'ui/row-1',
  picked: 'ui/row-picked',
  poor: 'ui/row-poor',
} as const;

/** 86 high unless given. To change the look later: `row.path = rowLooks.picked`. */
export const listRow = (
  look: RowLook,
  options: At & { readonly width: number },
  ...parts: readonly Part[]
): Sprite => picture(rowLooks[look], { name: 'Row', height: 86, ...options }, ...parts);
