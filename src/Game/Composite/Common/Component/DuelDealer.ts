import { app, type Node, type Point, type Prefab, type Seconds, tween, tweens } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { CompositeGameEvent, OddsEvent } from '../Utils/CompositeEvent';
import { Phase } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { type CompositeCard, layCard } from './CompositeCard';
import { Dealer, WIN } from './Dealer';

const CARD_SCALE = 0.53;
const SWEEP: Seconds = 0.3;
export const FLIP: Seconds = 0.6;
const BEFORE_WIN: Seconds = 0.4;
const FADE: Seconds = 0.1;

interface Laid extends Point {
  readonly scale: number;
  readonly angle: number;
}

/** Deals cards to two sides, turns them over, marks who has won and takes the cards to the pile. */
export abstract class DuelDealer extends Dealer {
  /** Stands between the two sides, and is hidden while betting is open. */
  IconVS!: Node;
  /** Nodes with the position, angle and scale of cards in the shoe and on the discard pile. */
  DealerPos!: Node;
  DiscardPos!: Node;
  CardParent!: Node;
  Prefab_Card!: Prefab;

  /** One card for each slot; none between rounds. */
  protected cards: readonly CompositeCard[] = [];

  protected override readonly events = {
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [GameEvent.S2C_AB_DEAL]: this.onDealerCard,
    [CompositeGameEvent.UI_EFFECT_START_BET]: () => this.fadeVS(0),
    [CompositeGameEvent.UI_EFFECT_STOP_BET]: () => this.fadeVS(255),
    [GameEvent.S2C_AB_SHOW]: this.onShowCard,
    [GameEvent.S2C_RESET]: this.onReset,
  };

  /** Where the cards lie. */
  protected abstract readonly slots: readonly Node[];
  /** The card that the service has shown in each slot; undefined: it stays face down. */
  protected abstract readonly shown: readonly (CardCode | undefined)[];
  /** The mark that shows when an option wins, by option. */
  protected abstract readonly marks: Readonly<Record<number, Node>>;

  protected abstract onDealerCard(): void;
  protected abstract onShowCard(): void;
  /** Called when the card of a slot has reached the discard pile. */
  protected abstract onDiscarded(slot: number): void;

  override onLoad(): void {
    app.add('shown', () => this.clear(), this);
    this.clear();
  }

  /** Creates the cards at their slots, invisible until they are dealt. */
  createCard(): void {
    this.clear();
    const { CardParent, Prefab_Card } = this;
    this.cards = this.slots.map((_, slot) =>
      layCard(CardParent, Prefab_Card, 0, false, { ...this.restOf(slot), active: false }),
    );
  }
  /** Moves a card from the shoe to its slot. */
  protected deal(slot: number, duration: Seconds, done: () => void): void {
    const node = this.cards[slot]?.node;
    if (!node?.isValid) return;
    Object.assign(node, { ...laidAt(this.DealerPos), active: true });
    tween(node).to(duration, this.restOf(slot)).call(done).start();
  }
  protected lay(slot: number, code: CardCode, open: boolean): CompositeCard | undefined {
    const card = this.cards[slot];
    if (!card) return undefined;
    tweens.stopTarget(card.node);
    Object.assign(card.node, { ...this.restOf(slot), active: true });
    card.init(code, open);
    return card;
  }

  protected playWinEffect(): void {
    this.showWin(WIN, BEFORE_WIN);
  }
  protected override markWinners(): void {
    for (const option of CompositeUtil.Game.Model.win_options) {
      const mark = this.marks[option];
      if (mark) mark.active = true;
    }
  }
  protected override hideMarks(): void {
    for (const mark of Object.values(this.marks)) mark.active = false;
  }

  protected onReset(): void {
    // otherwise the marks of a late result would show in the next round
    this.endRound();
    for (const [slot, { node }] of this.cards.entries()) {
      tweens.stopTarget(node);
      tween(node)
        .to(SWEEP, laidAt(this.DiscardPos))
        .call(() => {
          node.destroy();
          this.onDiscarded(slot);
        })
        .start();
    }
    this.cards = [];
  }

  protected onReconnect(): void {
    const { state } = CompositeUtil.Game.Model.roomData;
    this.clear();
    tweens.stopTarget(this.IconVS);
    this.IconVS.opacity = state === Phase.BETTING ? 0 : 255;
    if (state !== Phase.DEALT && state !== Phase.BETTING && state !== Phase.RESULT) return;
    const shown = state === Phase.RESULT ? this.shown : [];
    this.createCard();
    for (const slot of this.slots.keys()) this.lay(slot, shown[slot] ?? 0, shown[slot] !== undefined);
    if (state === Phase.RESULT) tell(OddsEvent.ODDS_RECYCLING);
  }

  protected clear(): void {
    this.endRound();
    this.CardParent.destroyChildren();
    this.cards = [];
  }
  private endRound(): void {
    this.unscheduleAll();
    tweens.stopTarget(this.node);
    this.hideMarks();
  }

  private restOf(slot: number): Laid {
    const place = this.slots[slot];
    const at = place ? this.CardParent.toLocal(place.toWorld()) : { x: 0, y: 0 };
    return { ...at, scale: CARD_SCALE, angle: 0 };
  }
  private fadeVS(opacity: number): void {
    tween(this.IconVS).to(FADE, { opacity }).start();
  }
}

export const placeOf = ({ x, y, angle }: Node) => ({ x, y, angle });
export const laidAt = (place: Node): Laid => ({ ...placeOf(place), scale: place.scale });
