import { after, cancelTimer, loop, type Milliseconds } from '#engine';
import { type Sent, toReal, toRecord } from './common/record';

/** For news once a phase is over. */
const PATIENCE: Milliseconds = 5000;

/** Notices that a room's phase is over and nothing follows: the service may have lost the room. Tells so once a phase. */
export class PhaseWatch {
  /** The end of the running phase by the service's clock, in seconds; 0: none runs. */
  private end = 0;
  /** The service's clock against that of the run. */
  private ahead: Milliseconds = 0;
  private hasTold = false;
  private timer: number | undefined;

  constructor(private readonly onSilence: () => void) {}

  /** Whatever the room says. */
  hear({ stime, dl, opt_data, room_data }: Sent): void {
    const time = toReal(stime);
    if (time !== undefined) this.ahead = time * 1000 - loop.time;
    const end = toReal(toRecord(opt_data).dl) ?? toReal(toRecord(room_data).dl) ?? toReal(dl) ?? this.end;
    if (end !== this.end) this.hasTold = false;
    this.end = end;
    this.wait();
  }

  /** Nothing could be heard until now. */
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
