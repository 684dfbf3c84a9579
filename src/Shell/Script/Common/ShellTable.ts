import { assets, Component, type Node } from '#engine';
import { SingleLoseMoney, SingleUserModel } from '../User/SingleUserModel';

const MENU = 'First';

/** A table at which one plays again, or leaves. */
export abstract class ShellTable extends Component {
  /** The result, with both ways on. */
  FinishNode!: Node;
  protected abstract readonly scene: string;
  private hasLeft = false;

  clickContinue(): void {
    const isPoor = SingleUserModel.Instance.money < SingleLoseMoney;
    this.leave(isPoor ? MENU : this.scene);
  }
  clickExit(): void {
    this.leave(MENU);
  }
  /** Out of a game that is not over. */
  onBackClicked(): void {
    this.leave(MENU, SingleLoseMoney);
  }

  /** Once, however often the player taps until the next scene is there. */
  protected leave(scene: string, price = 0): void {
    if (this.hasLeft) return;
    this.hasLeft = true;
    if (price > 0) SingleUserModel.Instance.subMoney(price);
    assets.openScene(scene);
  }
}
