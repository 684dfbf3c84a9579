import { Component, ease, type Node, type Sprite, tween } from '#engine';
import { LEVELS } from './records';
import { hasPrize, ownLevel } from './standing';

const OWN = { scale: 0.92, y: 102 };
const OTHER = { scale: 0.62, y: 94 };
/** How far the red dot is from the middle of its emblem, to the right and up, at full size. */
const SHOULDER = 33;
/** The opacity of levels that are still to be reached. */
const AHEAD = 184;
/** How far the lit rail reaches beyond the player's level. */
const BEYOND = 30;

/** The levels in a row; a tap chooses one, which the page then describes. */
export class VipLadder extends Component {
  Emblems!: readonly Sprite[];
  Dots!: readonly Node[];
  /** Grows from its left end. */
  Rail!: Node;
  /** Behind the player's level. */
  Glow!: Node;
  Rays!: Node;
  /** Below the level that is described. */
  Marker!: Node;

  refresh(chosen: number): void {
    const own = ownLevel();
    for (const [index, level] of LEVELS.entries()) {
      const { node } = this.Emblems[index]!;
      const { scale, y } = level === own ? OWN : OTHER;
      Object.assign(node, { scale, y, opacity: level > own ? AHEAD : 255 });
      Object.assign(this.Dots[index]!, {
        active: hasPrize(level),
        x: node.x + SHOULDER * scale,
        y: y + SHOULDER * scale,
      });
    }
    this.Glow.x = this.Rays.x = this.place(own);
    this.Marker.x = this.place(chosen);
    const width = this.place(own) + BEYOND - this.Rail.x;
    tween(this.Rail).to(0.6, { width }, ease.cubicOut).start();
  }

  private place(level: number): number {
    return this.Emblems[level - 1]?.node.x ?? 0;
  }
}
