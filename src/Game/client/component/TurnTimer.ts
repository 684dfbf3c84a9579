import { type Node, type Seconds, type Sprite, tween, tweens } from '#engine';
import { color } from '#kit';
import { countDown, endCountDown } from './countDown';

/** The share of the time after which the ring begins to turn red. */
const CALM = 0.75;

/** The ring round a head that runs out with a player's time, and the light behind it, where there is one. */
export class TurnTimer {
  private running = false;

  constructor(
    private readonly ring: Sprite,
    private readonly light?: Node,
  ) {}

  get isRunning(): boolean {
    return this.running;
  }

  /**
   * Does nothing while the timer is running. `tick` is called as each second begins, with the seconds that
   * are left. For a turn that began earlier, `whole` is its full length.
   */
  start(
    seconds: Seconds,
    tick: (left: Seconds) => void = () => {},
    done: () => void = () => {},
    whole: Seconds = seconds,
  ): void {
    if (this.running) return;
    const left = Math.max(0, Math.floor(seconds));
    const length = Math.max(left, Math.floor(whole));
    this.running = true;
    this.fill(true);
    if (length > 0) this.ring.fillRange = -left / length;
    countDown(this.ring, left, (left) => {
      if (left === 0) {
        this.running = false;
        done();
        return;
      }
      this.runOut(left, length);
      tick(left);
    });
  }

  stop(): void {
    this.running = false;
    endCountDown(this.ring);
    this.fill(false);
  }

  private fill(visible: boolean): void {
    const { ring } = this;
    tweens.stopTarget(ring);
    tweens.stopTarget(ring.node);
    ring.fillRange = -1;
    Object.assign(ring.node, { active: visible, color: color.turn });
    if (this.light) this.light.active = visible;
  }

  private runOut(left: Seconds, length: Seconds): void {
    const reddening = length - Math.floor(CALM * length);
    tween(this.ring)
      .to(1, { fillRange: -(left - 1) / length })
      .start();
    const isCalm = this.ring.node.color === color.turn;
    if (isCalm && left - 1 <= reddening)
      tween(this.ring.node)
        .to(left - 1, { color: color.turnEnd })
        .start();
  }
}
