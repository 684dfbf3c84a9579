import { single } from '#src/Game/fromework/global/single';
import { RoomModel } from './RoomModel';

/** Holds the one table. It outlives scenes; another table's messages write over it. */
export class RoomModelManager {
  private model: RoomModel | undefined;

  static get Instance(): RoomModelManager {
    return single(RoomModelManager);
  }

  getModel(): RoomModel {
    return (this.model ??= new RoomModel());
  }

  clearModel(): void {
    this.model = undefined;
  }
}
