import { loop } from '../loop';
import { Player, type Playing } from './player';

/** Named clips that move a node and those below it. The node's event 'finished' tells of a clip's end. */
export class ClipPlayer extends Player {
  play(name: string, done?: () => void): void {
    this.begin(name, undefined, done);
  }

  protected override complete(ended: Playing): void {
    super.complete(ended);
    loop.guard(() => this.node.emit('finished', ended.name));
  }
}
