import { script } from '#engine';
import { color, type Glyph, glyph, group, picture, row, text } from '#kit';
import { type Benefit, VipBenefit } from '#src/Game/client/logic/ui/NewVip/VipBenefit';

const signs: Readonly<Record<Benefit, Glyph>> = {
  extra: 'upload',
  free: 'bank',
  discount: 'bill',
  frame: 'star',
  entry: 'sound',
  service: 'head',
};
const off = { name: 'Benefit', active: false };

/** A sign and what it stands for, as wide as it needs. */
export function benefit(kind: Benefit): VipBenefit {
  const Text = text('label', '', { size: 20, maxWidth: 210 });
  const sign = glyph(signs[kind], 24, { color: color.teal });
  return script(row({ ...off, gap: 8, height: 30 }, sign, Text), VipBenefit, { Text, kind });
}

/** For columns: the sign stands on a disc. */
export function benefitRow(kind: Benefit, width: number): VipBenefit {
  const x = 17 - width / 2;
  const disc = picture('white/circle', { x, width: 34, height: 34, color: color.night, opacity: 120 });
  const sign = glyph(signs[kind], 22, { x, color: color.teal });
  const Text = text('label', '', { x: x + 30, width: width - 50, lines: 1, align: 'left' });
  return script(group('Benefit', { ...off, width, height: 34 }, disc, sign, Text), VipBenefit, {
    Text,
    kind,
  });
}
