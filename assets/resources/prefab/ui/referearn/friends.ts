import { handler, Prefab, script } from '#engine';
import {
  color,
  emptyList,
  glyph,
  group,
  lang,
  list,
  listHead,
  listRow,
  pressable,
  roundButton,
  row,
  text,
} from '#kit';
import type { ReferearnMain } from '#src/Game/client/logic/ui/Referearn/ReferearnMain';
import { ReferRalsItem } from '#src/Game/client/logic/ui/Referearn/ReferRalsItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const WIDTH = 1130;
const COLUMNS = [
  { x: -460, title: 'REFER_RALS_ID' },
  { x: -220, title: 'REFER_NAME' },
  { x: 30, title: 'REFER_RALS_INVITE' },
  { x: 240, title: 'REFER_RALS_TODAY' },
  { x: 450, title: 'REFER_RALS_TOTAL' },
] as const;

/** The friends whom the player has brought. */
export function friends(ui: ReferearnMain) {
  const heads = COLUMNS.map(({ x, title }) => listHead(lang(title), { x, y: 182, width: 190 }));
  const [RalsTodaySort, RalsTotalSort] = [sortSign(), sortSign()];
  const sorts = [
    pressable(
      group('sort', { x: 310, y: 182, width: 48, height: 48 }, RalsTodaySort),
      handler(ui, 'onTodaySortClicked'),
    ),
    pressable(
      group('sort', { x: 520, y: 182, width: 48, height: 48 }, RalsTotalSort),
      handler(ui, 'onTotalSortClicked'),
    ),
  ];
  const rows = list({ y: -46, width: WIDTH, height: 404 });
  const RalsListView = rows.node.attach(ListView, { DefaultItem: new Prefab('ReferRals', friend) });
  const RalsListNone = emptyList(
    lang('REFER_RALS_LIST_NONE1'),
    { y: -20, active: false },
    text('label', lang('REFER_RALS_LIST_NONE2'), { y: -104, width: 620, color: color.mute }),
  );
  const RalsPageLabel = text('number', '1/1', { width: 110, lines: 1 });
  const step = (sign: 'left' | 'right', way: string) =>
    roundButton('blue', sign, { taps: handler(ui, 'onRalsPageClicked', way) });
  const pages = row({ y: -286, gap: 16 }, step('left', '-1'), RalsPageLabel, step('right', '1'));
  const view = group('friends', { active: false }, ...heads, ...sorts, rows, RalsListNone, pages);
  return { view, bindings: { RalsListView, RalsListNone, RalsTodaySort, RalsTotalSort, RalsPageLabel } };
}

const sortSign = () => glyph('down', 26, { color: color.gold }).node;

function friend() {
  const [Uid, Name, Invite, Today, Total] = COLUMNS.map(({ x }, i) =>
    text('row', '', { x, width: 200, lines: 1, size: 23, ...(i > 1 && { color: color.money }) }),
  );
  const labels = { Uid: Uid!, Name: Name!, Invite: Invite!, Today: Today!, Total: Total! };
  return asRow(
    script(listRow('plain', { width: WIDTH, height: 62 }, ...Object.values(labels)), ReferRalsItem, labels),
  );
}
