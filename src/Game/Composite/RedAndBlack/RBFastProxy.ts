import { onRestart } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { FastRoomProxy } from '../FastRoom/FastRoomProxy';
import { RBFastModel } from './RBFastModel';
import { UserRecord } from './RBFastStruct';

/** The line to the fast Red & Black room. */
export class RBFastProxy extends FastRoomProxy<UserRecord, RBFastModel> {
  private static instance: RBFastProxy | undefined;
  static {
    onRestart(() => (RBFastProxy.instance = undefined));
  }
  static get Instance(): RBFastProxy {
    return (RBFastProxy.instance ??= new RBFastProxy());
  }

  readonly cls = PlayType.GAME_RB_FAST;

  protected get model(): RBFastModel {
    return RBFastModel.Instance;
  }
  protected readRecord(row: unknown): UserRecord {
    return new UserRecord(row);
  }
}
