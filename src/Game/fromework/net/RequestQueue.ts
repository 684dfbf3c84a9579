import { loop, type Milliseconds } from '#engine';
import type { Envelope } from './NetUtils';

/**
 * How long a request may wait for the connection, by controller and action, or by controller; all others may
 * wait forever. A move that is sent later would fall into another turn or round than the player saw.
 */
const LIMITS: Readonly<Record<string, Milliseconds>> = {
  Hb: 0,
  Room: 10_000,
  'Room.enter_room': Number.POSITIVE_INFINITY,
  // players may sort their hand at any time
  'Room.sync_card': Number.POSITIVE_INFINITY,
  // as long as the lobby stays covered for it
  'Lobby.join': 15_000,
};

/** Requests that were made without a connection. */
export class RequestQueue {
  private waiting: { readonly envelope: Envelope; readonly until: Milliseconds }[] = [];

  add(envelope: Envelope): void {
    const { m, f } = envelope;
    const limit = LIMITS[`${m}.${f}`] ?? LIMITS[m] ?? Number.POSITIVE_INFINITY;
    if (limit > 0) this.waiting.push({ envelope, until: loop.time + limit });
  }

  /** Takes out all requests, and returns those that haven't waited too long, in their order. */
  take(): Envelope[] {
    const { time } = loop;
    return this.waiting
      .splice(0)
      .filter(({ until }) => time < until)
      .map(({ envelope }) => envelope);
  }

  clear(): void {
    this.waiting = [];
  }
}
