import { handler, type Label, type Part } from '#engine';
import { button, color, group, lang, picture, row, rowLooks, text } from '#kit';
import type { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';

/** What has been earned, and what can be claimed of it. */
export function money(ui: ReferAndEarn) {
  const [Total, Claimable] = [text('money', ''), text('money', '')];
  const ClaimButton = button('teal', lang('REWARD_CLAIM'), {
    x: 146,
    width: 152,
    height: 58,
    taps: handler(ui, 'onReceiveClick'),
  });
  const balances = group(
    'balances',
    { y: 224 },
    picture(
      rowLooks.plain,
      { x: -64, width: 298, height: 84 },
      ...amount('chip/rupee', 46, -106, 'REFER_TOTAL', Total),
    ),
    picture(
      rowLooks.picked,
      { x: 335, width: 474, height: 84 },
      ...amount('props/bag', 62, -192, 'REFER_READY', Claimable),
      ClaimButton,
    ),
  );
  return { balances, Total, Claimable, ClaimButton };
}

const amount = (path: string, width: number, x: number, caption: string, value: Label): Part[] => [
  picture(path, { x, width, height: width }),
  text('label', lang(caption), {
    x: x + 36,
    y: 17,
    align: 'left',
    size: 19,
    maxWidth: 180,
    color: color.soft,
  }),
  row({ x: x + 36, y: -14, anchorX: 0, gap: 0, height: 40 }, text('money', lang('MoneySymbol')), value),
];
