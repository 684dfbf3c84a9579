import { type Component, scenes } from '#engine';
import { user } from '#src/Game/client/model/user';
import { GameManager } from '../Manager/GameManager';
import { PLAYER_INDEX_OTHERS, PLAYER_INDEX_SELF } from './CompositeConst';
import type { UserData } from './CompositeStruct';

/** How the parts of a betting scene find the game that runs there, and each other. */
export const CompositeUtil = {
  get Game(): GameManager {
    return CompositeUtil.part(GameManager);
  },

  /** The seat from which a member's coins come. */
  getGeneratorIndex(uid: unknown): number {
    if (String(uid) === String(user.uid)) return PLAYER_INDEX_SELF;
    return CompositeUtil.Game.Model.getUserData(uid)?.seat ?? PLAYER_INDEX_OTHERS;
  },
  getGeneratorUserData(seat: number): UserData | undefined {
    return CompositeUtil.Game.Model.allUserData.find((member) => member.seat === seat);
  },

  /** The scene's one component of this class. */
  part<T extends Component>(type: abstract new () => T): T {
    const found = scenes.current.child('Canvas')?.getBelow(type);
    if (!found) throw new Error(`no ${type.name} in the scene "${scenes.current.name}"`);
    return found;
  },
};
