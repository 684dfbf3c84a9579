import { handler, Prefab, script } from '#engine';
import { color, group, lang, list, listHead, listRow, panel, popUp, text } from '#kit';
import { ScoreBoard } from '#src/Game/client/logic/ui/ScoreBoard/ScoreBoard';
import { ScoreBoardItem } from '#src/Game/client/logic/ui/ScoreBoard/ScoreBoardItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { windowTitle } from './windowTitle';

const WIDTH = 1128;
const PLAYERS = 6;
const deal = { x: -500, width: 110 } as const;
/** All players' columns together. */
const players = { x: 62, width: 1004 } as const;

export default () => {
  const ui = new ScoreBoard();
  const { bar: title, about, labels } = windowTitle(lang('RUMMY_SCORES'), -66);
  const UserNames = columns('label');
  const TotalScores = columns('number');
  const rows = list({ width: WIDTH, height: 366, y: -314, gap: 8 });
  const box = panel(
    'list',
    { fits: rows, title, close: handler(ui, 'onCloseBtnClicked') },
    about,
    listHead(lang('HELP_SCORE'), { ...deal, y: -104 }),
    group('Names', { ...players, y: -104 }, ...UserNames),
    rows,
    listRow(
      'picked',
      { width: WIDTH, height: 72, bottom: 58 },
      listHead(lang('TOTAL_RESULT_TOTAL_SCORE'), { ...deal, color: color.main }),
      group('Totals', players, ...TotalScores),
    ),
  );
  return script(popUp('ScoreBoard', {}, box), ui, {
    ...labels,
    ListView: rows.node.attach(ListView, { DefaultItem: new Prefab('ScoreBoardItem', item) }),
    UserNames,
    TotalScores,
  });
};

function item() {
  const Title = text('row', '', { ...deal, lines: 1 });
  const Scores = columns('row');
  const back = listRow('plain', { width: WIDTH, height: 54 }, Title, group('Scores', players, ...Scores));
  return asRow(script(back, ScoreBoardItem, { Title, Scores }));
}

const columns = (style: 'label' | 'row' | 'number') =>
  Array.from({ length: PLAYERS }, () => text(style, '', { width: players.width / PLAYERS - 12, lines: 1 }));
