import {
  extensions,
  FilterPipe,
  FilterSystem,
  GraphicsContextSystem,
  GraphicsPipe,
  generateTextureBatchBitGl,
  MeshPipe,
  WebGLRenderer,
} from 'pixi.js';
import { type Node, type Size, scenes, view } from '#engine';
import { Images } from './images';
import { Mirror } from './mirror';

// filters are only needed for clips by a picture
extensions.add(GraphicsPipe, GraphicsContextSystem, MeshPipe, FilterSystem, FilterPipe);

/** Shows the running scene on a canvas. */
export class Renderer {
  private readonly gl = new WebGLRenderer<HTMLCanvasElement>();
  readonly images = new Images(this.gl);
  private readonly mirror = new Mirror(this.images);
  private stale = true;
  /** The scene that was drawn last. */
  private scene: Node | null = null;

  async start(canvas: HTMLCanvasElement): Promise<void> {
    const { gl, images, mirror } = this;
    // no antialiasing: pixels on a picture's edge would show its neighbour in the atlas
    await gl.init({ canvas, backgroundColor: 0x04101d, skipExtensionImports: true });
    if (drawsBySoftware(gl.gl)) gl.limits.maxBatchableTextures = 4;
    takeLargeEnough(gl.limits.maxBatchableTextures);
    // an empty picture, until the first scene is there
    gl.render(mirror.stage);
    canvas.addEventListener('webglcontextrestored', () => {
      images.repaint();
      this.stale = true;
    });
    document.fonts.addEventListener('loadingdone', () => mirror.forgetLetters());
  }

  /** Whether the running scene is to be seen: a slow phone shows the one before for some frames. */
  get isCurrent(): boolean {
    return this.scene === scenes.current;
  }

  /** Draws a frame on a canvas of this size, in the device's pixels; without a change it costs nothing. */
  draw({ width, height }: Size): void {
    if (width !== this.gl.width || height !== this.gl.height) {
      this.gl.resize(width, height);
      this.stale = true;
    }
    const scale = height / view.height;
    if (this.mirror.update(scenes.stage, scale)) this.stale = true;
    if (!this.stale || !this.mirror.isWhole) return;
    this.stale = false;
    const { stage } = this.mirror;
    stage.scale.set(scale);
    stage.y = height;
    this.gl.render(stage);
    if (this.isCurrent) return;
    this.scene = scenes.current;
    this.images.tidy(scenes.stage);
  }
}

/**
 * Of a picture's mipmaps the graphics chip takes the one nearest in size, and would often have to enlarge it.
 * With this bias it prefers the next larger one, which looks sharp and still not jagged.
 */
function takeLargeEnough(textures: number): void {
  const { fragment } = generateTextureBatchBitGl(textures);
  if (fragment?.main) fragment.main = fragment.main.replaceAll('vUV)', 'vUV, -0.5)');
}

/** Without a graphics chip, a shader that chooses among many textures takes most of the time. */
function drawsBySoftware(gl: WebGLRenderingContext): boolean {
  const info = gl.getExtension('WEBGL_debug_renderer_info');
  return (
    info !== null && /swiftshader|llvmpipe|software/i.test(gl.getParameter(info.UNMASKED_RENDERER_WEBGL))
  );
}
