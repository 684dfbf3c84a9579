import { script } from '#engine';
import { color, glyph, group, lang, picture, progressBar, pulsing, type Text, text } from '#kit';
import { ReferLevel } from '#src/Game/client/logic/ui/ReferAndEarn/ReferLevel';
import { raysFrom } from '../../../../resources/prefab/active/offerPanel';

export function levels() {
  const Current = level(lang('REFER_YOUR_LEVEL'), -210, 1.3, color.teal, color.main);
  const Next = level(lang('REFER_NEXT_LEVEL'), 210, 1.6, color.gold, color.money);
  const Progress = text('money', '', { x: 353, y: -125, align: 'right', size: 32, weight: 800 });
  const Bar = progressBar(0, { y: -165, width: 710, height: 24 });
  const way = [0, 1, 2].map((i) =>
    glyph('right', 62, { x: 34 * (i - 1), color: color.gold, opacity: 115 + 70 * i }),
  );
  const LevelPanel = picture(
    'ui/well',
    { name: 'level', x: 180, y: -109, width: 786, height: 412, active: false },
    raysFrom({ x: 210, y: 58 }, 782, 408),
    Current,
    Next,
    pulsing(group('way', { y: 58 }, ...way)),
    text('body', lang('REFER_DEPOSITED'), { x: -354, y: -125, align: 'left', maxWidth: 480 }),
    Progress,
    Bar,
  ).node;
  return { LevelPanel, Current, Next, Progress, ProgressBar: Bar };
}

function level(title: Text, x: number, scale: number, light: number, ink: number): ReferLevel {
  const Icon = picture('refer/level1', { y: 58, scale });
  const Name = picture('refer/stars1', { y: -64, scale: 1.15 });
  const whole = group(
    'level',
    { x },
    picture('white/glow', { y: 58, width: 300 * scale, height: 300 * scale, color: light, opacity: 130 }),
    text('label', title, { y: 182, maxWidth: 260, color: ink }),
    Icon,
    Name,
  );
  return script(whole, ReferLevel, { Icon, Name });
}
