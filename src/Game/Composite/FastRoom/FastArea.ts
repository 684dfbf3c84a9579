import { Component, type Label, type Node, tween, tweens } from '#engine';

/** An area of a fast room, with what lies on it and what it pays. */
export class FastArea extends Component {
  Odds!: Label;
  /** The player's own stake, and the line between it and everybody's. */
  SelfBet!: Label;
  Slash!: Label;
  AllBet!: Label;
  /** Seen while the player has a stake here. */
  OwnLight!: Node;
  /** Blinks when it has won, while the others lie in the shade. */
  WinLight!: Node;
  Shade!: Node;

  showOdds(rate: number): void {
    this.Odds.text = `×${rate}`;
  }
  showStakes(own: number, all: number): void {
    for (const node of [this.SelfBet.node, this.Slash.node, this.OwnLight]) node.active = own > 0;
    this.SelfBet.text = own;
    this.AllBet.text = all;
  }
  /** Without a result yet it looks as always. */
  showResult(hasWon?: boolean): void {
    const { WinLight } = this;
    this.Shade.active = hasWon === false;
    tweens.stopTarget(WinLight);
    WinLight.active = hasWon === true;
    if (hasWon) tween(WinLight).blink(3).start();
  }
}
