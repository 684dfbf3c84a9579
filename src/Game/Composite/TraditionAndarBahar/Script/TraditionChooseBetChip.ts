import type { Sprite } from '#engine';
import { ChooseBetChip } from '../../Common/Component/ChooseBetChip';
import { CHIPS } from './traditionAB';

/** A chip of the bar, which shows whatever value it is given. */
export class TraditionChooseBetChip extends ChooseBetChip {
  Icon!: Sprite;

  setValue(units: number): void {
    this.ChipValue = units;
    this.Icon.path = CHIPS.includes(units) ? `traditionAb/chip${units}` : '';
  }
}
