import { app, loop } from '#engine';

/** A little less than a sixtieth of a second, since displays do not keep time exactly. */
const SHORTEST = 1000 / 60 - 2;

/** Steps the engine's clock with the display, at most 60 times a second and not while the page is hidden. */
export function runFrames(): void {
  let last = performance.now();
  const step = (now: number) => {
    requestAnimationFrame(step);
    if (now - last < SHORTEST) return;
    const passed = now - last;
    last = now;
    loop.step(passed);
  };
  requestAnimationFrame(step);
}

/** Tells when the player leaves the page and comes back to it. */
export function watchVisibility(): void {
  document.addEventListener('visibilitychange', () => {
    app.emit(document.hidden ? 'hidden' : 'shown', undefined);
  });
  addEventListener('pagehide', () => app.emit('ended', undefined));
}
