import { script } from '#engine';
import { color, group, headFrame, lang, picture, text } from '#kit';
import { VipBroadcast } from '#src/Game/client/logic/ui/NewVip/VipBroadcast';

const WIDTH = 520;
const HEAD = { x: 62 - WIDTH / 2, width: 66, height: 66 };

export default () => {
  // longer than the banner: it swings in too far
  const ground = picture('vip/banner', { x: -WIDTH / 2, y: -4, anchorX: 0 });
  const Head = picture('vip/nobody', HEAD);
  const HeadBorder = headFrame(HEAD.width, { x: HEAD.x, scale: 1 });
  const beside = { x: HEAD.x + 54, width: 230, lines: 1, align: 'left' } as const;
  const Name = text('row', '', { ...beside, y: 14, weight: 700 });
  const joins = text('label', lang('VIP_JOINS'), { ...beside, y: -16, size: 20, color: color.money });
  const Emblem = picture('vip/vip1', { x: 136, scale: 0.6 });
  const place = { width: WIDTH, height: 84, active: false };
  const Banner = group('Banner', place, ground, Head, HeadBorder, Name, joins, Emblem);
  return script(group('VipBroadcast', {}, Banner), VipBroadcast, {
    Banner,
    Head: Head.node,
    HeadBorder: HeadBorder.node,
    Name,
    Emblem,
  });
};
