import { handler, script, view } from '#engine';
import { group, lang, roundButton, text } from '#kit';
import { NewShop } from '#src/Game/client/logic/ui/AddCash/NewShop';
import { COLUMNS, gearCell, wayCell } from './cells';
import { offerRow } from './offerRow';
import { sumBoard } from './sumBoard';

/** Where the captions of the rows begin. */
const LEFT = -568;

export default () => {
  const shop = new NewShop();
  // as large as the screen, because the pop-up in it covers everything
  const screen = { width: view.width, height: view.height };
  const caption = (id: string, y: number) =>
    text('caption', lang(id), { x: LEFT, y, align: 'left', maxWidth: 600 });
  const gears = COLUMNS.map((x, i) => gearCell({ x, y: 134 }, handler(shop, 'onShopItemClick', String(i))));
  const ways = COLUMNS.map((x, i) => wayCell({ x, y: -45 }, handler(shop, 'onPayTypeItemClick', String(i))));
  const waysTitle = caption('SHOP_PAY_WITH', 0);
  const offers = offerRow(-201, screen);
  const { field, sum, board } = sumBoard('', {
    taps: handler(shop, 'onEditBox'),
    ended: handler(shop, 'onEditBoxEnd'),
    order: handler(shop, 'onAddCashClick'),
  });
  const round = { y: 282, width: 48 };
  const bill = roundButton('blue', 'bill', {
    x: -488,
    active: false,
    taps: handler(shop, 'onWaterBillClicked'),
    ...round,
  });
  const root = group(
    'NodeShop',
    screen,
    bill,
    roundButton('blue', 'help', { x: -548, taps: handler(shop, 'onHelpClick'), ...round }),
    ...gears,
    waysTitle,
    ...ways,
    caption('SHOP_OFFERS', -95),
    board,
    offers,
  );
  waysTitle.node.active = false;
  return script(root, shop, {
    Gears: gears,
    Ways: ways,
    WaysTitle: waysTitle.node,
    editbox: field,
    Sum: sum,
    Offers: offers,
    WaterBillButton: bill.node,
  });
};
