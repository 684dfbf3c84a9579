import { handler, type Label, type Node, type Part } from '#engine';
import {
  bottomBar,
  color,
  everywhere,
  group,
  lang,
  picture,
  pill,
  sceneRoot,
  type seatShape,
  type Text,
  text,
  wayOut,
} from '#kit';
import type { ShellBetTable } from '#src/Shell/Script/Common/ShellBetTable';
import type { ShellSeat } from '#src/Shell/Script/Common/ShellSeat';
import { cardPrefab } from './card';
import { finishPanel } from './finishPanel';
import { seatOf } from './seat';

/** By `ShellSeat.type`, the player first. The player's head stands beside the cards. */
const SEATS = [
  { x: 70, y: -172, head: -150 },
  { x: 520, y: -30 },
  { x: 380, y: 215 },
  { x: -380, y: 215 },
  { x: -520, y: -30 },
];

type Shape = ReturnType<typeof seatShape>;
/** Makes a seat's component, with what only this game binds. */
type SeatMaker = (root: Node, shape: Shape, common: Common, type: number) => ShellSeat<number>;
interface Common {
  readonly username: Label;
  readonly labNum: Label;
  readonly sprPacked: Node;
  readonly timeProgress: Shape['turn'];
  readonly WinLight: Node;
  readonly type: number;
}

/** What both betting tables of the shell are made of. `lower`: how far below their seats the cards lie. */
export function betTable(
  ui: ShellBetTable<ShellSeat<number>>,
  title: Text,
  lower: number,
  makeSeat: SeatMaker,
  actions: readonly Part[],
  ...parts: readonly Part[]
) {
  const OtherHeadList = SEATS.map(({ x, y, head: aside = 0 }, type) => {
    const shape = seatOf({ x: aside, y: -lower }, 2 * type + 1);
    const root = group(`Seat${type}`, { x, y: y + lower }, shape.root);
    const sprPacked = shape.state.node.parent ?? root;
    const packed = { width: 72, lines: 2, weight: 700, color: color.white } as const;
    sprPacked.add(text('caption', lang('TP_PACKED'), packed).node);
    shape.win.add(picture('teenPatti/crown', { x: 47, y: 34, width: 44, height: 44, angle: -34 }).node);
    const plate = shape.points.node.parent;
    if (plate) plate.active = true;
    const common = {
      username: shape.name,
      labNum: shape.points,
      sprPacked,
      timeProgress: shape.turn,
      WinLight: shape.win,
      type,
    };
    return makeSeat(root, shape, common, type).node;
  });
  const nodeScore = text('money', '0', { x: 20, width: 120, lines: 1 });
  const pot = picture('ui/purse', { name: 'Pot', y: 128, width: 190, height: 50 }, nodeScore);
  pot.node.add(picture('gold/teenPatti/pot', { x: -82, y: 8, scale: 0.8 }).node);
  const pourScore = group(
    'Chip',
    { active: false },
    picture('chip/coin', { width: 40, height: 40 }),
    text('caption', '', { y: -30 }),
  );
  const xCard = group('xCard', everywhere());
  const { node: BottomNode } = bottomBar(...actions);
  const finish = finishPanel(ui);
  const { canvas } = sceneRoot(
    picture('shell/table-ruby'),
    ...OtherHeadList,
    pot,
    ...parts,
    xCard,
    pourScore,
    BottomNode,
    wayOut(handler(ui, 'clickExit')),
    pill('name', title, { left: 80, top: 24 }),
  );
  canvas.add(finish.FinishNode);
  const bound = {
    Card_Alpha: cardPrefab(),
    xCard,
    OtherHeadList,
    BottomNode,
    nodeScore,
    pourScore,
    ...finish,
  };
  return { canvas, bound };
}
