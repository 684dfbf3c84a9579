import {
  type ArmatureDisplay,
  ease,
  type Label,
  type Node,
  type Point,
  type Seconds,
  type Tween,
  tween,
  tweens,
} from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { type CompositeCard, layCard } from '../../Common/Component/CompositeCard';
import { WIN } from '../../Common/Component/Dealer';
import { SidesDealer } from '../../Common/Component/SidesDealer';
import { ChipTime } from '../../Common/Manager/ChipManagerGold';
import { CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { ABModel } from './ABModel';
import { Side } from './ABStruct';
import { distanceOf, layersAfter } from './cardRows';

export const CARD_SCALE = 0.53;
const FLIP: Seconds = 0.3;
const MOVE: Seconds = 0.3;
const APART: Seconds = 0.25;
const BEFORE_WIN: Seconds = 0.4;
/** The time from the last card to the end of the round. */
const AFTER_CARDS: Seconds = 3 + ChipTime;
const ON_TOP = 999;

/** Lays the open card, deals to Andar and Bahar until it is matched, and takes all cards back. */
export class ABDealer extends SidesDealer {
  /** The disc that holds the number of cards dealt so far. */
  CountBack!: Node;
  Count!: Label;
  /** The animation of the pile being shuffled. */
  DragonBonus!: ArmatureDisplay;

  private winCard: CompositeCard | null = null;
  private cards: readonly CompositeCard[] = [];
  /** By side, the newest card first. */
  private rows: [CompositeCard[], CompositeCard[]] = [[], []];

  // ---- the open card

  protected dealOpenCard(code: CardCode): CompositeCard {
    // cards of the last round may still be on their way back
    this.clear();
    const card = this.lay(code, false, this.dealerPos, ON_TOP);
    AudioHelper.Instance.playEffect(SoundPath.common_discard);
    const flip = () => card.flipCard(FLIP, undefined, false, () => tell(CompositeUIEvent.UI_PLAY_START_BET));
    card.moveCard(MOVE, this.OpenSlot, CARD_SCALE, CARD_SCALE, flip, false);
    return card;
  }

  // ---- the cards of the round

  protected onDealer(): void {
    this.deal(0, WIN);
  }

  /** Cards before `start` lie there already. `winners`: how long the winners stay marked. */
  private deal(start: number, winners: Seconds): void {
    const codes = ABModel.Instance.show_card;
    this.cards = codes.map((code, index) => {
      const card = this.lay(
        code,
        false,
        this.dealerPos,
        this.sideOf(index) === Side.Andar ? index : ON_TOP - index,
      );
      card.node.active = false;
      return card;
    });
    this.CountBack.active = true;
    this.Count.text = start && start + 1;
    const steps = tween(this.node);
    const last = codes.length - 1;
    for (const [index, card] of this.cards.entries()) {
      if (index < start) {
        this.layInRow(card, this.sideOf(index));
        continue;
      }
      steps.call(() => this.dealCard(card, index, index === last)).delay(index === last ? BEFORE_WIN : APART);
    }
    this.run(steps.call(() => this.showWin(winners)));
  }

  private dealCard(card: CompositeCard, index: number, isLast: boolean): void {
    const side = this.sideOf(index);
    const { x, y } = side === Side.Andar ? this.AndarSlot : this.BaharSlot;
    this.Count.text = index + 1;
    this.showLayers(index + 1);
    AudioHelper.Instance.playEffect(SoundPath.common_discard);
    Object.assign(card.node, { active: true, ...this.dealerPos });
    const way = tween(card.node)
      .to(0.05, { x, y }, ease.circOut)
      .call(() => {
        card.open = true;
      });
    if (isLast) this.winCard = card;
    else
      way
        .delay(0.2)
        .call(() => card.showTranslucentMask(true))
        .to(0.1, { x: side === Side.Andar ? -259 : 251 })
        .call(() => this.layInRow(card, side));
    way.start();
  }

  private layInRow(card: CompositeCard, side: number): void {
    const row = this.rows[side === Side.Andar ? 0 : 1];
    const { x, y } = side === Side.Andar ? this.AndarSlot : this.BaharSlot;
    card.node.active = card.open = true;
    card.showTranslucentMask(true);
    card.node.y = y;
    row.unshift(card);
    for (const [i, { node }] of row.entries()) node.x = Math.sign(x) * distanceOf(i);
  }

  protected override markWinners(): void {
    this.openCard?.showLightBorder(true);
    this.winCard?.showLightBorder(true);
  }

  /** The sides get cards in turn. */
  private sideOf(index: number): number {
    const first = ABModel.Instance.show_card_index === 0 ? Side.Andar : Side.Bahar;
    return index % 2 === 0 ? first : 1 - first;
  }

  // ---- the end of a round, and coming back into one

  protected onReset(): void {
    const { openCard, winCard, OpenSlot } = this;
    this.CountBack.active = false;
    if (winCard) AudioHelper.Instance.playEffect(SoundPath.common_draw);
    for (const { node } of this.cards) {
      tweens.stopTarget(node);
      tween(node)
        .to(0.2, { x: OpenSlot.x, y: OpenSlot.y })
        .call(() => node.destroy())
        .start();
    }
    this.forgetCards();
    const steps = tween(this.node).delay(0.5);
    if (openCard) steps.call(() => this.takeBack(openCard));
    this.run(steps);
  }

  private takeBack(card: CompositeCard): void {
    card.showLightBorder(false);
    card.flipCard(FLIP, { turn: 0 }, true, () => {
      AudioHelper.Instance.playEffect(SoundPath.common_draw);
      card.moveCard(MOVE, this.dealerPos, CARD_SCALE, CARD_SCALE, () => this.shuffle(), false);
    });
  }

  private shuffle(): void {
    this.clear();
    const { Dealer, DragonBonus } = this;
    Dealer.active = false;
    DragonBonus.node.active = true;
    AudioHelper.Instance.playEffect(SoundPath.common_shuffle_cards);
    DragonBonus.play('card', 1, () => {
      Dealer.active = true;
      DragonBonus.node.active = false;
    });
  }

  protected onEnterRoom(): void {
    const { deal_card, show_card, roomData } = ABModel.Instance;
    this.clear();
    const [open] = deal_card;
    if (open !== undefined) this.openCard = this.lay(open, true, this.OpenSlot, ON_TOP);
    if (roomData.state === Phase.RESULT && show_card.length) this.dealOn();
    else if (roomData.state !== Phase.BETTING) tell(OddsEvent.ODDS_RECYCLING);
  }
  /** Joins the deal where it is, at the latest with its last card. If time is short, winners show briefly. */
  private dealOn(): void {
    const { timeLeft, show_card } = ABModel.Instance;
    const left = timeLeft - AFTER_CARDS;
    const start = left <= 0 ? show_card.length - 1 : Math.floor(show_card.length - left / APART);
    this.deal(Math.max(0, start), Math.max(0, WIN + Math.min(0, left)));
  }

  protected clear(): void {
    tweens.stopTarget(this.node);
    this.CardParent.destroyChildren();
    this.openCard = null;
    this.forgetCards();
    this.CountBack.active = false;
    this.Count.text = 0;
    this.showLayers(0);
    this.Dealer.active = true;
    this.DragonBonus.stop();
    this.DragonBonus.node.active = false;
  }

  private forgetCards(): void {
    this.winCard = null;
    this.cards = [];
    this.rows = [[], []];
  }

  // ---- cards and the pile

  private lay(code: CardCode, open: boolean, { x, y }: Point, zIndex: number): CompositeCard {
    return layCard(this.CardParent, this.Prefab_Card, code, open, { x, y, scale: CARD_SCALE }, zIndex);
  }

  private get dealerPos(): Point {
    const { x, y, height, children } = this.Dealer;
    return { x, y: y + height / 2 + 0.5 * children.filter((layer) => layer.active).length };
  }
  private showLayers(dealt: number): void {
    const seen = layersAfter(dealt);
    for (const [index, layer] of this.Dealer.children.entries()) layer.active = index < seen;
  }

  /** Starts a sequence and stops the one before. */
  private run(steps: Tween): void {
    tweens.stopTarget(this.node);
    steps.start();
  }
}
