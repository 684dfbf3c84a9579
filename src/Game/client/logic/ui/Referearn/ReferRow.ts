import { Component } from '#engine';

/** A row that is only seen inside its list. */
export abstract class ReferRow extends Component {
  onItemEnterCallFunc(): void {
    this.node.opacity = 255;
  }
  onItemExitCallFunc(): void {
    this.node.opacity = 0;
  }
}
