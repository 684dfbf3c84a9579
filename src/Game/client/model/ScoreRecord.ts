import { single } from '#src/Game/fromework/global/single';
import type { RoomModel } from './RoomModel';

/** A copy of the table as the last deal left it, for each class of play (`PlayType`). */
export class ScoreRecord {
  private readonly records = new Map<number, RoomModel | undefined>();

  static get Instance(): ScoreRecord {
    return single(ScoreRecord);
  }

  setRecord(cls: number, model: RoomModel | undefined): void {
    this.records.set(cls, model);
  }

  getRecord(cls: number): RoomModel | undefined {
    return this.records.get(cls);
  }
}
