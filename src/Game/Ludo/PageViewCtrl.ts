import { Component, type Label, type Node, type PageView } from '#engine';
import { LanguageModel } from '../client/model/LanguageModel';
import { LuDoHelper } from './LuDoHelper';
import { fast } from './moves';

/** Texts that take the place of a classic rule in the fast game. */
const FAST_RULES: Readonly<Record<string, string>> = { LUDO_RULE_2: 'LUDO_RULE_2_FAST' };

/** The rules, page by page. */
export class PageViewCtrl extends Component {
  pages!: PageView;
  /** A mark for each page, and the one that lies over the current page's. */
  tag_down!: readonly Node[];
  tag_up!: Node;
  info!: Label;
  /** Show which tokens a player has to bring home to win, in each of the two games. */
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
