import { type Effect, ExtensionType, extensions, type InstructionSet, type WebGLRenderer } from 'pixi.js';
import { type Node, type Rect, view } from '#engine';

const ID = 'box-clip';

/**
 * Clips a node's children to its upright box. The graphics chip does that by itself, while any other shape
 * has to be drawn twice in each frame. It only works on the screen itself, not below a node that is clipped
 * by a picture.
 */
export class BoxClip implements Effect {
  readonly pipe = ID;
  readonly priority = 0;
  constructor(readonly node: Node) {}
  destroy(): void {}
}

interface Step {
  readonly renderPipeId: typeof ID;
  readonly canBundle: false;
  /** null: ends the innermost clip. */
  readonly node: Node | null;
}

class BoxClipPipe {
  static extension = { type: ExtensionType.WebGLPipes, name: ID };
  /** The clips in effect, in pixels, each inside the one before. */
  private readonly open: Rect[] = [];

  constructor(private readonly renderer: WebGLRenderer) {}

  push({ node }: BoxClip, _: unknown, steps: InstructionSet): void {
    this.add(node, steps);
  }
  pop(_clip: BoxClip, _: unknown, steps: InstructionSet): void {
    this.add(null, steps);
  }
  private add(node: Node | null, steps: InstructionSet): void {
    this.renderer.renderPipes.batch.break(steps);
    const step: Step = { renderPipeId: ID, canBundle: false, node };
    steps.add(step);
  }

  execute({ node }: Step): void {
    const { open } = this;
    const { gl } = this.renderer;
    if (node) open.push(common(pixelsOf(node, gl.drawingBufferHeight / view.height), open.at(-1)));
    else open.pop();
    const box = open.at(-1);
    if (!box) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(box.x, box.y, box.width, box.height);
  }
  destroy(): void {}
}
extensions.add(BoxClipPipe);

/** In pixels from the bottom left, as the graphics chip counts. */
function pixelsOf(node: Node, scale: number): Rect {
  const { x, y, width, height } = node.worldBox;
  const [left, bottom] = [Math.round(x * scale), Math.round(y * scale)];
  return {
    x: left,
    y: bottom,
    width: Math.round((x + width) * scale) - left,
    height: Math.round((y + height) * scale) - bottom,
  };
}

function common(a: Rect, b: Rect = a): Rect {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return { x, y, width: Math.max(0, width), height: Math.max(0, height) };
}
