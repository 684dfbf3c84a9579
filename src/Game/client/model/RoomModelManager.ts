import { RoomModel } from './RoomModel';

/** Holds the rummy table's model. It outlives scenes and restarts; the next table's messages overwrite it. */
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
