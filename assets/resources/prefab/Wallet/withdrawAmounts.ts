import { handler, script } from '#engine';
import { button, color, column, glyph, group, lang, richText, roundButton, row, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import type { WalletWithdraw } from '#src/Game/client/logic/Wallet/WalletWithdraw';
import { WithdrawAmounts } from '#src/Game/client/logic/Wallet/WithdrawAmounts';
import { gearGrid, gearPrefab } from './amountGear';

/** Where this part of the screen begins and ends. */
const [LEFT, RIGHT] = [-176, 572];

/** The amount, what it costs, and the way on; for players with a bank account. */
export function withdrawAmounts(screen: WalletWithdraw, tipNode: WithdrawAmounts['WithdrawTipNode']) {
  const amounts = new WithdrawAmounts();
  const field = numericField(lang('WITHDRAW_RANGE'), {
    name: 'PhoneInputNum',
    x: 6,
    y: 188,
    width: 364,
    height: 64,
    ended: handler(amounts, 'onAmountInputEnd'),
  });
  const fee = text('row', '', { width: 280, lines: 1, align: 'left', weight: 700, color: color.money });
  const commission = group(
    'BtnCommission',
    { x: 216, y: 206, active: false },
    fee,
    roundButton('blue', 'help', { x: 332, width: 44, taps: handler(screen, 'onCommissionClicked') }),
  );
  const limit = text('caption', '', { x: 216, y: 170, width: 356, lines: 1, align: 'left', size: 20 });

  const gears = gearGrid({ x: 198, y: 74, width: RIGHT - LEFT, height: 136 });

  const count = text('caption', '', {
    width: 300,
    lines: 1,
    size: 19,
    color: color.onGold,
    active: false,
  });
  const go = button('gold', '', {
    x: 406,
    y: -230,
    width: 332,
    height: 92,
    taps: handler(screen, 'onWithdrawClicked'),
  });
  go.node.name = 'WithdrawButton';
  const caption = text('button', lang('WB_WITH'), { width: 300, lines: 1, size: 32, color: color.onGold });
  go.node.add(column({ y: 2, gap: -4 }, caption, count));

  const today = richText('caption', '', {
    x: RIGHT,
    y: -155,
    width: 300,
    lines: 1,
    align: 'right',
    size: 20,
  });
  const root = group(
    'Amounts',
    { active: false },
    text('caption', lang('WB_EA'), { x: LEFT + 4, y: 236, align: 'left', maxWidth: 350 }),
    field,
    commission,
    limit,
    gears,
    row(
      { x: LEFT + 4, y: -155, anchorX: 0, gap: 10, height: 32 },
      glyph('clock', 24, { color: color.teal }),
      text('label', lang('WITHDRAW_TIME'), { maxWidth: 420, size: 20 }),
    ),
    today,
    text('caption', lang('WB_WITH1'), {
      x: LEFT + 4,
      y: -228,
      width: 392,
      lines: 4,
      align: 'left',
      size: 19,
    }),
    go,
  );
  const made = script(root, amounts, {
    AmountInput: field,
    lab_money1: field.TEXT_LABEL,
    Limit: limit,
    ToggleParent: gears.content,
    ToggleNode: gearPrefab(),
    BtnCommission: commission,
    CountLimitTitleLabel: fee,
    WithdrawTipNode: tipNode,
  });
  return { amounts: made, go, count, today };
}
