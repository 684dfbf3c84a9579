import { type Sent, toList, toRecord } from '#src/Game/client/model/common/record';
import { single } from '#src/Game/fromework/global/single';
import { CompositeModel } from '../Common/Utils/CompositeModel';
import { numbersOf } from '../Common/Utils/CompositeStruct';
import { DeclearHistory } from './RBFastStruct';

/** The Red & Black room. */
export class RBModel extends CompositeModel {
  static get Instance(): RBModel {
    return single(RBModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = numbersOf;

  resultOf({ room_data }: Sent): Sent {
    return { d: toList(toRecord(room_data).show_card).slice(0, 1) };
  }
}
