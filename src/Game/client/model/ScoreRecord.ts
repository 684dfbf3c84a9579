import { single } from '#src/Game/fromework/global/single';
import type { RoomModel } from './RoomModel';

/** How the last deal ended, for each class of play (`PlayType`): a copy of the table. */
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
