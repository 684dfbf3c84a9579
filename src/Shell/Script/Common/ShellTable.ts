import { assets, Component, type Label, type Node } from '#engine';
import { shine } from '#kit';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { SingleLoseMoney, SingleUserModel } from '../User/SingleUserModel';

const MENU = 'First';

/** A table at which one plays again, or leaves. */
export abstract class ShellTable extends Component {
  /** The result, with both ways on. */
  FinishNode!: Node;
  FinishText!: Label;
  /** What only a winner sees. */
  FinishFeast!: Node;
  /** The coins won or lost, beside their sign. */
  FinishCoins!: Label;
  protected abstract readonly scene: string;
  private hasLeft = false;

  /** `text`: of the text tables. */
  protected showResult(hasWon: boolean, text: string, coins = 0): void {
    this.FinishText.text = LanguageModel.getString(text);
    this.FinishText.gradient = hasWon ? shine.gold : null;
    this.FinishFeast.active = hasWon;
    this.FinishCoins.text = coins > 0 ? `+${coins}` : coins;
    const { parent: row } = this.FinishCoins.node;
    if (row) row.active = coins !== 0;
    this.FinishNode.active = true;
  }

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
