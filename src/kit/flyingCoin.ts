import type { Node } from '#engine';
import { picture } from './picture';
import type { At } from './place';
import { color } from './tokens';

/** A reward's coin, which flies to the lobby's wallet, and its glow. Only copies of them are shown. */
export function flyingCoin(at: At = {}): { readonly jingbi: Node; readonly light: Node } {
  const place = { active: false, ...at };
  return {
    jingbi: picture('chip/rupee', { name: 'jingbi', width: 110, height: 119, ...place }).node,
    light: picture('white/glow', { name: 'light', color: color.gold, ...place }).node,
  };
}
