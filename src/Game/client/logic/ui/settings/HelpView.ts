import { Component, type Node, type PageView } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** The rules of rummy, page by page. */
export class HelpView extends Component {
  ScrollV!: PageView;
  NextBtn!: Node;

  /** The page that the button has turned to last. Swipes don't change it. */
  private _currIndex = 0;

  onClickNext(): void {
    this._currIndex++;
    this.ScrollV.scrollToPage(this._currIndex, 0.1);
    this.NextBtn.active = this._currIndex < this.ScrollV.pages.length - 1;
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
