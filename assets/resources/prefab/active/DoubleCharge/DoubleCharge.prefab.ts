import { handler, type Label, type Part, script } from '#engine';
import { color, lang, picture, popUp, row, type Text, text } from '#kit';
import { DoubleCharge } from '#src/Game/client/logic/active/doubleCharge/DoubleCharge';
import { deal, figure } from '../deal';
import { discount } from '../discount';
import { lights } from '../lights';

export default () => {
  const ui = new DoubleCharge();
  const winnings = figure('props/bag', lang('DOUBLE_WINNINGS'), { width: 250 });
  const deposit = figure('chip/rupee', lang('REFER_RULE_DEPOSIT'), { width: 250 });
  const plus = text('number', '+', { size: 64, weight: 800, color: color.gold });
  const [DepositSmall, WinningsSmall, TotalGet, ExtraWin] = [sum(), sum(), sum(), sum()];
  const pay = discount(handler(ui, 'onPayButtonClicked'));
  const Light = lights([-130, 290, 30], [136, 280, 24], [-190, 210, 20], [190, 206, 28]);
  const AlertPanel = deal(
    'violet',
    {
      title: lang('DOUBLE_TITLE'),
      picture: picture('props/x2', { y: 206, scale: 1.6 }),
      close: handler(ui, 'onBackClicked'),
    },
    ...Light,
    row({ y: -16, gap: 14 }, winnings.node, plus, deposit.node),
    row(
      { y: -114, gap: 10, height: 40 },
      named(lang('REFER_RULE_DEPOSIT'), DepositSmall),
      text('label', '+'),
      named(lang('DOUBLE_WINNINGS'), WinningsSmall),
      text('label', '='),
      named(lang('ADD_TG'), TotalGet),
    ),
    row({ y: -152, gap: 8, height: 36 }, named(lang('DOUBLE_EXTRA'), ExtraWin)),
    pay.node,
  );
  return script(popUp('DoubleCharge', {}, AlertPanel), ui, {
    Light,
    Winnings: winnings.amount,
    Deposit: deposit.amount,
    DepositSmall,
    WinningsSmall,
    TotalGet,
    ExtraWin,
    PayMoney: pay.now,
    OldMoney: pay.old,
  });
};

const sum = (): Label => text('label', '', { size: 24, weight: 800, color: color.money });
const named = (name: Text, amount: Label): Part =>
  row({ gap: 6, height: 34 }, text('label', name, { size: 20 }), amount);
