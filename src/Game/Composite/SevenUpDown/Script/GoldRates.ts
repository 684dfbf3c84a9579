import type { Node, Prefab } from '#engine';
import { Label } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { OddsPosition, PlayMethod } from '../../Common/Utils/CompositeConst';
import { CompositeUIEvent } from '../../Common/Utils/CompositeEvent';

const BELOW = 90;

/** Writes on each area what it pays in a gold round. */
export class GoldRates extends Listener {
  Eff_GoldDice!: Prefab;

  protected override readonly events = {
    [CompositeUIEvent.UI_PLAY_GOLD_DICE_EFF]: this.show,
    [CompositeUIEvent.UI_HIDE_GOLD_DICE_EFF]: this.hide,
  };

  private show({ detail: rate }: BusEvent<number>): void {
    this.hide();
    for (const { x, y } of OddsPosition[PlayMethod.SevenUpDown]) {
      const sign: Node = Object.assign(this.Eff_GoldDice.instantiate(), { x, y: y - BELOW });
      const label = this.node.add(sign).getBelow(Label);
      if (label) label.text = `×${rate}`;
    }
  }
  private hide(): void {
    this.node.destroyChildren();
  }
}
