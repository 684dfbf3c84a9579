import type { Node } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { slideIn, slideOut } from '../../component/pop/slide';
import { OfferView } from './OfferView';

/** An offer that drops into the screen, and falls out of it. */
export abstract class SlidingOffer extends OfferView {
  AlertPanel!: Node;

  private isClosing = false;

  onBackClicked(): void {
    this.close();
  }

  close(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    slideOut(this.node, this.AlertPanel, () => {
      this.closed();
      UIHelper.Instance.removeMaskLayer(this.node);
    });
  }

  /** Sells nothing while it is closing. */
  protected override afterNotice(pay: () => void, goOnText?: string): void {
    if (!this.isClosing) super.afterNotice(pay, goOnText);
  }
  protected slideIn(): void {
    slideIn(this.node, this.AlertPanel);
  }
  /** Called when the pop-up has left the screen. */
  protected closed(): void {}
}
