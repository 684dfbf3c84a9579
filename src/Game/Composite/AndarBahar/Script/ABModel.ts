import { type Sent, toList, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { single } from '#src/Game/fromework/global/single';
import { CompositeModel } from '../../Common/Utils/CompositeModel';
import { numbersOf } from '../../Common/Utils/CompositeStruct';
import { DeclearHistory } from './ABStruct';

/** The Andar Bahar room. */
export class ABModel extends CompositeModel {
  static get Instance(): ABModel {
    return single(ABModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = numbersOf;
  /** 0: the first card goes to Andar. */
  show_card_index = 0;

  override refreshMore({ show_card_index }: Sent): void {
    this.show_card_index = toNumber(show_card_index);
  }
  resultOf({ room_data, win_options }: Sent): Sent {
    return { d: [toList(toRecord(room_data).show_card).length], w: win_options };
  }
}
