import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { CompositeProxy } from '../../Common/Utils/CompositeProxy';
import { LuckyDiceModel } from './LuckyDiceModel';

/** The line to the Lucky Dice room. */
export class LuckyDiceProxy extends CompositeProxy<LuckyDiceModel> {
  static readonly Instance = new LuckyDiceProxy(PlayType.GAME_LUCKYDICE, LuckyDiceModel);
}
