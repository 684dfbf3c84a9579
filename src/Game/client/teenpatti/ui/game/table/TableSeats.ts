import { type Seconds, tweens } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { DEAL, HAS_DROPPED, LOST, MATCH, PLAYS, TURNS, WATCHES } from '#src/Game/client/global/rounds';
import { isNumber, toList, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { Card_tp } from '../../../component/Card_tp';
import { PlayerHead_tp } from '../../../component/PlayerHead_tp';
import { COMPARE, DEPOSIT } from '../../../model/states';
import type { UserData } from '../../../model/TeenPattiStruct';
import type { TeenPattiUI } from '../TeenPattiUI';
import { handAt, OWN, SEATS } from './layout';

/** The `y` of the bar that says what a player did: below the cards, or in their place. */
const [BELOW_CARDS, NO_CARDS] = [-130, -70];
/** A hand as it is held, and as it is shown at the end: larger, and clear of the player's name. */
const [HELD, SHOWN] = [
  { scale: 1, y: -114 },
  { scale: 1.5, y: -148 },
];
const LAST_CARD = 2;

/** Room states in which players hold cards. */
const IN_PLAY: readonly (number | undefined)[] = [TURNS, COMPARE, DEPOSIT];
/** The assumed length of a turn that began before the player came: the room says only when it ends. */
const TURN: Seconds = 20;
/** Room states in which a player's time runs out. */
const TIMED: readonly (number | undefined)[] = [TURNS, COMPARE];

/** Who sits at the Teen Patti table, and their cards. */
export class TableSeats {
  private readonly _userHeads: PlayerHead_tp[] = [];
  private readonly hands: Card_tp[][] = [];
  /** When the turn that the heads show ends; undefined: the next turn to be shown may have begun earlier. */
  private deadline: number | undefined;
  private length: Seconds = TURN;

  constructor(private readonly ui: TeenPattiUI) {}

  build(): void {
    for (const [seat, place] of SEATS.entries()) {
      const node = Object.assign(this.ui.Prefab_Head.instantiate(), place);
      const head = node.get(PlayerHead_tp);
      if (!head) throw new Error('the prefab of the heads has no PlayerHead_tp');
      this.ui.HeadLayer.add(node);
      head.isSelfHead = seat === OWN;
      if (seat === OWN) head.CardParent = this.ui.CardParents;
      head.initWithData(seat, this.ui.emoji);
      this._userHeads.push(head);
      this.hands.push([0, 1, 2].map((i) => this.makeCard(seat, i, head)));
      head.refresh();
    }
  }
  private makeCard(seat: number, i: number, head: PlayerHead_tp): Card_tp {
    const node = Object.assign(this.ui.Prefab_Card.instantiate(), handAt(seat)[i], { active: false });
    node.name = `HandCard${i}`;
    head.CardParent.add(node, seat + i);
    const card = node.get(Card_tp);
    if (!card) throw new Error('the prefab of the cards has no Card_tp');
    card.init(1, false);
    return card;
  }

  head(seat: number): PlayerHead_tp | undefined {
    return this._userHeads[seat];
  }
  getCardsByIndex(seat: number): readonly Card_tp[] {
    return this.hands[seat] ?? [];
  }
  getCardStateBySeatIndex(seat: number): boolean {
    return this.hands[seat]?.[0]?.open === true;
  }

  // ---- what the model says

  refreshHead(): void {
    const { logic } = this.ui;
    const { allUserData, optData } = logic.model;
    if (optData.dl !== this.deadline) this.beginTurn();
    this.deadline = optData.dl;
    for (const [seat, uid] of logic.getOrder().entries()) {
      const player = allUserData.getUserData(uid);
      if (player) this.refreshSeat(seat, player);
      else this.empty(seat);
    }
  }

  private refreshSeat(seat: number, player: UserData): void {
    const { logic } = this.ui;
    const { state } = logic.model.optData;
    const isPlaying = player.state === PLAYS;
    const isShown = seat === OWN ? this.showsOwnHand(player) : this.showsHand(seat, isPlaying);
    this.setCardBySeatIndex(seat, isShown || (isPlaying && this.ui.dealing.isPlay));
    if (seat === OWN) this.refreshOwn(player);

    const head = this.head(seat);
    head?.refresh(player);
    head?.setDSeat(player.uid === logic.getDSeatUid());
    const hasTurn = isPlaying && TIMED.includes(state) && player.uid === logic.getOptUid();
    if (hasTurn)
      head?.startCountDown(logic.model.getCountDown(), undefined, state === TURNS ? this.length : 0);
    else head?.stopCountDown();
  }
  private showsOwnHand({ state, hand }: UserData): boolean {
    const { optData } = this.ui.logic.model;
    return (
      (IN_PLAY.includes(optData.state) && state === PLAYS) || (optData.state === MATCH && hand.length > 0)
    );
  }
  /** Between two deals, hands that the last one has shown stay open. */
  private showsHand(seat: number, isPlaying: boolean): boolean {
    const { logic } = this.ui;
    const { state } = logic.model.optData;
    if (state !== MATCH) return isPlaying && IN_PLAY.includes(state);
    return isPlaying && logic.isShowResetCard && this.getCardStateBySeatIndex(seat);
  }
  private refreshOwn({ state, res, hand, hasLost }: UserData): void {
    this.setCardBlack(hand, hasLost);
    this.ui.Waitting.active = state === WATCHES;
    if (res === LOST || state === HAS_DROPPED) this.ui.BtnSwitchTable.active = true;
  }
  private empty(seat: number): void {
    this.setCardBySeatIndex(seat, false);
    this.head(seat)?.refresh();
    this.head(seat)?.stopCountDown();
  }
  private beginTurn(): void {
    const least = this.deadline === undefined ? TURN : 0;
    this.length = Math.max(this.ui.logic.model.getCountDown(), least);
    for (const head of this._userHeads) head.stopCountDown();
  }

  // ---- cards

  setCardBySeatIndex(seat: number, visible: boolean): void {
    for (const { node } of this.getCardsByIndex(seat)) node.active = visible;
    const head = this.head(seat);
    if (head) head.State.y = visible ? BELOW_CARDS : NO_CARDS;
  }

  /** The player's own cards: face down until they are known. */
  setCardBlack(hand: readonly CardCode[], isDark: boolean): void {
    for (const [i, card] of this.getCardsByIndex(OWN).entries()) {
      const code = hand[i];
      card.init(code ?? 1, code !== undefined);
      card.setBlackMask(isDark);
    }
  }

  resetAllCardPos(): void {
    for (const [seat, hand] of this.hands.entries()) {
      for (const [i, { node }] of hand.entries()) {
        tweens.stopTarget(node);
        Object.assign(node, handAt(seat)[i]);
      }
    }
  }

  /** Clears the seats, before a new deal or before the table is laid out again. */
  reset(): void {
    this.deadline = undefined;
    const isDealing = this.ui.logic.model.optData.state === DEAL;
    this.resetAllCardPos();
    for (const [seat, hand] of this.hands.entries()) {
      for (const card of hand) {
        card.init(1, false);
        card.setBlackMask(false);
        card.node.active = isDealing;
      }
      this.clearHead(seat);
    }
  }
  private clearHead(seat: number): void {
    const head = this.head(seat);
    if (!head) return;
    head.refresh();
    head.stopCountDown();
    if (seat !== OWN) Object.assign(head.CardParent, HELD);
    for (const part of [head.WinNode, head.SeenNode, head.CompareNode, head.State]) part.active = false;
    head.HeadFrame.active = true;
  }

  /** Turns up the hands that are shown at the end of a deal. */
  showHandCard(hands: ReadonlyMap<number, readonly CardCode[]>): void {
    for (const [uid, hand] of hands) {
      const seat = this.ui.logic.getSeatIndexByUid(uid);
      const head = this.head(seat);
      if (!head || hand.length === 0) continue;
      head.SeenNode.active = false;
      if (seat !== OWN) Object.assign(head.CardParent, SHOWN);
      for (const [i, card] of this.getCardsByIndex(seat).entries()) {
        card.init(hand[i] ?? 1, true);
        card.node.active = true;
      }
    }
  }

  /**
   * Marks the jokers in a joker room. `sent` has the seats as the service sent them: if a hand is missing,
   * its last card is the joker; an empty hand has none.
   */
  setJokerCard(sent: unknown): void {
    const { logic } = this.ui;
    if (!logic.model.roomData.hasJokers) return;
    for (const seat of Object.values(toRecord(sent)).map(toRecord)) {
      const joker = toNumber(seat.joker_card);
      const hand = seat.hand === undefined ? undefined : toList(seat.hand).filter(isNumber);
      const isJoker = (i: number) => joker > 0 && (hand ? hand[i] === joker : i === LAST_CARD);
      const cards = this.getCardsByIndex(logic.getSeatIndexByUid(toNumber(seat.uid)));
      for (const [i, card] of cards.entries()) card.setJoker(isJoker(i));
    }
  }
}
