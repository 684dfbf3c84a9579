import { app, loop, type Milliseconds } from '#engine';

const FRAME: Milliseconds = 1000 / 60;
/** Displays do not keep time exactly. */
const SLACK: Milliseconds = 2;
/** When the last frame began. */
let last: Milliseconds = 0;

/** Steps the engine's clock with the display, at most 60 times a second and not while the page is hidden. */
export function runFrames(): void {
  last = performance.now();
  let due = last;
  const step = (now: Milliseconds) => {
    requestAnimationFrame(step);
    if (now < due - SLACK) return;
    due = Math.max(due + FRAME, now);
    const passed = Math.max(0, now - last);
    last = now;
    loop.step(passed);
  };
  requestAnimationFrame(step);
}

/** Tells when the player leaves the page and comes back to it. */
export function watchVisibility(): void {
  let left = Date.now();
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) left = Date.now();
    else {
      const now = performance.now();
      // most phones stop this clock while they sleep, but not the date
      loop.sleep(Math.max(now - last, Date.now() - left));
      last = now;
    }
    app.emit(document.hidden ? 'hidden' : 'shown', undefined);
  });
  addEventListener('pagehide', () => app.emit('ended', undefined));
}
