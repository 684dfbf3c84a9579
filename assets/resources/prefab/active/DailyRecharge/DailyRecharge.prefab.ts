import { handler, Prefab, script } from '#engine';
import { lang, picture, popUp, row } from '#kit';
import { DailyRecharge } from '#src/Game/client/logic/active/DailyRecharge/DailyRecharge';
import { deal } from '../deal';
import { item } from './item';

export default () => {
  const ui = new DailyRecharge();
  const ItemParent = row({ y: -122, gap: 14, height: 290 });
  const box = deal(
    'teal',
    {
      title: lang('DAILY_CHARGE_TITLE'),
      picture: picture('props/calendar', { y: 206, scale: 1.6 }),
      close: handler(ui, 'onCloseClicked'),
    },
    ItemParent,
  );
  return script(popUp('DailyRecharge', {}, box), ui, {
    Prefab_Item: new Prefab('DailyRechargeItem', item),
    ItemParent,
  });
};
