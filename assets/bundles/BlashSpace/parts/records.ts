import { handler, type Label, type Node, Prefab, script } from '#engine';
import {
  type At,
  color,
  defaultHeads,
  frame,
  glyph,
  group,
  head,
  headFrame,
  lang,
  list,
  listRow,
  oneOf,
  picture,
  row,
  rowLooks,
  tab,
  text,
} from '#kit';
import { BlastRecordPanel } from '#src/Game/Composite/BlastSpace/BlastRecordPanel';
import {
  BlastLotteryRecordItem,
  BlastMyRecordItem,
  BlastThisRoundItem,
} from '#src/Game/Composite/BlastSpace/recordRows';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { TableList } from '#src/Game/fromework/component/TableView/TableList';

/** Leaves room for the scroll bar at the right. */
const ROW = { x: -4, width: 268, height: 62 };
const RIGHT = ROW.width / 2 - 12;

/** The panel at the left: who bets, how past flights went, and the player's own bets. */
export function records(): Node {
  const panel = new BlastRecordPanel();
  const lists = {
    ThisRoundList: rows(thisRound, handler(panel, 'onThisRoundRender')),
    LotteryRecordList: rows(pastFlight, handler(panel, 'onLotteryRender')),
    MyRecordList: rows(ownBet, handler(panel, 'onMyRender')),
  };
  const Toggles = ['BLAST_ROUND', 'BLAST_HISTORY', 'BLAST_MINE'].map((id, index) =>
    tab(lang(id), { width: 90, height: 44, taps: handler(panel, 'onToggleClicked', String(index)) }),
  );
  const tabs = oneOf(row({ y: 262, gap: 3 }, ...Toggles));
  const place = { name: 'Records', left: 24, y: -32, width: 300, height: 592 };
  const Empty = text('label', lang('FAST_NONE'), { width: 240, color: color.mute, active: false }).node;
  const root = picture('blast/panel', place, tabs, ...Object.values(lists), Empty);
  return script(root, panel, { ...lists, Toggles, Empty }).node;
}

function rows(build: () => Node, render: ReturnType<typeof handler>): TableList {
  const { node } = list({ x: ROW.x, y: -29, width: ROW.width, height: 514, gap: 6 });
  return node.attach(TableList, { DefaultItem: new Prefab('Row', build), renderEvents: [render] });
}

/** What all rows have: two lines at the left, and the outcome at the right. */
function shape(left: number, more: readonly Node[] = []) {
  const first = text('name', '', { x: left, y: 12, width: 112, lines: 1, align: 'left' });
  const Money = text('amount', '', {
    size: 18,
    x: left,
    y: -12,
    width: 100,
    lines: 1,
    align: 'left',
    color: color.money,
  });
  const Rate = text('caption', '', { x: 10, width: 50, lines: 1, weight: 700 });
  const RocketIcon = glyph('rocket', 20, { x: -24 }).node;
  const pill = { x: RIGHT - 36, y: 13, width: 76, height: 26 };
  const back = picture('white/pill', { ...pill, color: color.night, opacity: 235 });
  const result = group('Result', pill, RocketIcon, Rate);
  const WinMoney = text('amount', '', {
    size: 18,
    x: RIGHT,
    y: -13,
    width: 130,
    lines: 1,
    align: 'right',
    color: color.win,
    // keeps the red of a loss readable on the player's own row too
    outline: { color: color.night, width: 4 },
  });
  const ResultInfoNode = group('ResultInfo', {}, back, result, WinMoney);
  const Back = listRow(
    'plain',
    { width: ROW.width, height: ROW.height },
    ...more,
    first,
    Money,
    ResultInfoNode,
  );
  return { Back, first, Money, Rate, RocketIcon, WinMoney, ResultInfoNode };
}

function thisRound(): Node {
  const at: At = { x: -107 };
  const Head = head(102);
  // `BlastThisRoundItem` fits the picture into a box of 102
  const small = group('Head', { ...at, scale: 0.43 }, Head);
  const { Back, first: Name, ...parts } = shape(-75, [small, headFrame(44, at).node]);
  return asRow(
    script(Back, BlastThisRoundItem, {
      ...parts,
      Name,
      Back,
      Head,
      NormalHead: defaultHeads(),
      Back_Frames: [frame('blast/row-own'), frame(rowLooks.plain)],
    }),
  ).node;
}

function pastFlight(): Node {
  const { Back, first: ID, Money, WinMoney, Rate, RocketIcon } = shape(-124);
  RocketIcon.color = Rate.node.color = color.main;
  return asRow(script(Back, BlastLotteryRecordItem, { ID, Money, WinMoney, Rate })).node;
}

function ownBet(): Node {
  const { Back, first: ID, Money, WinMoney, Rate, RocketIcon } = shape(-124);
  const words: Label = WinMoney;
  return asRow(script(Back, BlastMyRecordItem, { ID, Money, WinMoney: words, Rate, RocketIcon })).node;
}
