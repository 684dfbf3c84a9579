import { handler, script } from '#engine';
import {
  color,
  flyingCoin,
  group,
  lang,
  list,
  oneOf,
  pagePanel,
  picture,
  popUp,
  pressable,
  progressBar,
  redDot,
  shine,
  tab,
  text,
} from '#kit';
import { DailyWeekTask } from '#src/Game/client/logic/ui/scripts/DailyWeekTask';
import { TaskPeriod } from '#src/Game/client/logic/ui/scripts/TaskPeriod';
import { TaskRows } from '#src/Game/client/logic/ui/scripts/TaskRows';
import { chest } from './chest';
import { taskRow } from './row';

const WIDTH = 690;
/** How wide the window is through which the chests are seen. */
const WINDOW = 299;

export default () => {
  const ui = new DailyWeekTask();
  const day = period(ui, 1);
  const week = period(ui, 2);
  const List = list({ x: 195, y: -54, width: WIDTH, height: 508, gap: 2 });
  const taps = handler(ui, 'taskItemClick');
  const Rows = script(List, TaskRows, {
    List,
    Item: taskRow({ width: WIDTH, height: 83, progress: 13, reward: 105, side: 265, taps }),
    slide: { step: 0.04, leave: 0.25, enter: 0.5, far: 2, fades: false, isPatient: true },
  });
  const openings = strip();
  const Cost = text('caption', '', { y: -263, maxWidth: 340, color: color.main });
  const alcove = picture(
    'tasks/alcove-day',
    { x: -376, y: -25 },
    day.Caption,
    week.Caption,
    group('mask', { y: -55, width: WINDOW, height: 300, clip: 'box' }, day.panel, week.panel),
    openings.Openings,
    Cost,
  );
  const reward = won();
  const coin = flyingCoin();
  const box = pagePanel(
    { title: lang('TASK_REPEATED'), close: handler(ui, 'onCloseLayerClick') },
    alcove,
    oneOf(group('tabs', { y: 239 }, day.Tab, week.Tab, day.RedDot, week.RedDot)),
    Rows,
  );
  return script(popUp('DailyWeekTask', {}, box, reward.Reward, coin.light, coin.jingbi), ui, {
    Daily: day.panel,
    Weekly: week.panel,
    Rows,
    ...openings,
    Cost,
    ...reward,
    ...coin,
  });
};

const looks = {
  1: { x: -39, title: 'TASK_DAILY', caption: 'TASK_DAILY_CHEST', sign: 'sun', kind: 'ruby', away: -308 },
  2: { x: 193, title: 'TASK_WEEKLY', caption: 'TASK_WEEKLY_CHEST', sign: 'moon', kind: 'teal', away: WINDOW },
} as const;

function period(ui: DailyWeekTask, code: keyof typeof looks) {
  const { x, title, caption, sign, kind, away } = looks[code];
  const isFirst = code === 1;
  const RedDot = redDot({ x: x + 102, y: 20 });
  const taps = handler(ui, 'onSelectTask', String(code));
  const Tab = tab(lang(title), { x, width: 222, height: 54, taps });
  const Caption = group(
    'caption',
    { active: isFirst },
    picture(`tasks/${sign}`, { y: 193 }),
    text('title', lang(caption), { y: 113, maxWidth: 340 }),
  );
  const PointsText = text('number', '', { size: 27, color: color.money });
  const Points = group(
    'points',
    { y: -116, active: false },
    picture('white/pill', { width: 148, height: 44, color: color.night, opacity: 150 }),
    PointsText,
  );
  const Chest = chest(kind, { y: 40, scale: 2.05 });
  const panel = group('panel', { x: isFirst ? 0 : away, width: WINDOW, height: 300 }, Chest, Points);
  pressable(panel, handler(ui, 'onBoxClick'), {});
  return {
    Tab,
    RedDot,
    Caption,
    panel: script(panel, TaskPeriod, { Tab, RedDot, Caption, Chest, Points, PointsText, away }),
  };
}

/** Shows how many times the daily chest has been opened today. */
function strip() {
  const Strip = progressBar(0, { width: 250, height: 14 });
  const Pips = Array.from(
    { length: 5 },
    () =>
      picture(
        'white/circle',
        { width: 30, height: 30, color: color.line },
        picture('white/circle', { width: 24, height: 24, color: color.well }),
        picture('white/circle', { width: 18, height: 18, color: color.gold }),
      ).node,
  );
  return { Strip, Pips, Openings: group('openings', { y: -225, active: false }, Strip, ...Pips) };
}

/** What was in a chest. */
function won() {
  const RewardAmount = text('big', '', { y: -96, maxWidth: 260 });
  RewardAmount.gradient = shine.gold;
  const RewardChest = group(
    'chest',
    {},
    picture('white/glow', { width: 460, height: 460, color: color.gold, opacity: 200 }),
    chest('ruby', { y: 40, scale: 1.8 }, 'full'),
    RewardAmount,
  );
  const Reward = Object.assign(popUp('Reward', {}, RewardChest), { active: false });
  return { Reward, RewardChest, RewardAmount };
}
