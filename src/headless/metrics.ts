import type { FontStyle, TextPort } from '#engine';
import letterWidths from './letterWidths.json';

/** Widths in thousandths of the font size, in lists by the code of their first letter. */
type Face = Readonly<Record<string, readonly number[]>>;
type Widths = ReadonlyMap<number, number>;

const stored: Record<FontStyle['family'], Readonly<Record<string, Face>>> = letterWidths;
/** The width of letters that the fonts lack. */
const OTHER = 500;

/** Every letter is as wide as this share of the font size: for tests that count by hand. */
export const evenLetters = (share: number): TextPort => ({
  loadHindi: async () => {},
  width: (text, { size, letterSpacing }) => sum(text, letterSpacing, () => size * share),
});

/** The widths of the client's own fonts, without a renderer. */
export const storedMetrics: TextPort = {
  loadHindi: async () => {},
  width: (text, { family, weight, size, letterSpacing }) => {
    const widths = widthsOf(family, weight);
    return sum(text, letterSpacing, (code) => ((widths.get(code) ?? OTHER) * size) / 1000);
  },
};

function sum(text: string, letterSpacing: number, widthOf: (code: number) => number): number {
  let width = 0;
  let letters = 0;
  for (const letter of text) {
    width += widthOf(letter.codePointAt(0)!);
    letters++;
  }
  return width + Math.max(0, letters - 1) * letterSpacing;
}

const spreads = new Map<Face, Widths>();

function widthsOf(family: FontStyle['family'], weight: number): Widths {
  const faces = stored[family];
  const face = faces[weight] ?? Object.values(faces)[0]!;
  let widths = spreads.get(face);
  if (!widths) spreads.set(face, (widths = spread(face)));
  return widths;
}

function spread(face: Face): Widths {
  const widths = new Map<number, number>();
  for (const [first, run] of Object.entries(face)) {
    run.forEach((width, i) => widths.set(Number(first) + i, width));
  }
  return widths;
}
