import type { Node, Seconds } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DuelDealer, FLIP } from '../../Common/Component/DuelDealer';
import { CompositeUIEvent } from '../../Common/Utils/CompositeEvent';
import { TpWarModel } from './TpWarModel';
import { Area } from './TpWarStruct';

/** How long each card of a hand flies to its slot. */
const MOVES: readonly Seconds[] = [0.2, 0.3, 0.4];
const LAST = MOVES.length - 1;
const BEFORE_BETS: Seconds = 0.5;
/** How much later the last card of each hand is turned over. */
const SUSPENSE: Seconds = 1;

/** Deals three cards to the King and three to the Queen, and turns them over, the last ones after a while. */
export class TpWarDealer extends DuelDealer {
  /** The slots of the King's hand, and those of the Queen's. */
  BlueSlot!: readonly Node[];
  RedSlot!: readonly Node[];
  KingWin!: Node;
  QueenWin!: Node;

  protected get slots() {
    return [...this.BlueSlot, ...this.RedSlot];
  }
  protected get shown() {
    const { show_card } = TpWarModel.Instance;
    return [Area.King, Area.Queen].flatMap((hand) => MOVES.map((_, n) => show_card[hand]?.[n]));
  }
  protected get marks() {
    return { [Area.King]: this.KingWin, [Area.Queen]: this.QueenWin };
  }

  protected onDealerCard(): void {
    this.createCard();
    for (const _ of [Area.King, Area.Queen]) AudioHelper.Instance.playEffect(SoundPath.common_draw);
    for (const [n, duration] of MOVES.entries()) {
      this.deal(n, duration, () => {
        if (n < LAST) AudioHelper.Instance.playEffect(SoundPath.common_draw);
      });
      this.deal(MOVES.length + n, duration, () => {
        if (n === LAST) this.scheduleOnce(() => tell(CompositeUIEvent.UI_PLAY_START_BET), BEFORE_BETS);
      });
    }
  }

  protected onShowCard(): void {
    if (this.cards.length === 0) this.createCard();
    for (const slot of this.slots.keys()) this.lay(slot, this.shown[slot] ?? 0, false);
    for (const _ of [Area.King, Area.Queen]) AudioHelper.Instance.playEffect(SoundPath.common_discard);
    this.turn((n) => n < LAST);
    this.scheduleOnce(() => {
      AudioHelper.Instance.playEffect(SoundPath.common_discard);
      this.turn((n) => n === LAST);
    }, SUSPENSE);
    this.scheduleOnce(() => this.playWinEffect(), SUSPENSE + FLIP);
  }
  /** Turns over cards of both hands, by their place `n` there. Cards that weren't sent stay face down. */
  private turn(isMeant: (n: number) => boolean): void {
    for (const [slot, card] of this.cards.entries()) {
      if (isMeant(slot % MOVES.length) && this.shown[slot] !== undefined) card.flipCard(FLIP);
    }
  }

  protected onDiscarded(slot: number): void {
    if (slot === 0) AudioHelper.Instance.playEffect(SoundPath.common_draw);
  }
}
