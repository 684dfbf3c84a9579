import { handler, type Node, script } from '#engine';
import {
  color,
  everywhere,
  type Glyph,
  glyph,
  group,
  lang,
  panel,
  picture,
  pressable,
  roundButton,
  type Text,
  text,
} from '#kit';
import { MenuLayer } from '#src/Game/Ludo/MenuLayer';
import { rules } from './rules';

const box = { width: 272, height: 256 } as const;
/** Its first row surrounds the icon, which stays where it is. */
const FIRST_ROW = 33;
const ROW = 58;

/** The menu in the upper left corner, and the rules behind the button in the right one. */
export function menu(surrenderTarget: Node): Node {
  const ui = new MenuLayer();
  const toggle = handler(ui, 'onMenuClicked');
  const menuLayout = picture('', { name: 'menuLayout', ...everywhere(), active: false });
  pressable(menuLayout, handler(ui, 'close'), {});
  const title = entry('MenuNode', lang('LUDO_MENU'), 0, glyph('up', 20, { x: 104 }).node);
  const Menu_Bg = panel(
    'own',
    { name: 'Menu_Bg', left: 5, top: 14, ...box, plain: true, active: false },
    pressable(title, toggle, {}),
    pressable(sign('LeaveNode', 'exit', lang('MENU_LT'), 1), handler(ui, 'onLeaveClicked')),
    pressable(sign('SetingNode', 'gear', lang('LUDO_SETTING'), 2), handler(ui, 'onSettingClicked')),
    pressable(sign('SwitchNode', 'swap', lang('MENU_ST'), 3), handler(ui, 'onSwitchClicked')),
    ...[0, 1, 2].map((row) =>
      picture('white/dot', {
        y: rowAt(row) - ROW / 2,
        width: row ? 220 : 236,
        height: 1.6,
        color: color.line,
        opacity: 160,
      }),
    ),
  );
  const icon = roundButton('blue', 'menu', { name: 'Menu_Menu_Icon', left: 37, top: 23, taps: toggle });
  const name = text('body', lang('GAME_LUDO'), { left: 100, top: 31, align: 'left', weight: 700 });
  const info = roundButton('blue', 'help', {
    name: 'MenuInfo',
    right: 17,
    top: 17,
    taps: handler(ui, 'onInfoClicked'),
  });
  const MenuNode = group('MenuNode', everywhere(), name, menuLayout, Menu_Bg, icon);
  const gameInfo = rules(handler(ui, 'onInfoClosed'));
  const root = group('Menu', everywhere(), info, MenuNode, gameInfo);
  return script(root, ui, { gameInfo, MenuNode, Menu_Bg, menuLayout: menuLayout.node, surrenderTarget }).node;
}

const rowAt = (row: number): number => box.height / 2 - FIRST_ROW - row * ROW;

const entry = (name: string, caption: Text, row: number, ...parts: readonly Node[]): Node =>
  group(
    name,
    { y: rowAt(row), width: box.width - 20, height: ROW },
    text('body', caption, { x: -40, width: 170, lines: 1, align: 'left', weight: 700 }),
    ...parts,
  );
const sign = (name: string, mark: Glyph, caption: Text, row: number): Node =>
  entry(name, caption, row, glyph(mark, 28, { x: -79 }).node);
