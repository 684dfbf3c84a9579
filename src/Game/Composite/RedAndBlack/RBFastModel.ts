import { onRestart } from '#engine';
import { FastRoomModel } from '../FastRoom/FastRoomModel';
import { DeclearHistory, type UserRecord } from './RBFastStruct';

/** The fast Red & Black room. */
export class RBFastModel extends FastRoomModel<UserRecord> {
  private static instance: RBFastModel | undefined;
  static {
    onRestart(() => (RBFastModel.instance = undefined));
  }
  static get Instance(): RBFastModel {
    return (RBFastModel.instance ??= new RBFastModel());
  }

  readonly declearHistory = new DeclearHistory();

  /** The next use begins anew. */
  clear(): void {
    RBFastModel.instance = undefined;
  }
}
