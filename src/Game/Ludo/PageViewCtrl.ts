import { Component, type Label, type Node, type PageView } from '#engine';
import { LanguageModel } from '../client/model/LanguageModel';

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
    this.info.text = LanguageModel.getString(`LUDO_RULE_${page + 1}`);
  }
}
