import { Component, type Node, type Sprite } from '#engine';

/** One of the seven days. */
export class DayButton extends Component {
  Back!: Sprite;
  Picture!: Sprite;
  /** Under the chosen day. */
  Pointer!: Node;
  RedDot!: Node;
  day = 1;

  choose(isChosen: boolean): void {
    this.Back.path = isChosen ? 'ui/tab-on' : 'ui/tab';
    this.Picture.path = `tasks/day${this.day}${isChosen ? '-on' : ''}`;
    this.Pointer.active = isChosen;
  }
}
