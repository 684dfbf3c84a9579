import { Component, type Label, type Node } from '#engine';
import { LanguageModel } from '../../model/LanguageModel';

/** What the banner says at each step of a turn. */
const TEXTS = ['GAME_TIPS_HAND_DRAW', 'GAME_TIPS_HAND_DISCARD'];

/** The banner that tells a player who hesitates what to do. */
export class TableOptTips extends Component {
  TipsLabel!: Label;
  /** These point at the piles. */
  DrawTips!: Node;
  DiscardTips!: Node;

  /** 0: draw a card, 1: discard one. */
  showOperationTips(step: number): void {
    this.node.active = true;
    const text = TEXTS[step];
    if (!text) return;
    this.TipsLabel.text = LanguageModel.getString(text);
    this.DrawTips.active = step === 0;
    this.DiscardTips.active = step === 1;
  }
  hideOperationTips(): void {
    this.node.active = false;
  }
}
