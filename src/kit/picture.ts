import { frameAt, type Part, type Settable, Sprite } from '#engine';
import type index from '../../assets/resources/data/index.json';
import { type At, group } from './place';
import { color } from './tokens';

type PathsIn<Atlas> = Atlas extends { frames: infer Frames } ? keyof Frames : never;
type NameIn<Path> = Path extends `glyph/${infer Name}` ? Name : never;
/** The white signs on buttons, in fields and beside texts. */
export type Glyph = NameIn<PathsIn<(typeof index.atlases)[number]>>;

export interface PictureOptions extends At, Pick<Settable<Sprite>, 'mode' | 'fill' | 'corners' | 'gray'> {}

/**
 * A picture by its path, in its own size or stretched to the one given, with parts on it. Corners that the
 * art build has marked keep their size.
 */
export function picture(path: string, options: PictureOptions = {}, ...parts: readonly Part[]): Sprite {
  const { mode, fill, corners, gray, ...at } = options;
  const frame = path ? frameAt(path) : null;
  const look = { frame, mode: mode ?? (frame?.border ? 'sliced' : 'simple') } as const;
  const sprite = group('Picture', at, ...parts).attach(Sprite, look);
  if (fill) sprite.fill = fill;
  if (corners) sprite.corners = corners;
  if (gray) sprite.gray = gray;
  return sprite;
}

/** A hairline between what stands above and below it. */
export const divider = (at: At & { readonly width: number }): Sprite =>
  picture('white/dot', { name: 'Divider', height: 1.6, color: color.line, opacity: 128, ...at });

/** `size`: the side of its square. */
export const glyph = (name: Glyph, size: number, at: At = {}): Sprite =>
  picture(`glyph/${name}`, { width: size, height: size, ...at });
