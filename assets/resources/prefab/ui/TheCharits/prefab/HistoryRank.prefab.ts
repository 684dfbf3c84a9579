import { handler, Prefab, script } from '#engine';
import {
  button,
  chooser,
  emptyList,
  group,
  lang,
  list,
  listHead,
  panel,
  picture,
  popUp,
  pressable,
  text,
} from '#kit';
import { HisItem } from '#src/Game/client/logic/ui/TheCharits/HisItem';
import { HistoryItem } from '#src/Game/client/logic/ui/TheCharits/HistoryItem';
import { HistoryRank } from '#src/Game/client/logic/ui/TheCharits/HistoryRank';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { reward } from './player';

const WIDTH = 690;
const [RANK, NAME, REWARD] = [-296, -210, 232];

export default () => {
  const ui = new HistoryRank();
  const period = chooser('', handler(ui, 'onChoiceDate'), { x: -216, y: 172, width: 258 });
  const type = chooser('', handler(ui, 'onChoiceType'), { x: 50, y: 172, width: 248 });
  const rows = list({ y: -80, width: WIDTH, height: 330 });
  const List = rows.node.attach(ListView, {
    DefaultItem: new Prefab('HisItem', place),
    Frame: true,
    Duration: 4,
  });

  const Empty = emptyList(lang('CONTEST_EMPTY'), { y: -70 });

  const all = list({ width: 226, height: 300, gap: 4 });
  const Periods = all.node.attach(ListView, { DefaultItem: new Prefab('HistoryItem', periodRow) });
  const PeriodChooser = picture(
    'ui/panel-plain',
    { x: -216, y: -22, width: 270, height: 328, active: false },
    all,
  ).node;
  const Types = [1, 2, 3, 4].map(
    (each) =>
      button('blue', lang(`CONTEST_HISTORY_${each}`), {
        y: 156 - 62 * each,
        width: 222,
        height: 54,
        size: 20,
        taps: handler(ui, 'ChoiceRankType', String(each)),
      }).node,
  );
  const TypeChooser = picture(
    'ui/panel-plain',
    { x: 50, y: 10, width: 256, height: 264, active: false },
    ...Types,
  ).node;

  const box = panel(
    'own',
    { y: -6, width: 756, height: 516, title: lang('CONTEST_HISTORY'), close: handler(ui, 'onClose') },
    period.box,
    type.box,
    button('gold', lang('CONTEST_CHECK'), {
      x: 270,
      y: 172,
      width: 152,
      height: 60,
      taps: handler(ui, 'CheckBtn'),
    }),
    listHead(lang('CONTEST_RANK'), { x: RANK, y: 114, width: 100 }),
    listHead(lang('CONTEST_NAME'), { x: NAME, y: 114, width: 200, align: 'left' }),
    listHead(lang('CONTEST_REWARD'), { x: REWARD + 40, y: 114, width: 140 }),
    rows,
    Empty,
    PeriodChooser,
    TypeChooser,
  );
  return script(popUp('HistoryRank', {}, box), ui, {
    Period: period.label,
    Type: type.label,
    List,
    Empty,
    Periods,
    PeriodChooser,
    TypeChooser,
    Types,
  });
};

function place() {
  const Rank = text('number', '', { x: RANK, width: 90, lines: 1 });
  const Name = text('row', '', { x: NAME, width: 410, lines: 1, align: 'left' });
  const { Amount, parts, at } = reward(REWARD, 80);
  const Back = picture('ui/row-0', { width: WIDTH, height: 60 }, Rank, Name, group('reward', at, ...parts));
  return asRow(script(Back, HisItem, { Back, Rank, Name, Reward: Amount }));
}

function periodRow() {
  const ui = new HistoryItem();
  const Period = text('label', '', { width: 214, lines: 1 });
  const row = pressable(picture('ui/row-1', { width: 226, height: 50 }, Period), handler(ui, 'onClick'));
  return asRow(script(row, ui, { Period }));
}
