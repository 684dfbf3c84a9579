import { existsSync, readFileSync } from 'node:fs';
import type { FontStyle, TextPort } from '#engine';

/** In thousandths of the font size; each run of widths stands under the code of its first letter. */
interface Face {
  readonly advances: Readonly<Record<string, readonly number[]>>;
}
interface Stored {
  readonly metrics: Partial<Record<FontStyle['family'], Readonly<Record<string, Face>>>>;
}
type Widths = ReadonlyMap<number, number>;

const file = new URL('../../assets/resources/data/fonts/metrics.json', import.meta.url);
/** Of letters that the fonts lack. */
const OTHER = 500;

/** Every letter is as wide as this share of the font size: for tests that count by hand. */
export const evenLetters = (share: number): TextPort => ({
  width: (text, { size, letterSpacing }) => sum(text, letterSpacing, () => size * share),
});

/** The widths of the client's own fonts, without a renderer. */
export const storedMetrics: TextPort = {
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

let stored: Stored | undefined;
const read = new Map<string, Widths>();

function widthsOf(family: FontStyle['family'], weight: number): Widths {
  const name = `${family} ${weight}`;
  let widths = read.get(name);
  if (!widths) {
    stored ??= JSON.parse(existsSync(file) ? readFileSync(file, 'utf8') : '{"metrics":{}}') as Stored;
    const faces = stored.metrics[family] ?? {};
    widths = spread(faces[weight] ?? Object.values(faces)[0]);
    read.set(name, widths);
  }
  return widths;
}

function spread(face: Face = { advances: {} }): Widths {
  const widths = new Map<number, number>();
  for (const [first, run] of Object.entries(face.advances)) {
    run.forEach((width, i) => widths.set(Number(first) + i, width));
  }
  return widths;
}
