import { Component } from '../component';
import type { NodeEvent } from '../node';
import { TOUCHES } from '../touch';

/** Lets no touch through the node, neither to what lies under it nor to its parents. */
export class InputBlocker extends Component {
  override onEnable(): void {
    for (const name of TOUCHES) this.node.on(name, stop, this);
  }
  override onDisable(): void {
    for (const name of TOUCHES) this.node.off(name, stop, this);
  }
}

const stop = (e: NodeEvent) => e.stop();
