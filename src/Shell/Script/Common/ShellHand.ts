import { type HandPlaces, placeGroups } from '#src/Game/client/component/groupPlaces';
import type { CardCode } from '#src/Game/client/global/cards';
import { CARD_HAND_POS_Y, CARD_SHOW_WIDTH, CARD_WIDTH } from '#src/Game/client/global/enum/game/Const';
import { type HandFigures, HandLayout } from '#src/Game/client/logic/game/table/HandLayout';
import { Group_Alpha } from './Group_Alpha';
import * as rules from './GroupHelper_Alpha';
import type { Second } from './Second';

const HAND = 13;
/** The width of a group that has a single card. */
const ALONE = 144;
/** Halfway between the last place of one group and the first of the next. */
const REACH = 44;

/** The player's cards at the shell's rummy table. */
export class ShellHand extends HandLayout<Group_Alpha> {
  readonly figures: HandFigures = {
    step: CARD_SHOW_WIDTH,
    cardWidth: CARD_WIDTH,
    reach: REACH,
    cardY: CARD_HAND_POS_Y + 78,
    barY: CARD_HAND_POS_Y,
  };

  constructor(protected readonly table: Second) {
    super();
  }

  /** Whether there is a card to throw away. */
  get isFull(): boolean {
    return this._handFromClient.flat().length > HAND;
  }
  /** Whether the hand wins: no group costs points, unless it is a single card, which can be thrown away. */
  get isComplete(): boolean {
    return this.isFull && this._groups.every(({ count, score }) => count < 2 || score === 0);
  }

  protected place(groups: readonly (readonly CardCode[])[]): HandPlaces {
    return placeGroups(groups, this.table._xCard, HAND, 1, { step: CARD_SHOW_WIDTH, alone: ALONE }, rules);
  }
  protected makeBar(): Group_Alpha {
    const bar = this.table.Group_Alpha.instantiate().get(Group_Alpha);
    if (!bar) throw new Error('the prefab of the groups has no Group_Alpha');
    return bar;
  }
  protected showWorth({ groups, hasPureSequence }: HandPlaces): void {
    for (const [i, { cards, type, score }] of groups.entries()) {
      this._groups[i]?.init(cards.length, type, score, hasPureSequence);
    }
    this.table.showScore(groups.reduce((sum, { score }) => sum + score, 0));
  }
}
