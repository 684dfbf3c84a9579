import type { Node } from '../node';
import { Player } from './player';

/** A skeletal figure whose animations are played by name. */
export class ArmatureDisplay extends Player {
  private figure = '';

  constructor() {
    super();
    this.bound = ['armature', ...this.bound];
  }

  /** With several figures below the node: the name of the one that is shown and moves. */
  get armature(): string {
    return this.figure;
  }
  set armature(name: string) {
    this.figure = name;
    const chosen = this.node.child(name);
    if (chosen) for (const figure of this.node.children) figure.active = figure === chosen;
  }

  /** `times` may be FOREVER; without it the timeline decides. */
  play(name: string, times?: number, done?: () => void): void {
    this.begin(name, times, done);
  }

  /** A node that the animations move: pictures that are added to it follow. */
  slot(name: string): Node | null {
    return this.parts().get(name) ?? null;
  }

  protected override parts(): Map<string, Node> {
    return super.parts(this.node.child(this.figure) ?? this.node);
  }
}
