import type { Node } from '#engine';
import { picture } from './picture';
import type { At } from './place';
import { color } from './tokens';

/** What a reward lets fly to the lobby's wallet, and the glow that it leaves behind. Only their copies are seen. */
export function flyingCoin(at: At = {}): { readonly jingbi: Node; readonly light: Node } {
  const place = { active: false, ...at };
  return {
    jingbi: picture('chip/rupee', { name: 'jingbi', width: 110, height: 119, ...place }).node,
    light: picture('white/glow', { name: 'light', color: color.gold, ...place }).node,
  };
}
