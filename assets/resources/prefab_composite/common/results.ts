import {
  ArmatureDisplay,
  handler,
  type Label,
  Layout,
  type Node,
  type Part,
  Prefab,
  type Rect,
  type Sprite,
  script,
  type Timelines,
} from '#engine';
import {
  type At,
  color,
  group,
  lang,
  list,
  panel,
  picture,
  popUp,
  pressable,
  row,
  type Text,
  text,
} from '#kit';
import type { ABRecord } from '#src/Game/Composite/AndarBahar/Script/ABRecord';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { CELL, type DuelBoard, LENGTH, type RecordBoard } from '#src/Game/Composite/Common/UI/RecordBoard';

/** The distance from the strip's left end to its first result. */
const END = 15;
/** Room for the sign at the right. */
const SIGN = 52;
/** The width of a result in the strip. */
const SHORT = 54;

/** The strip below the areas, with a sign that opens the whole history. */
export function historyBar(ui: CompositeUI, box: Rect, ...content: readonly Part[]): Sprite {
  const sign = group(
    'History',
    { x: (box.width - SIGN) / 2, width: SIGN, height: 44 },
    picture('glyph/history', { width: 26, height: 26, color: color.money }),
  );
  pressable(sign, handler(ui, 'onNoticeClick'));
  return picture('betting/strip', { name: 'Strip', ...box }, ...content, sign);
}

/** The latest results in a row. */
export function resultStrip(ui: CompositeUI, box: Rect) {
  const { root, parts } = resultRow(END - box.width / 2);
  const MaxCount = Math.trunc((box.width - END - SIGN) / SHORT);
  return { root: historyBar(ui, box, root), parts: { ...parts, MaxCount } };
}

/** How the results of a game are written in a row. */
interface RowLook {
  readonly gap: number;
  readonly item: Prefab;
  /** The ring round the newest result. */
  readonly ring: () => Part;
}

/** A row of results from x to the right, which a `RecordStrip` fills. */
export function resultRow(x: number, { gap, item, ring }: RowLook = usual) {
  const TopRecordParent = group('Results', { x, anchorX: 0 });
  TopRecordParent.attach(Layout, { spacingX: gap });
  const Light = new Prefab(
    'Newest',
    () => group('Newest', {}, group('ring', {}, ring())).attach(ArmatureDisplay, { animations: lights }).node,
  );
  return { root: TopRecordParent, parts: { TopRecordParent, TopRecordItem: item, Light } };
}

interface BoardOptions {
  readonly item?: Prefab;
  /** Below the board. */
  readonly foot?: Part;
}

/** The history on a board, below the counts of its results. */
export function resultBoard(
  name: string,
  ui: RecordBoard,
  counts: readonly Part[],
  { item = long, foot }: BoardOptions = {},
) {
  const { root, parts } = cells(item, { y: -44 });
  const box = panel(
    'own',
    {
      width: 1080,
      height: 580 + (foot ? FOOT : 0) - (counts.length ? 0 : HEAD),
      title: lang('BET_HISTORY'),
      close: handler(ui, 'onCloseClicked'),
    },
    group(
      'Board',
      { y: foot ? FOOT / 2 : counts.length ? 0 : HEAD / 2 },
      row({ y: 198, gap: 16 }, ...counts),
      root,
      ...(foot ? [foot] : []),
    ),
  );
  return { root: popUp(name, {}, box), parts };
}
/** The height of the counts and of the part below the board. */
const HEAD = 44;
const FOOT = 56;

