import { single } from '#src/Game/fromework/global/single';
import { FastRoomModel } from '../FastRoom/FastRoomModel';
import { DeclearHistory, type UserRecord } from './RBFastStruct';

/** The fast Red & Black room. */
export class RBFastModel extends FastRoomModel<UserRecord> {
  static get Instance(): RBFastModel {
    return single(RBFastModel);
  }

  readonly declearHistory = new DeclearHistory();
}
