import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { single } from '#src/Game/fromework/global/single';
import { CompositeProxy } from '../../Common/Utils/CompositeProxy';
import { ABModel } from './ABModel';

/** The line to the Andar Bahar room. */
export class ABProxy extends CompositeProxy<ABModel> {
  static get Instance(): ABProxy {
    return single(ABProxy, PlayType.GAME_ANDARBAHAR, ABModel);
  }
}
