import { type Node, type Seconds, tween, tweens } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { BetChipEvent } from '../Utils/CompositeEvent';
import { saveChip } from '../Utils/chosenChip';

const RISE: Seconds = 0.05;
const HEIGHT = 20;
const WHITE = 0xffffff;
const GREY = 0xcccccc;

interface ChipLook {
  /** Seen while the chip is chosen. */
  readonly Light: Node;
  readonly Chap_Icon: Node;
  /** What rises. */
  readonly Lift: Node;
}

export function showChosen({ Light, Chap_Icon, Lift }: ChipLook, isChosen: boolean): void {
  Light.active = isChosen;
  Chap_Icon.color = isChosen ? WHITE : GREY;
  tweens.stopTarget(Lift);
  tween(Lift)
    .to(RISE, { y: isChosen ? HEIGHT : 0 })
    .start();
}

/** A chip of the bar: what the next tap on an area stakes. */
export class ChooseBetChip extends Listener {
  Light!: Node;
  Chap_Icon!: Node;
  Lift!: Node;
  /** Units. */
  ChipValue = 0;

  protected override readonly events = { [BetChipEvent.BET_CHIP_CLICK]: this.onBetChip };

  override onLoad(): void {
    showChosen(this, false);
  }
  onClick(): void {
    saveChip(this.ChipValue);
    tell(BetChipEvent.BET_CHIP_CLICK, this.ChipValue);
  }

  private onBetChip({ detail }: BusEvent<number>): void {
    showChosen(this, detail === this.ChipValue);
  }
}
