import { type Component, handler, type Label, type Node, type Part, Prefab, script } from '#engine';
import {
  color,
  group,
  lang,
  list,
  listHead,
  listRow,
  oneOf,
  panel,
  picture,
  popUp,
  row,
  type Text,
  tab,
  text,
} from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import { FastBoard } from '#src/Game/Composite/FastRoom/FastBoard';
import type { FastGame } from '#src/Game/Composite/FastRoom/FastGame';
import { FastRecordRow, FastRecords } from '#src/Game/Composite/FastRoom/FastRecords';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { TableList } from '#src/Game/fromework/component/TableView/TableList';
import { cells } from '../common/results';
import { type BeadLook, bead } from './results';

const WIDTH = 972;
const BELOW_TABS = 166;
const MIDDLE = -56;
const HEIGHT = 380;

/** A kind of result that is counted above the board. */
interface Count {
  readonly ground: string;
  readonly title: Text;
}

const tabs = ['FAST_RESULTS', 'FAST_MINE', 'FAST_WINNERS', 'FAST_JACKPOTS'];
const columns = {
  time: 'FAST_TIME',
  result: 'FAST_RESULT',
  who: 'FAST_PLAYER',
  bet: 'FAST_BET',
  win: 'FAST_WIN',
} as const;
type Column = keyof typeof columns;
const lists: readonly (readonly Column[])[] = [
  ['time', 'result', 'bet', 'win'],
  ['time', 'who', 'bet', 'win'],
  ['time', 'result', 'who', 'win'],
];
const columnAt = (index: number) => (index - 1.5) * (WIDTH / 4);

/** The results on a board, then a tab for each list of records that the game has. */
export function recordsWindow(
  name: string,
  game: FastGame,
  counts: readonly Count[],
  look: BeadLook,
): Component {
  const results = new FastBoard();
  const ui = new FastRecords();
  const { root: Board, parts } = cells(bead(look), { y: MIDDLE });
  const Counts = counts.map(() => text('number', '', { size: 20 }));
  const counted = row({ y: BELOW_TABS, gap: 10 }, ...counts.map((count, i) => countOf(count, Counts[i])));
  const pages = game.lists.map((_, index) => page(ui, game, lists[index] ?? [], look));
  const Pages = [group('Results', {}, counted, Board), ...pages.map(({ node }) => node)];
  const choices = Pages.map((_, index) =>
    tab(lang(tabs[index] ?? ''), {
      width: 190,
      checked: index === 0,
      taps: handler(ui, 'onTabClicked', `${index}`),
    }),
  );
  const Empty = text('body', lang('FAST_NONE'), { y: MIDDLE, color: color.mute }).node;
  const box = panel(
    'own',
    {
      y: -14,
      width: 1080,
      height: 600,
      title: lang('BET_HISTORY'),
      close: handler(results, 'onCloseClicked'),
    },
    oneOf(row({ y: 218, gap: 10 }, ...choices)),
    ...Pages,
    Empty,
  );
  const root = popUp(name, {}, box);
  script(root, ui, { game, Pages, Lists: pages.map(({ rows }) => rows), Empty });
  return script(root, results, { ...parts, game, Counts });
}

function countOf({ ground, title }: Count, value: Label | undefined): Node {
  const parts: Part[] = [
    text('caption', title, { color: color.main, weight: 700 }),
    ...(value ? [value] : []),
  ];
  return picture(ground, { width: 148, height: 36 }, row({ gap: 10 }, ...parts)).node;
}

function page(ui: FastRecords, game: FastGame, shown: readonly Column[], look: BeadLook) {
  const heads = shown.map((column, index) =>
    listHead(lang(columns[column]), { x: columnAt(index), y: BELOW_TABS, width: WIDTH / 4 }),
  );
  const view = list({ y: MIDDLE, width: WIDTH, height: HEIGHT, gap: 6 });
  const rows = view.node.attach(TableList, {
    DefaultItem: new Prefab('Record', () => record(game, shown, look)),
    renderEvents: [handler(ui, 'onRender')],
  });
  return { node: group('List', {}, ...heads, view), rows };
}

function record(game: FastGame, shown: readonly Column[], look: BeadLook): Node {
  const at = (column: Column) => ({ x: columnAt(shown.indexOf(column)), width: WIDTH / 4 - 20, lines: 1 });
  const Time = text('label', '', { ...at('time'), color: color.mute });
  const Win = text('money', '', { ...at('win'), size: 24 });
  const Who = shown.includes('who') ? text('label', '', at('who')) : null;
  const Bet = shown.includes('bet') ? text('amount', '', { ...at('bet'), size: 22 }) : null;
  // wider than on the board, so that whole words fit
  const points = { ...look.points, size: 20, maxWidth: 84 };
  const result = shown.includes('result')
    ? bead({ ...look, width: 96, height: 38, points }).instantiate()
    : null;
  if (result) result.x = at('result').x;
  const parts = [Time, Win, Who, Bet, result].filter((part) => part !== null);
  const back = listRow('plain', { width: WIDTH, height: 52 }, ...parts);
  return asRow(
    script(back, FastRecordRow, { game, Time, Win, Who, Bet, Result: result?.get(ResultItem) ?? null }),
  ).node;
}
