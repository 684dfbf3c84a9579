import { handler, type Node, script } from '#engine';
import { button, color, defaultHeads, everywhere, group, lang, picture, pill, pressable } from '#kit';
import { gameLayer } from '#src/Game/Ludo/gameLayer';
import { Player } from '#src/Game/Ludo/Player';
import { PlayerInfo } from '#src/Game/Ludo/PlayerInfo';
import { WaitDice } from '#src/Game/Ludo/WaitDice';
import { dozoZoduEntry, redBlackEntry } from '../common/entries';
import { blow, happyFace, sadFace } from './parts/figures';
import { menu } from './parts/menu';
import { seats } from './parts/seats';
import { tokens } from './parts/tokens';

/** The ways into the fast rooms, on the water. */
const fast = { x: 571, y: 5, scale: 0.74 } as const;

/** Everything at the table of Ludo. */
export default () => {
  const table = new gameLayer();
  const turns = new WaitDice();
  const player = new Player();

  const surrender = button('red', lang('LUDO_SURRENDER'), {
    name: 'surrender',
    right: 85,
    top: 20,
    width: 146,
    height: 46,
    taps: handler(table, 'onSurrenderClicked'),
  }).node;
  const toast = notice('toast', 'LUDO_WAITING');
  const AI_UI = notice(
    'AI_UI',
    'LUDO_AUTO',
    picture('white/dot', { ...everywhere(), color: color.dim, opacity: 102 }).node,
  );
  pressable(AI_UI, handler(table, 'onAutoPlayClicked'), {});
  const emojiNode = group('emojiNode', everywhere());

  const all = seats(handler(turns, 'onDiceClicked'), (seat) => handler(table, 'onHeadClicked', seat));
  const [emoji1, emoji2, zha] = [happyFace(), sadFace(), blow()];
  const boards = picture('ludo/board-blue', { name: 'boards', y: 5 });
  const board = group('board', {}, boards, ...all);
  script(board, turns, { seats: all, boards, emoji1, emoji2, surrender, AI_UI, toast });
  script(board, PlayerInfo, { seats: all, Frame_CurHead: defaultHeads() });

  const chessAll = tokens((piece) => handler(player, 'onTokenClicked', piece));
  const userChess = group('userChess', {}, ...chessAll);
  script(userChess, player, { chessAll, board: turns, zha });

  const root = group(
    'gameLayer',
    everywhere(),
    redBlackEntry({ ...fast, x: -fast.x }),
    dozoZoduEntry(fast),
    group('Table', {}, board, userChess, zha, emoji1, emoji2),
    surrender,
    toast,
    AI_UI,
    emojiNode,
    menu(surrender),
  );
  return script(root, table, { emojiNode, userChess: player });
};

/** A notice over the board, below the tips. */
const notice = (name: string, text: string, ...below: readonly Node[]): Node =>
  group(
    name,
    { ...everywhere(), active: false },
    ...below,
    pill('tip', lang(text), { y: -70, maxWidth: 700 }),
  );
