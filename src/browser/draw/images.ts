import { ImageSource, Rectangle, Texture, type WebGLRenderer } from 'pixi.js';
import {
  Dirty,
  type Node,
  type Picture,
  type PicturePort,
  type Rect,
  type Size,
  type SpritePicture,
} from '#engine';
import { fetchFile, readFile } from '../patience';
import { type Look, Repainted } from './repaint';

type Frame = NonNullable<SpritePicture['frame']>;

/** Bytes of graphics memory for pictures, including those out of sight that may soon be needed again. */
const ROOM = 76 * 1024 ** 2;

/**
 * The atlases that are packed as `small`. Their pictures are also drawn much smaller than they are, where
 * they would look jagged without mipmaps. Folders of the same names hold pictures as wide as the screen,
 * which need none.
 */
const ALSO_SMALL = /\/(start|ui|heads|chips|cards|props|fast|thrown|dice|diceGames|teenPatti|shell)\b(?!\/)/;

interface Image {
  readonly element: HTMLImageElement;
  readonly source: ImageSource;
  /** The parts that are drawn, by place and look. */
  readonly textures: Map<string, Texture>;
}

/** The decoded images and the textures cut from them. */
export class Images implements PicturePort {
  private readonly loading = new Map<string, Promise<Image>>();
  private readonly loaded = new Map<string, Image>();
  /** Nodes that show a picture still on its way. */
  private readonly waiting = new Map<string, Set<Node>>();

  constructor(private readonly gl: WebGLRenderer) {}

  async load(address: string): Promise<Size> {
    let image = this.loading.get(address);
    if (!image) {
      image = this.fetch(address);
      this.loading.set(address, image);
    }
    const { width, height } = (await image).element;
    return { width, height };
  }

  /** What still shows the image turns blank. */
  free(address: string): void {
    this.loading.delete(address);
    const image = this.loaded.get(address);
    if (!image) return;
    this.loaded.delete(address);
    blank(image.source);
    for (const { source } of repainted(image)) source.resize(1, 1);
  }

  /** After the graphics chip has lost everything: pictures come back by themselves, repainted ones don't. */
  repaint(): void {
    for (const image of this.loaded.values()) for (const texture of repainted(image)) texture.draw();
  }

  /**
   * Called with each new scene: beyond ROOM, pictures that it doesn't show leave the graphics memory, the
   * longest unseen first. They come back when they are next drawn.
   */
  tidy(stage: Node): void {
    const shown = imagesBelow(stage);
    for (const address of shown) {
      const image = this.loaded.get(address);
      if (!image) continue;
      this.loaded.delete(address);
      this.loaded.set(address, image);
    }
    let room = ROOM;
    for (const [address, { source }] of [...this.loaded].reverse()) {
      room -= source.pixelWidth * source.pixelHeight * (source.autoGenerateMipmaps ? 4 * (4 / 3) : 4);
      if (room < 0 && !shown.has(address)) source.unload();
    }
  }

  /** null while the image is on its way; the node is drawn again when it has come. */
  texture(node: Node, frame: Frame, look: Look): Texture | null {
    const image = this.loaded.get(frame.image);
    if (!image) {
      const nodes = this.waiting.get(frame.image) ?? new Set();
      this.waiting.set(frame.image, nodes.add(node));
      return null;
    }
    const { x, y, width, height } = frame.cut;
    const key = [x, y, width, height, look.gray, ...(look.corners ?? [])].join();
    let texture = image.textures.get(key);
    if (!texture) image.textures.set(key, (texture = this.cut(image.source, frame.cut, look)));
    return texture;
  }

  get count(): number {
    return this.loaded.size;
  }

  private cut(source: ImageSource, { x, y, width, height }: Rect, look: Look): Texture {
    const texture = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    return look.gray || look.corners ? new Repainted(this.gl, texture, look) : texture;
  }

  private async fetch(address: string): Promise<Image> {
    // the client's own pictures do exist, so a failure means a bad network, and they are tried again
    const isOwn = address.startsWith(import.meta.env.BASE_URL);
    let decoded: Decoded;
    try {
      const file = await (isOwn ? readFile(address) : fetchFile(address));
      if (!file) throw new Error('it is not there');
      decoded = await decode(file);
    } catch {
      this.loading.delete(address);
      throw new Error(`no picture at ${address}`);
    }
    const { element, pixels } = decoded;
    const source = new ImageSource({
      resource: pixels,
      autoGenerateMipmaps: ALSO_SMALL.test(address),
      // a card that turns over is only narrower: its height stays sharp
      maxAnisotropy: 4,
    });
    this.gl.texture.initSource(source);
    source.resource = element;
    pixels.close();
    const image = { element, source, textures: new Map() };
    if (this.loading.has(address)) this.loaded.set(address, image);
    for (const node of this.waiting.get(address) ?? []) if (node.isValid) node.mark(Dirty.Picture);
    this.waiting.delete(address);
    return image;
  }
}

const repainted = ({ textures }: Image) =>
  [...textures.values()].filter((texture) => texture instanceof Repainted);

export const isSprite = (picture: Picture | null): picture is SpritePicture => picture?.kind === 'sprite';

function imagesBelow(root: Node): Set<string> {
  const found = new Set<string>();
  const visit = ({ picture, children }: Node) => {
    if (isSprite(picture) && picture.frame) found.add(picture.frame.image);
    children.forEach(visit);
  };
  visit(root);
  return found;
}

interface Decoded {
  /** Kept in case the graphics chip loses the picture. */
  readonly element: HTMLImageElement;
  readonly pixels: ImageBitmap;
}

/** From a file, since browsers decode those outside the main thread, unlike elements. */
async function decode(file: Blob): Promise<Decoded> {
  const element = new window.Image();
  const [pixels] = await Promise.all([
    createImageBitmap(file).catch(() => null),
    show(element, URL.createObjectURL(file)),
  ]);
  // vector pictures can only be decoded as elements
  return { element, pixels: pixels ?? (await createImageBitmap(element)) };
}

const show = (element: HTMLImageElement, address: string): Promise<void> =>
  new Promise((resolve, reject) => {
    element.onload = () => {
      URL.revokeObjectURL(address);
      resolve();
    };
    element.onerror = reject;
    element.src = address;
  });

const nothing = document.createElement('canvas');
nothing.width = nothing.height = 1;

/** Gives the memory back; sprites that still hold the texture find an empty one. */
function blank(source: ImageSource): void {
  source.unload();
  source.resource = nothing;
  source.resize(1, 1);
}
