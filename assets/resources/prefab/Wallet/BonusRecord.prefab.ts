import { handler, type Node, Prefab, script } from '#engine';
import { button, color, emptyList, lang, list, listRow, pagePanel, picture, popUp, text } from '#kit';
import { BonusRecord } from '#src/Game/client/logic/Wallet/BonusRecord';
import { BonusRecordItem, type Captioned } from '#src/Game/client/logic/Wallet/BonusRecordItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const ROW = { width: 1122, height: 112 };

export default (): Node => {
  const page = new BonusRecord();
  const rows = list({ x: -11, y: 19, ...ROW, height: 480, gap: 10 });
  const empty = emptyList(lang('TIPS_BONUS_DETAILS'), { active: false });
  const box = pagePanel(
    { title: lang('BD_BDE'), close: handler(page, 'onCloseClicked') },
    rows,
    empty,
    button('gold', lang('DT_AC'), {
      glyph: 'plus',
      y: -265,
      width: 300,
      taps: handler(page, 'onAddCashClicked'),
    }),
  );
  return script(popUp('BonusRecord', {}, box), page, {
    ListView: rows.node.attach(ListView, { DefaultItem: new Prefab('Bonus', bonusRow) }),
    EmptyNode: empty,
  }).node;
};

function bonusRow() {
  const item = new BonusRecordItem();
  const left = { x: -461, width: 340, lines: 1, align: 'left' } as const;
  const title = text('row', '', { ...left, y: 26, weight: 700 });
  const issued = text('label', '', { ...left, y: -3, size: 18, color: color.soft });
  const expiry = text('label', '', { ...left, y: -30, size: 18, color: color.soft });
  const amounts = {
    IssuedAmount: captioned(-87, color.main),
    CreditedAmount: captioned(135, color.win),
    PendingAcount: captioned(357, color.money),
  };
  const lines = [-107, 115, 337].map((x) =>
    picture('white/dot', { x, width: 1.6, height: 68, color: color.line, opacity: 128 }),
  );
  const back = listRow(
    'plain',
    ROW,
    picture('props/bag', { x: -509, y: 2, width: 80, height: 80 }),
    title,
    issued,
    expiry,
    ...lines,
    ...Object.values(amounts).flat(),
  );
  return asRow(script(back, item, { Title: title, IssuedDate: issued, ExpiryDate: expiry, ...amounts }));
}

const captioned = (x: number, ink: number): Captioned => [
  text('label', '', { x, y: 22, width: 200, lines: 1, align: 'left', size: 20, color: color.soft }),
  text('number', '', { x, y: -16, width: 200, lines: 1, align: 'left', color: ink }),
];
