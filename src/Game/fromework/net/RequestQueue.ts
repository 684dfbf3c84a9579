import { loop, type Milliseconds } from '#engine';
import type { Envelope } from './NetUtils';

/**
 * For how long a request may wait for the connection, by controller and action, or by controller; all others wait for
 * as long as it takes. Later a move would fall into another turn or round than the one that the player saw.
 */
const LIMITS: Readonly<Record<string, Milliseconds>> = {
  Hb: 0,
  Room: 10_000,
  'Room.enter_room': Number.POSITIVE_INFINITY,
  // the hand is the player's to sort at any time
  'Room.sync_card': Number.POSITIVE_INFINITY,
  // no longer than the lobby is covered for it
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

  /** Those that still count, in the order in which they were made. */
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
