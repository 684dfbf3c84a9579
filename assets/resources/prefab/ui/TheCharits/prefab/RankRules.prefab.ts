import { handler, Prefab, script } from '#engine';
import { color, glyph, group, lang, list, listRow, pagePanel, picture, popUp, text } from '#kit';
import { RankRules } from '#src/Game/client/logic/ui/TheCharits/RankRules';
import { RuleItem } from '#src/Game/client/logic/ui/TheCharits/RuleItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { explanations } from './explanations';
import { reward } from './player';

const WIDTH = 546;
/** Where the rewards of each list stand, by type. */
const COLUMNS = [-182, 0, 182];

export default () => {
  const ui = new RankRules();
  const { parts, labels } = explanations();
  const rows = list({ y: -43, width: WIDTH, height: 476, gap: 7 });
  const List = rows.node.attach(ListView, { DefaultItem: new Prefab('RuleItem', band) });
  const heads = COLUMNS.map((x, i) =>
    text('label', lang(`CONTEST_TYPE_${i + 1}`), { x, y: 217, width: 170, lines: 1, color: color.teal }),
  );
  const table = picture(
    'contest/board',
    { x: 289, y: -23, width: 566, height: 572 },
    text('title', lang('CONTEST_RULES_REWARDS'), { y: 255, size: 27, maxWidth: 500 }),
    ...heads,
    rows,
  );
  const box = pagePanel(
    { title: lang('CONTEST_RULES_TITLE'), close: handler(ui, 'onCloseRule') },
    glyph('clock', 30, { x: -556, y: 247, color: color.money }),
    text('label', lang('CONTEST_RULES_SETTLED'), {
      x: -528,
      y: 245,
      width: 460,
      lines: 2,
      align: 'left',
      size: 20,
      color: color.money,
    }),
    ...parts,
    table,
  );
  return script(popUp('RankRules', {}, box), ui, { List, ...labels });
};

function band() {
  const made = COLUMNS.map((x) => {
    const band = text('row', '', { x: -19, width: 72, lines: 1, size: 21, align: 'right', weight: 700 });
    const { Amount, parts, at } = reward(x, 66, 28);
    return { band, Amount, column: group('column', { ...at, active: false }, band, ...parts) };
  });
  const Back = listRow('plain', { width: WIDTH, height: 60 }, ...made.map(({ column }) => column));
  return asRow(
    script(Back, RuleItem, {
      Back,
      Columns: made.map(({ column }) => column),
      Bands: made.map(({ band }) => band),
      Rewards: made.map(({ Amount }) => Amount),
    }),
  );
}
