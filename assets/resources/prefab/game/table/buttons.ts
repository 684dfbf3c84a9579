import { handler, PolygonArea } from '#engine';
import { button, color, group, ink, labelOf, lang, picture, pill, pulsing, text, toggle } from '#kit';
import type { TableBoard } from '#src/Game/client/logic/game/TableBoard';

const Y = -310;
const WIDTH = 170;
const GAP = 12;
/** The place of the n-th button: beside the player's seat, even on the narrowest screen. */
const place = (n: number) => ({ x: -310 + n * (WIDTH + GAP), y: Y, width: WIDTH });

/** What the player can do with the hand, along the foot of the table. */
export function bottomButtons(board: TableBoard) {
  const DropBtn = button('red', lang('TABLE_BTN_DROP'), {
    ...place(0),
    glyph: 'exit',
    taps: handler(board, 'onDropClicked'),
  });
  const { SortBtn, AutoSortToggle, AutoSortTips } = sorting(board);
  const GroupBtn = button('teal', lang('TABLE_BTN_GROUP'), {
    ...place(2),
    taps: handler(board, 'onGroupClicked'),
  });
  const DiscardBtn = button('gold', lang('TABLE_BTN_DISCARD'), {
    ...place(3),
    taps: handler(board, 'onDiscardClicked'),
  });
  const FinishBtn = button('teal', lang('TABLE_FINISH'), {
    ...place(4),
    taps: handler(board, 'onFinishClicked'),
  });
  const FinishLight = picture('ui/rim', {
    name: 'LightBorder',
    width: WIDTH + 12,
    height: 74,
    active: false,
  }).node;
  FinishBtn.node.add(pulsing(FinishLight));
  const DeclareBtn = button('gold', lang('TABLE_BTN_DECLARE'), {
    name: 'Declare',
    x: (place(3).x + place(4).x) / 2,
    y: Y,
    width: 2 * WIDTH + GAP,
    active: false,
    taps: handler(board, 'onDeclareClicked'),
  }).node;
  const foot = { left: 0, right: 0, bottom: 0, height: 110, scaleY: -1, color: color.night };
  const HandButtons = group(
    'Buttons',
    { active: false },
    DropBtn,
    SortBtn,
    GroupBtn,
    DiscardBtn,
    FinishBtn,
    DeclareBtn,
    AutoSortTips,
  );
  const parts = {
    DropBtn,
    AutoSortToggle,
    AutoSortTips,
    GroupBtn,
    DiscardBtn,
    FinishBtn,
    FinishLight,
  };
  return { foot: picture('white/shade', foot), parts: { ...parts, HandButtons, DeclareBtn } };
}

/** Where a touch hits the switch, in its own coordinates: the switch alone is too small for a finger. */
const END_OF_BUTTON = [
  { x: -58, y: -39 },
  { x: 66, y: -39 },
  { x: 66, y: 76 },
  { x: -58, y: 76 },
];

/** Sorts the cards at once; with its switch on, also whenever cards come. */
function sorting(board: TableBoard) {
  const taps = handler(board, 'onAutoSortClicked');
  const sort = button('blue', lang('TABLE_BTN_SORT'), { ...place(1), name: 'Sort', taps });
  Object.assign(labelOf(sort).node, { x: -30, width: 92 });
  const AutoSortToggle = toggle({
    name: 'AutoToggle',
    x: 49,
    y: -10,
    scale: 0.54,
    taps: handler(board, 'onAutoToggleClick'),
  });
  AutoSortToggle.node.attach(PolygonArea, { points: END_OF_BUTTON });
  const auto = text('caption', lang('GAME_USER_STATE_AUTO'), {
    x: 49,
    y: 15,
    width: 56,
    lines: 1,
    size: 16,
    color: ink.blue.color,
  });
  sort.node.add(auto.node);
  sort.node.add(AutoSortToggle.node);
  const tips = pill('tip', lang('AUTO_SORT_QIPAO_ZI'), { x: place(1).x, y: Y + 84, active: false });
  return { SortBtn: sort.node, AutoSortToggle, AutoSortTips: tips.node };
}
