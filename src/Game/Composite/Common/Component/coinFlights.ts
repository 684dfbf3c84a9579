import { ease, type Node, type Point, type Seconds, tween } from '#engine';
import type { Flights } from '#src/Game/fromework/component/Flights';
import { randomFloat } from '#src/Game/fromework/global/TNumber';

const duration = (): Seconds => randomFloat(0.45, 0.6);

/** Throws a coin onto the table. The farther it flies, the more it turns. */
export function throwCoin(coins: Flights, coin: Node, to: Point): void {
  const time = duration();
  const way = Math.hypot(to.x - coin.x, to.y - coin.y);
  coins.fly(coin, { to, duration: time, ease: ease.quadOut });
  tween(coin)
    .by(time + 0.1, { angle: randomFloat(0, 1) * (way / 30) * 20 }, ease.quadOut)
    .start();
}

/** Sends a coin to a seat or to the banker, where it disappears. */
export function sendBack(coins: Flights, coin: Node, to: Point): void {
  coins.fly(coin, { to, duration: duration() }, () => coins.free(coin));
}
