import { RoomModel } from './RoomModel';

/** Holds the one table. It outlives scenes and restarts; another table's messages write over it. */
export class RoomModelManager {
  private static instance: RoomModelManager | undefined;
  private model: RoomModel | undefined;

  static get Instance(): RoomModelManager {
    return (RoomModelManager.instance ??= new RoomModelManager());
  }

  getModel(): RoomModel {
    return (this.model ??= new RoomModel());
  }

  clearModel(): void {
    this.model = undefined;
  }
}
