import { type Node, type Prefab, type ScrollView, type Seconds, tween } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { toInteger, toRecord } from '#src/Game/client/model/common/record';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { BUSY_PAUSE } from '#src/Game/client/model/wallet/service';
import { noteBill } from '#src/Game/client/model/wallet/withdrawals';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type Order, readOrders } from './orders';
import { WaterBillItem } from './WaterBillItem';

/** The time from one row to the next, as they appear. */
const STEP: Seconds = 0.1;
/** How far a tap on the arrow scrolls. */
const PAGE = 550;
/** The `type` of a message that tells what has become of a withdrawal. */
const WITHDRAWAL = 2;

/** The player's deposits and withdrawals. */
export class WaterBill extends Listener {
  List!: ScrollView;
  Row!: Prefab;
  /** Shown until the orders have come. */
  Waiting!: Node;
  /** Shown without orders. */
  Empty!: Node;
  /** Says that there is more below. */
  Next!: Node;

  private coming: Order[] = [];

  /** The bill stays open below the payment page, and its newest order may have changed when that closes. */
  protected override readonly events = {
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: this.ask,
    [WalletEvent.RECHARGE_BROWSER_END]: this.ask,
  };
  /** Some banks take their time: the money may come long after the payment page has closed. */
  protected override readonly messages = {
    [S2C.RECHARGE.RECHARGE_READY]: this.ask,
    [S2C.SECRETARY]: this.onConfirmed,
  };

  override onLoad(): void {
    this.List.node.on('scrolling', this.showNext, this);
    this.List.content.on('size-changed', this.showNext, this);
  }

  override start(): void {
    this.ask();
  }

  private onConfirmed({ detail }: BusEvent): void {
    if (toInteger(toRecord(detail).type) === WITHDRAWAL) this.ask();
  }

  private readonly askAgain = (): void => this.ask();
  private ask(): void {
    WalletProxy.Instance.getRechargeAndWithDrawOrderList(
      undefined,
      (orders) => this.isValid && this.show(orders ? readOrders(orders) : []),
      () => this.scheduleOnce(this.askAgain, BUSY_PAUSE),
    );
  }

  private show(orders: Order[]): void {
    noteBill();
    this.coming = orders;
    this.unschedule(this.askAgain);
    this.unschedule(this.addRow);
    this.List.content.destroyChildren();
    this.Waiting.active = false;
    this.Empty.active = orders.length === 0;
    this.schedule(this.addRow, STEP, orders.length, 0);
  }

  onNextPageClick(): void {
    this.List.scrollTo({ y: this.List.offset.y + PAGE }, 0.5);
  }
  onCloseClick(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private readonly addRow = (): void => {
    const order = this.coming.shift();
    if (!order) return;
    const row = this.Row.instantiate();
    row.get(WaterBillItem)?.show(order, this.askAgain);
    row.opacity = 0;
    this.List.content.add(row);
    tween(row).to(STEP, { opacity: 255 }).start();
  };

  private showNext(): void {
    this.Next.active = this.List.offset.y < this.List.maxOffset.y - 2;
  }
}
