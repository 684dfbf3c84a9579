import { handler, type Node, type Part, Prefab, script } from '#engine';
import {
  type At,
  button,
  color,
  everywhere,
  frame,
  group,
  labelOf,
  lang,
  picture,
  row,
  sceneRoot,
  scorePlate,
  text,
} from '#kit';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';
import { Group_Alpha } from '#src/Shell/Script/Common/Group_Alpha';
import { Second } from '#src/Shell/Script/Common/Second';
import { newGroup } from '../../resources/prefab/game/table/hints';
import { pack, place, slotTitle } from '../../resources/prefab/game/table/piles';
import { cardPrefab } from './card';
import { coinPurse } from './coinPurse';
import { finishPanel } from './finishPanel';
import { paidWayOut } from './paidWayOut';
import { seatOf } from './seat';

/** The computer players in the order of their turns, round the table from the player's left. */
const SEATS = [
  { x: -520, y: 90 },
  { x: -370, y: 225 },
  { x: 370, y: 225 },
  { x: 520, y: 90 },
];
/** How far below the middle of the screen the table lies, so that the cards of the hand can be large. */
const LOWER = 78;
const LOOKS = [0, 1, 2, 3];
/** The place of a court picture on its card: it begins where the next card of the hand does. */
const COURT = { x: 24.5 };

/** The offline rummy table. Its two scenes differ only in the ground. */
export function rummyTable(ground: Part): Node {
  const ui = new Second();
  const others = SEATS.map((at, i) => namedSeat(at, `SingleUser.otherName${i + 2}`, 2 * i + 2));
  const own = namedSeat({ left: -7, bottom: -20 }, 'Language.SHELL_YOU', 1);
  const xCard = group('xCard', { x: -46, y: -14, angle: 15 });
  const Pack = group('Pack', {}, ...pack(1));
  const closed = place('CloseDeck', -170, 'TABLE_CLOSED', 1, xCard, Pack);
  const open = place('OpenDeck', 0, 'TABLE_OPEN', 1);
  const finish = place('FinishDeck', 170, '', 1, slotTitle());
  const piles = [closed, open, finish];
  for (const { root, show } of piles) {
    root.y += LOWER;
    show.active = true;
  }
  const NewGroup = newGroup();
  const Table = group('Table', { y: -LOWER }, ...piles.map(({ root }) => root), NewGroup);
  const Root = group('Root', everywhere());
  const Declare = declarePanel(ui);
  const purse = coinPurse({ right: 15, top: 15 });
  labelOf(purse).node.attach(VMLabel, { watchPath: 'SingleUser.money' });
  const { canvas } = sceneRoot(
    ground,
    Root,
    ...[...others, own].map(({ root }) => root),
    Table,
    purse,
    Declare,
    ...paidWayOut('GAME_RUMMY', handler(ui, 'onBackClicked')),
  );
  const result = finishPanel(ui);
  canvas.add(result.FinishNode);
  return script(canvas, ui, {
    Card_Alpha: cardPrefab({}, COURT),
    Group_Alpha: new Prefab('Group_Alpha', bar),
    Table,
    Root,
    CloseDeck: closed.root,
    OpenDeck: open.root,
    FinishDeck: finish.root,
    CloseDeckLight: closed.lightBorder,
    OpenDeckLight: open.lightBorder,
    FinishDeckLight: finish.lightBorder,
    Pack,
    NewGroup,
    xCard,
    Declare,
    ...result,
    Score: scorePlate(own.name),
    OtherHeadList: others.map(({ root }) => root),
    timeProgress: others.map(({ turn }) => turn),
  }).node;
}

function namedSeat(at: At, watchPath: string, look: number) {
  const shape = seatOf(at, look);
  shape.name.node.attach(VMLabel, { watchPath });
  return shape;
}

/** Asks the player to group the cards and declare. It leaves the hand in sight. */
function declarePanel(ui: Second): Node {
  const tip = text('body', lang('SHELL_GROUP_CARDS'), { width: 420, lines: 1 });
  const taps = handler(ui, 'clickDeclearBtn');
  const declare = button('gold', lang('TABLE_DECLARE'), { width: 190, height: 58, taps });
  const box = { name: 'Declare', y: -305, width: 700, height: 84, active: false };
  return picture('ui/tips', box, row({ gap: 24 }, tip, declare)).node;
}

/** The bar under a group. */
function bar() {
  const back = picture('card/group-0', { name: 'GroupBack', height: 36, left: 4, right: 4 });
  const score = text('caption', '', {
    left: 8,
    right: 8,
    width: 128,
    lines: 1,
    weight: 700,
    color: color.white,
  });
  return script(group('Group', { width: 144, height: 36 }, back, score), Group_Alpha, {
    GroupBack: back,
    GroupScore: score,
    Frame_Back: LOOKS.map((look) => frame(`card/group-${look}`)),
  });
}
