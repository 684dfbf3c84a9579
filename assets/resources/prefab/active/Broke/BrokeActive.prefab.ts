import { handler, script } from '#engine';
import { lang, picture, popUp, row } from '#kit';
import { BrokeActive } from '#src/Game/client/logic/active/BrokeActive';
import { deal, figure, payButton } from '../deal';
import { timeLeft } from './timed';

export default () => {
  const ui = new BrokeActive();
  const deposit = figure('chip/rupee', lang('ADD_CASH'), { width: 290 });
  const bonus = figure('props/bag', lang('ADD_BON'), { width: 290 });
  const left = timeLeft();
  const pay = payButton(handler(ui, 'onPayButtonClicked'));
  const AlertPanel = deal(
    'blue',
    {
      title: lang('RESCUE_TITLE'),
      picture: picture('props/treasure', { y: 204, scale: 1.6 }),
      close: handler(ui, 'onBackClicked'),
    },
    row({ y: -34, gap: 24 }, deposit.node, bonus.node),
    left.node,
    pay.node,
  );
  return script(popUp('BrokeActive', {}, AlertPanel), ui, {
    AlertPanel,
    Deposit: deposit.amount,
    Bonus: bonus.amount,
    PayMoney: pay.price,
    Time: left.time,
  });
};
