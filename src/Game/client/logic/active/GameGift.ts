import type { Label, Node } from '#engine';
import { hear } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GameEvent } from '../../global/enum/game/Event';
import { DoubleLoseManager } from './DoubleLoseManager';
import { OfferView } from './OfferView';

const LATER = [0.8, 1.5, 2.2];

/** A deposit offered after a game. Its amounts don't change while it is open. */
export abstract class GameGift extends OfferView {
  /** The first light shines from the start, the others come on one after the other. */
  Light!: readonly Node[];

  /** The number of this offer in orders. */
  protected abstract readonly type: 1 | 2;
  /** The event that tells that its time is up. */
  protected abstract readonly timeout: GameEvent;
  /** The field of DoubleLoseManager that tells the screens that it has been ordered. */
  protected abstract readonly mark: 'isOpenDouble' | 'isOpenLose';
  private price = 0;

  protected override readonly events = { [GameEvent.CLOSE_DOUBEL_FREE]: this.closeFree };

  override onEnable(): void {
    super.onEnable();
    hear(this, { [this.timeout]: this.closeFree });
  }

  onPayButtonClicked(): void {
    this.order(this.price, { double_gift_type: this.type }, () => {
      DoubleLoseManager.Instance[this.mark] = true;
      if (this.isValid) this.closeFree();
    });
  }
  onBackClicked(): void {
    this.closeFree();
  }
  closeFree(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  /** Writes each sum, in units, to its label. Prices come as texts with the currency symbol. */
  protected open(price: number, sums: readonly (readonly [Label, number | string])[]): void {
    DoubleLoseManager.Instance[this.mark] = false;
    this.price = price;
    for (const [label, sum] of sums) label.text = sum;
    for (const [n, light] of this.Light.slice(1).entries())
      this.scheduleOnce(() => {
        light.active = true;
      }, LATER[n]);
  }
}
