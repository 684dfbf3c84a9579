import { Component, type Label, type Node, type Sprite } from '#engine';
import { color } from '#kit';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { payWays } from './payWays';

/** A way to pay. */
export class ShopWay extends Component {
  Back!: Sprite;
  Tick!: Node;
  Sign!: Sprite;
  Title!: Label;

  /** The service's code for it. */
  code = 0;

  /** Hides the cell if the client doesn't know the code. */
  show(code = 0): void {
    const way = payWays[code];
    this.node.active = way !== undefined;
    this.code = code;
    if (!way) return;
    this.Sign.path = `glyph/${way.glyph}`;
    this.Title.text = LanguageModel.getString(way.name);
  }

  choose(isChosen: boolean): void {
    this.Back.path = isChosen ? 'shop/way-on' : 'shop/way';
    this.Sign.node.color = isChosen ? color.gold : color.sign;
    this.Tick.active = isChosen;
  }
}
