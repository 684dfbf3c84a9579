import type { Label, Node, SkeletonPlayer } from '#engine';
import { say } from '#src/Game/client/global/say';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { countDown } from '../../../component/countDown';
import { WalletEvent } from '../../../global/enum/game/Event';
import { MoneyType } from '../../../global/enum/game/Game';
import { S2C } from '../../../global/enum/net/S2C';
import { PopHelper } from '../../../global/PopHelper';
import { toRecord } from '../../../model/common/record';
import { LanguageModel } from '../../../model/LanguageModel';
import { BUSY_PAUSE } from '../../../model/wallet/service';
import { ActiveManager } from '../../active/ActiveManager';
import { rupees } from '../../Wallet/texts';
import type { GiftDay } from './GiftDay';
import type { GiftData, Instalment } from './NewPlayerGiftModel';
import * as NewPlayerGiftModel from './NewPlayerGiftModel';

const { claimable, GIFT_STATUS, giftTimeLeft, isOver, state, sumOf } = NewPlayerGiftModel;

/** The new player's gift: to be bought at first, then claimed day by day. */
export class NewPlayerGiftLayer extends Listener {
  /** The open box. */
  Gift!: SkeletonPlayer;
  Total!: Label;
  Time!: Label;
  /** The time with its heading. */
  TimeNode!: Node;
  Days!: readonly GiftDay[];

  // Only one of the next four buttons is shown.
  BuyButton!: Node;
  ClaimButton!: Node;
  TomorrowButton!: Node;
  DoneButton!: Node;
  Price!: Label;
  /** What the gift is worth, crossed out by the bar. */
  Value!: Label;
  ValueBar!: Node;

  protected override readonly events = {
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: this.askAgain,
    [WalletEvent.RECHARGE_BROWSER_END]: this.askAgain,
  };
  protected override readonly messages = {
    [S2C.USER.NOVICE_GIFT]: this.refreshView,
  };

  override onLoad(): void {
    state.NewPlayerGiftTs = this;
    this.Gift.play('open');
    this.Gift.queue('float', true);
  }
  /** The known state is shown at once, but it may be yesterday's: the service is asked in any case. */
  override start(): void {
    this.initView();
    this.askAgain();
  }
  override onDestroy(): void {
    // whoever needs the gift next asks for it anew
    state.GiftData = null;
    state.NewPlayerGiftTs = null;
  }

  initView(): void {
    const { GiftData: gift } = state;
    if (!gift) return;
    // the lobby and the shop show the gift too
    tell(WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS, 1);
    if (!this.isValid) return;
    this.showDays(gift);
    this.showButton(gift);
    this.showCountDown();
  }

  /** Counts down until the gift can no longer be bought. If it is over, the page closes. */
  showCountDown(): void {
    const { GiftData: gift } = state;
    if (!gift) return;
    const left = giftTimeLeft();
    if (gift.status === 'close' || (gift.can_buy && left <= 0)) {
      this.onCloseClick();
      return;
    }
    // it ends a second after it has shown 0
    countDown(this, Math.max(0, left) + 1, (seconds) => {
      this.Time.text = getTimeByTimeStamp(Math.max(0, seconds - 1));
      if (seconds === 0 && !gift.can_receive) this.onCloseClick();
    });
  }

  // ---- buttons

  onBuyNewPlayerGiftClick(): void {
    NewPlayerGiftModel.buyNewPlayerGift(() => this.initView());
  }
  onReceivePlayerGiftClick(): void {
    this.claim(claimable(state.GiftData));
  }
  onReceiveSingleNewPlayerGiftClick(_: unknown, number: string): void {
    const { GiftData: gift } = state;
    const day = gift?.gift_info.details[Number(number) - 1];
    if (day?.receive_status === GIFT_STATUS.CAN_RECEIVE) this.claim([day]);
    else if (gift?.can_receive && day?.receive_status === GIFT_STATUS.WAITING) say('GIFT_WAIT');
  }

  onCloseClick(): void {
    const { GiftData: gift } = state;
    if (gift) tell(WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS, isOver(gift) ? 0 : 1);
    ActiveManager.Instance.openLoginActiveAlert();
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  // ---- the gift

  /** The service tells what has become of the deposit. */
  private refreshView({ detail }: BusEvent): void {
    if (toRecord(detail).result === 'success') this.askAgain();
  }
  private askAgain(): void {
    NewPlayerGiftModel.selectNewPlayerGift(
      // this page may have been closed, and opened again
      () => (state.NewPlayerGiftTs ?? this).initView(),
      () => this.scheduleOnce(this.askLater, BUSY_PAUSE),
    );
  }
  private readonly askLater = (): void => this.askAgain();

  private claim(days: readonly Instalment[]): void {
    NewPlayerGiftModel.receiveNewPlayerGift(
      days.map(({ id }) => id),
      () => {
        for (const day of days) day.receive_status = GIFT_STATUS.RECEIVED;
        this.initView();
        // if the gift is over by now, its new state isn't shown: that would close the page
        if (state.GiftData && isOver(state.GiftData)) NewPlayerGiftModel.selectNewPlayerGift();
        else this.askAgain();
        PopHelper.Instance.showReward({
          [MoneyType.CASH]: sumOf(days, 'cash'),
          [MoneyType.BONUS]: sumOf(days, 'bonus'),
        });
      },
      // the claim may have succeeded, and only its answer got lost
      () => this.askAgain(),
    );
  }

  private showDays(gift: GiftData): void {
    const { details } = gift.gift_info;
    for (const day of details) this.Days[day.type - 1]?.show(day);
    const [first] = claimable(gift);
    if (first) this.Days[first.type - 1]?.point(true);
    const total = addMoney(sumOf(details, 'cash'), sumOf(details, 'bonus'));
    this.Total.text = rupees(total);
    this.Value.text = rupees(` ${total}`);
    this.ValueBar.width = 1.1 * this.Value.node.width;
    this.Price.text = LanguageModel.getString('GIFT_BUY', { price: gift.gift_info.price });
  }

  private showButton(gift: GiftData): void {
    const canClaim = claimable(gift).length > 0;
    const { can_buy } = gift;
    const isDone = isOver(gift);
    this.BuyButton.active = this.TimeNode.active = can_buy;
    this.ClaimButton.active = !can_buy && canClaim;
    this.TomorrowButton.active = !can_buy && !canClaim && !isDone;
    this.DoneButton.active = !can_buy && !canClaim && isDone;
  }
}
