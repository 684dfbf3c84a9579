import { type Node, type Seconds, tween, tweens } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { BetChipEvent } from '../Utils/CompositeEvent';
import { saveChip } from '../Utils/chosenChip';
import { TablePart } from './TablePart';

const RISE: Seconds = 0.05;
const HEIGHT = 20;
const WHITE = 0xffffff;
const GREY = 0xcccccc;

/** A chip of the bar: what the next tap on an area stakes. */
export class ChooseBetChip extends TablePart {
  /** Seen while the chip is chosen. */
  Light!: Node;
  Chap_Icon!: Node;
  /** What rises. */
  Lift!: Node;
  /** Units. */
  ChipValue = 0;

  protected readonly events = { [BetChipEvent.BET_CHIP_CLICK]: this.onBetChip };

  override onLoad(): void {
    this.show(false);
  }
  onClick(): void {
    saveChip(this.ChipValue);
    tell(BetChipEvent.BET_CHIP_CLICK, this.ChipValue);
  }

  private onBetChip({ detail }: BusEvent<number>): void {
    this.show(detail === this.ChipValue);
  }
  private show(isChosen: boolean): void {
    const { Light, Chap_Icon, Lift } = this;
    Light.active = isChosen;
    Chap_Icon.color = isChosen ? WHITE : GREY;
    tweens.stopTarget(Lift);
    tween(Lift)
      .to(RISE, { y: isChosen ? HEIGHT : 0 })
      .start();
  }
}
