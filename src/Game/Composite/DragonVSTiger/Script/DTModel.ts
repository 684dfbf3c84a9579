import { type Sent, toRecord } from '#src/Game/client/model/common/record';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { BetChipEvent } from '../../Common/Utils/CompositeEvent';
import { chipsOf, numbersOf } from '../../Common/Utils/CompositeStruct';
import { ShoeModel } from '../../Common/Utils/ShoeModel';
import { DeclearHistory } from './DTStruct';

/** The Dragon vs Tiger room. */
export class DTModel extends ShoeModel {
  static get Instance(): DTModel {
    return single(DTModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = numbersOf;

  override refreshOwn(message: Sent): void {
    super.refreshOwn(message);
    this.refuseChips(message);
  }
  /** Reads the chips that the free room has for players who have not deposited. */
  refreshChips(message: Sent): void {
    this.bet_fee_currency = chipsOf(message.bet_fee_currency);
    this.refuseChips(message);
  }
  resultOf({ room_data, win_options }: Sent): Sent {
    return { d: toRecord(room_data).show_card, w: win_options };
  }

  private refuseChips({ bet_disable_fee_currency }: Sent): void {
    this.bet_disable_fee_currency = chipsOf(bet_disable_fee_currency);
    tell(BetChipEvent.BET_CHIP_ENTER_ROOM);
  }
}
