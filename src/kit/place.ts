import { Align, Label, type Node, node, nodeOf, type Part, type Place, view } from '#engine';

/** The options that every builder takes: name and place of the piece, and whatever else can be set. */
export interface At extends Place {
  readonly name?: string;
  /** Distances from the parent's edges, kept whatever its size; opposite ones stretch the piece. */
  readonly left?: number;
  readonly right?: number;
  readonly top?: number;
  readonly bottom?: number;
}

/** A plain node with its children; the first one lies at the bottom. */
export function group(name: string, at: At = {}, ...parts: readonly Part[]): Node {
  const { name: ownName = name, left, right, top, bottom, ...place } = at;
  const made = node(ownName, place, ...parts);
  const edges = { left: left ?? null, right: right ?? null, top: top ?? null, bottom: bottom ?? null };
  if (Object.values(edges).some((distance) => distance !== null)) made.attach(Align, edges);
  return made;
}

/** As large as the visible area, even before it is on the tree. */
export const everywhere = () =>
  ({ width: view.width, height: view.height, left: 0, right: 0, top: 0, bottom: 0 }) as const;

/** The text on a button, a tab, a pill or a title. */
export function labelOf(part: Part): Label {
  const label = nodeOf(part).getBelow(Label);
  if (!label) throw new Error(`no text on "${nodeOf(part).name}"`);
  return label;
}
