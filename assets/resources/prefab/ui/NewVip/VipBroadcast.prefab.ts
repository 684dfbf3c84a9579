import { script } from '#engine';
import { color, group, headFrame, lang, picture, text } from '#kit';
import { VipBroadcast } from '#src/Game/client/logic/ui/NewVip/VipBroadcast';

/** The banner fits into the corner between the buttons and the seats of a table. */
const WIDTH = 232;
const HEAD = { x: 44 - WIDTH / 2, width: 48, height: 48 };

export default () => {
  // longer than the banner, or a gap would show at the right as it swings in too far
  const ground = picture('vip/banner', { x: -WIDTH / 2, y: -3, anchorX: 0, scale: 0.74 });
  const Head = picture('white/circle', { ...HEAD, color: 0x27135e });
  const HeadBorder = headFrame(HEAD.width, { x: HEAD.x, scale: 1 });
  const Emblem = picture('vip/vip1', { x: HEAD.x, scale: 0.5 });
  const beside = { x: HEAD.x + 34, width: 138, lines: 1, align: 'left' } as const;
  const Name = text('row', '', { ...beside, y: 11, size: 20, weight: 700 });
  const joins = text('label', lang('VIP_JOINS'), { ...beside, y: -12, size: 17, color: color.money });
  const place = { width: WIDTH, height: 62, active: false };
  const Banner = group('Banner', place, ground, Head, HeadBorder, Emblem, Name, joins);
  return script(group('VipBroadcast', {}, Banner), VipBroadcast, {
    Banner,
    Head: Head.node,
    HeadBorder: HeadBorder.node,
    Name,
    Emblem,
  });
};
