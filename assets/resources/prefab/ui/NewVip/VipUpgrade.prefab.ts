import { handler, script } from '#engine';
import { button, color, grid, group, lang, picture, popUp, row, text, titleBar } from '#kit';
import { VipUpgrade } from '#src/Game/client/logic/ui/NewVip/VipUpgrade';
import { offerPanel } from '../../active/offerPanel';
import { sparkles } from '../../active/sparkles';
import { benefitRow } from './benefit';

export default () => {
  const ui = new VipUpgrade();
  const Shield = picture('vip/shield1', { y: 226, scale: 1.075 });
  const Level = text('big', '', { y: 238, size: 72, width: 120, lines: 1 });
  const places = [
    { x: -100, y: 188, scale: 0.62, angle: 14 },
    { y: 154, scale: 0.78 },
    { x: 100, y: 188, scale: 0.62, angle: -14 },
  ];
  const Stars = places.map(() => picture('vip/star', { active: false }).node);
  const dim = places.map((at, place) => picture('vip/star-off', at, ...Stars.slice(place, place + 1)));
  const kinds = ['extra', 'free', 'discount', 'service', 'frame'] as const;
  const Benefits = kinds.map((kind) => benefitRow(kind, 330));
  const upgrade = prize('vip/gift1', 'VIP_UPGRADE_PRIZE');
  const weekly = prize('props/calendar', 'VIP_WEEKLY_PRIZE');
  const box = offerPanel(
    'violet',
    { width: 760, height: 500, y: -78 },
    grid({ y: 76, width: 680, gap: 4 }, ...Benefits),
    row({ y: -46, gap: 20 }, upgrade.node, weekly.node),
    button('gold', lang('REWARD_CLAIM'), {
      y: -167,
      width: 380,
      height: 86,
      taps: handler(ui, 'onReceiveClick'),
      key: 'Escape',
    }),
  );
  const glow = picture('white/glow', { y: 226, width: 420, height: 420, color: color.gold, opacity: 120 });
  const lights = sparkles(
    [-170, 290, 18],
    [172, 298, 20],
    [-132, 330, 12],
    [128, 334, 14],
    [-188, 210, 12],
    [196, 214, 14],
  );
  const title = titleBar(lang('MONTHCARD_REWARD_TODAY'), { y: 92, maxWidth: 560 });
  const root = popUp('VipUpgrade', {}, glow, box, lights, group('Shield', {}, Shield, Level, ...dim), title);
  return script(root, ui, {
    Shield,
    Level,
    Stars,
    Benefits,
    UpgradePrize: upgrade.node,
    UpgradeCount: upgrade.count,
    UpgradeKind: upgrade.kind,
    WeeklyPrize: weekly.node,
    WeeklyCount: weekly.count,
    WeeklyKind: weekly.kind,
  });
};

function prize(path: string, name: string) {
  const count = text('money', '', { maxWidth: 110, size: 40, weight: 800 });
  const kind = text('label', '', { maxWidth: 84, size: 20, color: color.money });
  const title = text('label', lang(name), {
    x: -42,
    y: 22,
    width: 190,
    lines: 1,
    size: 20,
    align: 'left',
    color: color.soft,
  });
  const show = picture(path, { x: -105, width: 92, height: 92 });
  const node = picture(
    'ui/well',
    { name: 'Prize', width: 330, height: 108, active: false },
    show,
    title,
    row({ x: -42, y: -20, anchorX: 0, gap: 8, height: 50 }, count, kind),
  ).node;
  return { node, count, kind };
}
