import {
  type ArmatureDisplay,
  type Label,
  type Node,
  type Prefab,
  type Seconds,
  tween,
  tweens,
} from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DuelDealer, FLIP, laidAt, placeOf } from '../../Common/Component/DuelDealer';
import { CompositeUIEvent } from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { DTModel } from './DTModel';
import { Winner } from './DTStruct';

const MOVE: Seconds = 0.5;
const SHUFFLED: Seconds = 0.3;
const BETWEEN_FLIPS: Seconds = 0.3;
/** Cards in a layer of the shoe or the pile. */
const LAYER = 13;

/** Deals a card to the dragon and one to the tiger, turns them over and takes them to the pile. */
export class DTDealer extends DuelDealer {
  DragonSlot!: Node;
  TigerSlot!: Node;
  /** The marks that show which side has won. */
  DragonWin!: Node;
  TigerWin!: Node;
  /** Burns while both cards lie face down. */
  CardFire!: Node;
  /** The shoe and the pile, layer by layer. */
  Dealer!: Node;
  Discard!: Node;
  /** The card that is laid aside before each round. */
  Template_Card!: Prefab;
  DealerCount!: Label;
  DiscardCount!: Label;
  /** The animation of the pile being shuffled. */
  DragonBonus!: ArmatureDisplay;

  protected get slots() {
    return [this.DragonSlot, this.TigerSlot];
  }
  protected get shown() {
    return DTModel.Instance.show_card;
  }
  protected get marks() {
    return { [Winner.Dragon]: this.DragonWin, [Winner.Tiger]: this.TigerWin };
  }

  // ---- before the bets

  protected onDealerCard(): void {
    const { Template_Card, CardParent, DealerPos, DiscardPos } = this;
    this.createCard();
    DTModel.Instance.discardCount++;
    this.takeFromShoe();
    AudioHelper.Instance.playEffect(SoundPath.common_draw);
    const burnt = CardParent.add(Object.assign(Template_Card.instantiate(), laidAt(DealerPos)));
    const { x, y, angle } = DiscardPos;
    tween(burnt)
      .to(MOVE, { x, y, angle })
      .call(() => {
        this.refreshDiscard();
        burnt.destroy();
        this.dealTo(0);
        this.scheduleOnce(() => this.dealTo(1), MOVE);
      })
      .start();
  }
  private dealTo(side: number): void {
    if (!this.cards[side]?.isValid) return;
    this.takeFromShoe();
    this.deal(side, MOVE, () => {
      AudioHelper.Instance.playEffect(SoundPath.common_draw);
      if (side === 0) return;
      this.CardFire.active = true;
      this.scheduleOnce(() => tell(CompositeUIEvent.UI_PLAY_START_BET), MOVE);
    });
  }
  private takeFromShoe(): void {
    DTModel.Instance.dealerCount--;
    this.refreshDealer();
  }

  // ---- the result

  protected onShowCard(): void {
    if (this.cards.length === 0) this.createCard();
    this.CardFire.active = false;
    const [dragon = 0, tiger = 0] = DTModel.Instance.show_card;
    this.open(0, dragon, () =>
      this.scheduleOnce(() => this.open(1, tiger, () => this.playWinEffect()), BETWEEN_FLIPS),
    );
  }
  private open(side: number, code: CardCode, then: () => void): void {
    const card = this.lay(side, code, false);
    AudioHelper.Instance.playEffect(SoundPath.common_discard);
    card?.flipCard(FLIP, undefined, false, then);
  }

  // ---- the end of a round, and coming back into one

  protected onDiscarded(side: number): void {
    this.refreshDiscard();
    AudioHelper.Instance.playEffect(SoundPath.common_draw);
    if (side === 0 && DTModel.Instance.discardCount === 0) this.shuffle();
  }
  private shuffle(): void {
    const { DragonBonus, DiscardPos, DealerPos } = this;
    Object.assign(DragonBonus.node, { ...placeOf(DiscardPos), active: true });
    AudioHelper.Instance.playEffect(SoundPath.common_shuffle_cards);
    DragonBonus.play('card', 1, () =>
      tween(DragonBonus.node)
        .to(SHUFFLED, placeOf(DealerPos))
        .call(() => {
          this.refreshDealer();
          DragonBonus.node.active = false;
        })
        .start(),
    );
  }

  protected override onReconnect(): void {
    const { roomData, show_card } = DTModel.Instance;
    super.onReconnect();
    this.refreshDealer();
    this.refreshDiscard();
    const isShown = roomData.state === Phase.RESULT && show_card.length > 0;
    this.CardFire.active = this.cards.length > 0 && !isShown;
  }
  protected override clear(): void {
    super.clear();
    const { CardFire, DragonBonus } = this;
    CardFire.active = false;
    tweens.stopTarget(DragonBonus.node);
    DragonBonus.stop();
    DragonBonus.node.active = false;
  }

  // ---- shoe and pile

  getCardCount(cards: number): number {
    return Math.ceil(cards / LAYER);
  }
  refreshDealer(): void {
    const { dealerCount } = DTModel.Instance;
    const { children } = this.Dealer;
    const hidden = children.length - this.getCardCount(dealerCount);
    for (const [index, layer] of children.entries()) layer.active = index >= hidden;
    this.DealerCount.text = dealerCount;
  }
  refreshDiscard(): void {
    const { discardCount } = DTModel.Instance;
    const seen = this.getCardCount(discardCount);
    for (const [index, layer] of this.Discard.children.entries()) layer.active = index < seen;
    this.DiscardCount.text = discardCount;
  }
}
