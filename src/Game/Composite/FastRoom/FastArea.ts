import { Component, type Label, type Node, tween, tweens } from '#engine';

/** A betting area of a fast room. It shows its odds and the stakes. */
export class FastArea extends Component {
  Odds!: Label;
  /** The player's own stake. `Slash` separates it from everybody's. */
  SelfBet!: Label;
  Slash!: Label;
  AllBet!: Label;
  /** Shown while the player has a stake here. */
  OwnLine!: Node;
  /** An area that has won gets a golden frame and flashes at first; all others get a shade. */
  WinLight!: Node;
  Flash!: Node;
  Shade!: Node;

  showOdds(rate: number): void {
    this.Odds.text = `×${rate}`;
  }
  showStakes(own: number, all: number): void {
    for (const node of [this.SelfBet.node, this.Slash.node, this.OwnLine]) node.active = own > 0;
    this.SelfBet.text = own;
    this.AllBet.text = all;
  }
  /** `hasWon` is undefined as long as there is no result. */
  showResult(hasWon?: boolean): void {
    const { WinLight, Flash, Shade } = this;
    Shade.active = hasWon === false;
    WinLight.active = hasWon === true;
    tweens.stopTarget(Flash);
    Object.assign(Flash, { active: hasWon === true, opacity: 0 });
    if (hasWon) tween(Flash).blink(3).start();
  }
}
