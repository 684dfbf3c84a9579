import { expect, it } from 'vitest';
import { pressKey } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { settled, tap } from '#src/headless/testing';
import { Calender } from './Calender';

async function open(...date: [year: number, month: number, day: number]) {
  const lobby = await emptyLobby();
  UIHelper.Instance.addMaskLayer(UIPath.Calender);
  await settled();
  const calender = shown(lobby, Calender);
  const picked: unknown[] = [];
  calender.setPickDateCallback((...date) => void picked.push(date));
  calender.setDate(...date);
  const days = () => calender.DayParnet.children.filter(({ active }) => active);
  const places = (way: 'x' | 'y') => [...new Set(days().map((day) => Math.round(day[way])))];
  return { calender, days, places, picked };
}

it.each([
  // year, month from 0, its days, column of its first day (0 is Monday), its weeks
  [2024, 1, 29, 3, 5],
  [2021, 1, 28, 0, 4],
  [2024, 8, 30, 6, 6],
  [2023, 9, 31, 6, 6],
])('lays out the days of %i/%i', async (year, month, length, column, weeks) => {
  const { days, places } = await open(year, month, 1);
  const columns = places('x').sort((a, b) => a - b);
  expect(days()).toHaveLength(length);
  expect(columns.indexOf(Math.round(days()[0]?.x ?? 0))).toBe(column);
  expect(places('y')).toHaveLength(weeks);
});

it('leafs beyond the end of the year, and picks the day that was tapped last', async () => {
  const { calender, days, picked } = await open(2025, 0, 31);
  const head = () => [calender.YearMonth.text, calender.Year.text, calender.WeekMonthDay.text];
  calender.onClickRight();
  expect(head()).toEqual(['Feb 2025', '2025', 'Mon,Mar 3']);
  calender.onClickLeft();
  calender.onClickLeft();
  expect(head()).toEqual(['Dec 2024', '2024', 'Tue,Dec 31']);
  const twelfth = days()[11];
  if (twelfth) tap(twelfth);
  expect(head()).toEqual(['Dec 2024', '2024', 'Thur,Dec 12']);
  calender.onClickRight();
  calender.onClickConfirm();
  expect([picked, calender.isValid]).toEqual([[[2024, 11, 12]], false]);
});

it('closes with the back button, and picks nothing', async () => {
  const { calender, picked } = await open(2025, 0, 31);
  pressKey('Escape');
  expect([picked, calender.isValid]).toEqual([[], false]);
});
