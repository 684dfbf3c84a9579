import type { CardCode } from '#src/Game/client/global/cards';
import { single } from '#src/Game/fromework/global/single';
import type { Groups } from './CheckTools';
import { type HandRules, sortHand } from './sortHand';

/** Groups hands by the rules of the player's table. */
export class AutoSort {
  static get Instance(): AutoSort {
    return single(AutoSort);
  }

  private rules: HandRules = { maxScore: 0, handSize: 0 };

  init(maxScore: number, handSize: number): void {
    this.rules = { maxScore, handSize };
  }

  /** The same cards in groups that cost no more than the given ones. */
  getHands(hand: Groups, wild: CardCode): CardCode[][] {
    return sortHand(hand, wild, this.rules);
  }
}
