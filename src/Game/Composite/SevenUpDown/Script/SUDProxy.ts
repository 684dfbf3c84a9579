import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { single } from '#src/Game/fromework/global/single';
import { CompositeProxy } from '../../Common/Utils/CompositeProxy';
import { SUDModel } from './SUDModel';

/** The line to the 7 Up Down room. */
export class SUDProxy extends CompositeProxy<SUDModel> {
  static get Instance(): SUDProxy {
    return single(SUDProxy, PlayType.GAME_7UP7DOWN, SUDModel);
  }
}
