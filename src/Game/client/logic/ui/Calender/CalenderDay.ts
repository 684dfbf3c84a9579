import { Component, type Label, type Node } from '#engine';
import { color } from '#kit';

type Tap = (index: number, day: number) => void;

/** A day of the month. */
export class CalenderDay extends Component {
  Day!: Label;
  Select!: Node;

  private index = -1;
  private day = -1;
  private tapped: Tap | undefined;

  setDay(index: number, day: number, selected: boolean, tapped: Tap): void {
    Object.assign(this, { index, day, tapped });
    this.Day.text = String(day);
    this.Day.node.color = selected ? color.onGold : color.main;
    this.Select.active = selected;
  }

  onItemClicked(): void {
    this.tapped?.(this.index, this.day);
  }
}
