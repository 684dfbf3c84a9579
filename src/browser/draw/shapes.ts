import { Graphics } from 'pixi.js';
import type { GraphicsPicture, Node, PathStep } from '#engine';

/** Vector shapes: their y axis points up, the renderer's down. */
export class ShapeView extends Graphics {
  show(node: Node, picture: GraphicsPicture): void {
    this.tint = node.color;
    this.clear();
    for (const { path, fill, line } of picture.shapes) {
      this.beginPath();
      for (const step of path) this.trace(step);
      if (fill) this.fill(fill);
      if (line) this.stroke({ ...line, cap: 'round', join: 'round' });
    }
  }

  private trace(step: PathStep): void {
    switch (step[0]) {
      case 'move':
        this.moveTo(step[1], -step[2]);
        break;
      case 'line':
        this.lineTo(step[1], -step[2]);
        break;
      case 'curve':
        this.bezierCurveTo(step[1], -step[2], step[3], -step[4], step[5], -step[6]);
        break;
      case 'box':
        this.roundRect(step[1], -step[2] - step[4], step[3], step[4], step[5]);
        break;
      case 'circle':
        this.circle(step[1], -step[2], step[3]);
        break;
      case 'arc':
        this.arc(step[1], -step[2], step[3], -step[4], -step[5], true);
        break;
      case 'close':
        this.closePath();
    }
  }
}
