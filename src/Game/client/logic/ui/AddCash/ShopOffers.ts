import type { Button } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { onceAnswered } from '#src/Game/client/global/overLobby';
import { say } from '#src/Game/client/global/say';
import type { Common } from '#src/Game/client/model/CommonModel';
import { CardState, MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import type { Offer as Deal } from '#src/Game/client/model/wallet/payment';
import { Listener } from '#src/Game/fromework/component/Listener';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { BrokeEvent } from '../../active/ActiveEvent';
import { ActiveManager } from '../../active/ActiveManager';
import { ActiveModel } from '../../active/ActiveModel';
import { ActiveProxy } from '../../active/ActiveProxy';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { openPanel } from '../Lobby/opening';
import type { CardPanel } from '../MonthCard/CardPanel';
import * as NewPlayerGiftModel from '../NewPlayerGift/NewPlayerGiftModel';
import { getMonthCardGiftInfo, shop } from './NewShopModel';
import { Offer, offerNow } from './offerNow';
import type { ShopCard } from './ShopCard';
import type { ShopOffer } from './ShopOffer';
import { NOTHING, type Sum } from './ShopSum';

/** Below the deposits: three month cards, and the one other offer that matters most. */
export class ShopOffers extends Listener {
  /** In reverse order: the first slot shows the last card of the service's list. */
  Cards!: readonly ShopCard[];
  Slot!: ShopOffer;
  Panel!: CardPanel;

  /** Starts a purchase. The shop replaces this, to show its notice first. */
  pay: (start: () => void) => void = (start) => start();

  private offer: Offer = Offer.CARDS;
  /** The card that was tapped last, while the service is asked which deposit brings it as a gift. */
  private asked: Common.MonthCard | undefined;
  private _isBuyMonthCard = false;
  private _isBuyBroken = false;

  protected override readonly events = {
    [WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS]: this.refreshOffer,
    [BrokeEvent.BROKE_GET_BROKE_DATA]: this.refreshOffer,
  };
  /** A payment may arrive long after its page has been closed. */
  protected override readonly messages = {
    [S2C.RECHARGE.RECHARGE_READY]: () => MonthCardProxy.Instance.sendGetMonthCardList(),
  };

  /** The purchase may have changed the cards and the offer. */
  refreshAfterPayment(): void {
    if (this.Panel.hasGift || this._isBuyMonthCard) this.Panel.close();
    if (this._isBuyMonthCard) MonthCardProxy.Instance.sendGetMonthCardList();
    else this.refreshMonthCard();
    if (this._isBuyBroken) ActiveProxy.Instance.sendGetBrokeActive();
    else this.refreshOffer();
    this._isBuyMonthCard = this._isBuyBroken = false;
  }

  // ---- month cards

  refreshMonthCard(): void {
    for (const [i, slot] of this.Cards.entries()) slot.show(this.cards[this.Cards.length - 1 - i]);
  }
  clear(): void {
    for (const slot of this.Cards) slot.clear();
  }
  private get cards(): readonly Common.MonthCard[] {
    return MonthCardProxy.Instance.monthCardAll.all_month_card;
  }

  onMonthCardClick(_: Button, place: string): void {
    const index = this.Cards.length - 1 - Number(place);
    const card = this.cards[index];
    const isDearest = index === this.Cards.length - 1;
    if (!card || isDearest || card.card_status === CardState.OWNED) {
      openPanel(UIPath.MonthCard);
      return;
    }
    this.asked = card;
    getMonthCardGiftInfo(card.id ?? 0, (deposit) => {
      if (this.isValid && this.asked === card) this.showMonthCardGiftInfo(card, index, deposit);
    });
  }

  private showMonthCardGiftInfo(card: Common.MonthCard, index: number, deposit: number | undefined): void {
    const { id = 0, price } = card;
    this.Panel.show({
      card,
      picture: `monthCards/coupon${index + 1}`,
      buy: () => this.buy(price, { monthly_card_id: id }),
      gift: deposit
        ? { amount: deposit, buy: () => this.buy(deposit, { give_monthly_card_id: id }) }
        : undefined,
    });
  }
  private buy(amount: number | undefined, deal: Deal): void {
    this.pay(() => {
      this._isBuyMonthCard = true;
      WalletHelper.Instance.openRechargeView(undefined, amount, deal);
    });
  }

  // ---- the offer that matters most

  refreshOffer(): void {
    const { brokeActiveData } = ActiveModel.Instance;
    const now = Math.floor(ConfigHelper.Instance.serviceTime / 1000);
    const { NewShopUseNewPlayerData: gift } = shop;
    const offer = offerNow(gift, brokeActiveData.isRunning, now);
    // the parts that are due on later days can't be collected yet
    const isForLater = offer === Offer.GIFT_WAITS && !NewPlayerGiftModel.claimable(gift).length;
    this.offer = isForLater ? Offer.GIFT_BOUGHT : offer;
    this.Slot.show(this.offer, this.sumOf(this.offer));
  }

  private sumOf(offer: Offer): Sum {
    const { bankruptcyInfo } = ActiveModel.Instance.brokeActiveData;
    if (offer === Offer.RESCUE && bankruptcyInfo) {
      const { pay_amount_qf, deposit_amount_qf, bouns_amount_qf } = bankruptcyInfo;
      return { amount: pay_amount_qf, deposit: deposit_amount_qf, bonus: bouns_amount_qf };
    }
    const gift = shop.NewShopUseNewPlayerData?.gift_info;
    if (offer === Offer.CARDS || !gift) return NOTHING;
    const { price, details } = gift;
    return {
      amount: price,
      deposit: NewPlayerGiftModel.sumOf(details, 'cash'),
      bonus: NewPlayerGiftModel.sumOf(details, 'bonus'),
    };
  }

  onActivityClick(): void {
    if (this.offer === Offer.CARDS) openPanel(UIPath.MonthCard);
    else if (this.offer === Offer.RESCUE) this.openRescue();
    else this.onNewPlayerGiftClick();
  }

  private openRescue(): void {
    this._isBuyBroken = true;
    ActiveManager.Instance.openBrokeAlertAndRefreshData(() => this.isValid && this.refreshOffer());
  }

  private onNewPlayerGiftClick(): void {
    const { GiftData } = NewPlayerGiftModel.state;
    if (GiftData && GiftData.status !== 'close') {
      showGift(true);
      return;
    }
    const goOn = onceAnswered((then: () => void) => then());
    NewPlayerGiftModel.selectNewPlayerGift(
      (isOpen) => goOn(() => showGift(isOpen)),
      () => goOn(() => say('ERROR_CODE_TIP_507')),
    );
  }
}

/** Opens the gift only once, even if several quick taps have asked for it. */
function showGift(isOpen: boolean): void {
  if (!isOpen) say('OFFER_OVER');
  else if (!UIHelper.Instance.isOpenMaskLayer(UIPath.NewPlayerGift)) openPanel(UIPath.NewPlayerGift);
}
