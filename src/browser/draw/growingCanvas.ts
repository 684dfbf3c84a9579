import { CanvasSource, ExtensionType, extensions, type GLTextureUploader } from 'pixi.js';

const ID = 'growing-canvas';

/** Is drawn on bit by bit: only the rows that changed go to the graphics chip. */
export class GrowingCanvas extends CanvasSource {
  override uploadMethodId = ID;
  private top = Number.POSITIVE_INFINITY;
  private bottom = 0;

  constructor(readonly canvas: HTMLCanvasElement) {
    super({ resource: canvas });
  }

  /** Tells of something drawn between these rows. */
  grow(top: number, bottom: number): void {
    this.top = Math.min(this.top, top);
    this.bottom = Math.max(this.bottom, bottom);
  }

  send(): void {
    if (this.bottom) this.update();
  }

  /** What has changed since the last time. */
  takeRows(): { top: number; height: number } {
    const { top, bottom } = this;
    this.top = Number.POSITIVE_INFINITY;
    this.bottom = 0;
    return { top, height: bottom - top };
  }
}

const uploader: GLTextureUploader = {
  id: ID,
  upload(source, copy, gl, version) {
    if (!(source instanceof GrowingCanvas)) return;
    const { pixelWidth, pixelHeight, canvas } = source;
    const { top, height } = source.takeRows();
    const { target, internalFormat, format, type } = copy;
    if (version === 1 || copy.width !== pixelWidth) {
      gl.texImage2D(target, 0, internalFormat, format, type, canvas);
      copy.width = pixelWidth;
      copy.height = pixelHeight;
      return;
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
    gl.texSubImage2D(target, 0, 0, top, pixelWidth, height, format, type, canvas);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  },
};
extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: ID, ref: uploader });
