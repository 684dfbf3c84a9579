import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { single } from '#src/Game/fromework/global/single';
import { FastRoomProxy } from '../FastRoom/FastRoomProxy';
import { RBFastModel } from './RBFastModel';
import { UserRecord } from './RBFastStruct';

/** The line to the fast Red & Black room. */
export class RBFastProxy extends FastRoomProxy<UserRecord, RBFastModel> {
  static get Instance(): RBFastProxy {
    return single(RBFastProxy);
  }

  readonly cls = PlayType.GAME_RB_FAST;

  protected get model(): RBFastModel {
    return RBFastModel.Instance;
  }
  protected readRecord(row: unknown): UserRecord {
    return new UserRecord(row);
  }
}
