import { handler, Layout, Prefab, script } from '#engine';
import {
  color,
  emptyList,
  glyph,
  group,
  lang,
  list,
  listRow,
  panel,
  popUp,
  pressable,
  roundButton,
} from '#kit';
import { TpWarChangeTable } from '#src/Game/Composite/TeenPattiWar/Script/TpWarChangeTable';
import { TpWarTable } from '#src/Game/Composite/TeenPattiWar/Script/TpWarTable';
import { cell } from './cell';

const WIDTH = 560;

const table = new Prefab('Table', () => {
  const row = new TpWarTable();
  const ContentNode = group('Results', { x: 20 - WIDTH / 2, anchorX: 0 });
  ContentNode.attach(Layout, { spacingX: 6 });
  const go = glyph('right', 34, { x: WIDTH / 2 - 34, color: color.money });
  const root = listRow('plain', { width: WIDTH, height: 76 }, ContentNode, go);
  pressable(root, handler(row, 'onTableClick'));
  return script(root, row, { Item: cell, ContentNode }).node;
});

export default () => {
  const ui = new TpWarChangeTable();
  const Empty = emptyList(lang('SWITCH_NONE'), { y: -10, active: false });
  const tables = list({ y: -12, width: WIDTH, height: 290 });
  const refresh = roundButton('blue', 'refresh', { x: -292, y: 166, taps: handler(ui, 'UpdateTable') });
  const box = panel(
    'own',
    { width: 680, height: 404, title: lang('SWITCH_TITLE'), close: handler(ui, 'onClose') },
    tables,
    Empty,
    refresh,
  );
  return script(popUp('TpWarChangeTable', {}, box), ui, { Item: table, ContentNode: tables.content, Empty });
};
