import type { Node } from '#engine';
import { bonusAni, coinAni } from './coinAni';

/** Lets the window's coin fly from that place to the lobby's wallet. */
export function flyCoins(place: Node, coin: Node, glow: Node, landed = () => {}, isBonus = false): void {
  const window = coin.parent;
  if (!window) return;
  Object.assign(coin, window.toLocal(place.toWorld()));
  (isBonus ? bonusAni : coinAni)(coin, glow, window, landed);
}
