import type { Point, Seconds } from '../geometry';

/** Time constants of the slowing down, within the edges and beyond them. */
const RUNNING_ON: Seconds = 0.325;
const BRAKING: Seconds = 0.04;
const COMING_BACK: Seconds = 0.25;
/** Units a second; slower counts as still. */
const STILL = 20;

interface Glide {
  readonly from: Point;
  readonly to: Point;
  readonly seconds: Seconds;
  passed: Seconds;
}

/** Moves an offset that no finger holds: to a place in a given time, or running on and back inside. */
export class ScrollMotion {
  /** Units a second. */
  readonly speed: Point = { x: 0, y: 0 };
  private glide: Glide | null = null;

  get isGoing(): boolean {
    return this.glide !== null || this.speed.x !== 0 || this.speed.y !== 0;
  }
  get pace(): number {
    return Math.hypot(this.speed.x, this.speed.y);
  }

  halt(): void {
    this.speed.x = this.speed.y = 0;
    this.glide = null;
  }

  glideTo(from: Point, to: Point, seconds: Seconds = COMING_BACK): void {
    this.halt();
    if (!isSame(from, to)) this.glide = { from, to, seconds, passed: 0 };
  }

  /** If the offset hardly moves any more, stops it and brings it back inside the edges. */
  letGo(offset: Point, max: Point): void {
    if (this.pace < STILL) this.glideTo(offset, within(offset, max));
  }

  step(offset: Point, max: Point, dt: Seconds): Point {
    if (this.glide) return this.follow(this.glide, dt);
    const next = { x: this.runOn('x', offset, max, dt), y: this.runOn('y', offset, max, dt) };
    this.letGo(next, max);
    return next;
  }

  private follow(glide: Glide, dt: Seconds): Point {
    const { from, to, seconds } = glide;
    glide.passed += dt;
    if (glide.passed >= seconds - 1e-6) {
      this.glide = null;
      return to;
    }
    const done = 1 - (1 - glide.passed / seconds) ** 3;
    return { x: from.x + (to.x - from.x) * done, y: from.y + (to.y - from.y) * done };
  }

  private runOn(way: 'x' | 'y', offset: Point, max: Point, dt: Seconds): number {
    const at = offset[way];
    const slowing = at < 0 || at > max[way] ? BRAKING : RUNNING_ON;
    const left = Math.exp(-dt / slowing);
    const next = at + this.speed[way] * slowing * (1 - left);
    this.speed[way] *= left;
    return next;
  }
}

export const within = (p: Point, max: Point): Point => ({
  x: Math.min(max.x, Math.max(0, p.x)),
  y: Math.min(max.y, Math.max(0, p.y)),
});

export const isSame = (a: Point, b: Point) => a.x === b.x && a.y === b.y;
