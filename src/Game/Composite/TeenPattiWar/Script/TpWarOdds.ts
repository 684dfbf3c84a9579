import type { Label } from '#engine';
import { isNumber, toRecord } from '#src/Game/client/model/common/record';
import { BetArea } from '../../Common/Component/BetArea';
import { OddsEvent } from '../../Common/Utils/CompositeEvent';
import { TpWarModel } from './TpWarModel';
import { Area } from './TpWarStruct';

/** Before this the service lists what no area shows. */
const FIRST_SPECIAL = 3;

/** An area that shows what the room pays on it. */
export class TpWarOdds extends BetArea {
  /** One; the special area has one for each hand that it pays. */
  OddsValueLabel!: readonly Label[];

  protected override readonly events = {
    ...this.stakes,
    [OddsEvent.ODDS_SPECIAL]: this.UpdateSpecialX,
  };

  UpdateSpecialX(): void {
    const { bet_options, special_option } = TpWarModel.Instance;
    const rates =
      this.Index === Area.Special ? special_option?.slice(FIRST_SPECIAL) : bet_options.slice(this.Index);
    for (const [index, label] of this.OddsValueLabel.entries()) {
      const { x } = toRecord(rates?.[index]);
      if (isNumber(x)) label.text = x;
    }
  }
}
