import { handler, type Part, Prefab, ScrollView, script } from '#engine';
import {
  color,
  flyingCoin,
  group,
  lang,
  list,
  pagePanel,
  picture,
  popUp,
  pressable,
  progressBar,
  redDot,
  shine,
  text,
} from '#kit';
import { ChestSpot } from '#src/Game/client/logic/ui/scripts/ChestSpot';
import { DayButton } from '#src/Game/client/logic/ui/scripts/DayButton';
import { ExpBar } from '#src/Game/client/logic/ui/scripts/ExpBar';
import { SevenDaysTask } from '#src/Game/client/logic/ui/scripts/SevenDaysTask';
import { TaskRows } from '#src/Game/client/logic/ui/scripts/TaskRows';
import { chest } from './chest';
import { taskRow } from './row';

const LEFT = -465;
/** The column beside the alcove. */
const X = 117;
const WIDTH = 910;

export default () => {
  const ui = new SevenDaysTask();
  const Days = [1, 2, 3, 4, 5, 6, 7].map((day) => dayButton(ui, day));
  const strip = group('content', { width: WIDTH, height: 130 }, ...Days);
  const DayStrip = group('days', { x: X, y: 219, width: WIDTH, height: 130 }, strip).attach(ScrollView, {
    content: strip,
    horizontal: true,
    vertical: false,
  });
  const List = list({ x: X, y: -143, width: WIDTH, height: 346, gap: 2 });
  const taps = handler(ui, 'taskItemClick');
  const Rows = script(List, TaskRows, {
    List,
    Item: taskRow({ width: WIDTH, height: 84, progress: 31, exp: 121, reward: 209, side: 369, taps }),
  });
  const Exp = experience(ui);
  const { alcove, Remaining, Headline } = promise();
  const card = monthCard();
  const shown = bubble();
  const coin = flyingCoin();
  const box = pagePanel(
    { title: lang('TASK_TITLE'), close: handler(ui, 'onCloseLayerClick') },
    alcove,
    card.corner,
    DayStrip,
    Exp,
    Rows,
    shown.Bubble,
  );
  const page = popUp('SevenDaysTask', {}, box, card.MonthCard, coin.light, coin.jingbi);
  return script(page, ui, {
    Remaining,
    Headline,
    Days,
    DayStrip,
    Rows,
    Exp,
    ...shown,
    MonthCard: card.MonthCard,
    MonthCardValues: card.MonthCardValues,
    ...coin,
  });
};

// ---- the left side

/** How much there is to be won, and for how long. */
function promise() {
  const Headline = text('big', '', { y: -160, size: 50, maxWidth: 200 });
  Headline.gradient = shine.gold;
  const Remaining = text('label', '', { y: -211, maxWidth: 176, size: 20, weight: 700, color: color.money });
  const alcove = picture(
    'tasks/alcove',
    { x: LEFT, y: 23 },
    chest('ruby', { y: 14, scale: 1.55 }, 'full').node,
    text('label', lang('TASK_WIN_UP_TO'), { y: -117, maxWidth: 200 }),
    Headline,
    picture('white/pill', { y: -211, width: 188, height: 36, color: color.night, opacity: 140 }),
    Remaining,
  );
  return { alcove, Headline, Remaining };
}

/** The month card: small in the corner, and large as it comes out of a chest. */
function monthCard() {
  const value = () => text('money', '', { size: 25, maxWidth: 130 });
  const [small, large] = [value(), value()];
  small.node.anchorX = 0;
  small.align = 'left';
  Object.assign(small.node, { x: -28, y: -12 });
  Object.assign(large.node, { y: -92 });
  large.size = 44;
  const corner = picture(
    'ui/well',
    { x: LEFT, y: -269, width: 226, height: 74 },
    picture('props/month', { x: -70, width: 74, height: 74 }),
    text('label', lang('TASK_MONTH_CARD'), { x: -28, y: 15, align: 'left', size: 19, maxWidth: 128 }),
    small,
  );
  const MonthCard = picture(
    'white/glow',
    { name: 'MonthCard', width: 420, height: 420, color: color.gold, active: false },
    picture('props/month', { width: 220, height: 220 }),
    large,
  ).node;
  return { corner, MonthCard, MonthCardValues: [small, large] };
}

// ---- days

function dayButton(ui: SevenDaysTask, day: number): DayButton {
  const Picture = picture(`tasks/day${day}`);
  const Pointer = picture('ui/pointer', { y: -53, angle: -90, active: false }).node;
  const RedDot = redDot({ x: 52, y: 38 });
  const Back = picture('ui/tab', { x: 130 * (day - 4), width: 122, height: 94 }, Pointer, Picture, RedDot);
  pressable(Back, handler(ui, 'onBtnDayClick', String(day - 1)));
  return script(Back, DayButton, { Back, Picture, Pointer, RedDot, day });
}

// ---- experience

const LENGTH = 733;

function experience(ui: SevenDaysTask): ExpBar {
  const Bar = progressBar(0, { kind: 'ruby', x: LENGTH / 2, width: LENGTH + 6, height: 24 });
  const Target = group('target', {}, picture('tasks/marker', { y: 38 }));
  const Marker = picture('tasks/exp', { width: 34, height: 34, active: false }).node;
  const Total = text('number', '', { x: -86, y: -9, size: 24, color: color.soft });
  const spot = (kind: 'teal' | 'ruby', scale: number) =>
    new Prefab('ChestSpot', () => chestSpot(ui, kind, scale));
  return script(
    group(
      'exp',
      { x: -203, y: 72 },
      picture('tasks/exp', { x: -86, y: 38, scale: 0.6 }),
      Total,
      Bar,
      Marker,
      Target,
    ),
    ExpBar,
    { Bar, Target, Marker, Total, Small: spot('teal', 0.58), Big: spot('ruby', 0.78) },
  );
}

function chestSpot(ui: SevenDaysTask, kind: 'teal' | 'ruby', scale: number): Part {
  const spot = new ChestSpot();
  const Chest = chest(kind, { y: 10 + 55 * scale, scale });
  const Dot = picture('white/circle', { width: 10, height: 10 }).node;
  const Threshold = text('caption', '', { y: -24, weight: 700 });
  const whole = group('spot', { width: 84, height: 110 }, Dot, Chest, Threshold);
  pressable(whole, handler(spot, 'onClick'), {});
  return script(whole, spot, { Chest, Dot, Threshold, taps: [handler(ui, 'onBoxClick')] });
}

/** Says what a closed chest holds. */
function bubble() {
  const BubbleCoin = picture('chip/rupee', { x: -44, width: 36, height: 36 }).node;
  const BubbleBag = picture('props/bag', { x: -44, width: 54, height: 54 }).node;
  const BubbleAmount = text('money', '', { x: -16, align: 'left', size: 25, maxWidth: 84 });
  const Bubble = picture(
    'ui/tips',
    { name: 'Bubble', y: 150, width: 150, height: 56, active: false },
    BubbleCoin,
    BubbleBag,
    BubbleAmount,
  ).node;
  return { Bubble, BubbleCoin, BubbleBag, BubbleAmount };
}
