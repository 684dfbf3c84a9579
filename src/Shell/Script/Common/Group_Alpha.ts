import { GroupBar, titleOf } from '#src/Game/client/component/GroupBar';
import type { GroupType } from '#src/Game/client/global/enum/game/Game';

/** The bar under a group of the shell's rummy. */
export class Group_Alpha extends GroupBar {
  private cards = 0;

  get count(): number {
    return this.cards;
  }

  init(count: number, type: GroupType, score: number, hasPureSequence: boolean): void {
    this.cards = count;
    this.showCost(type, score, hasPureSequence, titleOf(type, score));
  }
}
