import { Component, type Node, type Seconds, tween, tweens } from '#engine';

const SECTOR = 45;
const GIVE = 12;
const AWAY: Seconds = 0.03;
const BACK: Seconds = 0.12;

/** The hand over the wheel, which gives way to each spoke that passes. */
export class WheelHand extends Component {
  wheel!: Node;

  private sector = 0;

  override update(): void {
    const sector = Math.round(this.wheel.angle / SECTOR);
    if (sector === this.sector) return;
    this.sector = sector;
    tweens.stopTarget(this.node);
    tween(this.node).to(AWAY, { angle: GIVE }).to(BACK, { angle: 0 }).start();
  }
}
