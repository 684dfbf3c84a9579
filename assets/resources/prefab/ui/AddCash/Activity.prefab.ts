import { handler, type Node, Prefab, script } from '#engine';
import { button, closeButton, color, column, group, lang, list, listRow, pagePanel, popUp, text } from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { Activity } from '#src/Game/client/logic/ui/AddCash/Activity';
import { ActivityItem } from '#src/Game/client/logic/ui/AddCash/ActivityItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const CARD = { width: 362, height: 490 };
const INNER = CARD.width - 44;
const GAP = 14;
const ROOM = 3;

export default (): Node => {
  const chooser = new Activity();
  const width = ROOM * (CARD.width + GAP) - GAP;
  const cards = list({ y: -12, width, height: CARD.height, horizontal: true, gap: GAP });
  const close = closeButton(handler(chooser, 'onCloseClicked'), { right: -14, top: -10 });
  const box = pagePanel({ title: lang('DT_ACTIVITY'), close }, cards);
  return script(popUp('Activity', {}, box), chooser, {
    Panel: box,
    List: cards.node.attach(ListView, { DefaultItem: new Prefab('Activity', card) }),
    pitch: CARD.width + GAP,
    room: ROOM,
  }).node;
};

function card() {
  const item = new ActivityItem();
  const title = text('row', '', { y: 212, width: INNER, lines: 1, weight: 700 });
  const time = text('caption', '', { y: 184, width: INNER, lines: 1 });
  const rules = group('Rules', { x: -INNER / 2, width: INNER, anchorX: 0, anchorY: 1 });
  const terms = text('label', '', { width: INNER, size: 19, color: color.soft });
  const dot = redDotBadge([], { x: 96, y: -170 });
  const back = listRow(
    'plain',
    CARD,
    title,
    time,
    column({ y: 160, anchorY: 1, gap: 10 }, rules, terms),
    button('gold', lang('ACTIVITY_JOIN_NOW'), { y: -196, width: 220, taps: handler(item, 'onJoinClicked') }),
    dot,
  );
  return asRow(
    script(back, item, {
      Background: back,
      Title: title,
      Time: time,
      Parent: rules,
      Provision: terms,
      RedDot: dot,
    }),
  );
}
