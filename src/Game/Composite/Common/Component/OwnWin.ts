import { ease, type Label, type Node, type Seconds, tween, tweens } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { addMoney, inTenths } from '#src/Game/fromework/global/TNumber';
import { PLAYER_INDEX_SELF } from '../Utils/CompositeConst';
import { bonusOf, UserEvent, type WinRecord } from '../Utils/CompositeEvent';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { GreatWin, isGreat } from './GreatWin';

const GROWING: Seconds = 0.4;
const SEEN: Seconds = 2.5;
const FADING: Seconds = 0.3;

/** Shows what the player has won, in larger digits than the wins of others. */
export class OwnWin extends Listener {
  Sign!: Node;
  Win_Money!: Label;
  /** What a VIP wins on top. */
  Bonus!: Label;

  protected override readonly events = { [UserEvent.USER_WIN_MONEY]: this.onWin };

  private onWin({ detail }: BusEvent<WinRecord>): void {
    if (detail?.index !== PLAYER_INDEX_SELF || detail.money === 0) return;
    const { money } = detail;
    const bonus = bonusOf(detail);
    if (isGreat(money, CompositeUtil.Game.Model.settledStake)) {
      CompositeUtil.part(GreatWin).show({ amount: addMoney(money, bonus) });
      return;
    }
    const { Sign } = this;
    this.Win_Money.text = `+${inTenths(money)}`;
    this.Bonus.text = bonus > 0 ? `+${bonus}` : '';
    tweens.stopTarget(Sign);
    Object.assign(Sign, { active: true, scale: 0, opacity: 255 });
    tween(Sign)
      .to(GROWING, { scale: 1 }, ease.backOut)
      .delay(SEEN)
      .to(FADING, { opacity: 0 })
      .set({ active: false })
      .start();
  }
}
