import type { Part } from '#engine';
import { color, group, lang, picture, row, text } from '#kit';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';

const SUMS = [
  { title: 'REFER_TOTAL_BONUS', path: 'referearn.total' },
  { title: 'REFER_INVITE_BONUS', path: 'referearn.invite' },
  { title: 'REFER_DEPOSIT_BONUS', path: 'referearn.deposit' },
];

/** What inviting has brought so far. */
export const totals = (): Part => row({ y: 166, gap: 14 }, ...SUMS.map(sum));

function sum({ title, path }: (typeof SUMS)[number]): Part {
  const value = text('money', '', { x: 176, align: 'right', maxWidth: 170 });
  value.node.attach(VMLabel, { watchPathArr: ['Language.MoneySymbol', path], template: '{{0}}{{1}}' });
  return group(
    'sum',
    { width: 372, height: 64 },
    picture('ui/well', { width: 372, height: 64 }),
    text('label', lang(title), { x: -168, align: 'left', maxWidth: 160, color: color.soft }),
    value,
  );
}
