import { loop, type Milliseconds } from '#engine';

const PATIENCE: Milliseconds = 10_000;

/** How often the service has refused something: a refused move brings no other step. */
let refusals = 0;
export function freeMoves(): void {
  refusals++;
}

/** Lets one move through for each step of a game: of a second tap the service would only refuse the request. */
export class MoveGate {
  private sent = { step: '', time: 0 };

  /** For how long an unanswered move keeps the next one back: it may be waiting for the connection. */
  constructor(private readonly patience = PATIENCE) {}

  /** `step`: whatever is different once the move has been made. */
  pass(...step: readonly unknown[]): boolean {
    const name = [refusals, ...step].join();
    const { sent } = this;
    if (sent.step === name && loop.time - sent.time < this.patience) return false;
    this.sent = { step: name, time: loop.time };
    return true;
  }

  /** After a new start everything may be sent again. */
  reset(): void {
    this.sent = { step: '', time: 0 };
  }
}
