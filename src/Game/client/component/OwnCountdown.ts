import type { Seconds } from '#engine';
import { Countdown } from '#src/Game/client/global/GameHelper';

/** The countdown of a window or a row, of which one runs at a time. Whoever has it stops it at its own end. */
export class OwnCountdown {
  private tag = -1;

  /** Tells of each second that is left, from now on. Without time left nothing runs, and nothing ends. */
  start(seconds: Seconds, show: (left: Seconds) => void, end = (): void => {}): void {
    this.stop();
    if (seconds <= 0) return;
    show(seconds);
    this.tag = Countdown.creat(seconds, (done) => void (done && end()), show);
  }

  stop(): void {
    Countdown.deleta(this.tag, false);
  }
}
