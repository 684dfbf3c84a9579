import { Component, type Node } from '#engine';
import { UIHelper } from '../../fromework/helper/UIHelper';

/** Stands on the root of a scene and hands its layers over. */
export class SceneLayers extends Component {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  override onLoad(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
  }
}
