import { Component, type Label } from '#engine';
import { toList, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { isRecord } from '#src/Game/fromework/global/TObj';
import type { ResultItem } from '../../Common/Component/ResultItem';
import { HistoryData } from './DTStruct';
import { resultLook } from './resultLook';

/** Another table: how many play there, and how its last rounds ended. */
export class Table extends Component {
  LushuSp!: readonly ResultItem[];
  PeopleLabel!: Label;
  rType = '';
  Roomid = 0;

  /** `table` is undefined if the service has sent fewer tables than there is room for. */
  onSetInfo(table: unknown): void {
    this.node.active = isRecord(table);
    const { user_count, room_id, declear_history } = toRecord(table);
    if (toNumber(user_count)) this.PeopleLabel.text = toNumber(user_count);
    if (toNumber(room_id)) this.Roomid = toNumber(room_id);
    for (const [index, mark] of this.LushuSp.entries()) {
      const round = toList(declear_history)[index];
      if (isRecord(round)) mark.show(resultLook(new HistoryData(round)));
    }
  }
}
