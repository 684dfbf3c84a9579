import { Component, type Node } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** The scene of a rummy table for practice. */
export class GuideScene extends Component {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  override start(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
  }
}
