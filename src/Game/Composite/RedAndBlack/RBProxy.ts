import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { CompositeProxy } from '../Common/Utils/CompositeProxy';
import { RBModel } from './RBModel';

/** The line to the Red & Black room. */
export class RBProxy extends CompositeProxy<RBModel> {
  static readonly Instance = new RBProxy(PlayType.GAME_REDBLACK, RBModel);
}
