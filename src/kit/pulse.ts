import { Component, nodeOf, type Part, type Seconds } from '#engine';

/** Lets its node fade a little and come back while it is visible, as for a player's turn. */
export class Pulse extends Component {
  override bound: readonly string[] = ['period', 'least'];
  period: Seconds = 1.2;
  /** opacity at its weakest */
  least = 140;

  private time: Seconds = 0;

  override onEnable(): void {
    this.time = 0;
  }
  override update(dt: Seconds): void {
    this.time = (this.time + dt) % this.period;
    const part = (1 + Math.cos((this.time / this.period) * 2 * Math.PI)) / 2;
    this.node.opacity = this.least + (255 - this.least) * part;
  }
}

export const pulsing = <T extends Part>(part: T): T => {
  nodeOf(part).attach(Pulse);
  return part;
};
