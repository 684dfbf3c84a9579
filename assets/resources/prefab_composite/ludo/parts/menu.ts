import { type Button, type Handler, handler, type Node, nodeOf, type Part, script } from '#engine';
import {
  type At,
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

/** The menu in the upper left corner, and the rules behind the button in the right one. */
export function menu(surrender: Node): Node {
  const ui = new MenuLayer();
  const toggle = handler(ui, 'onMenuClicked');
  const menuLayout = catcher(handler(ui, 'close'));
  const title = entry('MenuNode', lang('LUDO_MENU'), glyph('up', 20, { x: 104 }).node);
  // its first row surrounds the icon, which stays where it is
  const Menu_Bg = menuList(
    { left: 5, top: 14 },
    pressable(title, toggle, {}),
    menuEntry('LeaveNode', 'exit', lang('MENU_LT'), handler(ui, 'onLeaveClicked')),
    menuEntry('SetingNode', 'gear', lang('LUDO_SETTING'), handler(ui, 'onSettingClicked')),
    menuEntry('SwitchNode', 'swap', lang('MENU_ST'), handler(ui, 'onSwitchClicked')),
  );
  const icon = roundButton('blue', 'menu', {
    name: 'Menu_Menu_Icon',
    left: 37,
    top: 23,
    taps: toggle,
    key: 'Escape',
  });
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
  return script(root, ui, { gameInfo, MenuNode, Menu_Bg, menuLayout, surrender }).node;
}

/** Lies behind an open menu and over everything else, to catch the taps there. */
export function catcher(taps: Handler): Node {
  const back = pressable(picture('', { name: 'menuLayout', ...everywhere(), active: false }), taps, {});
  back.key = 'Escape';
  return back.node;
}

const WIDTH = 272;
const ROW = 58;
const EDGE = 33;
/** What the menu's button opens. */
export function menuList(at: At, ...rows: readonly Part[]): Node {
  const height = rows.length * ROW + 24;
  const yOf = (row: number) => height / 2 - EDGE - row * ROW;
  for (const [row, part] of rows.entries()) nodeOf(part).y = yOf(row);
  const line = { height: 1.6, color: color.line, opacity: 160 };
  return panel(
    'own',
    { name: 'Menu_Bg', ...at, width: WIDTH, height, plain: true, active: false },
    ...rows,
    ...rows
      .slice(1)
      .map((_, row) => picture('white/dot', { y: yOf(row + 0.5), width: row ? 220 : 236, ...line })),
  );
}

const entry = (name: string, caption: Text, ...parts: readonly Node[]): Node =>
  group(
    name,
    { width: WIDTH - 20, height: ROW },
    text('body', caption, { x: -40, width: 170, lines: 1, align: 'left', weight: 700 }),
    ...parts,
  );
export const menuEntry = (name: string, mark: Glyph, caption: Text, taps: Handler): Button =>
  pressable(entry(name, caption, glyph(mark, 28, { x: -79 }).node), taps);
