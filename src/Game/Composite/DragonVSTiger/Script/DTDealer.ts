import {
  type ArmatureDisplay,
  app,
  type Label,
  type Node,
  type Point,
  type Prefab,
  type Seconds,
  tween,
  tweens,
} from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { CompositeCard } from '../../Common/Component/CompositeCard';
import { TablePart } from '../../Common/Component/TablePart';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { DTModel } from './DTModel';
import { Winner } from './DTStruct';

const CARD_SCALE = 0.53;
const MOVE: Seconds = 0.5;
const SWEEP: Seconds = 0.3;
const FLIP: Seconds = 0.6;
const BETWEEN_FLIPS: Seconds = 0.3;
const BEFORE_WIN: Seconds = 0.4;
const WIN: Seconds = 2.5;
const FADE: Seconds = 0.1;
/** Cards in a layer of the shoe or the pile. */
const LAYER = 13;

interface Laid extends Point {
  readonly scale: number;
  readonly angle: number;
}

/** Deals a card to the dragon and one to the tiger, turns them over and takes them to the pile. */
export class DTDealer extends TablePart {
  DragonSlot!: Node;
  TigerSlot!: Node;
  IconVS!: Node;
  /** By the side. */
  DragonWin!: Node;
  TigerWin!: Node;
  /** Glows while both cards wait. */
  CardFire!: Node;
  /** The shoe and the pile, layer by layer. */
  Dealer!: Node;
  Discard!: Node;
  /** How cards lie there. */
  DealerPos!: Node;
  DiscardPos!: Node;
  /** Laid aside before each round. */
  Template_Card!: Prefab;
  Prefab_Card!: Prefab;
  DealerCount!: Label;
  DiscardCount!: Label;
  CardParent!: Node;
  /** The pile as it is shuffled. */
  DragonBonus!: ArmatureDisplay;

  /** The dragon's and the tiger's. */
  private cards: readonly CompositeCard[] = [];

  protected readonly events = {
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [GameEvent.S2C_AB_DEAL]: this.onDealerCard,
    [CompositeGameEvent.UI_EFFECT_START_BET]: () => this.fadeVS(0),
    [CompositeGameEvent.UI_EFFECT_STOP_BET]: () => this.fadeVS(255),
    [GameEvent.S2C_AB_SHOW]: this.onShowCard,
    [GameEvent.S2C_RESET]: this.onReset,
  };

  override onLoad(): void {
    app.add('shown', this.clear, this);
    this.clear();
  }

  // ---- before the bets

  private onDealerCard(): void {
    const { Template_Card, CardParent, DealerPos, DiscardPos } = this;
    this.createCard();
    DTModel.Instance.discardCount++;
    this.takeFromShoe();
    this.playSound(SoundPath.common_draw);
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
    const card = this.cards[side];
    if (!card?.isValid) return;
    this.takeFromShoe();
    Object.assign(card.node, { ...laidAt(this.DealerPos), active: true });
    tween(card.node)
      .to(MOVE, this.restOf(side))
      .call(() => {
        this.playSound(SoundPath.common_draw);
        if (side === 0) return;
        this.CardFire.active = true;
        this.scheduleOnce(() => tell(CompositeUIEvent.UI_PLAY_START_BET), MOVE);
      })
      .start();
  }
  private takeFromShoe(): void {
    DTModel.Instance.dealerCount--;
    this.refreshDealer();
  }

  /** Both lie hidden until they are dealt. */
  createCard(): void {
    this.clear();
    this.cards = [0, 1].map((side) => {
      const node = Object.assign(this.Prefab_Card.instantiate(), { ...this.restOf(side), active: false });
      const card = this.CardParent.add(node).get(CompositeCard);
      if (!card) throw new Error('no card on its prefab');
      card.init(0, false);
      return card;
    });
  }

  // ---- the result

