import { handler, script } from '#engine';
import { lang, picture, popUp, row } from '#kit';
import { FirstCharge } from '#src/Game/client/logic/active/FirstCharge/FirstCharge';
import { deal, figure, payButton } from '../deal';

export default () => {
  const ui = new FirstCharge();
  const deposit = figure('chip/rupee', lang('ADD_CASH'), { width: 290 });
  const bonus = figure('props/bag', lang('ADD_BON'), { width: 290 });
  const pay = payButton(handler(ui, 'onPayButtonClicked'));
  const AlertPanel = deal(
    'blue',
    {
      title: lang('FIRST_CHARGE_TITLE'),
      picture: picture('props/chest', { y: 206, scale: 1.7 }),
      close: handler(ui, 'onBackClicked'),
    },
    row({ y: -62, gap: 24 }, deposit.node, bonus.node),
    pay.node,
  );
  return script(popUp('FirstCharge', {}, AlertPanel), ui, {
    AlertPanel,
    Deposit: deposit.amount,
    Bonus: bonus.amount,
    PayMoney: pay.price,
  });
};
