import { handler, Prefab, script } from '#engine';
import { lang, list, panel, popUp } from '#kit';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { VIPShop } from '#src/Game/client/logic/ui/VIP/VIPShop';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { standing } from './standing';
import item from './VIPShopItem.prefab';

export default () => {
  const ui = new VIPShop();
  const { LevelText, add } = standing(handler(ui, 'onRechargeClicked'));
  const packs = list({ x: -13, y: -51, width: 1118, height: 482, gap: 12 });
  const box = panel(
    'list',
    { title: lang('VIP_TITLE_VIP_STORE'), close: handler(ui, 'onCloseBtnClicked') },
    LevelText,
    add,
    packs,
  );
  const rows = packs.node.attach(ListView, { DefaultItem: new Prefab(UIPath.VIPShopItem, item) });
  return script(popUp('VIPShop', {}, box), ui, { LevelText, ListView: rows });
};
