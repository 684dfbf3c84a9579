import { after, cancelTimer, loop, type Milliseconds } from '#engine';
import { type Sent, toReal, toRecord } from './common/record';

/** How long a room may be silent after the end of a phase. */
const PATIENCE: Milliseconds = 5000;

/** Reports, once per phase, that it is over and no message follows: the service may have lost the room. */
export class PhaseWatch {
  /** The end of the running phase by the service's clock, in seconds; 0: none runs. */
  private end = 0;
  /** How far the service's clock is ahead of `loop.time`. */
  private ahead: Milliseconds = 0;
  private hasTold = false;
  private timer: number | undefined;

  constructor(private readonly onSilence: () => void) {}

  /** Takes each of the room's messages. */
  hear({ stime, dl, opt_data, room_data }: Sent): void {
    const time = toReal(stime);
    if (time !== undefined) this.ahead = time * 1000 - loop.time;
    const end = toReal(toRecord(opt_data).dl) ?? toReal(toRecord(room_data).dl) ?? toReal(dl) ?? this.end;
    if (end !== this.end) this.hasTold = false;
    this.end = end;
    this.wait();
  }

  /** Waits anew. Also called when messages can come again: after a reconnect, or on return to the app. */
  wait(): void {
    cancelTimer(this.timer);
    if (this.hasTold || this.end === 0) return;
    const left = this.end * 1000 - this.ahead - loop.time;
    this.timer = after(Math.max(0, left) + PATIENCE, () => {
      this.hasTold = true;
      this.onSilence();
    });
  }

  stop(): void {
    cancelTimer(this.timer);
    this.end = 0;
  }
}
