import { handler, type Node, Prefab, script } from '#engine';
import {
  color,
  emptyList,
  glyph,
  lang,
  list,
  pagePanel,
  picture,
  popUp,
  pressable,
  type Text,
  text,
} from '#kit';
import { WalletRecent } from '#src/Game/client/logic/Wallet/WalletRecent';
import { WalletRecentItem } from '#src/Game/client/logic/Wallet/WalletRecentItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { kindList, recordFilters } from './recordFilters';

/** The middle of the list. */
const LIST = -10.5;
const ROW = { width: 1122, height: 58 };
/** Where the columns begin, and where the amounts end, from the middle of the page. */
const column = {
  date: { x: -546, width: 236, align: 'left' },
  type: { x: -288, width: 320, align: 'left' },
  amount: { x: 204, width: 160, align: 'right' },
  id: { x: 254, width: 240, align: 'left' },
} as const;

export default (): Node => {
  const page = new WalletRecent();
  const filters = recordFilters(page);
  const kinds = kindList(page);
  const rows = list({ x: LIST, y: -67, ...ROW, height: 448, gap: 6.6 });
  const empty = emptyList(lang('RECORDS_NONE'), { y: -60, active: false });
  const box = pagePanel(
    { title: lang('LOBBY_RECORDS'), close: handler(page, 'onBackClicked') },
    filters.node,
    heading('date', lang('RECORDS_DATE')),
    heading('type', lang('RECORDS_TYPE')),
    heading('amount', lang('TS_AMOUNT')),
    heading('id', lang('TS_TI')),
    rows,
    empty,
  );
  return script(popUp('WalletRecent', {}, box, kinds.Node_TypeFilter_Drop), page, {
    RecentList: rows.node.attach(ListView, { DefaultItem: new Prefab('Record', recordRow) }),
    ...filters.labels,
    ...kinds,
    Enpty: empty,
  }).node;
};

const heading = (name: keyof typeof column, caption: Text) =>
  text('caption', caption, { ...column[name], y: 174, lines: 1, color: color.soft });

function recordRow() {
  const item = new WalletRecentItem();
  const at = (name: keyof typeof column) => ({ ...column[name], x: column[name].x - LIST, lines: 1 });
  const date = text('label', '', { ...at('date'), size: 20, color: color.soft });
  const type = text('row', '', { ...at('type'), lines: 2, size: 23 });
  type.lineHeight = 25;
  const amount = text('number', '', { ...at('amount'), size: 24 });
  const id = text('label', '', { ...at('id'), size: 19, color: color.soft });
  const back = picture(
    'records/row',
    { name: 'Row', ...ROW },
    picture('records/row-edge', ROW),
    date,
    type,
    amount,
    id,
    glyph('right', 20, { x: 534, color: color.sign }),
  );
  return asRow(
    script(back, item, {
      CellButton: pressable(back, handler(item, 'onCellClicked'), { scale: 0.985 }),
      Backbround: back,
      LabelDate: date,
      LabelType: type,
      LabelAmount: amount,
      LabelID: id,
    }),
  );
}
