import { ArmatureDisplay, type Node, type Prefab } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { type ResultLook, resultItem } from '../Component/ResultItem';
import type { RoundHistory } from '../Utils/RoundHistory';

/** The latest results on a table, the newest last. A result is added when the table is cleared. */
export abstract class RecordStrip<Round> extends Listener {
  TopRecordParent!: Node;
  TopRecordItem!: Prefab;
  /** The frame around the newest result. */
  Light!: Prefab;
  MaxCount = 18;

  protected override readonly events: Readonly<Record<string, () => void>> = {
    [GameEvent.S2C_ENTER_ROOM]: () => this.refreshTopRecord(),
    [GameEvent.S2C_RESET]: () => this.refreshTopRecord(true),
  };
  protected abstract readonly history: RoundHistory<Round>;
  protected abstract look(round: Round): ResultLook;

  override onLoad(): void {
    this.refreshTopRecord();
  }

  refreshTopRecord(isNew = false): void {
    const { TopRecordParent: parent } = this;
    parent.destroyChildren();
    for (const round of this.history.getSimpleHistory(this.MaxCount)) {
      parent.add(resultItem(this.TopRecordItem, this.look(round)));
    }
    const light = parent.children.at(-1)?.add(this.Light.instantiate());
    if (isNew) light?.get(ArmatureDisplay)?.play('light', 1);
  }
}
