import { handler, script } from '#engine';
import { lang, panel, popUp } from '#kit';
import { ShopParent } from '#src/Game/client/logic/ui/AddCash/ShopParent';

export default () => {
  const shop = new ShopParent();
  const box = panel('list', { title: lang('ADD_AC'), close: handler(shop, 'onCloseClick') });
  return script(popUp('NewShop', {}, box), shop, { Panel: box });
};
