import { Component, type Node } from '#engine';
import { ConfigHelper } from '../helper/ConfigHelper';

/** Gives its node a colour from the colour table. */
export class NodeColor extends Component {
  override bound: readonly string[] = ['ColorPath'];
  ColorPath = '';

  override start(): void {
    setFontColor(this.node, this.ColorPath);
  }
}

const COLOR = /^#?([\da-f]{6})([\da-f]{2})?/i;

/** "#rrggbb", or "#rrggbbaa" with the opacity. A text that is no colour changes nothing. */
export function setNodeColor(node: Node | null | undefined, hexText: string): void {
  const [, color, opacity = 'ff'] = COLOR.exec(hexText) ?? [];
  if (!node?.isValid || !color) return;
  node.opacity = Number.parseInt(opacity, 16);
  node.color = Number.parseInt(color, 16);
}

/** `key` is one of the colour table; if there is no colour for it, the node keeps its own. */
export function setFontColor(node: Node | null | undefined, key: string): void {
  const color = key && ConfigHelper.Instance.getValue('fontcolor', key, 'color');
  if (typeof color === 'string') setNodeColor(node, color);
}
