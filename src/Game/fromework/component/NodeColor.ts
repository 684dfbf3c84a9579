import { Component } from '#engine';
import { setFontColor } from '#src/Game/client/global/enum/game/UIUtils';

/** Gives its node a colour of the colour table. */
export class NodeColor extends Component {
  override bound: readonly string[] = ['ColorPath'];
  ColorPath = '';

  override start(): void {
    setFontColor(this.node, this.ColorPath);
  }
}
