import { Component, nodeOf, type Part, type Seconds } from '#engine';

/** Fades its node a little and back, for as long as it is seen: a turn, a lit pile. */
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
