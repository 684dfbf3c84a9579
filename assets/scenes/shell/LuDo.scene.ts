import { type Handler, handler, type Node, script } from '#engine';
import {
  button,
  everywhere,
  frame,
  group,
  head,
  lang,
  panel,
  picture,
  pill,
  roundButton,
  sceneRoot,
  type Text,
  text,
} from '#kit';
import { pieces } from '#src/Game/Ludo/moves';
import { chessFirstPos1 } from '#src/Game/Ludo/paths';
import { COLOURS } from '#src/Game/Ludo/records';
import { LOWER } from '#src/Shell/Script/Common/ludoPaths';
import { RIVALS } from '#src/Shell/Script/Common/names';
import { ShellDiceAni } from '#src/Shell/Script/Common/ShellDiceAni';
import { ShellEventMgr } from '#src/Shell/Script/Common/ShellEventMgr';
import { ShellGameLayer } from '#src/Shell/Script/Common/ShellGameLayer';
import { ShellLudoMenu } from '#src/Shell/Script/Common/ShellLudoMenu';
import { ShellPlayer } from '#src/Shell/Script/Common/ShellPlayer';
import { ShellWaitDice } from '#src/Shell/Script/Common/ShellWaitDice';
import { catcher, menuEntry, menuList } from '../../resources/prefab_composite/ludo/parts/menu';
import { areas, diceBox } from '../../resources/prefab_composite/ludo/parts/seats';
import { soundPanel } from '../../resources/prefab_composite/ludo/parts/sound';
import { token } from '../../resources/prefab_composite/ludo/parts/tokens';

/** The seat of the online game in the same corner, by seat. */
const CORNERS = [0, 3, 1, 2];
const PLAYER = 0;

/** Ludo against the computer. */
export default () => {
  const dice = new ShellWaitDice();
  const seats = CORNERS.map((corner, seat) =>
    panelOf(seat, areas[corner]!, seat === PLAYER ? handler(dice, 'onDiceClicked') : undefined),
  );
  const players = CORNERS.map(tokensOf);
  const allTokens = players.flatMap(({ tokens }) => tokens);
  for (const player of players) player.allTokens = allTokens;

  const rootNode = group('rootNode', everywhere());
  const { root: MenuNode, menu } = menuOf();
  const board = group('board', {}, picture('ludo/board-blue'), ...seats.map(({ node }) => node));
  const table = group('Table', {}, board, ...players);
  const main = group('gameLayer', everywhere(), table, MenuNode);
  script(main, dice, {
    kuang: seats.map(({ frame }) => frame),
    jiantou: seats.map(({ arrow }) => arrow),
    dice: seats.map((seat) => seat.dice),
    player: players[PLAYER]!,
  });
  script(main, ShellGameLayer, {
    players,
    userBg: seats.map(({ node }) => node),
    board: dice,
    menu,
    rootNode,
  });
  const { canvas } = sceneRoot(picture('shell/ludo-ground'), main, rootNode);
  canvas.attach(ShellEventMgr);
  return canvas;
};

/** What stands in a seat's corner of the board: the picture, the name and the dice. */
function panelOf(seat: number, area: { readonly x: number; readonly y: number }, rolls?: Handler) {
  const { root, shaizi, frame: kuang, arrow } = diceBox({ active: false }, rolls);
  kuang.active = false;
  const name: Text = seat === PLAYER ? lang('SHELL_YOU') : (RIVALS[seat - 1] ?? '');
  const spriteFrames = [0, 1, 2, 3, 4, 5, 6].map((eyes) => frame(`ludo/dice${eyes}`));
  const made = script(shaizi, ShellDiceAni, { shaizi, spriteFrames });
  const plate = picture(
    'seat/plate',
    { x: -66, y: -17, width: 122, height: 32 },
    text('caption', name, { width: 112, lines: 1 }),
  );
  const node = group(`userBg${seat}`, { ...area }, head(72, { x: -66, y: 32 }, 2 * seat + 1), plate, root);
  return { node, frame: kuang, arrow, dice: made };
}

function tokensOf(corner: number, seat: number): ShellPlayer {
  const ui = new ShellPlayer();
  const tokens = pieces.map((piece, i) => {
    const { x, y } = chessFirstPos1[corner]![piece];
    const taps = seat === PLAYER ? handler(ui, 'onTokenClicked', String(i)) : undefined;
    return token(`chess_${i}`, COLOURS[corner]!, { x, y: y - LOWER }, taps);
  });
  return script(group(`userChess${seat}`, {}, ...tokens), ui, { tokens, allTokens: tokens, PlayerIdx: seat });
}

function menuOf() {
  const ui = new ShellLudoMenu();
  const close = handler(ui, 'close');
  const menuLayout = catcher(close);
  const Menu_Bg = menuList(
    { left: 10, top: 66 },
    menuEntry('LeaveNode', 'exit', lang('MENU_LT'), handler(ui, 'onLeaveClicked')),
    menuEntry('SetingNode', 'gear', lang('LUDO_SETTING'), handler(ui, 'onSettingClicked')),
  );
  const quitNode = panel(
    'alert',
    { name: 'quitNode', title: lang('LUDO_REMIND'), active: false },
    text('body', lang('LUDO_LEAVE'), { y: 30, width: 402 }),
    button('blue', lang('LUDO_CONFIRM'), { name: 'okButton', x: -100, y: -93, taps: close }),
    button('gold', lang('LUDO_CANCEL'), { name: 'cancelButton', x: 100, y: -93, taps: close }),
  );
  const { root: setNode, parts } = soundPanel(true, handler(ui, 'onSoundClicked'), close);
  const icon = roundButton('blue', 'menu', {
    name: 'Menu_Menu_Icon',
    left: 10,
    top: 10,
    taps: handler(ui, 'onMenuClicked'),
    key: 'Escape',
  });
  const root: Node = group(
    'MenuNode',
    everywhere(),
    icon,
    pill('name', lang('GAME_LUDO'), { left: 72, top: 12 }),
    menuLayout,
    Menu_Bg,
    quitNode,
    setNode,
  );
  return { root, menu: script(root, ui, { Menu_Bg, menuLayout, quitNode, setNode, ...parts }) };
}
