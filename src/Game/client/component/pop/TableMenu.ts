import { type Button, Component, loop, type Node, tween, tweens } from '#engine';
import { isTournament } from '#src/Game/client/model/Play';
import { SLIDE } from './slide';

export interface TableMenuOptions {
  /** `PlayType` */
  readonly playType: number;
  readonly leaveCallFunc?: () => void;
  readonly switchCallFunc?: () => void;
  /** What the functions have as their `this`. */
  readonly target?: unknown;
}

const OFF = 0x5a5a5a;
export const ON = 0xfff6e2;

/** The menu at the left edge of a table. The function of a button runs once the menu has slid out. */
export class TableMenu extends Component {
  /** Its origin is its top left corner. */
  Panel!: Node;
  SwitchButton!: Button;

  private options: TableMenuOptions | undefined;

  show(options: TableMenuOptions): void {
    this.options = options;
    this.allowSwitch(!isTournament(options.playType));
    this.Panel.opacity = 0;
    this.scheduleOnce(() => {
      this.Panel.opacity = 255;
      this.Panel.x = this.home - this.Panel.width;
      this.Panel.y = this.node.height / 2;
      this.slide(this.home);
    });
  }
  close(): void {
    this.leave();
  }

  onLeaveClicked(): void {
    this.leave(this.options?.leaveCallFunc);
  }
  onSwitchClicked(): void {
    this.leave(this.options?.switchCallFunc);
  }
  onBackClicked(): void {
    this.leave();
  }

  /** Where the panel stands while the menu is open. */
  private get home(): number {
    return -this.node.width / 2;
  }

  private allowSwitch(allowed: boolean): void {
    this.SwitchButton.interactable = allowed;
    for (const part of this.SwitchButton.node.children) part.color = allowed ? ON : OFF;
  }

  private leave(run?: () => void): void {
    const { options } = this;
    if (!options) return;
    this.options = undefined;
    this.unscheduleAll();
    this.slide(this.home - this.Panel.width, () => {
      loop.guard(() => run?.call(options.target));
      this.node.destroy();
    });
  }

  private slide(x: number, done = () => {}): void {
    tweens.stopTarget(this.Panel);
    tween(this.Panel).to(SLIDE, { x }).call(done).start();
  }
}
