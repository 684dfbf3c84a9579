import { Component, type Label, type Node, type Prefab, ports } from '#engine';
import { MonthSimple } from '#src/Game/fromework/global/TDate';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { CalenderDay } from './CalenderDay';

/** From Sunday on. */
export const WeekDays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thur', 'Fri', 'Sat'] as const;
const LONGEST_MONTH = 31;
/** Between the days. */
const GAP = { x: 13, y: 10 };
/** By which the grid stands to the right of its middle. */
const ASIDE = 15;

/** Months count from 0. */
type Picked = (year: number, month: number, day: number) => void;

/** The player picks a day. */
export class Calender extends Component {
  Year!: Label;
  WeekMonthDay!: Label;
  YearMonth!: Label;
  DayParnet!: Node;
  Prefab_Day!: Prefab;

  private pfgListDay: readonly CalenderDay[] = [];
  /** The first day of the month in view. */
  private shown = startOfMonth(new Date(ports().now()));
  /** Kept while the player leafs through the months. */
  private day = new Date(ports().now()).getDate();
  private selected: readonly [year: number, month: number, day: number] = [0, 0, 0];
  private picked: Picked | undefined;

  override onLoad(): void {
    for (let day = 1; day <= LONGEST_MONTH; day++) this.DayParnet.add(this.Prefab_Day.instantiate());
    this.pfgListDay = this.DayParnet.children.flatMap((cell) => cell.get(CalenderDay) ?? []);
    this.updateDate();
  }

  setDate(year: number, month: number, day: number): void {
    this.shown = new Date(year, month);
    this.day = day;
    this.selected = [year, month, day];
    this.updateDate();
  }
  setPickDateCallback(picked: Picked): void {
    this.picked = picked;
  }

  onClickLeft(): void {
    this.leaf(-1);
  }
  onClickRight(): void {
    this.leaf(1);
  }
  onClickConfirm(): void {
    this.picked?.(...this.selected);
    this.onClickClose();
  }
  onClickClose(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private leaf(months: number): void {
    this.shown = new Date(this.shown.getFullYear(), this.shown.getMonth() + months);
    this.updateDate();
  }

  private updateDate(): void {
    const [year, month] = [this.shown.getFullYear(), this.shown.getMonth()];
    const date = new Date(year, month, this.day);
    this.YearMonth.text = `${MonthSimple[month]} ${year}`;
    this.Year.text = String(year);
    this.WeekMonthDay.text = `${WeekDays[date.getDay()]},${MonthSimple[date.getMonth()]} ${date.getDate()}`;

    const length = new Date(year, month + 1, 0).getDate();
    // weeks begin with Monday
    const first = new Date(year, month, 0).getDay();
    for (const [index, cell] of this.pfgListDay.entries()) {
      cell.node.active = index < length;
      this.place(cell.node, first + index);
      const [selectedYear, selectedMonth, selectedDay] = this.selected;
      const isSelected = selectedYear === year && selectedMonth === month && selectedDay === index + 1;
      cell.setDay(index, index + 1, isSelected, (_, day) => this.setDate(year, month, day));
    }
  }

  private place(cell: Node, slot: number): void {
    const { width, height } = this.DayParnet;
    const [pitchX, pitchY] = [cell.width + GAP.x, cell.height + GAP.y];
    cell.x = (slot % 7) * pitchX - (width - pitchX) / 2 + ASIDE;
    cell.y = (height - pitchY) / 2 - Math.floor(slot / 7) * pitchY;
  }
}

const startOfMonth = (date: Date): Date => new Date(date.getFullYear(), date.getMonth());
