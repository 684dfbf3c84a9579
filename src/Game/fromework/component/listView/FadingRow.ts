import { type Button, Component } from '#engine';

/** The script of a row that is drawn and takes taps only while it is in sight. */
export abstract class FadingRow extends Component {
  onItemEnterCallFunc(): void {
    this.see(true);
  }
  onItemExitCallFunc(): void {
    this.see(false);
  }

  protected get tapped(): readonly Button[] {
    return [];
  }

  private see(isSeen: boolean): void {
    this.node.opacity = isSeen ? 255 : 0;
    for (const button of this.tapped) button.interactable = isSeen;
  }
}
