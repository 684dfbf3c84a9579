import { handler, script } from '#engine';
import { button, color, glyph, lang, picture, popUp, pressable, roundButton, text } from '#kit';
import { ChangeTable } from '#src/Game/Composite/DragonVSTiger/Script/ChangeTable';
import { beads } from '#src/Game/Composite/DragonVSTiger/Script/resultLook';
import { Table } from '#src/Game/Composite/DragonVSTiger/Script/Table';
import { bead } from '../common/results';

const WIDTH = 420;
const CARD = { width: 372, height: 128 };
const MARKS = 4;

export default () => {
  const ui = new ChangeTable();
  const refresh = { x: 176, y: 298, width: 54 };
  const refreshNormal = roundButton('blue', 'refresh', { ...refresh, taps: handler(ui, 'UpdateTable') }).node;
  const refreshGray = roundButton('blue', 'refresh', { ...refresh, taps: handler(ui, 'UpdateTable') }).node;
  refreshGray.opacity = 110;
  const tables = [0, 1, 2].map((index) => card(ui, index));
  const Box = picture(
    'ui/panel',
    { name: 'Box', width: WIDTH, height: 700 },
    text('heading', lang('SWITCH_TITLE'), { x: -30, y: 298, size: 30, maxWidth: 260 }),
    refreshNormal,
    refreshGray,
    ...tables,
    button('blue', lang('BET_RULES'), { x: -96, y: -290, width: 176, taps: handler(ui, 'onHowToPlayClick') }),
    button('red', lang('SWITCH_LEAVE'), { x: 96, y: -290, width: 176, taps: handler(ui, 'onBackClick') }),
  ).node;
  return script(popUp('ChangeTable', { outside: handler(ui, 'onClose') }, Box), ui, {
    Box,
    TableLayout: tables,
    refreshNormal,
    refreshGray,
  });
};

function card(ui: ChangeTable, index: number): Table {
  const LushuSp = Array.from({ length: MARKS }, () => bead(46, beads[0]));
  for (const [n, { node }] of LushuSp.entries()) Object.assign(node, { x: -136 + 58 * n, y: -22 });
  const PeopleLabel = text('label', '', { x: -118, y: 34, align: 'left' });
  const root = picture(
    'ui/row-0',
    { name: `Table${index}`, y: 186 - 146 * index, ...CARD },
    glyph('users', 28, { x: -142, y: 34, color: color.mute }),
    PeopleLabel,
    ...LushuSp,
    glyph('right', 34, { x: 150, color: color.money }),
  );
  pressable(root, handler(ui, 'onTableClick', String(index)));
  return script(root, Table, { LushuSp, PeopleLabel });
}
