import { Component, type Label, type Node, type PageView } from '#engine';

const RULES = [
  'A takeoff will take place when you roll a six.Rolling a six also gives you an extra turn to roll the dice.',
  'You win when all of your four tokens reach the end first.',
  "Tokens of different colors can kill each other.You will get an EXTRA TURN to roll the dice if you kill an opponent's token.",
  'Tokens on the start squares and star squares are protected and cannot be killed.',
  'ON the end track,you can only continue if the polint is equal to the distance from the end,otherwise the extra points will make your pieces move backwards.',
];

/** The rules, page by page. */
export class PageViewCtrl extends Component {
  pages!: PageView;
  /** One mark a page, and that of the current one. */
  tag_down!: readonly Node[];
  tag_up!: Node;
  info!: Label;

  override onEnable(): void {
    this.pages.scrollToPage(0, 0);
    this.scheduleOnce(() => this.showPage(0));
  }
  onPageEvent(): void {
    this.showPage(this.pages.currentPage);
  }

  private showPage(page: number): void {
    this.tag_up.x = this.tag_down[page]?.x ?? 0;
    this.info.text = RULES[page] ?? '';
  }
}
