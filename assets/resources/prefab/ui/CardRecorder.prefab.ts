import { handler, InputBlocker, Layout, Prefab, script } from '#engine';
import {
  closeButton,
  column,
  everywhere,
  group,
  labelOf,
  lang,
  list,
  oneOf,
  panel,
  picture,
  pill,
  space,
  tab,
  text,
} from '#kit';
import { CardRecorder } from '#src/Game/client/logic/ui/CardRecorder/CardRecorder';
import { CardRecorderItem } from '#src/Game/client/logic/ui/CardRecorder/CardRecorderItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

/** Small enough to leave the player's hand in sight. */
const size = { width: 700, height: 396 } as const;
const TAB = 176;
const card = { width: 76, height: 106, scale: 0.55 } as const;
const ROW = 4 * (card.width + space.rows);
/** The upper edge of everything below the title. */
const TOP = size.height / 2 - 50;

export default () => {
  const ui = new CardRecorder();
  const name = tab(
    '',
    { width: TAB, height: 50, active: false },
    picture('seat/dealer', { name: 'DSeat', x: 82, y: 18 }),
  );
  labelOf(name).node.name = 'Name';
  const tabs = column({ x: 34 + TAB / 2 - size.width / 2, y: TOP, anchorY: 1, gap: 6 });
  oneOf(tabs);
  const FirstCardParent = group('FirstCard', { scale: card.scale });
  const first = group(
    'First',
    { x: 274, y: TOP - card.height / 2 },
    FirstCardParent,
    pill('dark', lang('TABLE_OPEN'), { y: -74, maxWidth: 120 }),
  );
  const cards = list({ x: 36, y: TOP - 165, width: ROW, height: 330 });
  cards.content.get(Layout)!.direction = 'grid';
  const Panel = panel(
    'own',
    { ...size, plain: true, right: space.edge, top: 14, close: closeButton(handler(ui, 'close')) },
    text('label', lang('RUMMY_THROWN'), { x: 34 - size.width / 2, y: TOP + 24, align: 'left' }),
    tabs,
    name,
    cards,
    first,
  );
  Panel.attach(InputBlocker);
  return script(group('CardRecorder', everywhere(), Panel), ui, {
    Panel,
    ListView: cards.node.attach(ListView, { DefaultItem: new Prefab('CardRecorderItem', item) }),
    FirstCardParent,
    TopToggle: name,
    ToggleContainer: tabs,
  });
};

function item() {
  const CardParent = group('Card', { scale: card.scale });
  const picked = pill('teal', lang('OUT_PIC'), { y: -42, maxWidth: card.width });
  const root = group('CardRecorderItem', { width: card.width, height: card.height }, CardParent, picked);
  return asRow(script(root, CardRecorderItem, { PickedNode: picked.node, CardParent }));
}
