import { Container, Graphics } from 'pixi.js';
import {
  changes,
  Dirty,
  type GraphicsPicture,
  type Milliseconds,
  type Node,
  type Picture,
  type TextPicture,
} from '#engine';
import { BoxClip } from './boxClip';
import { Cover } from './covers';
import { Glyphs } from './glyphs';
import { type Images, isSprite } from './images';
import { Peer, type View } from './peer';
import { ShapeView } from './shapes';
import { CutSprite, PlainSprite } from './sprites';
import { TextView } from './texts';

const isText = (picture: Picture): picture is TextPicture => picture.kind === 'text';
const isGraphics = (picture: Picture): picture is GraphicsPicture => picture.kind === 'graphics';

/** How much time of each frame goes into nodes that are shown for the first time. */
const BUILDING: Milliseconds = 20;
/** After this many frames all the rest is built at once, however long it takes. */
const FRAMES = 10;

/**
 * Keeps a copy of the node tree for the renderer. Only nodes that changed are looked at, and a node gets its
 * peer when it is first shown. A slow phone needs several frames for a whole window or table: until all is there,
 * nothing new may be drawn.
 */
export class Mirror {
  readonly stage = new Container();
  private readonly glyphs = new Glyphs();
  private readonly texts = new Set<Node>();
  /** Peers whose children have yet to be built. */
  private readonly unfinished: Peer[] = [];
  /** For how many frames these have been waiting. */
  private frames = 0;
  private scale = 0;

  constructor(private readonly images: Images) {}

  /** Returns whether anything changed. */
  update(root: Node, scale: number): boolean {
    const isNew = scale !== this.scale || this.glyphs.isFull;
    if (isNew) this.renewGlyphs(scale);
    if (!root.handle) {
      const { box } = this.build(root);
      box.addEffect(new Cover(null));
      this.stage.addChild(box);
    }
    if (changes.nodes.length + changes.removed.length === 0 && this.isWhole) return false;
    for (const node of changes.nodes) this.follow(node);
    for (const node of changes.removed) this.drop(node);
    changes.clear();
    this.finish();
    if (isNew) this.glyphs.makeRoom();
    this.glyphs.upload();
    return true;
  }

  get isWhole(): boolean {
    return this.unfinished.length === 0;
  }

  /** After a font has loaded: until then, texts were drawn in another one. */
  forgetLetters(): void {
    this.scale = 0;
  }

  private renewGlyphs(scale: number): void {
    this.scale = scale;
    this.glyphs.clear(scale);
    for (const node of this.texts) node.mark(Dirty.Picture);
  }

  private follow(node: Node): void {
    if (!node.isValid) return;
    const bits = node.dirty;
    const peer = Peer.of(node);
    if (!peer) {
      const parent = isSeen(node) && node.parent && Peer.of(node.parent);
      if (parent) this.arrange(parent);
      return;
    }
    if (bits === Dirty.Transform) {
      peer.place();
      return;
    }
    if (bits & Dirty.Picture || node.color !== peer.color) this.paint(peer);
    if (bits & (Dirty.Transform | Dirty.Picture)) peer.place();
    if (bits & Dirty.Look) peer.look();
    if (bits & Dirty.Picture) this.cut(peer);
    if (bits & Dirty.Children) this.arrange(peer);
  }

  private finish(): void {
    const end = ++this.frames < FRAMES ? performance.now() + BUILDING : Number.POSITIVE_INFINITY;
    while (performance.now() < end) {
      const peer = this.unfinished.pop();
      if (!peer) break;
      if (Peer.of(peer.node) === peer) this.arrange(peer);
    }
    if (this.isWhole) this.frames = 0;
  }

  /** Builds the node alone; its children follow in `finish`. */
  private build(node: Node): Peer {
    const peer = new Peer(node);
    node.handle = peer;
    this.paint(peer);
    this.cut(peer);
    if (node.children.some(isSeen)) {
      peer.makeGroup();
      this.unfinished.push(peer);
    }
    peer.place();
    peer.look();
    return peer;
  }

  private drop(node: Node): void {
    Peer.of(node)?.destroy();
    node.handle = null;
    this.texts.delete(node);
  }

  /** Children that have never been visible don't get a peer yet. */
  private arrange(peer: Peer): void {
    const inside = peer.node.children.flatMap((child) => {
      const known = Peer.of(child) ?? (isSeen(child) ? this.build(child) : null);
      return known ? [known.box] : [];
    });
    if (!peer.group && inside.length === 0) return;
    const group = peer.makeGroup();
    const wanted = [peer.view, peer.stencil, ...inside].filter((box) => box !== null);
    const kept = new Set<Container>(wanted);
    for (const child of [...group.children]) if (!kept.has(child)) group.removeChild(child);
    wanted.forEach((child, i) => {
      if (group.children[i] !== child) group.addChildAt(child, i);
    });
  }

  private paint(peer: Peer): void {
    const { node, view: old } = peer;
    peer.color = node.color;
    const view = node.picture && this.draw(node, node.picture, old);
    if (view !== old) {
      peer.take(view);
      if (view instanceof TextView) this.texts.add(node);
      else this.texts.delete(node);
    }
    peer.fit(view instanceof PlainSprite ? view.stretch : undefined);
  }

  /** The old view is kept if it suits the picture. */
  private draw(node: Node, picture: Picture, old: View | null): View | null {
    if (isText(picture)) {
      const view = old instanceof TextView ? old : new TextView();
      view.show(node, picture, this.glyphs, this.scale);
      return view;
    }
    if (isGraphics(picture)) {
      const view = old instanceof ShapeView ? old : new ShapeView();
      view.show(node, picture);
      return view;
    }
    if (!isSprite(picture)) return null;
    const kind = picture.mode === 'simple' ? PlainSprite : CutSprite;
    const view = old instanceof kind ? old : new kind();
    view.show(node, picture, this.images);
    return view;
  }

  private cut(peer: Peer): void {
    const { node } = peer;
    peer.affect(BoxClip, node.clip === 'box');
    peer.affect(Cover, node.solid !== null);
    const shape = node.clip === 'box' ? null : node.clip;
    if (!shape && !peer.stencil) return;
    const group = peer.makeGroup();
    group.mask = null;
    peer.stencil?.destroy();
    peer.stencil = shape === 'ellipse' ? ellipse(node) : shape && this.draw(node, shape, null);
    if (!peer.stencil) return;
    group.addChildAt(peer.stencil, peer.view ? 1 : 0);
    group.setMask({ mask: peer.stencil, channel: 'alpha' });
  }
}

const isSeen = (node: Node): boolean => node.active && !node.unseen;

function ellipse({ width, height, anchorX, anchorY }: Node): Graphics {
  const x = (0.5 - anchorX) * width;
  const y = (anchorY - 0.5) * height;
  return new Graphics().ellipse(x, y, width / 2, height / 2).fill(0xffffff);
}
