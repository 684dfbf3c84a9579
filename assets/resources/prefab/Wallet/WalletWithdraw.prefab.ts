import { handler, script } from '#engine';
import { lang, panel, popUp, roundButton } from '#kit';
import { WalletWithdraw } from '#src/Game/client/logic/Wallet/WalletWithdraw';
import { withdrawAmounts } from './withdrawAmounts';
import { withdrawBank } from './withdrawBank';
import { withdrawBooks } from './withdrawBooks';
import { withdrawTips } from './withdrawTips';

export default () => {
  const screen = new WalletWithdraw();
  const books = withdrawBooks(screen);
  const tips = withdrawTips(screen);
  const { amounts, go, count, today } = withdrawAmounts(screen, tips.short);
  const account = withdrawBank(amounts.node);
  const bill = roundButton('blue', 'bill', {
    x: -548,
    y: 282,
    width: 48,
    active: false,
    taps: handler(screen, 'onWaterBillClicked'),
  });
  const box = panel(
    'list',
    { title: lang('WB_WC'), close: handler(screen, 'onCloseClicked') },
    bill,
    books,
    amounts,
    account,
  );
  const root = popUp('WalletWithdraw', {}, box, tips.premium, tips.how, tips.short, tips.rule);
  return script(root, screen, {
    Books: books,
    Amounts: amounts,
    Account: account,
    WithdrawButton: go,
    WaterBillButton: bill.node,
    CountLimitTitle: today,
    CountLimitButton: count,
    WithdrawTipLayer: tips.rule,
    WithdrawTipLabel: tips.ruleText,
    WithdrawNode: tips.premium,
    WithdrawNodeTips: tips.how,
    WithdrawTipNode: tips.short,
  });
};
