import { handler, script } from '#engine';
import { color, group, picture, pressable, redDot } from '#kit';
import type { NewVip } from '#src/Game/client/logic/ui/NewVip/NewVip';
import { LEVELS } from '#src/Game/client/logic/ui/NewVip/records';
import { VipLadder } from '#src/Game/client/logic/ui/NewVip/VipLadder';

const PITCH = 76.3;
const FIRST = -534;
const RAIL = { x: -552, y: 73, anchorX: 0, height: 10 };

export function ladder(page: NewVip): VipLadder {
  const Dots = LEVELS.map(() => redDot());
  const Emblems = LEVELS.map((level, index) =>
    picture(`vip/vip${level}`, { name: `Level${level}`, x: FIRST + index * PITCH }),
  );
  for (const [index, emblem] of Emblems.entries())
    pressable(emblem, handler(page, 'onLevelClicked', String(index + 1)), {});
  const Rail = picture('ui/progress-low-gold', { ...RAIL, width: 30 }).node;
  const Glow = picture('white/glow', {
    y: 104,
    width: 190,
    height: 170,
    color: color.gold,
    opacity: 130,
  }).node;
  const Rays = picture('offers/rays', { y: -75, width: 2400, height: 2400, opacity: 10 }).node;
  const light = group('Light', { y: 177, width: 1180, height: 262, clip: 'box' }, Rays);
  const Marker = picture('vip/marker', { y: 53, color: 0x0a1f33 }).node;
  const track = picture('white/pill', { ...RAIL, width: 1104, color: color.well });
  return script(group('Ladder', {}, light, track, Rail, Glow, Marker, ...Emblems, ...Dots), VipLadder, {
    Emblems,
    Dots,
    Rail,
    Glow,
    Rays,
    Marker,
  });
}
