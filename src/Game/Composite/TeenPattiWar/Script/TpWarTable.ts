import { Component, type Node, type Prefab } from '#engine';
import { type Sent, toList, toNumber } from '#src/Game/client/model/common/record';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { resultItem } from '../../Common/Component/ResultItem';
import { tableLook } from './resultLook';
import { HistoryData } from './TpWarStruct';

const SHOWN = 8;

/** A row for another table, with the results of its latest rounds. */
export class TpWarTable extends Component {
  Item!: Prefab;
  ContentNode!: Node;
  Roomid = 0;
  rType = '';
  choose: (table: TpWarTable) => void = () => {};

  onSetInfo({ room_id, declear_history }: Sent): void {
    this.Roomid = toNumber(room_id) || this.Roomid;
    for (const round of toList(declear_history).slice(0, SHOWN).filter(isRecord)) {
      this.ContentNode.add(resultItem(this.Item, tableLook(new HistoryData(round))));
    }
  }
  onTableClick(): void {
    this.choose(this);
  }
}
