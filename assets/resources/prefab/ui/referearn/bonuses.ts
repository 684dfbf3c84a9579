import { handler, Prefab, script } from '#engine';
import { button, chooser, color, group, lang, list, listHead, listRow, picture, text } from '#kit';
import { ReferBonusItem } from '#src/Game/client/logic/ui/Referearn/ReferBonusItem';
import type { ReferearnMain } from '#src/Game/client/logic/ui/Referearn/ReferearnMain';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { totals } from './totals';

const WIDTH = 1130;
const COLUMNS = [
  { x: -430, title: 'REFER_DATE' },
  { x: -180, title: 'REFER_BONUS_ITEM_TODAY' },
  { x: 50, title: 'REFER_BONUS_ITEM_INVITED' },
  { x: 270, title: 'REFER_BONUS_ITEM_DEPOSITED' },
] as const;
const MONTH = '30';

/** What each day has brought. */
export function bonuses(ui: ReferearnMain) {
  const heads = COLUMNS.map(({ x, title }) => listHead(lang(title), { x, y: 100, width: 200 }));
  const rows = list({ y: -112, width: WIDTH, height: 380 });
  const BonusListView = rows.node.attach(ListView, { DefaultItem: new Prefab('ReferBonus', bonus) });
  const now = chooser(lang('REFER_WEEK'), handler(ui, 'onBonusSelectClicked'), {
    x: 470,
    y: 104,
    width: 190,
    height: 48,
  });
  const choice = (id: string, days: string, y: number) =>
    button('blue', lang(id), {
      y,
      width: 190,
      height: 54,
      size: 21,
      taps: handler(ui, 'onBonusSelect', days),
    });
  const BonusSelect = picture(
    'ui/panel-plain',
    { x: 470, y: -4, width: 222, height: 146, active: false },
    choice('REFER_WEEK', '7', 32),
    choice('REFER_MONTH', MONTH, -32),
  ).node;
  const view = group('bonuses', { active: false }, totals(), ...heads, rows, now.box, BonusSelect);
  return { view, bindings: { BonusListView, BonusNowSelect: now.label, BonusSelect } };
}

function bonus() {
  const [day, sum, invited, deposited] = COLUMNS.map(({ x }, i) =>
    text('row', '', { x, width: 200, lines: 1, ...(i === 1 && { color: color.money }) }),
  );
  const labels = { Date: day!, Sum: sum!, Invited: invited!, Deposited: deposited! };
  return asRow(
    script(listRow('plain', { width: WIDTH, height: 62 }, ...Object.values(labels)), ReferBonusItem, labels),
  );
}
