import { handler, type Label, type Node, Prefab, script } from '#engine';
import {
  button,
  color,
  glyph,
  group,
  labelOf,
  lang,
  list,
  listRow,
  pagePanel,
  picture,
  popUp,
  roundButton,
  row,
  text,
} from '#kit';
import { AddCash } from '#src/Game/client/logic/ui/AddCash/AddCash';
import { AddCashItem } from '#src/Game/client/logic/ui/AddCash/AddCashItem';
import { cashPictures } from '#src/Game/client/logic/ui/AddCash/cashPictures';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { goldRate } from '../../goldRate';
import { activityBar } from '../../Wallet/activityBar';

/** The middle and the width of the list of deposits, and of the player's data beside it. */
const [MIDDLE, WIDTH] = [150, 790];
const [SIDE, SIDE_WIDTH] = [-413, 296];
const ROW = { width: WIDTH, height: 86 };

export default (): Node => {
  const screen = new AddCash();
  const activity = activityBar(
    { x: MIDDLE, y: 222, width: WIDTH },
    { drop: handler(screen, 'onActDeselected'), select: handler(screen, 'onActSelectClicked') },
  );
  const gears = list({ x: MIDDLE, y: -56, ...ROW, height: 470 });
  const payer = { width: SIDE_WIDTH - 40, lines: 1 } as const;
  const name = text('row', '', { y: 52, ...payer, weight: 700 });
  const phone = text('label', '', { y: 14, ...payer, color: color.soft });
  const uid = text('caption', '', { y: -18, ...payer });
  const bill = roundButton('blue', 'bill', {
    y: -170,
    width: 56,
    active: false,
    taps: handler(screen, 'onWaterBillClicked'),
  });
  const side = picture(
    'ui/well',
    { name: 'Payer', x: SIDE, y: -21, width: SIDE_WIDTH, height: 538 },
    picture('ui/round-blue', { y: 136, width: 96, height: 96 }, glyph('user', 54)),
    name,
    phone,
    uid,
    button('blue', lang('ADDCASH_EDIT'), {
      glyph: 'edit',
      y: -86,
      width: 200,
      height: 54,
      taps: handler(screen, 'onEditClicked'),
    }),
    bill,
    text('caption', goldRate() ?? '', { y: -238 }),
  );
  const box = pagePanel(
    { title: lang('ADD_AC'), close: handler(screen, 'onCloseClicked') },
    side,
    activity.node,
    gears,
  );
  return script(popUp('AddCash', {}, box), screen, {
    lab_uid: uid,
    Name: name,
    Phone: phone,
    List: gears.node.attach(ListView, { DefaultItem: new Prefab('Deposit', deposit) }),
    WaterBillButton: bill.node,
    ...activity.parts,
  }).node;
};

function deposit() {
  const item = new AddCashItem();
  const icon = picture(cashPictures[0], { x: 60 - WIDTH / 2, width: 70, height: 70 });
  const amount = text('money', '', { x: 112 - WIDTH / 2, width: 130, lines: 1, align: 'left', size: 32 });
  const cash = text('label', '', { y: -12, maxWidth: 130, color: color.win, weight: 700 });
  const bonus = text('label', '', { y: -12, maxWidth: 130, color: color.money, weight: 700 });
  const pay = button('gold', '', {
    x: WIDTH / 2 - 112,
    width: 190,
    height: 54,
    taps: handler(item, 'onCellClicked'),
  });
  const extra = (caption: string, sum: Label) =>
    group('Extra', { width: 136 }, text('caption', lang(caption), { y: 16, maxWidth: 130 }), sum);
  const back = listRow(
    'plain',
    ROW,
    icon,
    amount,
    row({ x: 26, gap: 10 }, extra('WALLET_CASHBACK', cash), extra('ADD_BON', bonus)),
    pay,
  );
  return asRow(
    script(back, item, { Icon: icon, Money: amount, Pay: labelOf(pay), TitleCash: cash, TitleBonus: bonus }),
  );
}
