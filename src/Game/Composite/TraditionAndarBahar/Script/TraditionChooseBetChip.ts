import type { Label } from '#engine';
import { ChooseBetChip } from '../../Common/Component/ChooseBetChip';
import { CHIPS } from './traditionAB';

/** A chip of the bar, which shows whatever value it is given. */
export class TraditionChooseBetChip extends ChooseBetChip {
  /** Shows the value of a chip that has no picture. */
  Value!: Label;

  setValue(units: number): void {
    this.ChipValue = units;
    const isDrawn = CHIPS.includes(units);
    this.Chap_Icon.path = `traditionAb/chip${isDrawn ? units : ''}`;
    this.Value.text = isDrawn ? '' : units;
  }
}
