import { handler, script } from '#engine';
import { lang, picture, popUp, row, text } from '#kit';
import { BrokeMonthCard } from '#src/Game/client/logic/active/BrokeMonthCard';
import { deal, figure, payButton } from '../deal';
import { timeLeft } from './timed';

export default () => {
  const ui = new BrokeMonthCard();
  const deposit = figure('chip/rupee', lang('ADD_CASH'));
  const bonus = figure('props/bag', lang('ADD_BON'));
  const card = figure('monthCards/coupon3', lang('MONTHCARD_BTN_NAME'));
  const left = timeLeft(text('label', lang('RESCUE_CARD'), { size: 24 }));
  const pay = payButton(handler(ui, 'onPayButtonClicked'));
  const AlertPanel = deal(
    'violet',
    {
      title: lang('RESCUE_CARD_TITLE'),
      picture: picture('monthCards/coupon3', { y: 214, scale: 1.9 }),
      close: handler(ui, 'onBackClicked'),
    },
    row({ y: -34, gap: 12 }, deposit.node, bonus.node, card.node),
    left.node,
    pay.node,
  );
  return script(popUp('BrokeMonthCard', {}, AlertPanel), ui, {
    AlertPanel,
    Deposit: deposit.amount,
    Bonus: bonus.amount,
    MonthCardCash: card.amount,
    PayMoney: pay.price,
    Time: left.time,
  });
};
