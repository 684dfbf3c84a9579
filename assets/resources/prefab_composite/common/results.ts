import {
  ArmatureDisplay,
  handler,
  type Label,
  Layout,
  type Node,
  type Part,
  Prefab,
  type Rect,
  script,
  type Timelines,
} from '#engine';
import { color, group, lang, list, panel, picture, popUp, pressable, row, type Text, text } from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { CELL, LENGTH, type RecordBoard } from '#src/Game/Composite/Common/UI/RecordBoard';

/** From the strip's ends to its results. */
const END = 15;
/** Room for the sign at the right. */
const SIGN = 52;

/** The latest results in a row, the strip's `Item`s, and a sign that opens the whole history. */
export function resultStrip(ui: CompositeUI, box: Rect, TopRecordItem: Prefab = short) {
  const { width } = box;
  const TopRecordParent = group('Results', { x: END - width / 2, anchorX: 0 });
  TopRecordParent.attach(Layout, { spacingX: 3.3 });
  const sign = group(
    'History',
    { x: (width - SIGN) / 2, width: SIGN, height: 44 },
    picture('glyph/history', { width: 26, height: 26, color: color.money }),
  );
  pressable(sign, handler(ui, 'onNoticeClick'));
  const root = picture('betting/strip', { name: 'Strip', ...box }, TopRecordParent, sign);
  return { root, parts: { TopRecordParent, TopRecordItem, Light: newest } };
}

/** The history on a board of runs; over it stands what the game counts. */
export function resultBoard(name: string, ui: RecordBoard<unknown>, ...counts: readonly Part[]) {
  const width = CELL * LENGTH;
  const stripes = Array.from({ length: LENGTH / 2 }, (_, i) =>
    picture('white/dot', { x: CELL * (2 * i + 0.5) - width / 2, width: CELL, height: ROWS, opacity: 10 }),
  );
  const BottomRecordParent = group('Runs', { x: -width / 2 });
  const BottomContent = group('Content', { width, anchorY: 1 }, BottomRecordParent);
  const box = panel(
    'own',
    { width: 1080, height: 580, title: lang('BET_HISTORY'), close: handler(ui, 'onCloseClicked') },
    row({ y: 198, gap: 16 }, ...counts),
    picture('ui/well', { y: -44, width: width + 12, height: ROWS + 12 }, ...stripes),
    list({ y: -44, width, height: ROWS }, BottomContent),
  );
  return { root: popUp(name, {}, box), parts: { BottomContent, BottomRecordParent, BottomRecordItem: long } };
}
const ROWS = 7 * CELL;

/** What is counted, and how often it came, on the colour of its results. */
export const resultCount = (ground: string, title: Text, value: Label): Node =>
  picture(
    ground,
    { name: 'Count', width: 230, height: 46 },
    text('label', title, { x: -98, align: 'left', maxWidth: 130 }),
    Object.assign(value.node, { x: 98, anchorX: 1 }),
  ).node;

const short = new Prefab('Result', () => {
  const Points = text('number', '', { size: 17, maxWidth: 50 });
  const Background = picture('betting/cell-blue', { width: 54, height: 22 }, Points);
  return script(Background, ResultItem, { Background, Points }).node;
});
const long = new Prefab('Result', () => {
  const Points = text('number', '', { y: 8, size: 23 });
  const Second = text('caption', '', { y: -12, size: 14, maxWidth: 46, color: color.main });
  const Background = picture('betting/cell-blue', { width: 50, height: 50 }, Points, Second);
  return script(Background, ResultItem, { Background, Points, Second }).node;
});

const newest = new Prefab('Newest', () => {
  const root = group('Newest', {}, picture('betting/cell-new', { name: 'ring', width: 54, height: 22 }));
  return root.attach(ArmatureDisplay, { animations: lights }).node;
});
const lights: Timelines = {
  light: {
    length: 3,
    tracks: {
      ring: {
        opacity: { 0: 0, 0.2: 255, 0.6: 120, 1: 255, 1.4: 120, 1.8: 255, 2.6: 255, 3: 0 },
        scale: { 0: 1.5, 0.25: [1, 'backOut'] },
      },
    },
  },
};
