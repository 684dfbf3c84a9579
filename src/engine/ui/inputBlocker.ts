import { Component } from '../component';
import type { NodeEvent } from '../node';
import { TOUCHES } from '../touch';

/** No touch goes through the node to what lies below or above it in the tree. */
export class InputBlocker extends Component {
  override onEnable(): void {
    for (const name of TOUCHES) this.node.on(name, stop, this);
  }
  override onDisable(): void {
    for (const name of TOUCHES) this.node.off(name, stop, this);
  }
}

const stop = (e: NodeEvent) => e.stop();
