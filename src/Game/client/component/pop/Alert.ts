import { Button, Component, type Label, loop, type Node } from '#engine';
import { setKind } from '#kit';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { slideIn, slideOut } from './slide';

export interface AlertOptions {
  /** Without it the title is a picture. */
  readonly title?: string;
  readonly content: string;
  /** A button shows only when it has a title. */
  readonly leftTitle?: string;
  readonly rightTitle?: string;
  readonly leftCallFunc?: () => void;
  readonly rightCallFunc?: () => void;
  /** When the alert is closed by anything but its buttons. */
  readonly cancelCallFunc?: () => void;
  /** What the functions have as their `this`. */
  readonly target?: unknown;
  /** The right button makes the player lose something, so the left one is the golden one. */
  readonly isRisky?: boolean;
  /** The button calls its function without closing the alert. */
  readonly leftNotHideAlert?: boolean;
  readonly rightNotHideAlert?: boolean;
  /** The back button does nothing. */
  readonly isBanCancel?: boolean;
  /** Lies above the waiting indicator. */
  readonly isUrgent?: boolean;
  /** Both ways out end the run: it is urgent, and only the player closes it. */
  readonly isLast?: boolean;
}

/** How much wider a long text or title makes the panel. If even TALLEST is too low, the text shrinks. */
const WIDER = 240;
const TALLEST = 520;

/** A text with up to two buttons. Those that close the alert call their function once it has slid out. */
export class Alert extends Component {
  Title!: Label;
  /** In the place of a title. */
  TitleSp!: Node;
  Content!: Label;
  LblLeft!: Label;
  LblRight!: Label;
  AlertPanel!: Node;
  LeftButton!: Node;
  RightButton!: Node;
  BackButton!: Node;
  /** The height that the prefab has for the text. A longer text makes the panel larger. */
  room = 0;

  private options: AlertOptions | undefined;

  get isLast(): boolean {
    return this.options?.isLast ?? false;
  }

  show(options: AlertOptions): void {
    const { title, content, leftTitle, rightTitle } = options;
    this.options = options;
    this.Title.node.active = title !== undefined;
    this.Title.text = title;
    this.TitleSp.active = !title;
    this.LeftButton.active = leftTitle !== undefined;
    this.RightButton.active = rightTitle !== undefined;
    this.BackButton.active = !options.isBanCancel;
    this.LblLeft.text = leftTitle;
    this.LblRight.text = rightTitle;
    this.Content.text = content;
    if (options.isRisky) this.warn();
    this.makeRoom();
    slideIn(this.node, this.AlertPanel, 50);
  }

  close(): void {
    this.leave(this.options?.cancelCallFunc);
  }
  /** Closes the alert without calling anything, when what it says doesn't hold any more. */
  dismiss(): void {
    this.leave(undefined);
  }

  onLeftClicked(): void {
    this.choose(this.options?.leftCallFunc, this.options?.leftNotHideAlert);
  }
  onRightClicked(): void {
    this.choose(this.options?.rightCallFunc, this.options?.rightNotHideAlert);
  }
  onBackClicked(): void {
    if (!this.options?.isBanCancel) this.close();
  }

  private warn(): void {
    const [left, right] = [this.LeftButton.get(Button), this.RightButton.get(Button)];
    if (!left || !right) return;
    setKind(left, 'gold');
    setKind(right, 'red');
    // the Enter key presses the golden button only
    right.key = '';
  }

  private makeRoom(): void {
    const { Content, AlertPanel, room } = this;
    const titleWidth = this.Title.node.parent?.width ?? 0;
    if (Content.node.height <= room && titleWidth <= AlertPanel.width) return;
    AlertPanel.width += WIDER;
    Content.node.width += WIDER;
    const missing = Math.max(0, Content.node.height - room);
    const added = Math.min(missing, TALLEST - AlertPanel.height);
    AlertPanel.height += added;
    if (added === missing) return;
    Content.fit = 'shrink';
    Content.node.height = room + added;
  }

  private choose(run: (() => void) | undefined, staysOpen = false): void {
    if (staysOpen) run?.call(this.options?.target);
    else this.leave(run);
  }

  private leave(run: (() => void) | undefined): void {
    const { options } = this;
    if (!options) return;
    this.options = undefined;
    slideOut(this.node, this.AlertPanel, () => {
      loop.guard(() => run?.call(options.target));
      UIHelper.Instance.removeMaskLayer(this.node);
    });
  }
}
