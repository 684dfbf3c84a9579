import { type Effect, ExtensionType, extensions, type InstructionSet, type WebGLRenderer } from 'pixi.js';
import { boxOf, type Node, type Rect, view } from '#engine';

const ID = 'cover';

/** On a solid node: nothing behind it is drawn. On the root, with null: marks where drawing begins. */
export class Cover implements Effect {
  readonly pipe = ID;
  readonly priority = 0;
  constructor(readonly node: Node | null) {}
  destroy(): void {}
}

interface Step {
  readonly renderPipeId: typeof ID;
  readonly canBundle: false;
  /** How many solid nodes are drawn up to this step, including its own. */
  readonly rank: number;
}

/** Everything is drawn at the depth of its rank, higher ones nearer, in steps large enough for any chip. */
const depthOf = (rank: number): number => 1 - (rank + 1) / 256;

/**
 * Before anything is drawn, marks the inner part of each solid node in the depth buffer. The graphics chip
 * then skips what lies behind, without computing any colours.
 */
class CoverPipe {
  static extension = { type: ExtensionType.WebGLPipes, name: ID };
  /** The solid nodes, in the order in which they are drawn. */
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
    if (this.nodes.length === 0) return;
    const { gl } = this.renderer;
    if (rank === 0) this.fill();
    gl.depthRange(depthOf(rank), depthOf(rank));
    if (rank === this.nodes.length) gl.disable(gl.DEPTH_TEST);
  }

  private fill(): void {
    const { gl } = this.renderer;
    const scale = gl.drawingBufferHeight / view.height;
    gl.enable(gl.SCISSOR_TEST);
    gl.depthMask(true);
    this.nodes.forEach((node, i) => {
      if (!isWhole(node)) return;
      const { x, y, width, height } = solidBox(node);
      const left = Math.ceil(x * scale);
      const bottom = Math.ceil(y * scale);
      const right = Math.floor((x + width) * scale);
      const top = Math.floor((y + height) * scale);
      gl.scissor(left, bottom, Math.max(0, right - left), Math.max(0, top - bottom));
      gl.clearDepth(depthOf(i + 0.5));
      gl.clear(gl.DEPTH_BUFFER_BIT);
    });
    gl.clearDepth(1);
    gl.depthMask(false);
    gl.disable(gl.SCISSOR_TEST);
    gl.enable(gl.DEPTH_TEST);
    gl.depthFunc(gl.LEQUAL);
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
