import { handler, type Part, Prefab, script } from '#engine';
import {
  button,
  cardFrames,
  cardShape,
  color,
  everywhere,
  glyph,
  group,
  lang,
  panel,
  picture,
  pill,
  popUp,
  pressable,
  row,
  sceneRoot,
  text,
  wayOut,
} from '#kit';
import { CardFace } from '#src/Game/client/component/CardFace';
import { ShellSolitaire } from '#src/Shell/Script/Common/ShellSolitaire';

const RIGHT = { x: 550, ys: [268, 117, -34, -185] };
const COLUMNS = [-384, -256, -128, 0, 128, 256, 384];

/** Cards lie so close that the suit has to stand beside the rank. */
function card() {
  const { root, parts } = cardShape();
  Object.assign(parts.Pattern.node, { x: -4, y: 70 });
  return script(root, CardFace, { ...parts, ...cardFrames() });
}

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
  const price = pill('dark', '-50', { left: 15, top: 86 });
  const { canvas } = sceneRoot(
    picture('shell/table-green'),
    ...SuccessCardList,
    ...ShowCardList,
    StackShow,
    stock,
    xCard,
    wayOut(handler(ui, 'onBackClicked')),
    price,
    pill('dark', lang('SHELL_SOLITAIRE'), { left: 80, top: 28 }),
  );
  const FinishNode = popUp(
    'FinishNode',
    { active: false },
    panel(
      'alert',
      {},
      text('heading', lang('SHELL_YOU_WIN'), { y: 40, width: 400, lines: 1 }),
      row(
        { y: -93, gap: 30 },
        button('blue', lang('SHELL_EXIT'), { taps: handler(ui, 'clickExit') }),
        button('gold', lang('SHELL_CONTINUE'), { taps: handler(ui, 'clickContinue') }),
      ),
    ),
  );
  canvas.add(FinishNode);
  return script(canvas, ui, {
    Card_Alpha: new Prefab('Card_Alpha', card),
    xCard,
    StackCard: stock.node,
    StackShow,
    SuccessCardList,
    ShowCardList,
    FinishNode,
  });
};
