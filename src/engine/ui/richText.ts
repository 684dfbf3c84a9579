import { type FontStyle, ports } from '../ports';
import { Label, type Piece } from './label';
import type { Line } from './textLayout';

const MARK = /<color=#([0-9a-f]{6})[0-9a-f]*>|<u>|<\/(?:color|c|u)>|<br ?\/?>/gi;
const SIGNS = new Map([
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&apos;', "'"],
  ['&amp;', '&'],
]);
const CODES = new Map([...SIGNS].map(([code, sign]) => [sign, code]));

/** Escapes a text from outside, so that a rich text shows it as it is. */
export const escapeMarkup = (text: string): string =>
  text.replace(/[<>&"']/g, (sign) => CODES.get(sign) ?? sign);

type Span = Pick<Piece, 'text' | 'color' | 'underline'>;

/**
 * A label whose text carries marks: `<color=#E7D940>` up to `</color>` or `</c>`, `<u>` up to `</u>`, `<br/>`.
 * Any other tag is shown as it is.
 */
export class RichText extends Label {
  private spans: readonly Span[] = [];

  protected override read(markup: string): string {
    this.spans = readMarkup(markup);
    return this.spans.map((span) => span.text).join('');
  }

  protected override pieces(line: Line, font: FontStyle): readonly Piece[] {
    const pieces: Piece[] = [];
    let at = -line.start;
    for (const { text, color, underline } of this.spans) {
      const part = line.text.slice(Math.max(0, at), Math.max(0, at + text.length));
      if (part) pieces.push({ text: part, width: ports().text.width(part, font), color, underline });
      at += text.length;
    }
    return pieces;
  }
}

function readMarkup(markup: string): Span[] {
  const spans: Span[] = [];
  const colors: number[] = [];
  let underlines = 0;
  let from = 0;
  const add = (text: string) => {
    if (text) spans.push({ text, color: colors.at(-1) ?? null, underline: underlines > 0 });
  };
  for (const mark of markup.matchAll(MARK)) {
    add(plain(markup.slice(from, mark.index)));
    from = mark.index + mark[0].length;
    const name = mark[0].toLowerCase();
    if (mark[1]) colors.push(Number.parseInt(mark[1], 16));
    else if (name === '<u>') underlines++;
    else if (name === '</u>') underlines = Math.max(0, underlines - 1);
    else if (name.startsWith('<br')) add('\n');
    else colors.pop();
  }
  add(plain(markup.slice(from)));
  return spans;
}

const plain = (text: string): string =>
  text.replace(/&(?:lt|gt|quot|apos|amp);/g, (code) => SIGNS.get(code) ?? code);
