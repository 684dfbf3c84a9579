import { handler, script } from '#engine';
import { lang, picture, popUp, row } from '#kit';
import { FreeLoseCharge } from '#src/Game/client/logic/active/FreeLoseCharge/FreeLoseCharge';
import { deal, figure } from '../deal';
import { discount } from '../discount';
import { lights } from '../lights';

export default () => {
  const ui = new FreeLoseCharge();
  const lost = figure('props/heart', lang('LOST_LOSS'));
  const gift = figure('props/gift', lang('LOST_GIFT'));
  const total = figure('props/bag', lang('ADD_TG'));
  const pay = discount(handler(ui, 'onPayButtonClicked'));
  const Light = lights([-140, 286, 28], [140, 274, 24], [-190, 206, 20]);
  const AlertPanel = deal(
    'blue',
    {
      title: lang('LOST_TITLE'),
      picture: picture('props/umbrella', { y: 208, scale: 1.7 }),
      close: handler(ui, 'onBackClicked'),
    },
    ...Light,
    row({ y: -62, gap: 12 }, lost.node, gift.node, total.node),
    pay.node,
  );
  return script(popUp('FreeLoseCharge', {}, AlertPanel), ui, {
    Light,
    Lose: lost.amount,
    ExtraGift: gift.amount,
    Total: total.amount,
    OldMoney: pay.old,
    NowMoney: pay.now,
  });
};
