import type { Node } from '../node';
import type { FontStyle } from '../ports';
import { Drawing } from './drawing';
import type { TextPicture, TextRun } from './pictures';
import { breakLines, cutToBox, type Line, shrinkToBox, type TextBlock } from './textLayout';

/** The usual line height, in font sizes; Hindi vowel signs need the room. */
const LINE_HEIGHT = 1.45;
/** From the middle of a line down to its baseline, in font sizes. */
const BASELINE = { ui: 0.315, display: 0.345 };
const ACROSS = { left: 0, center: 0.5, right: 1 };
const DOWN = { top: 0, middle: 0.5, bottom: 1 };

export type Piece = Pick<TextRun, 'text' | 'width' | 'color' | 'underline'>;

/**
 * Shows a text. A node without a size takes that of its text; one with a width wraps it and grows in height;
 * one with both keeps them, and the text shrinks when it is too long.
 */
export class Label extends Drawing implements TextPicture {
  readonly kind = 'text';
  /**
   * 'natural': the node is as large as the text. 'grow': the text wraps at the node's width, the height follows.
   * 'shrink': a smaller font where the node is too small. 'box': what the node has no room for is left out.
   */
  declare fit: 'natural' | 'grow' | 'shrink' | 'box';
  /** Where a text of natural size wraps. */
  declare maxWidth: number;
  /** With it, a text of natural size takes a smaller font rather than more height. */
  declare maxHeight: number;
  declare size: number;
  declare weight: FontStyle['weight'];
  declare family: FontStyle['family'];
  /** null: goes with the font size. */
  declare lineHeight: number | null;
  declare letterSpacing: number;
  declare align: keyof typeof ACROSS;
  declare valign: keyof typeof DOWN;
  declare shadow: TextPicture['shadow'];
  declare outline: TextPicture['outline'];
  declare gradient: TextPicture['gradient'];
  declare gray: boolean;

  static {
    Label.settings(Label, {
      fit: 'natural',
      maxWidth: Number.POSITIVE_INFINITY,
      maxHeight: Number.POSITIVE_INFINITY,
      size: 24,
      weight: 500,
      family: 'ui',
      lineHeight: null,
      letterSpacing: 0,
      align: 'center',
      valign: 'middle',
      shadow: null,
      outline: null,
      gradient: null,
      gray: false,
      text: '',
    });
  }

  private _text = '';
  /** The text as it is shown: without markup. */
  private plain = '';
  /** The last layout, and the size of the node that it is for. */
  private laid: { readonly block: TextBlock; readonly width: number; readonly height: number } | null = null;

  get text(): string {
    return this._text;
  }
  /** Numbers are shown as they are; null and undefined give an empty text. */
  set text(v: string | number | null | undefined) {
    const text = String(v ?? '');
    if (text === this._text) return;
    this._text = text;
    this.plain = this.read(text.replaceAll('\r', ''));
    if (this.isValid) this.changed();
  }

  /** The pieces of text with their places, for the node's current size and anchor. */
  get runs(): readonly TextRun[] {
    const { width, height, anchorX, anchorY } = this.node;
    const { lines, font, lineHeight } = this.layout();
    const room = height - lines.length * lineHeight;
    const top = height * (1 - anchorY) - room * DOWN[this.valign];
    return lines.flatMap((line, i) => {
      const y = top - (i + 0.5) * lineHeight - BASELINE[font.family] * font.size;
      let x = (width - line.width) * ACROSS[this.align] - width * anchorX;
      return this.pieces(line, font).map((piece) => {
        const run = { font, x, y, ...piece };
        x += piece.width + font.letterSpacing;
        return run;
      });
    });
  }

  override join(node: Node): void {
    super.join(node);
    if (node.width) this.fit = node.height ? 'shrink' : 'grow';
  }

  protected override changed(): void {
    this.laid = null;
    this.takeSize();
    super.changed();
  }

  protected read(text: string): string {
    return text;
  }
  protected pieces({ text, width }: Line, _font: FontStyle): readonly Piece[] {
    return text ? [{ text, width, color: null, underline: false }] : [];
  }

  private takeSize(): void {
    const { node, fit } = this;
    if (fit !== 'natural' && fit !== 'grow') return;
    if (fit === 'grow') node.on('size-changed', this.takeSize, this);
    const block = this.layout();
    const width = fit === 'grow' ? node.width : Math.max(...block.lines.map((line) => line.width));
    const height = block.lines.length * block.lineHeight;
    this.laid = { block, width, height };
    node.width = width;
    node.height = height;
  }

  private layout(): TextBlock {
    const { width, height } = this.node;
    if (this.laid?.width !== width || this.laid.height !== height) {
      this.laid = { block: this.layOut(width || Number.POSITIVE_INFINITY, height), width, height };
    }
    return this.laid.block;
  }

  private layOut(width: number, height: number): TextBlock {
    const { fit, plain, family, weight, size, letterSpacing, maxWidth, maxHeight } = this;
    const font = { family, weight, size, letterSpacing };
    const lineHeight = this.lineHeight ?? size * LINE_HEIGHT;
    if (fit === 'shrink') return shrinkToBox(plain, font, lineHeight, { width, height });
    if (fit === 'box') return cutToBox(plain, font, lineHeight, { width, height });
    if (fit === 'grow') return { font, lineHeight, lines: breakLines(plain, font, width) };
    if (Number.isFinite(maxHeight)) {
      return shrinkToBox(plain, font, lineHeight, { width: maxWidth, height: maxHeight });
    }
    return { font, lineHeight, lines: breakLines(plain, font, maxWidth) };
  }
}
