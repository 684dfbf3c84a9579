import { handler, type Node, type Part, script, Toggle } from '#engine';
import {
  color,
  group,
  ink,
  inked,
  lang,
  list,
  oneOf,
  pagePanel,
  picture,
  popUp,
  redDot,
  tab,
  text,
} from '#kit';
import { TheCharits } from '#src/Game/client/logic/ui/TheCharits/TheCharits';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { alcove } from './alcove';
import { ownRow } from './ownRow';
import { place, WIDTH } from './placeRow';

export default () => {
  const ui = new TheCharits();
  const types = [1, 2, 3, 4].map((type) => typeTab(ui, type));
  const dates = [1, 2].map((date) => dateTab(ui, date));
  const TodayNote = text('label', lang('CONTEST_NOTE'), {
    x: 574,
    y: 177,
    maxWidth: 380,
    align: 'right',
    size: 19,
    color: color.soft,
  });
  const rows = list({ x: 160, y: -38, width: WIDTH, height: 368, gap: 6 });
  const List = rows.node.attach(ListView, { DefaultItem: place, Frame: true, Duration: 4 });
  const { Period, view } = alcove(ui);
  const own = ownRow();
  const box = pagePanel(
    { title: lang('CONTEST_TITLE'), close: handler(ui, 'onClose') },
    view,
    oneOf(group('types', { y: 241 }, ...parts(types))),
    oneOf(group('dates', { y: 177 }, ...parts(dates))),
    picture('contest/board', { x: 168, y: -78, width: 812, height: 468 }),
    TodayNote,
    rows,
    own.SelfRank,
  );
  return script(popUp('RankingContest', {}, box, own.Glow, own.Coin), ui, {
    TypeTabs: types.map(({ Tab }) => Tab),
    TypeDots: types.map(({ Dot }) => Dot),
    DateTabs: dates.map(({ Tab }) => Tab),
    YesterdayDot: dates[1]!.Dot,
    Period,
    TodayNote: TodayNote.node,
    List,
    SelfRank: own.SelfRank,
  });
};

const parts = (tabs: readonly { Tab: Toggle; Dot: Node }[]): Part[] =>
  tabs.flatMap(({ Tab, Dot }) => [Tab, Dot]);

function typeTab(ui: TheCharits, type: number) {
  const x = 205 * type - 345;
  const at = { x, width: 197, height: 50 };
  const taps = handler(ui, 'ChoiceRankType', String(type));
  return { Dot: redDot({ x: x + 86, y: 20 }), Tab: tab(lang(`CONTEST_TYPE_${type}`), { ...at, taps }) };
}

/** Looks like the tab of a folder. */
function dateTab(ui: TheCharits, date: number) {
  const x = 174 * date - 321;
  const caption = text('label', lang(date === 1 ? 'CONTEST_TODAY' : 'CONTEST_YESTERDAY'), {
    width: 150,
    lines: 1,
    weight: 700,
    ...inked(ink.soft),
  });
  const back = picture('contest/date', { x, zIndex: date === 1 ? 5 : 0 }, caption);
  const Tab = back.node.attach(Toggle, {
    look: {
      scale: 1,
      frames: { up: 'contest/date', checked: 'contest/date-on' },
      inks: { up: ink.soft, checked: ink.teal },
    },
    checked: date === 1,
    checks: [handler(ui, 'ChoiceDateType', String(date))],
  });
  return { Dot: redDot({ x: x + 82, y: 20 }), Tab };
}
