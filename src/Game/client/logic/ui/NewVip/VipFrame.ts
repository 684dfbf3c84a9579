import { Component, type Node, type Sprite } from '#engine';
import { showOwnHead } from '../../../component/ownHead';

/** The frame of one level, round the player's own picture. */
export class VipFrame extends Component {
  Head!: Sprite;
  /** Shown if the player hasn't reached the level yet. */
  Lock!: Node;
  /** Mark the frame that the player wears. */
  Worn!: readonly Node[];

  override onLoad(): void {
    showOwnHead(this.Head, ({ message }) => console.log('VIP frame head error:', message));
  }

  show(isReached: boolean, isWorn: boolean): void {
    this.Lock.active = !isReached;
    for (const sign of this.Worn) sign.active = isWorn;
  }
}
