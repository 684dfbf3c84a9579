import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { CompositeProxy } from '../../Common/Utils/CompositeProxy';
import { ABModel } from './ABModel';

/** The line to the Andar Bahar room. */
export class ABProxy extends CompositeProxy<ABModel> {
  static readonly Instance = new ABProxy(PlayType.GAME_ANDARBAHAR, ABModel);
}
