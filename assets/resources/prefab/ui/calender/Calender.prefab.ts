import { handler, type Node, Prefab, script } from '#engine';
import { button, color, group, lang, panel, picture, popUp, pressable, roundButton, text } from '#kit';
import { Calender } from '#src/Game/client/logic/ui/Calender/Calender';
import { CalenderDay } from '#src/Game/client/logic/ui/Calender/CalenderDay';

/** The distance from one day to the next. */
const PITCH = { x: 78, y: 67.5 };
const GRID = { x: 127, y: -42.5, width: 7 * PITCH.x, height: 6 * PITCH.y };

export default (): Node => {
  const calender = new Calender();
  const year = text('number', '', { y: 212, size: 34 });
  const today = text('title', '', { y: 138, width: 250, lines: 1, size: 42 });
  const month = text('row', '', { x: 142, y: 248, size: 34, weight: 700 });
  const names = headings();
  const days = group('Days', GRID);
  const close = handler(calender, 'onClickClose');
  const box = panel(
    'own',
    { width: 990, height: 650, scale: 0.8, close },
    picture(
      'records/month',
      { x: -315, width: 288, height: 578 },
      year,
      today,
      picture('props/calendar', { scale: 1.2 }),
      button('gold', lang('GENGXIN_QUEDING'), {
        y: -221,
        width: 236,
        height: 76,
        size: 36,
        taps: handler(calender, 'onClickConfirm'),
      }),
    ),
    roundButton('blue', 'left', { x: -100, y: 248, width: 60, taps: handler(calender, 'onClickLeft') }),
    month,
    roundButton('blue', 'right', { x: 386, y: 248, width: 60, taps: handler(calender, 'onClickRight') }),
    ...names,
    days,
  );
  const root = popUp('Calender', { outside: close }, box);
  return script(root, calender, {
    Year: year,
    WeekMonthDay: today,
    YearMonth: month,
    WeekDays: names,
    DayParnet: days,
    Prefab_Day: new Prefab('Day', dayCell),
  }).node;
};

const headings = () =>
  Array.from({ length: 7 }, (_, column) =>
    text('label', '', {
      x: 142 + (column - 3) * PITCH.x,
      y: 186,
      color: column < 5 ? color.soft : color.money,
    }),
  );

function dayCell(): Node {
  const day = new CalenderDay();
  const number = text('row', '', { size: 28, weight: 700 });
  const select = picture('records/day-on', { width: 65, height: 57.5 });
  const cell = picture('records/day', { width: 65, height: 57.5 }, select, number);
  pressable(cell, handler(day, 'onItemClicked'));
  return script(cell, day, { Day: number, Select: select.node }).node;
}
