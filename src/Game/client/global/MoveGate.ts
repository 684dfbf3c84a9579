import { loop, type Milliseconds } from '#engine';

const PATIENCE: Milliseconds = 10_000;

/** How often the service has refused something. A new refusal lets the refused move through again. */
let refusals = 0;
export function freeMoves(): void {
  refusals++;
}

/** Lets one move through for each step of a game: the service would refuse the request of a second tap. */
export class MoveGate {
  private sent = { step: '', time: 0 };

  /** How long an unanswered move holds back the next one: it may still be waiting for the connection. */
  constructor(private readonly patience = PATIENCE) {}

  /** `step`: values that change once the move has been made. */
  pass(...step: readonly unknown[]): boolean {
    const name = [refusals, ...step].join();
    const { sent } = this;
    if (sent.step === name && loop.time - sent.time < this.patience) return false;
    this.sent = { step: name, time: loop.time };
    return true;
  }

  /** Lets the next move through, whatever was sent before. */
  reset(): void {
    this.sent = { step: '', time: 0 };
  }
}
