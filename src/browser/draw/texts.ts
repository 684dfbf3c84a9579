import { Container, Texture } from 'pixi.js';
import type { Node, TextPicture, TextRun } from '#engine';
import { layLine } from '../fontMetrics';
import { grayOf } from './colours';
import type { Glyphs, Ink } from './glyphs';
import { Triangulated } from './meshes';
import { joinQuads, type Quad } from './quads';

/** Glyphs of one colour from one page, which are drawn together. */
interface Layer {
  readonly texture: Texture;
  readonly color: number;
  readonly quads: Quad[];
}

/** Small glyphs are drawn at this many places within a pixel: at whole pixels only, gaps look uneven. */
const SHIFTS = 4;
/** In pixels of the device: letters of this size and above are drawn at whole pixels only. */
const LARGE = 48;
const PLAIN: Ink = { outline: 0, gradient: null };

export class TextView extends Container<Triangulated> {
  show(node: Node, picture: TextPicture, glyphs: Glyphs, scale: number): void {
    const layers = new Layers(glyphs, scale);
    const { runs, shadow, outline, gradient } = picture;
    const tone = (color: number) => (picture.gray ? grayOf(color) : color);
    const edge: Ink = outline ? { outline: outline.width, gradient: null } : PLAIN;
    const face: Ink = gradient ? { outline: 0, gradient: [tone(gradient[0]), tone(gradient[1])] } : PLAIN;
    if (shadow) for (const run of runs) layers.add(run, edge, tone(shadow.color), shadow.x, -shadow.y);
    if (outline) for (const run of runs) layers.add(run, edge, tone(outline.color));
    for (const run of runs) layers.add(run, face, gradient ? 0xffffff : tone(run.color ?? node.color));
    this.take(layers.list);
  }

  private take(layers: readonly Layer[]): void {
    for (const extra of this.children.slice(layers.length)) extra.destroy();
    layers.forEach((layer, i) => {
      const mesh = this.children[i] ?? this.addChild(new Triangulated());
      mesh.tint = layer.color;
      mesh.cut(layer.texture, joinQuads(layer.quads));
    });
  }
}

/** Collects glyphs in as few layers as the order of drawing allows. */
class Layers {
  readonly list: Layer[] = [];
  constructor(
    private readonly glyphs: Glyphs,
    private readonly scale: number,
  ) {}

  add(run: TextRun, ink: Ink, color: number, dx = 0, dy = 0): void {
    const { scale } = this;
    const shifts = run.font.size * scale < LARGE ? SHIFTS : 1;
    const baseline = Math.round((dy - run.y) * scale) / scale;
    for (const piece of layLine(run.text, run.font).pieces) {
      const pen = Math.round((run.x + dx + piece.x) * scale * shifts) / shifts;
      const shift = pen - Math.floor(pen);
      const glyph = this.glyphs.get(piece.text, run.font, ink, shift);
      if (!glyph) continue;
      const { to, from } = glyph;
      const x = Math.floor(pen) / scale + to.x;
      this.layer(glyph.texture, color).quads.push({ to: { ...to, x, y: baseline + to.y }, from });
    }
    if (run.underline) {
      const height = Math.max(1, Math.round(run.font.size * 0.06 * scale)) / scale;
      const to = { x: run.x + dx, y: baseline + run.font.size * 0.12, width: run.width, height };
      this.layer(Texture.WHITE, color).quads.push({ to, from: { x: 0, y: 0, width: 1, height: 1 } });
    }
  }

  private layer(texture: Texture, color: number): Layer {
    const last = this.list.at(-1);
    if (last?.texture === texture && last.color === color) return last;
    const layer = { texture, color, quads: [] };
    this.list.push(layer);
    return layer;
  }
}
