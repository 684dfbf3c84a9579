import { assets, Component, type Label, type Node } from '#engine';
import { shine } from '#kit';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { SingleLoseMoney, SingleUserModel } from '../User/SingleUserModel';

const MENU = 'First';

/** A table at which the player can play again when a game is over, or leave. */
export abstract class ShellTable extends Component {
  /** Shows the result, and the buttons for playing again and leaving. */
  FinishNode!: Node;
  FinishText!: Label;
  /** What only a winner sees. */
  FinishFeast!: Node;
  /** The coins won or lost, beside a picture of a coin. */
  FinishCoins!: Label;
  protected abstract readonly scene: string;
  private hasLeft = false;

  /** `text` is a key of the text tables. */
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
  /** Leaves a running game, which costs coins. */
  onBackClicked(): void {
    this.leave(MENU, SingleLoseMoney);
  }

  /** Leaves once, however often the player taps before the next scene is there. */
  protected leave(scene: string, price = 0): void {
    if (this.hasLeft) return;
    this.hasLeft = true;
    if (price > 0) SingleUserModel.Instance.subMoney(price);
    assets.openScene(scene);
  }
}