/** The cells by themselves, 972 wide and 378 high: what a `RecordBoard` fills. */
export function cells(BottomRecordItem: Prefab, at: At) {
  const width = CELL * LENGTH;
  const stripes = Array.from({ length: LENGTH / 2 }, (_, i) =>
    picture('white/dot', { x: CELL * (2 * i + 0.5) - width / 2, width: CELL, height: ROWS, opacity: 10 }),
  );
  const BottomRecordParent = group('Cells', { x: -width / 2 });
  const BottomContent = group('Content', { width, anchorY: 1 }, BottomRecordParent);
  const root = group(
    'Cells',
    at,
    picture('ui/well', { width: width + 12, height: ROWS + 12 }, ...stripes),
    list({ width, height: ROWS }, BottomContent),
  );
  return { root, parts: { BottomContent, BottomRecordParent, BottomRecordItem } };
}
const ROWS = 7 * CELL;

type Side = readonly [ground: string, title: Text];

/** The history of a game between two sides, with a label for how often each has won. */
function sidesOf(name: string, ui: RecordBoard, sides: readonly [Side, Side], item?: Prefab) {
  const [one, other] = [text('number', '', { size: 26 }), text('number', '', { size: 26 })];
  const counts = [resultCount(...sides[0], one), resultCount(...sides[1], other)];
  return { ...resultBoard(name, ui, counts, item && { item }), one, other };
}
/** For games of Andar and Bahar. */
export function sidesBoard(name: string, ui: ABRecord, item?: Prefab) {
  const sides = [
    ['betting/cell-blue', lang('AB_ANDAR')],
    ['betting/cell-red', lang('AB_BAHAR')],
  ] as const;
  const { root, parts, one: AndarWin, other: BaharWin } = sidesOf(name, ui, sides, item);
  return script(root, ui, { ...parts, AndarWin, BaharWin });
}
/** For games between two opponents. */
export function duelBoard(name: string, ui: DuelBoard<unknown>, sides: readonly [Side, Side], item: Prefab) {
  const { root, parts, one: DragonWin, other: TigerWin } = sidesOf(name, ui, sides, item);
  return script(root, ui, { ...parts, DragonWin, TigerWin });
}

/** A kind of result and how often it came, on the ground that its results have. */
export const resultCount = (ground: string, title: Text, value: Label, width = 230): Node =>
  picture(
    ground,
    { name: 'Count', width, height: 46 },
    text('label', title, { x: 17 - width / 2, align: 'left', maxWidth: width - 76 }),
    Object.assign(value.node, { x: width / 2 - 17, anchorX: 1 }),
  ).node;

/** A result on a round ground; the picture of `rays` marks a golden one. */
export function bead(size: number, ground: string, rays?: string): ResultItem {
  const Points = text('number', '', { size: size * 0.52, maxWidth: size * 0.84 });
  const Background = picture(ground, { width: size, height: size }, Points);
  const border = { width: size * 1.47, height: size * 1.47, active: false };
  const GoldBorder = rays ? picture(rays, border).node : null;
  const root = group('Bead', { width: size, height: size }, ...(GoldBorder ? [GoldBorder] : []), Background);
  return script(root, ResultItem, { Background, Points, GoldBorder });
}

/** Beads in a row. */
export const beadRow = (item: Prefab): RowLook => ({
  gap: 21,
  item,
  ring: () => picture('betting/bead-new'),
});

const short = new Prefab('Result', () => {
  const Points = text('number', '', { size: 17, maxWidth: 50 });
  const Background = picture('betting/cell-blue', { width: SHORT, height: 22 }, Points);
  return script(Background, ResultItem, { Background, Points }).node;
});
const long = new Prefab('Result', () => {
  const Points = text('number', '', { size: 27 });
  const Background = picture('betting/cell-blue', { width: 50, height: 50 }, Points);
  return script(Background, ResultItem, { Background, Points }).node;
});

const usual: RowLook = {
  gap: 3.3,
  item: short,
  ring: () => picture('betting/cell-new', { width: SHORT, height: 22 }),
};
const lights: Timelines = {
  light: {
    length: 1.8,
    tracks: {
      ring: {
        opacity: { 0: 0, 0.2: 255, 0.6: 120, 1: 255, 1.4: 120, 1.8: 255 },
        scale: { 0: 1.5, 0.25: [1, 'backOut'] },
      },
    },
  },
};