  private onShowCard(): void {
    if (this.cards.length === 0) this.createCard();
    this.CardFire.active = false;
    const [dragon = 0, tiger = 0] = DTModel.Instance.show_card;
    this.open(0, dragon, () =>
      this.scheduleOnce(() => this.open(1, tiger, () => this.playWinEffect()), BETWEEN_FLIPS),
    );
  }
  private open(side: number, code: CardCode, then: () => void): void {
    const card = this.lay(side, code, false);
    this.playSound(SoundPath.common_discard);
    card?.flipCard(FLIP, undefined, false, then);
  }

  private playWinEffect(): void {
    const marks: Readonly<Record<number, Node>> = {
      [Winner.Dragon]: this.DragonWin,
      [Winner.Tiger]: this.TigerWin,
    };
    const mark = marks[DTModel.Instance.win_options[0] ?? Winner.Tie];
    tween(this.node)
      .delay(BEFORE_WIN)
      .call(() => {
        if (mark) mark.active = true;
        tell(OddsEvent.ODDS_SHOW_WIN);
      })
      .delay(WIN)
      .call(() => {
        this.hideMarks();
        tell(OddsEvent.ODDS_RECYCLING);
      })
      .start();
  }

  // ---- the end of a round, and coming back into one

  private onReset(): void {
    for (const [side, { node }] of this.cards.entries()) {
      tweens.stopTarget(node);
      tween(node)
        .to(SWEEP, laidAt(this.DiscardPos))
        .call(() => {
          node.destroy();
          this.refreshDiscard();
          this.playSound(SoundPath.common_draw);
          if (side === 0 && DTModel.Instance.discardCount === 0) this.shuffle();
        })
        .start();
    }
    this.cards = [];
  }
  private shuffle(): void {
    const { DragonBonus, DiscardPos, DealerPos } = this;
    Object.assign(DragonBonus.node, { ...placeOf(DiscardPos), active: true });
    this.playSound(SoundPath.common_shuffle_cards);
    DragonBonus.play('card', 1, () =>
      tween(DragonBonus.node)
        .to(SWEEP, placeOf(DealerPos))
        .call(() => {
          this.refreshDealer();
          DragonBonus.node.active = false;
        })
        .start(),
    );
  }

  private onReconnect(): void {
    const { roomData, show_card } = DTModel.Instance;
    const { state } = roomData;
    this.clear();
    this.refreshDealer();
    this.refreshDiscard();
    tweens.stopTarget(this.IconVS);
    this.IconVS.opacity = state === Phase.BETTING ? 0 : 255;
    if (state !== Phase.DEALT && state !== Phase.BETTING && state !== Phase.RESULT) return;
    const shown = state === Phase.RESULT ? show_card : [];
    this.createCard();
    for (const side of [0, 1]) this.lay(side, shown[side] ?? 0, shown[side] !== undefined);
    this.CardFire.active = state !== Phase.RESULT;
    if (state === Phase.RESULT) tell(OddsEvent.ODDS_RECYCLING);
  }

  private clear(): void {
    this.unscheduleAll();
    tweens.stopTarget(this.node);
    this.CardParent.destroyChildren();
    this.cards = [];
    this.CardFire.active = false;
    this.hideMarks();
    tweens.stopTarget(this.DragonBonus.node);
    this.DragonBonus.stop();
    this.DragonBonus.node.active = false;
  }
  private hideMarks(): void {
    this.DragonWin.active = this.TigerWin.active = false;
  }

  // ---- cards, shoe and pile

  private lay(side: number, code: CardCode, open: boolean): CompositeCard | undefined {
    const card = this.cards[side];
    if (!card) return undefined;
    Object.assign(card.node, { ...this.restOf(side), active: true });
    card.init(code, open);
    return card;
  }
  private restOf(side: number): Laid {
    const { x, y } = side === 0 ? this.DragonSlot : this.TigerSlot;
    return { x, y, scale: CARD_SCALE, angle: 0 };
  }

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

  private fadeVS(opacity: number): void {
    tween(this.IconVS).to(FADE, { opacity }).start();
  }
}

const placeOf = ({ x, y, angle }: Node) => ({ x, y, angle });
const laidAt = (place: Node): Laid => ({ ...placeOf(place), scale: place.scale });
