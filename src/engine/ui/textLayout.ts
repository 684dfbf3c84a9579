import type { Size } from '../geometry';
import { type FontStyle, ports } from '../ports';

export interface Line {
  readonly text: string;
  /** Where it begins in the whole text. */
  readonly start: number;
  readonly width: number;
}
export interface TextBlock {
  readonly font: FontStyle;
  readonly lineHeight: number;
  readonly lines: readonly Line[];
}

/** No text is made smaller than this to fit its box. */
const SMALLEST = 10;

/**
 * Breaks a text at its line ends, and what is wider than `limit` at spaces.
 * A word that is too wide by itself is broken too, never inside a letter with its signs.
 */
export function breakLines(text: string, font: FontStyle, limit: number): Line[] {
  const lines: Line[] = [];
  let start = 0;
  for (const paragraph of text.split('\n')) {
    const width = ports().text.width(paragraph, font);
    if (width <= limit) lines.push({ text: paragraph, start, width });
    else wrap(paragraph, start, font, limit, lines);
    start += paragraph.length + 1;
  }
  return lines;
}

/** Lays out as many lines as the box has room for. */
export function cutToBox(text: string, font: FontStyle, lineHeight: number, box: Size): TextBlock {
  const lines = breakLines(text, font, box.width);
  return { font, lineHeight, lines: lines.slice(0, rowsIn(box, font, lineHeight)) };
}

/** Takes the largest size, up to the font's own, at which the box holds the text with no word broken. */
export function shrinkToBox(text: string, font: FontStyle, lineHeight: number, box: Size): TextBlock {
  for (let { size } = font; size > SMALLEST; size--) {
    const smaller = size === font.size ? font : { ...font, size };
    const height = (lineHeight * size) / font.size;
    const lines = breakLines(text, smaller, box.width);
    if (lines.length <= rowsIn(box, smaller, height) && lines.every((line) => endsWithWord(line, text))) {
      return { font: smaller, lineHeight: height, lines };
    }
  }
  const size = Math.min(SMALLEST, font.size);
  return cutToBox(text, { ...font, size }, (lineHeight * size) / font.size, box);
}

/** How many lines fit in, at least one; the last one needs room for its letters only. */
const rowsIn = (box: Size, font: FontStyle, lineHeight: number) =>
  Math.max(1, Math.floor((box.height - font.size) / lineHeight) + 1);

const endsWithWord = (line: Line, text: string) =>
  /^[ \n]?$/.test(text.charAt(line.start + line.text.length));

function wrap(paragraph: string, start: number, font: FontStyle, limit: number, lines: Line[]): void {
  const widthOf = (from: number, to: number) => ports().text.width(paragraph.slice(from, to), font);
  const push = (from: number, to: number) =>
    lines.push({ text: paragraph.slice(from, to), start: start + from, width: widthOf(from, to) });

  let from = 0;
  let to = 0;
  for (const word of paragraph.matchAll(/[^ ]+/g)) {
    const end = word.index + word[0].length;
    if (to > from && widthOf(from, end) > limit) {
      push(from, to);
      from = word.index;
    }
    to = end;
    while (widthOf(from, to) > limit) {
      const part = from + headWithin(paragraph.slice(from, to), font, limit);
      if (part === to) break;
      push(from, part);
      from = part;
    }
  }
  push(from, to);
}

let clusters: Intl.Segmenter | undefined;

/** How much of a word fits; at least one letter with its signs. */
function headWithin(word: string, font: FontStyle, limit: number): number {
  clusters ??= new Intl.Segmenter();
  let fits = 0;
  for (const { index, segment } of clusters.segment(word)) {
    const end = index + segment.length;
    if (fits > 0 && ports().text.width(word.slice(0, end), font) > limit) break;
    fits = end;
  }
  return fits;
}
