import { CanvasSource, ExtensionType, extensions, type GLTextureUploader } from 'pixi.js';
import type { Rect } from '#engine';

const ID = 'growing-canvas';

/** A canvas that is filled bit by bit: only the part that changed is sent to the graphics chip. */
export class GrowingCanvas extends CanvasSource {
  override uploadMethodId = ID;
  private changed: Rect | null = null;

  constructor(readonly canvas: HTMLCanvasElement) {
    super({ resource: canvas });
  }

  /** To be called with the place where something was drawn. */
  grow(drawn: Rect): void {
    this.changed = this.changed ? around(this.changed, drawn) : drawn;
  }

  send(): void {
    if (this.changed) this.update();
  }

  /** What has changed since the last time. */
  takeChanged(): Rect | null {
    const { changed } = this;
    this.changed = null;
    return changed;
  }
}

function around(a: Rect, b: Rect): Rect {
  const x = Math.min(a.x, b.x);
  const y = Math.min(a.y, b.y);
  const right = Math.max(a.x + a.width, b.x + b.width);
  const bottom = Math.max(a.y + a.height, b.y + b.height);
  return { x, y, width: right - x, height: bottom - y };
}

const uploader: GLTextureUploader = {
  id: ID,
  upload(source, copy, gl, version) {
    if (!(source instanceof GrowingCanvas)) return;
    const { pixelWidth, pixelHeight, canvas } = source;
    const changed = source.takeChanged();
    const { target, internalFormat, format, type } = copy;
    if (version === 1 || copy.width !== pixelWidth) {
      gl.texImage2D(target, 0, internalFormat, format, type, canvas);
      copy.width = pixelWidth;
      copy.height = pixelHeight;
      return;
    }
    if (!changed) return;
    const { x, y, width, height } = changed;
    gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, x);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, y);
    gl.texSubImage2D(target, 0, x, y, width, height, format, type, canvas);
    gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  },
};
extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: ID, ref: uploader });
