import { type Node, type Seconds, tween, tweens } from '#engine';

export const SLIDE: Seconds = 0.1;

/** Drops a panel into its window from above, to the middle or to `y`. */
export function slideIn(window: Node, panel: Node, y = 0, done = () => {}): void {
  putAbove(window, panel);
  slide(panel, y, done);
}

/** Puts the panel out of sight above its window. */
export function putAbove(window: Node, panel: Node): void {
  tweens.stopTarget(panel);
  panel.x = 0;
  panel.y = outside(window, panel);
}

/** Lets the panel fall out of its window. */
export function slideOut(window: Node, panel: Node, done: () => void): void {
  panel.x = 0;
  slide(panel, -outside(window, panel), done);
}

const outside = (window: Node, panel: Node) => (window.height + panel.height) / 2;

function slide(panel: Node, y: number, done = () => {}): void {
  tweens.stopTarget(panel);
  tween(panel).to(SLIDE, { y }).call(done).start();
}
