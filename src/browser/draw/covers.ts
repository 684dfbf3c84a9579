import { type Effect, ExtensionType, extensions, type InstructionSet, type WebGLRenderer } from 'pixi.js';
import { boxOf, type Node, type Rect, view } from '#engine';

const ID = 'cover';

/** On a solid node: what lies below is not drawn there. On the root, with null: where drawing begins. */
export class Cover implements Effect {
  readonly pipe = ID;
  readonly priority = 0;
  constructor(readonly node: Node | null) {}
  destroy(): void {}
}

interface Step {
  readonly renderPipeId: typeof ID;
  readonly canBundle: false;
  /** How many solid nodes are drawn by then, with this one. */
  readonly rank: number;
}

/**
 * Before anything is drawn, the stencil of each solid node's inner part is filled with the node's rank. The graphics
 * chip then leaves out what has a lower one, before it looks at a single colour.
 */
class CoverPipe {
  static extension = { type: ExtensionType.WebGLPipes, name: ID };
  /** In the order in which they are drawn. */
  private nodes: readonly Node[] = [];

  constructor(private readonly renderer: WebGLRenderer) {}

  push({ node }: Cover, _: unknown, steps: InstructionSet): void {
    this.nodes = node ? [...this.nodes, node] : [];
    this.renderer.renderPipes.batch.break(steps);
    const step: Step = { renderPipeId: ID, canBundle: false, rank: this.nodes.length };
    steps.add(step);
  }
  pop(): void {}

  execute({ rank }: Step): void {
    const { nodes } = this;
    const { gl } = this.renderer;
    if (rank === 0) this.fill();
    if (rank === nodes.length) gl.disable(gl.STENCIL_TEST);
    else gl.stencilFunc(gl.GEQUAL, rank, 0xff);
  }

  private fill(): void {
    const { gl } = this.renderer;
    const scale = gl.drawingBufferHeight / view.height;
    gl.enable(gl.SCISSOR_TEST);
    this.nodes.forEach((node, i) => {
      if (!isWhole(node)) return;
      const { x, y, width, height } = solidBox(node);
      const left = Math.ceil(x * scale);
      const bottom = Math.ceil(y * scale);
      const right = Math.floor((x + width) * scale);
      const top = Math.floor((y + height) * scale);
      gl.scissor(left, bottom, Math.max(0, right - left), Math.max(0, top - bottom));
      gl.clearStencil(i + 1);
      gl.clear(gl.STENCIL_BUFFER_BIT);
    });
    gl.clearStencil(0);
    gl.disable(gl.SCISSOR_TEST);
    gl.enable(gl.STENCIL_TEST);
  }
  destroy(): void {}
}
extensions.add(CoverPipe);

function solidBox({ worldMatrix, box: { x, y, width, height }, solid }: Node): Rect {
  const edge = solid ?? 0;
  return boxOf(worldMatrix, {
    x: x + edge,
    y: y + edge,
    width: width - 2 * edge,
    height: height - 2 * edge,
  });
}

/** Upright, opaque, and not cut off by anything around it. */
function isWhole(node: Node): boolean {
  const { b, c } = node.worldMatrix;
  if (b !== 0 || c !== 0 || node.opacity < 255) return false;
  for (let at = node.parent; at; at = at.parent) if (at.opacity < 255 || at.clip) return false;
  return true;
}
