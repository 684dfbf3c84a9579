import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { single } from '#src/Game/fromework/global/single';
import { CompositeProxy } from '../../Common/Utils/CompositeProxy';
import { LuckyDiceModel } from './LuckyDiceModel';

/** The line to the Lucky Dice room. */
export class LuckyDiceProxy extends CompositeProxy<LuckyDiceModel> {
  static get Instance(): LuckyDiceProxy {
    return single(LuckyDiceProxy, PlayType.GAME_LUCKYDICE, LuckyDiceModel);
  }
}
