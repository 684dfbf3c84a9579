import { handler, type Node, Prefab, script } from '#engine';
import { button, labelOf, lang, list, listRow, pagePanel, picture, popUp, text } from '#kit';
import { ShopView } from '#src/Game/client/logic/ui/Shop/ShopView';
import { ShopViewItem } from '#src/Game/client/logic/ui/Shop/ShopViewItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const CARD = { width: 200, height: 430 };

export default (): Node => {
  const shop = new ShopView();
  const cards = list({ y: -10, width: 1128, height: CARD.height, horizontal: true, gap: 12 });
  const box = pagePanel({ title: lang('STORE_TITLE'), close: handler(shop, 'onCloseBtnClicked') }, cards);
  return script(popUp('ShopView', {}, box), shop, {
    ListView: cards.node.attach(ListView, { DefaultItem: new Prefab('Product', card) }),
  }).node;
};

function card() {
  const icon = picture('shop/cash1', { y: 70, scale: 1.45 });
  const coins = text('amount', '', { y: -70, width: CARD.width - 28, lines: 2, weight: 700 });
  const buy = button('gold', '', { y: -158, width: CARD.width - 34, height: 62 });
  return asRow(
    script(listRow('plain', CARD, icon, coins, buy), ShopViewItem, {
      Icon: icon,
      GameCurrency: coins,
      RechargeButton: buy,
      Money: labelOf(buy),
    }),
  );
}
