import { after, Button, Component, cancelTimer, type Seconds } from '#engine';

/** Disables its button for a moment after each tap, so that a second one does nothing. */
export class ButtonBlock extends Component {
  static readonly requires = [Button];

  override bound: readonly string[] = ['BlockTime'];
  BlockTime: Seconds = 0.5;

  private timer: number | undefined;

  override onEnable(): void {
    this.node.on('click', this.block, this);
  }
  override onDisable(): void {
    this.node.off('click', this.block, this);
  }
  override onDestroy(): void {
    cancelTimer(this.timer);
  }

  private block(): void {
    const button = this.node.get(Button);
    if (!button) return;
    button.interactable = false;
    cancelTimer(this.timer);
    this.timer = after(this.BlockTime * 1000, () => {
      button.interactable = true;
    });
  }
}
