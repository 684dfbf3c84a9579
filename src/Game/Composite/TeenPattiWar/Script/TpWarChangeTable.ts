import type { Node, Prefab } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { type Sent, toList } from '#src/Game/client/model/common/record';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { SwitchTables } from '../../Common/UI/SwitchTables';
import { closeWindow } from '../../Common/Utils/GameWindow';
import { TpWarProxy } from './TpWarProxy';
import { TpWarTable } from './TpWarTable';
import { otherTables } from './teenPattiWar';

/** The other tables, each with its latest results. */
export class TpWarChangeTable extends SwitchTables {
  Item!: Prefab;
  ContentNode!: Node;
  /** Shown while there is no other table. */
  Empty!: Node;

  protected readonly cls = PlayType.GAME_TEEN_PATTI_WAR;
  protected readonly proxy = TpWarProxy.Instance;

  protected changeInfo({ other_tables, room_type }: Sent): void {
    const { ContentNode, Item, Empty } = this;
    const tables = toList(other_tables).filter(isRecord);
    Empty.active = tables.length === 0;
    ContentNode.destroyChildren();
    for (const table of tables) {
      const row = ContentNode.add(Item.instantiate()).get(TpWarTable);
      if (!row) throw new Error('no table on its prefab');
      row.onSetInfo(table);
      row.rType = String(room_type ?? '');
      row.choose = ({ Roomid, rType }) => this.choose(Roomid, rType);
    }
  }
  protected close(): void {
    closeWindow(otherTables, this.node);
  }
}
