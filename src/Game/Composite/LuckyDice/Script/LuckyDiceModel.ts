import { type Sent, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { single } from '#src/Game/fromework/global/single';
import { CompositeModel } from '../../Common/Utils/CompositeModel';
import { numbersOf } from '../../Common/Utils/CompositeStruct';
import { DeclearHistory } from './LuckyDiceStruct';

/** The Lucky Dice room. Each area stands for a face of the dice. */
export class LuckyDiceModel extends CompositeModel {
  static get Instance(): LuckyDiceModel {
    return single(LuckyDiceModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = numbersOf;

  /** With six different dice nobody wins, but the round is decided all the same. */
  override get hasResult(): boolean {
    return super.hasResult || this.show_card.length > 0;
  }
  /** The odds depend on how many dice show the face, so they are known only after the throw. */
  override getOddsRate(area: number): number {
    const equal = this.show_card.filter((face) => face === area).length;
    return toNumber(toRecord(this.bet_options[area])[equal]);
  }
  resultOf({ room_data }: Sent): Sent {
    return { d: toRecord(room_data).show_card };
  }
}
