import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { single } from '#src/Game/fromework/global/single';
import { CompositeProxy } from '../Common/Utils/CompositeProxy';
import { RBModel } from './RBModel';

/** The line to the Red & Black room. */
export class RBProxy extends CompositeProxy<RBModel> {
  static get Instance(): RBProxy {
    return single(RBProxy, PlayType.GAME_REDBLACK, RBModel);
  }
}
