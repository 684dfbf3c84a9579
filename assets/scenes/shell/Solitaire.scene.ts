import { handler, type Part, script } from '#engine';
import { color, everywhere, glyph, group, picture, pressable, sceneRoot, text } from '#kit';
import { ShellSolitaire } from '#src/Shell/Script/Common/ShellSolitaire';
import { cardPrefab } from './card';
import { finishPanel } from './finishPanel';
import { paidWayOut } from './paidWayOut';

const RIGHT = { x: 550, ys: [268, 117, -34, -185] };
const COLUMNS = [-384, -256, -128, 0, 128, 256, 384];

/** Cards lie so close that the suit has to stand beside the rank. */
const SUIT = { x: -4, y: 70 };

/** Tea and flowers, below the cards at the left. */
const tea = [
  { path: 'tea', x: -556, y: -234 },
  { path: 'marigold-pale', x: -610, y: -294, scale: 0.66 },
  { path: 'marigold', x: -494, y: -290, scale: 0.8 },
  { path: 'marigold-pale', x: -522, y: -308, scale: 0.54 },
];

export default () => {
  const ui = new ShellSolitaire();
  const place = (name: string, x: number, y: number, ...parts: readonly Part[]) =>
    picture('shell/place', { name, x, y }, ...parts).node;
  const letter = (sign: string) => text('heading', sign, { color: color.white, size: 44, opacity: 90 });
  const again = glyph('refresh', 44);
  const stock = pressable(place('StackCard', -550, 117, again), handler(ui, 'onEventStackCard'));
  const StackShow = place('StackShow', -550, -34);
  const SuccessCardList = RIGHT.ys.map((y, i) => place(`Success${i}`, RIGHT.x, y, letter('A')));
  const ShowCardList = COLUMNS.map((x, i) => place(`Column${i}`, x, 268, letter('K')));
  const xCard = group('xCard', everywhere());
  const { canvas } = sceneRoot(
    picture('shell/table-green'),
    ...tea.map(({ path, ...at }) => picture(`shell/${path}`, at)),
    ...SuccessCardList,
    ...ShowCardList,
    StackShow,
    stock,
    xCard,
    ...paidWayOut('SHELL_SOLITAIRE', handler(ui, 'onBackClicked')),
  );
  const finish = finishPanel(ui);
  canvas.add(finish.FinishNode);
  return script(canvas, ui, {
    Card_Alpha: cardPrefab(SUIT),
    xCard,
    StackCard: stock.node,
    StackShow,
    SuccessCardList,
    ShowCardList,
    ...finish,
  });
};
