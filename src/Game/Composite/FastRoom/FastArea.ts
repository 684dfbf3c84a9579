import { Component, type Label, type Node, tween, tweens } from '#engine';

/** An area of a fast room, with what lies on it and what it pays. */
export class FastArea extends Component {
  Odds!: Label;
  /** The player's own stake, and the line between it and everybody's. */
  SelfBet!: Label;
  Slash!: Label;
  AllBet!: Label;
  /** Seen while the player has a stake here. */
  OwnLine!: Node;
  /** The gold frame of an area that has won, which blinks at first; the others lie in the shade. */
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
  /** Without a result yet it looks as always. */
  showResult(hasWon?: boolean): void {
    const { WinLight, Flash, Shade } = this;
    Shade.active = hasWon === false;
    WinLight.active = hasWon === true;
    tweens.stopTarget(Flash);
    Object.assign(Flash, { active: hasWon === true, opacity: 0 });
    if (hasWon) tween(Flash).blink(3).start();
  }
}
