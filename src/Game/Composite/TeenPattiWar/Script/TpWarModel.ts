import type { CardCode } from '#src/Game/client/global/cards';
import { type Sent, toList, toRecord } from '#src/Game/client/model/common/record';
import { single } from '#src/Game/fromework/global/single';
import { numbersOf } from '../../Common/Utils/CompositeStruct';
import { ShoeModel } from '../../Common/Utils/ShoeModel';
import { Area, DeclearHistory } from './TpWarStruct';

/** The special area pays by the winning hand: its rate is sent as -1, its coins are shown as for 2. */
const GOES_BY_RESULT = -1;
const SPECIAL_RATE = 2;

/** The cards of a hand; those that the service doesn't show are missing. */
type Hand = readonly CardCode[];

/** The Teen Patti War room. Its results are the King's hand and the Queen's. */
export class TpWarModel extends ShoeModel<Hand> {
  static get Instance(): TpWarModel {
    return single(TpWarModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = (sent: unknown) =>
    toList(sent).map((hand) => numbersOf(toRecord(hand).cards));
  /** What the special area pays for each kind of winning hand, from the fourth entry on. */
  special_option: readonly unknown[] | null = null;

  /** All special results pay on one area. */
  override areaOf(option: number): number {
    return Math.min(option, Area.Special);
  }
  override getOddsRate(area: number): number {
    const rate = super.getOddsRate(area);
    return rate === GOES_BY_RESULT ? SPECIAL_RATE : rate;
  }
  override refreshOwn(message: Sent): void {
    super.refreshOwn(message);
    this.special_option = Array.isArray(message.special_option) ? message.special_option : null;
  }
  resultOf({ win_options, s_c }: Sent): Sent {
    return { w: win_options, s: 0, s_c };
  }
}
