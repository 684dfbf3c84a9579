import { handler, script } from '#engine';
import { lang, picture, popUp } from '#kit';
import { BrokeNormal } from '#src/Game/client/logic/active/BrokeNormal';
import { deal, figure, payButton } from '../deal';

export default () => {
  const ui = new BrokeNormal();
  const deposit = figure('chip/rupee', lang('ADD_CASH'), { width: 290, y: -56 });
  const pay = payButton(handler(ui, 'onPayButtonClicked'));
  const AlertPanel = deal(
    'teal',
    {
      title: lang('RESCUE_LUCKY'),
      picture: picture('props/treasure', { y: 204, scale: 1.6 }),
      close: handler(ui, 'onBackClicked'),
    },
    deposit.node,
    pay.node,
  );
  return script(popUp('BrokeNormal', {}, AlertPanel), ui, {
    AlertPanel,
    Deposit: deposit.amount,
    PayMoney: pay.price,
  });
};
