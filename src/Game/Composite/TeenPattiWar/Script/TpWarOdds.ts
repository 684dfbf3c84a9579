import type { Label, Node } from '#engine';
import { isNumber, toRecord } from '#src/Game/client/model/common/record';
import { BetArea } from '../../Common/Component/BetArea';
import { OddsEvent } from '../../Common/Utils/CompositeEvent';
import { TpWarModel } from './TpWarModel';
import { Area } from './TpWarStruct';

/** The number of the first special result. Entries of `special_option` before it aren't used. */
const FIRST_SPECIAL = 3;
/** The opacity of the hands that haven't won. */
const FAINT = 90;

/** An area that shows what the room pays on it. */
export class TpWarOdds extends BetArea {
  /** The label with the odds. The special area has one for each kind of hand that it pays. */
  OddsValueLabel!: readonly Label[];
  /** The nodes with these labels, on the special area together with the name of the hand. */
  Rates!: readonly Node[];

  protected override readonly events = {
    ...this.stakes,
    [OddsEvent.ODDS_SPECIAL]: this.UpdateSpecialX,
    [OddsEvent.ODDS_SHOW_WIN]: this.showHand,
    [OddsEvent.ODDS_HIDE_WIN]: this.showAll,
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

  protected override reset(): void {
    super.reset();
    this.showAll();
  }
  private showHand(): void {
    const hand = TpWarModel.Instance.win_options.find((option) => option >= FIRST_SPECIAL);
    if (this.Index !== Area.Special || hand === undefined) return;
    for (const [index, rate] of this.Rates.entries()) {
      if (index !== hand - FIRST_SPECIAL) rate.opacity = FAINT;
    }
  }
  private showAll(): void {
    for (const rate of this.Rates) rate.opacity = 255;
  }
}
