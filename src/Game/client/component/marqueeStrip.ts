import { script } from '#engine';
import { type At, color, glyph, group, picture, richText } from '#kit';
import type { PlayType } from '../global/enum/game/Game';
import { Marquee } from './Marquee';

/** A strip with the news of a class of rooms, hidden while there are none. 600 x 34 unless given. */
export function marqueeStrip(cls: PlayType, { width = 600, height = 34, ...at }: At = {}): Marquee {
  const message = richText('label', '', { name: 'Message', align: 'left', size: 20 });
  const mask = group('Mask', { x: 18, width: width - 52, height, clip: 'box' }, message);
  const ground = picture('ui/pill', { name: 'Ground', width, height, active: false });
  ground.node.add(glyph('star', 20, { x: 22 - width / 2, color: color.gold }).node);
  const strip = group('Marquee', { width, height, ...at }, ground, mask);
  return script(strip, Marquee, { Mask: mask, Message: message, Ground: ground.node, Cls: cls });
}
