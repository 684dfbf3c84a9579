import { Texture } from 'pixi.js';
import type { FontStyle, Rect } from '#engine';
import { cssFont, extentOf, MEASURED } from '../fontMetrics';
import { css } from './colours';
import { GrowingCanvas } from './growingCanvas';
import { sheet } from './sheet';

const PAGE = 1024;
/** Clear pixels between neighbours. */
const GAP = 2;

/** How a piece of text is drawn. Its colour is added later, except for that of a gradient. */
export interface Ink {
  readonly outline: number;
  readonly gradient: readonly [number, number] | null;
}

export interface Glyph {
  readonly texture: Texture;
  /** 0 to 1 across the page, from its top left */
  readonly from: Rect;
  /** From the pen's place on the baseline, y down. */
  readonly to: Rect;
}

interface Page {
  readonly context: CanvasRenderingContext2D;
  readonly source: GrowingCanvas;
  readonly texture: Texture;
  x: number;
  y: number;
  rowHeight: number;
}

/** Letters and words drawn once, in the device's own pixels, and shared by all texts. */
export class Glyphs {
  /** pixels of the device for each unit of the screens */
  private scale = 1;
  private pages: Page[] = [];
  private limit = 4;
  private readonly known = new Map<string, Glyph | null>();

  /** `shift`: how far the pen stands to the right of a whole pixel, from 0 to 1. */
  get(text: string, font: FontStyle, ink: Ink, shift: number): Glyph | null {
    const key = `${font.family}${font.weight}/${font.size}/${ink.outline}/${ink.gradient ?? ''}/${shift}/${text}`;
    let glyph = this.known.get(key);
    if (glyph === undefined) this.known.set(key, (glyph = this.draw(text, font, ink, shift)));
    return glyph;
  }

  /** Whether there are too many pages. Then all are cleared, and only texts still in the tree are redrawn. */
  get isFull(): boolean {
    return this.pages.length > this.limit;
  }

  /** Every text has to be drawn again afterwards. */
  clear(scale: number): void {
    this.scale = scale;
    this.known.clear();
    for (const page of this.pages) page.texture.destroy(true);
    this.pages = [];
  }

  /** To be called when the texts of a frame have been drawn. */
  upload(): void {
    for (const { source } of this.pages) source.send();
  }

  /** Raises the limit, so that what is on the screen fits, with room for more. */
  makeRoom(): void {
    this.limit = Math.max(this.limit, this.pages.length + 2);
  }

  private draw(text: string, font: FontStyle, ink: Ink, shift: number): Glyph | null {
    const wanted = inkBox(text, font, ink, this.scale);
    if (!wanted) return null;
    const shrink = Math.min(1, (PAGE - 2 * GAP) / Math.max(wanted.width, wanted.height));
    const scale = this.scale * shrink;
    const box = (shrink < 1 && inkBox(text, font, ink, scale)) || wanted;
    const { page: target, x, y } = this.place(box.width, box.height);
    paint(target.context, text, font, ink, scale, x - box.x + shift, y - box.y);
    target.source.grow({ x, y, width: box.width, height: box.height });
    return {
      texture: target.texture,
      from: { x: x / PAGE, y: y / PAGE, width: box.width / PAGE, height: box.height / PAGE },
      to: { x: box.x / scale, y: box.y / scale, width: box.width / scale, height: box.height / scale },
    };
  }

  /** Finds room for a glyph; pages are filled in rows from the top. */
  private place(width: number, height: number): { page: Page; x: number; y: number } {
    let page = this.pages.at(-1) ?? this.addPage();
    if (page.x + width + GAP > PAGE) {
      page.x = GAP;
      page.y += page.rowHeight + GAP;
      page.rowHeight = 0;
    }
    if (page.y + height + GAP > PAGE) page = this.addPage();
    const at = { page, x: page.x, y: page.y };
    page.x += width + GAP;
    page.rowHeight = Math.max(page.rowHeight, height);
    return at;
  }

  private addPage(): Page {
    const { canvas, context } = sheet(PAGE, PAGE);
    const source = new GrowingCanvas(canvas);
    const page = { context, source, texture: new Texture({ source }), x: GAP, y: GAP, rowHeight: 0 };
    this.pages.push(page);
    return page;
  }
}

/** The box that the text covers, in whole pixels from the pen's place; null: there is nothing to see. */
function inkBox(text: string, font: FontStyle, ink: Ink, scale: number): Rect | null {
  const { left, right, up, down } = extentOf(text, font);
  if (left + right <= 0) return null;
  const size = font.size * scale;
  const edge = ink.outline * scale + 1;
  const x = Math.floor(-left * size - edge);
  const y = Math.floor(-up * size - edge);
  return {
    x,
    y,
    width: Math.ceil(right * size + edge + 1) - x,
    height: Math.ceil(down * size + edge) - y,
  };
}

/** Draws in white, which can take any colour later; an outline is drawn with its inside. */
function paint(
  context: CanvasRenderingContext2D,
  text: string,
  font: FontStyle,
  ink: Ink,
  scale: number,
  x: number,
  y: number,
): void {
  const size = (font.size * scale) / MEASURED;
  context.setTransform(size, 0, 0, size, x, y);
  context.font = cssFont(font, MEASURED);
  context.fillStyle = '#fff';
  if (ink.gradient) {
    const gradient = context.createLinearGradient(0, -0.7 * MEASURED, 0, 0);
    gradient.addColorStop(0, css(ink.gradient[0]));
    gradient.addColorStop(1, css(ink.gradient[1]));
    context.fillStyle = gradient;
  }
  context.fillText(text, 0, 0);
  if (!ink.outline) return;
  context.strokeStyle = '#fff';
  context.lineJoin = 'round';
  context.lineWidth = (2 * ink.outline * scale) / size;
  context.strokeText(text, 0, 0);
}
