import { type Label, type Seconds, tween, tweens } from '#engine';
import { TipsEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { inTenths } from '#src/Game/fromework/global/TNumber';
import { PLAYER_INDEX_OTHERS } from '../Utils/CompositeConst';
import { bonusOf, UserEvent, type WinRecord } from '../Utils/CompositeEvent';

const RISING: Seconds = 0.5;
const SEEN: Seconds = 1.5;
const WAY = 20;

/** When a seat has won, the amount rises beside it, with a VIP's bonus in smaller digits below. */
export class CompositeWinMoney extends Listener {
  Win_Money!: Label;
  Bonus!: Label;
  Index = 0;

  protected override readonly events = { [UserEvent.USER_WIN_MONEY]: this.onWin };

  override onLoad(): void {
    this.Win_Money.node.active = this.Bonus.node.active = false;
  }

  private onWin({ detail }: BusEvent<WinRecord>): void {
    if (detail?.index !== this.Index || detail.money === 0) return;
    const { money } = detail;
    const bonus = bonusOf(detail);
    rise(this.Win_Money, inTenths(money), bonus > 0 ? 10 : 0);
    if (bonus > 0) rise(this.Bonus, bonus, -15);
    if (this.Index === PLAYER_INDEX_OTHERS) tell(TipsEvent.TIPS_SYSTEM_WITHDRAW_ALERT);
  }
}

function rise(label: Label, amount: number, y: number): void {
  const { node } = label;
  label.text = `+${amount}`;
  tweens.stopTarget(node);
  Object.assign(node, { active: true, opacity: 0, y: y - WAY });
  tween(node).to(RISING, { y, opacity: 255 }).delay(SEEN).set({ active: false }).start();
}
