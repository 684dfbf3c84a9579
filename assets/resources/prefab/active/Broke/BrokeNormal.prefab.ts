import { handler, script } from '#engine';
import { lang, picture, popUp, text } from '#kit';
import { BrokeNormal } from '#src/Game/client/logic/active/BrokeNormal';
import { deal, payButton } from '../deal';

export default () => {
  const ui = new BrokeNormal();
  const Deposit = text('money', '', { width: 300, lines: 1, size: 72, weight: 800 });
  const pay = payButton(handler(ui, 'onPayButtonClicked'));
  const AlertPanel = deal(
    'teal',
    {
      title: lang('RESCUE_LUCKY'),
      picture: picture('props/umbrella', { y: 208, scale: 1.7 }),
      close: handler(ui, 'onBackClicked'),
    },
    picture('offers/sum', { y: -56, width: 340, height: 116 }, Deposit),
    pay.node,
  );
  return script(popUp('BrokeNormal', {}, AlertPanel), ui, { AlertPanel, Deposit, PayMoney: pay.price });
};
