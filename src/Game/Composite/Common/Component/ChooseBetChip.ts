import { type Node, type Seconds, type Sprite, tween, tweens } from '#engine';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { PLAYER_INDEX_SELF } from '../Utils/CompositeConst';
import { BetChipEvent, UserEvent } from '../Utils/CompositeEvent';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { saveChip } from '../Utils/chosenChip';

const RISE: Seconds = 0.05;
const HEIGHT = 20;

interface ChipLook {
  /** Shown while the chip is chosen. */
  readonly Light: Node;
  /** The part that rises when the chip is chosen. */
  readonly Lift: Node;
}

export function showChosen({ Light, Lift }: ChipLook, isChosen: boolean): void {
  Light.active = isChosen;
  tweens.stopTarget(Lift);
  tween(Lift)
    .to(RISE, { y: isChosen ? HEIGHT : 0 })
    .start();
}

/** Whether the balance that the player sees is enough. */
export function canPay(units: number): boolean {
  const { Model } = CompositeUtil.Game;
  return Model.shownOf(user.uid, Model.total_fee) >= units;
}
/** Events that call `changed` whenever the answer of `canPay` may have changed. */
export function onBalance(changed: () => void) {
  const onSeat = ({ detail }: BusEvent<{ index: number }>): void => {
    if (detail?.index === PLAYER_INDEX_SELF) changed();
  };
  return { [UserEvent.USER_REFRESH_DATA]: onSeat, [UserEvent.USER_WIN_MONEY]: onSeat };
}

/** A chip in the bar. The chosen one is what the next tap on an area stakes. */
export class ChooseBetChip extends Listener {
  Light!: Node;
  /** Grey while the player can't afford the chip. */
  Chap_Icon!: Sprite;
  Lift!: Node;
  /** In units. */
  ChipValue = 0;

  protected override readonly events = {
    [BetChipEvent.BET_CHIP_CLICK]: this.onBetChip,
    ...onBalance(() => {
      this.Chap_Icon.gray = !canPay(this.ChipValue);
    }),
  };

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
