import type { Node, Part, Point } from '#engine';
import { group, type PanelOptions, panel, picture } from '#kit';

/** From the panel's edge to its inner line. */
const EDGE = 12;
/** Of 255. */
const FAINT = 15;

interface OfferPanelOptions extends Omit<PanelOptions, 'look' | 'plain'> {
  readonly width: number;
  readonly height: number;
  /** Where the rays come from. */
  readonly rays?: Point;
}

/** A panel in a jewel's colour with rays behind all that stands on it, as offers and gifts have it. */
export function offerPanel(
  tone: 'blue' | 'violet' | 'teal' | 'green',
  { rays, ...options }: OfferPanelOptions,
  ...parts: readonly Part[]
): Node {
  const { width, height } = options;
  const inside = { width: width - 2 * EDGE, height: height - 2 * EDGE, clip: 'box' } as const;
  return panel('own', { look: `offers/panel-${tone}`, ...options }, rayed(inside, rays), ...parts);
}

/** Faint rays over a ground of that size. */
export function rayed(
  at: { readonly width: number; readonly height: number; readonly clip: 'box' },
  from: Point = { x: 0, y: 0 },
  opacity = FAINT,
): Node {
  const size = 2 * Math.hypot(at.width / 2 + Math.abs(from.x), at.height / 2 + Math.abs(from.y));
  return group('Rays', at, picture('offers/rays', { ...from, width: size, height: size, opacity }));
}
