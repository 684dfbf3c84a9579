import {
  type ArmatureDisplay,
  FOREVER,
  type Label,
  type Node,
  Prefab,
  type RichText,
  SkeletonPlayer,
  type Sprite,
  tween,
} from '#engine';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import * as Platform from '#src/Game/platform/Platform';
import type { RedDot } from '../../../component/RedDot';
import { UIPath } from '../../../global/enum/game/Const';
import { RedDotKey } from '../../../global/enum/game/Game';
import type { Common } from '../../../model/CommonModel';
import { LanguageModel } from '../../../model/LanguageModel';
import { CardReward, CardState, MonthCardClaim, MonthCardProxy } from '../../../model/MonthCardProxy';
import type { Offer } from '../../../model/wallet/payment';
import { OfferView } from '../../active/OfferView';
import { rupees } from '../../Wallet/texts';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { getMonthCardGiftInfo } from '../AddCash/NewShopModel';
import type { CardPanel } from './CardPanel';

const { OWNED, FOR_SALE } = CardState;
const { WAITS, COLLECTED } = CardReward;
const NEW = 1;
/** The id of the first card, which never comes as a gift. The other cards have lower ids. */
const FIRST_CARD = 9;
const LIGHTS = 3;

/** A month card: one to buy, or the player's own, which pays a reward every day. */
export class MonthCardItem extends OfferView {
  Back!: Sprite;
  Title!: Sprite;
  NewIcon!: Node;
  /** Take the row's colour. */
  Tinted!: readonly Node[];
  Badge!: RedDot;
  RenewButton!: Node;

  SaleNode!: Node;
  Cash!: Label;
  Bonus!: Label;
  Daily!: Label;
  /** For how many days the card pays `Daily`. */
  Term!: Label;
  Price!: Label;
  BuyButton!: SkeletonPlayer;

  OwnNode!: Node;
  OwnDaily!: Label;
  Days!: RichText;
  CollectButton!: Node;
  Collected!: Node;
  Icon!: ArmatureDisplay;

  /** Where lights sparkle. */
  Decorations!: readonly Node[];
  /** The row's look, by its position in the list. */
  Backs: readonly string[] = [];
  Titles: readonly string[] = [];
  Colors: readonly number[] = [];
  /** The cards' pictures, from `FIRST_CARD` down to the lowest id. */
  Pictures: readonly string[] = [];

  /** The page's panel, which sells the card that the player has picked. */
  panel: CardPanel | undefined;

  private card: Common.MonthCard | undefined;
  /** The latest request: the answers to earlier taps are ignored. */
  private asked: symbol | undefined;

  override onLoad(): void {
    super.onLoad();
    ResLoader.Instance.loadRes(UIPath.MonthCardLight, Prefab, (_, prefab) => {
      if (prefab && this.isValid)
        for (const [n, spot] of this.Decorations.entries()) this.decorate(spot, n, prefab);
    });
  }

  onItemInitCallFunc(card: Common.MonthCard, position: number): void {
    this.refresh(card, position);
  }
  refresh(card: Common.MonthCard, position: number): void {
    const { card_status, remaining_days = 0, renew_num = 0 } = card;
    this.card = card;
    this.Badge.setBindKeys([`${RedDotKey.MonthCard}${card.id}`]);
    this.Back.path = this.Backs[position] ?? this.Back.path;
    this.Title.path = this.Titles[position] ?? '';
    const tint = this.Colors[position];
    if (tint !== undefined) for (const node of this.Tinted) node.color = tint;
    this.NewIcon.active = card.tag === NEW;
    this.RenewButton.active = card_status === OWNED && remaining_days <= renew_num;
    this.showSale(card);
    this.showOwn(card);
  }

  onBuyClicked(): void {
    const { card } = this;
    if (!card) return;
    if (card.id === FIRST_CARD || card.card_status === OWNED) {
      this.onRenewClicked();
      return;
    }
    const ask = Symbol();
    this.asked = ask;
    getMonthCardGiftInfo(card.id ?? 0, (deposit) => {
      if (!this.isValid || this.asked !== ask) return;
      if (deposit === undefined) this.onRenewClicked();
      else this.showMonthCardGiftInfo(card, deposit);
    });
  }

  /** Buys the card at its price. */
  onRenewClicked(): void {
    const { id = 0, price } = this.card ?? {};
    this.buy(price, { monthly_card_id: id }, () => Platform.sendOpenRechargeViewEvent('MonthCard'));
  }

  onRewardClicked(): void {
    const { id, card_status, today_collection } = this.card ?? {};
    if (card_status !== OWNED || today_collection !== WAITS) return;
    MonthCardProxy.Instance.sendMonthCardReward(MonthCardClaim.CARD, id);
  }

  /** Makes the page's panel sell this row's card. */
  private showMonthCardGiftInfo(card: Common.MonthCard, deposit: number): void {
    const { id = 0 } = card;
    this.panel?.show({
      card,
      picture: this.Pictures[FIRST_CARD - id] ?? this.Title.path,
      buy: () => this.onRenewClicked(),
      gift: { amount: deposit, buy: () => this.buy(deposit, { give_monthly_card_id: id }) },
    });
  }

  private buy(amount: number | undefined, offer: Offer, ordered = () => {}): void {
    this.afterNotice(() => {
      WalletHelper.Instance.openRechargeView(undefined, amount, offer);
      ordered();
      this.panel?.close();
    });
  }

  private showSale({ card_status, deposit, bonus, day_deposit, day, price }: Common.MonthCard): void {
    this.SaleNode.active = card_status === FOR_SALE;
    this.Cash.text = deposit;
    this.Bonus.text = bonus;
    this.Daily.text = day_deposit;
    this.Term.text = LanguageModel.getString('MONTHCARD_DAILY_FOR', { day });
    this.Price.text = rupees(price ?? 0);
  }

  private showOwn({ card_status, day_deposit, remaining_days, today_collection }: Common.MonthCard): void {
    const color = ConfigHelper.Instance.getValue('fontcolor', 'MONTHCARD_SURPLUS_DAY', 'color');
    this.OwnNode.active = card_status === OWNED;
    this.OwnDaily.text = day_deposit;
    this.Days.text = LanguageModel.getString('MONTHCARD_SURPLUS_TIME', { color, day: remaining_days });
    this.CollectButton.active = today_collection === WAITS;
    this.Collected.active = today_collection === COLLECTED;
    this.Icon.play(today_collection === WAITS ? 'coupons_not_received' : 'coupons_received', FOREVER);
  }

  /** Makes one light after the other shine, then the button, in an endless loop. */
  private decorate(spot: Node, n: number, prefab: Prefab): void {
    const lights = Array.from({ length: LIGHTS }, (_, place) => {
      const light = spot.add(prefab.instantiate());
      light.x = (place * spot.width) / LIGHTS;
      if (n === 1 && place === LIGHTS - 1) light.scale = 0;
      return light.get(SkeletonPlayer);
    });
    const round = tween(spot);
    for (const light of lights) round.call(() => light?.play('shine')).delay(0.5);
    round
      .delay(1)
      .call(() => this.BuyButton.play('shine'))
      .delay(2.5);
    tween(spot).repeat(FOREVER, round).start();
  }
}
