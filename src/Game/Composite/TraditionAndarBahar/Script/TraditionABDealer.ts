import { type ArmatureDisplay, type Node, type Seconds, tween, tweens } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { type CompositeCard, layCard } from '../../Common/Component/CompositeCard';
import { SidesDealer } from '../../Common/Component/SidesDealer';
import { CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { TraditionABModel } from './TraditionABModel';

const DEALT = 0.5;
const LAID = 0.65;
const MOVE: Seconds = 0.3;
const APART: Seconds = 0.5;
const BEFORE_WIN: Seconds = 0.4;
const WINNERS: Seconds = 2;
/** The time from the last card to the end of the round. */
const AFTER_CARDS: Seconds = 3;

/** The host lays the open card and deals to Andar and Bahar in turn, each side on one heap. */
export class TraditionABDealer extends SidesDealer {
  /** Deals with his arms, and nods to whoever has won. */
  Host!: ArmatureDisplay;

  private lastCard: CompositeCard | undefined;

  protected dealOpenCard(code: CardCode): CompositeCard {
    const card = this.lay(code);
    this.deal(card, this.OpenSlot, () => tell(CompositeUIEvent.UI_PLAY_START_BET));
    return card;
  }

  protected onDealer(): void {
    this.dealPhase(TraditionABModel.Instance.show_card.at(-1) ?? [], 0);
  }

  /** Deals the cards of a phase. Those before `start` lie there already. */
  private dealPhase(codes: readonly CardCode[], start: number): void {
    const { hasResult } = TraditionABModel.Instance;
    const cards = codes.map((code, place) => {
      const card = this.lay(code);
      card.node.active = place < start;
      if (place < start) Object.assign(card.node, placeOf(this.slotOf(place)));
      return card;
    });
    tweens.stopTarget(this.node);
    const steps = tween(this.node);
    for (const [place, card] of cards.entries()) {
      if (place < start) continue;
      steps.call(() => this.deal(card, this.slotOf(place)));
      if (place < cards.length - 1) steps.delay(APART);
    }
    this.lastCard = cards.at(-1);
    if (hasResult) steps.call(() => this.showWin(WINNERS, BEFORE_WIN));
    steps.start();
  }
  protected override markWinners(): void {
    for (const card of [this.openCard, this.lastCard]) card?.showLightBorder(true);
    this.Host.play('nod', 1);
  }

  protected onEnterRoom(): void {
    const model = TraditionABModel.Instance;
    const { deal_card, show_card, roomData } = model;
    const [first = [], second] = show_card;
    this.clear();
    const [open] = deal_card;
    if (open !== undefined) {
      this.openCard = this.lay(open);
      Object.assign(this.openCard.node, placeOf(this.OpenSlot));
    }
    if (roomData.state !== Phase.BETTING && roomData.state !== Phase.RESULT) return;
    const isShowing = roomData.state === Phase.RESULT;
    for (const [place, code] of first.entries())
      Object.assign(this.lay(code).node, placeOf(this.slotOf(place)));
    if (!isShowing) return;
    if (second) {
      const left = model.getCountDown() - AFTER_CARDS;
      const start = left <= 0 ? second.length - 1 : Math.floor(second.length - left / APART);
      this.dealPhase(second, Math.max(0, start));
    } else if (model.hasResult) {
      tell(OddsEvent.ODDS_RECYCLING);
    }
  }

  protected onReset(): void {
    this.clear();
  }
  protected clear(): void {
    tweens.stopTarget(this.node);
    this.CardParent.destroyChildren();
    this.openCard = null;
  }

  // ---- cards

  /** Each phase begins with the same side. */
  private slotOf(place: number): Node {
    const andar = TraditionABModel.Instance.show_card_index === 0 ? 0 : 1;
    return place % 2 === andar ? this.AndarSlot : this.BaharSlot;
  }

  private lay(code: CardCode): CompositeCard {
    const { x, y } = this.Dealer;
    return layCard(this.CardParent, this.Prefab_Card, code, true, { x, y, scale: DEALT });
  }
  private deal(card: CompositeCard, slot: Node, done?: () => void): void {
    if (!card.isValid) return;
    card.node.active = true;
    AudioHelper.Instance.playEffect(SoundPath.common_discard);
    this.Host.play(slot.x < 0 ? 'dealLeft' : 'dealRight', 1);
    card.moveCard(MOVE, slot, LAID, LAID, done);
  }
}

const placeOf = ({ x, y }: Node) => ({ x, y, scale: LAID });
