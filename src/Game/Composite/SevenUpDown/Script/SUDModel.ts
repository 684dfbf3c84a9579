import { type Sent, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { single } from '#src/Game/fromework/global/single';
import { CompositeModel } from '../../Common/Utils/CompositeModel';
import { numbersOf } from '../../Common/Utils/CompositeStruct';
import { DeclearHistory } from './SUDStruct';

/** The 7 Up Down room. */
export class SUDModel extends CompositeModel {
  static get Instance(): SUDModel {
    return single(SUDModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = numbersOf;
  /** What every area pays in a gold round; 1: this is no gold round. */
  goldRate = 1;

  override getOddsRate(area: number): number {
    return this.goldRate === 1 ? super.getOddsRate(area) : this.goldRate;
  }
  override refreshMore({ gold }: Sent): void {
    this.goldRate = toNumber(gold) || 1;
  }
  resultOf({ room_data, win_options, gold }: Sent): Sent {
    return { d: toRecord(room_data).show_card, w: win_options, g: gold };
  }
}
