import { Component, type Label, type Node, type PageView } from '#engine';
import { LanguageModel } from '../client/model/LanguageModel';
import { LuDoHelper } from './LuDoHelper';
import { fast } from './moves';

/** What the fast game has in place of a classic rule. */
const FAST_RULES: Readonly<Record<string, string>> = { LUDO_RULE_2: 'LUDO_RULE_2_FAST' };

/** The rules, page by page. */
export class PageViewCtrl extends Component {
  pages!: PageView;
  /** One mark a page, and that of the current one. */
  tag_down!: readonly Node[];
  tag_up!: Node;
  info!: Label;
  /** The tokens with which one has won, in each of the games. */
  classicWin!: Node;
  fastWin!: Node;

  override onEnable(): void {
    this.fastWin.active = this.isFast;
    this.classicWin.active = !this.isFast;
    this.pages.scrollToPage(0, 0);
    this.scheduleOnce(() => this.showPage(0));
  }
  onPageEvent(): void {
    this.showPage(this.pages.currentPage);
  }

  private showPage(page: number): void {
    this.tag_up.x = this.tag_down[page]?.x ?? 0;
    const rule = `LUDO_RULE_${page + 1}`;
    this.info.text = LanguageModel.getString((this.isFast && FAST_RULES[rule]) || rule);
  }
  private get isFast(): boolean {
    return LuDoHelper.Instance.course === fast;
  }
}
