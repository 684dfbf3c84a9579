import type { Seconds } from '../geometry';
import { FOREVER } from '../tween';
import { Player, type Playing } from './player';

interface Queued {
  readonly name: string;
  readonly loop: boolean;
  readonly done: (() => void) | undefined;
}

/** A skeletal figure that plays one animation after the other. */
export class SkeletonPlayer extends Player {
  paused = false;
  private queued: Queued[] = [];

  play(name: string, loop = false, done?: () => void): void {
    this.queued = [];
    this.paused = false;
    this.begin(name, loop ? FOREVER : 1, done);
  }

  /** Plays it after the current animation; an endless one ends with its current round. */
  queue(name: string, loop = false, done?: () => void): void {
    this.queued.push({ name, loop, done });
    if (this.playing) this.playing.roundsLeft = 1;
    else this.next();
  }

  override stop(): void {
    this.queued = [];
    super.stop();
  }

  override update(dt: Seconds): void {
    if (!this.paused) super.update(dt);
  }

  protected override complete(ended: Playing): void {
    super.complete(ended);
    if (!this.playing) this.next();
  }

  private next(): void {
    const next = this.queued.shift();
    if (!next) return;
    const endless = next.loop && this.queued.length === 0;
    this.begin(next.name, endless ? FOREVER : 1, next.done);
  }
}
