import { Component, type Label, type Node, type Prefab, ports } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { monthNames, weekDays } from '../../../global/ownDates';
import { LanguageModel } from '../../../model/LanguageModel';
import { CalenderDay } from './CalenderDay';

const LONGEST_MONTH = 31;
/** The space between two days. */
const GAP = { x: 13, y: 10 };
/** How far the days are shifted to the right of the middle. */
const ASIDE = 15;

/** Months count from 0. */
type Picked = (year: number, month: number, day: number) => void;

/** A calendar in which the player picks a day. */
export class Calender extends Component {
  Year!: Label;
  WeekMonthDay!: Label;
  YearMonth!: Label;
  /** The headings of the columns, from Monday on. */
  WeekDays!: readonly Label[];
  DayParnet!: Node;
  Prefab_Day!: Prefab;

  private pfgListDay: readonly CalenderDay[] = [];
  /** The first day of the month in view. */
  private shown = startOfMonth(new Date(ports().now()));
  /** The day of the month for the heading, kept while the player leafs through the months. */
  private day = new Date(ports().now()).getDate();
  private selected: readonly [year: number, month: number, day: number] = [0, 0, 0];
  private picked: Picked | undefined;

  override onLoad(): void {
    for (let day = 1; day <= LONGEST_MONTH; day++) this.DayParnet.add(this.Prefab_Day.instantiate());
    this.pfgListDay = this.DayParnet.children.flatMap((cell) => cell.get(CalenderDay) ?? []);
    const [sunday, ...others] = weekDays();
    for (const [column, label] of this.WeekDays.entries()) label.text = [...others, sunday][column];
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
    const months = monthNames();
    this.YearMonth.text = `${months[month]} ${year}`;
    this.Year.text = String(year);
    this.WeekMonthDay.text = LanguageModel.getString('DATE_DAY', {
      week: weekDays()[date.getDay()],
      month: months[date.getMonth()],
      day: date.getDate(),
    });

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
