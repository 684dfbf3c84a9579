import { ease, type Node, type Seconds, tween, tweens } from '#engine';

const SWAP: Seconds = 0.3;
const RISE = 100;

/** Swaps the two looks of a seat: one rises and fades, then the other one comes down. */
export function swapLooks(leaving: Node, coming: Node, animate = true): void {
  for (const look of [leaving, coming]) {
    tweens.stopTarget(look);
    Object.assign(look, { x: 0, y: 0, opacity: 255 });
  }
  if (!animate) {
    leaving.active = false;
    coming.active = true;
    return;
  }
  leaving.active = true;
  Object.assign(coming, { active: true, y: RISE, opacity: 0 });
  tween(leaving).to(SWAP, { y: RISE, opacity: 0 }).set({ active: false, y: 0, opacity: 255 }).start();
  tween(coming).delay(SWAP).to(SWAP, { y: 0, opacity: 255 }, ease.circOut).start();
}
