import type { FontStyle } from '#engine';
import { sheet } from './draw/bake';

/** Letters that look the same whatever stands beside them; all others are drawn a word at a time. */
const PIECES =
  /[\u0020-\u02af\u2010-\u2044\u20a0-\u20bf\u2100-\u23ff]|[^\u0020-\u02af\u2010-\u2044\u20a0-\u20bf\u2100-\u23ff]+/gu;

/** Stops of full width, which our fonts lack. */
const WIDE_STOPS = /[\uff01\uff0c]/g;
const NARROW: Readonly<Record<string, string>> = { '\uff01': '! ', '\uff0c': ', ' };

const FAMILIES = { ui: "'Baloo 2'", display: "'Rozha One'" } as const;

/** As a canvas wants it. */
export const cssFont = (font: Pick<FontStyle, 'family' | 'weight'>, size: number): string =>
  `${font.family === 'display' ? 400 : font.weight} ${size}px ${FAMILIES[font.family]}, sans-serif`;

export interface Placed {
  readonly text: string;
  /** From the start of the line to the start of this piece. */
  readonly x: number;
}

/** Widths are measured once at this size: they grow with it evenly. */
const MEASURED = 100;
let context: CanvasRenderingContext2D | undefined;
const widths = new Map<string, Map<string, number>>();

/** After new letters have come: until then others stood in for them. */
export const forgetWidths = (): void => widths.clear();

function widthOf(text: string, css: string): number {
  let known = widths.get(css);
  if (!known) widths.set(css, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    context ??= sheet(1, 1).context;
    context.font = css;
    known.set(text, (width = context.measureText(text).width / MEASURED));
  }
  return width;
}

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
