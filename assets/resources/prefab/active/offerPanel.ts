import type { Node, Part, Point } from '#engine';
import { group, type PanelOptions, panel, picture } from '#kit';

/** The distance from the panel's edge to its inner line. */
const EDGE = 12;
/** The opacity of the rays, of 255. */
const FAINT = 15;

interface OfferPanelOptions extends Omit<PanelOptions, 'look' | 'plain'> {
  readonly width: number;
  readonly height: number;
  /** Where the rays come from. */
  readonly rays?: Point;
}

/** A panel in a jewel's colour with faint rays behind all that stands on it, as offers and gifts have it. */
export function offerPanel(
  tone: 'blue' | 'violet' | 'teal' | 'green',
  { rays = { x: 0, y: 0 }, ...options }: OfferPanelOptions,
  ...parts: readonly Part[]
): Node {
  const ground = raysFrom(rays, options.width - 2 * EDGE, options.height - 2 * EDGE);
  return panel('own', { look: `offers/panel-${tone}`, ...options }, ground, ...parts);
}

/** Rays that come from the given point and fill a box of this size. */
export function raysFrom({ x, y }: Point, width: number, height: number): Node {
  const size = 2 * Math.hypot(width / 2 + Math.abs(x), height / 2 + Math.abs(y));
  const light = picture('offers/rays', { x, y, width: size, height: size, opacity: FAINT });
  return group('Rays', { width, height, clip: 'box' }, light);
}
