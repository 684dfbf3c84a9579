import { handler, type Label, type Node, script } from '#engine';
import { button, group, labelOf, lang, picture, row, type Text, text } from '#kit';
import { DailyRechargeItem } from '#src/Game/client/logic/active/DailyRecharge/DailyRechargeItem';

/** A deposit and what it brings. */
export function item() {
  const ui = new DailyRechargeItem();
  const deposit = line('chip/rupee', 36, lang('ADD_CASH'), 84);
  const bonus = line('props/bag', 60, lang('ADD_BON'), 0);
  const taps = handler(ui, 'onPayClicked');
  const pay = button('gold', '', { y: -92, width: 190, height: 72, taps });
  const cell = picture(
    'offers/cell',
    { name: 'Item', width: 222, height: 290 },
    deposit.node,
    bonus.node,
    pay,
  );
  return script(cell, ui, { Deposit: deposit.amount, Bonus: bonus.amount, PayNum: labelOf(pay) });
}

function line(
  path: string,
  size: number,
  caption: Text,
  y: number,
): { readonly node: Node; readonly amount: Label } {
  const amount = text('money', '', { size: 36, weight: 800, maxWidth: 130 });
  const value = row({ y: -14, gap: 6, height: 50 }, picture(path, { width: size, height: size }), amount);
  return {
    amount,
    node: group('Line', { y }, text('label', caption, { y: 26, width: 200, lines: 1, size: 20 }), value),
  };
}
