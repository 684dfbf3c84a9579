import type { FontStyle } from '#engine';
import { sheet } from './draw/sheet';

/** Letters that look the same whatever stands beside them; all others are drawn a word at a time. */
const PIECES =
  /[\u0020-\u02af\u2010-\u2044\u20a0-\u20bf\u2100-\u23ff]|[^\u0020-\u02af\u2010-\u2044\u20a0-\u20bf\u2100-\u23ff]+/gu;

/** Full-width punctuation marks, which the fonts lack. */
const WIDE_STOPS = /[\uff01\uff0c]/g;
const NARROW: Readonly<Record<string, string>> = { '\uff01': '! ', '\uff0c': ', ' };

/** Hindi titles are in Baloo 2: the thin strokes of Rozha One get lost on a phone. */
const FAMILIES = { ui: 'Baloo', display: "'Rozha One', Baloo" } as const;
const DISPLAY_WEIGHT = 800;

/** As the `font` of a canvas. */
export const cssFont = (font: Pick<FontStyle, 'family' | 'weight'>, size: number): string =>
  `${font.family === 'display' ? DISPLAY_WEIGHT : font.weight} ${size}px ${FAMILIES[font.family]}, sans-serif`;

export interface Placed {
  readonly text: string;
  /** From the start of the line to the start of this piece. */
  readonly x: number;
}

/** Where a text has ink, from the pen's place on the baseline, and how far the pen goes on. */
interface Extent {
  readonly width: number;
  readonly left: number;
  readonly right: number;
  readonly up: number;
  readonly down: number;
}

/** The size at which texts are measured; the results are scaled to the size wanted. */
export const MEASURED = 100;
let context: CanvasRenderingContext2D | undefined;
const extents = new Map<string, Map<string, Extent>>();

/** Called when the Hindi letters have loaded: until then, those of another font were measured. */
export const forgetExtents = (): void => extents.clear();

/** The extent of a text at font size 1. */
export const extentOf = (text: string, font: FontStyle): Extent => measure(text, cssFont(font, MEASURED));

function measure(text: string, css: string): Extent {
  let known = extents.get(css);
  if (!known) extents.set(css, (known = new Map()));
  let extent = known.get(text);
  if (!extent) {
    context ??= sheet(1, 1).context;
    context.font = css;
    const found = context.measureText(text);
    extent = {
      width: found.width / MEASURED,
      left: found.actualBoundingBoxLeft / MEASURED,
      right: found.actualBoundingBoxRight / MEASURED,
      up: found.actualBoundingBoxAscent / MEASURED,
      down: found.actualBoundingBoxDescent / MEASURED,
    };
    known.set(text, extent);
  }
  return extent;
}
const widthOf = (text: string, css: string): number => measure(text, css).width;

/** The pieces of a line at their places, and where the line ends. */
export function layLine(text: string, font: FontStyle): { pieces: Placed[]; width: number } {
  const css = cssFont(font, MEASURED);
  const pieces: Placed[] = [];
  let x = 0;
  let last = '';
  const drawn = text.replace(WIDE_STOPS, (stop) => NARROW[stop] ?? stop);
  for (const piece of drawn.match(PIECES) ?? []) {
    if (last) x += font.letterSpacing;
    if (last.length === 1 && piece.length === 1) {
      x += (widthOf(last + piece, css) - widthOf(last, css) - widthOf(piece, css)) * font.size;
    }
    pieces.push({ text: piece, x });
    x += widthOf(piece, css) * font.size;
    last = piece;
  }
  return { pieces, width: x };
}
