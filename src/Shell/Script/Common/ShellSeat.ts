import { Component, type Label, type Node, type Sprite } from '#engine';
import type { CardFace } from '#src/Game/client/component/CardFace';
import { TurnTimer } from '#src/Game/client/component/TurnTimer';
import type { CardCode } from '#src/Game/client/global/cards';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { SingleUserModel } from '../User/SingleUserModel';
import { NAMES } from './names';
import { type CardPlace, FANS, placeIn } from './seatPlaces';

export const PLAYER = 0;
const TIME = 10;

/** A seat at one of the shell's betting tables. Seat 0 is the player; a computer plays each other one. */
export abstract class ShellSeat<State extends number> extends Component {
  username!: Label;
  /** The player's balance, or what a computer player has bet or has left. */
  labNum!: Label;
  sprPacked!: Node;
  timeProgress!: Sprite;
  /** The light behind the winner's head. */
  WinLight!: Node;
  /** Where the seat is at the table, as an index of `FANS`. */
  type = 0;

  tick = -1;
  private current: State | -1 = -1;
  private timer: TurnTimer | undefined;
  private readonly _cards: CardFace[] = [];

  get state(): State | -1 {
    return this.current;
  }
  get hand(): CardCode[] {
    return this._cards.map(({ idx16 }) => idx16);
  }
  get isPlayer(): boolean {
    return this.tick === PLAYER;
  }

  /** Set by the table. Called when the seat has done something, which its `state` then says. */
  sendCallback: () => void = () => {};

  /** Enters a state, unless the seat is in it already. */
  updateLogic(state: State): void {
    if (state === this.current) return;
    this.current = state;
    this.enter(state);
  }
  protected abstract enter(state: State): void;

  /** `offset`: where this game's names begin in the list. */
  setName(offset: number): void {
    const name = this.isPlayer ? LanguageModel.getString('SHELL_YOU') : NAMES[offset + this.tick - 1];
    this.username.text = name ?? '';
  }

  getCardPos(slot: number): CardPlace {
    return placeIn(FANS[this.type], this.node, slot);
  }
  getCards(): readonly CardFace[] {
    return this._cards;
  }
  pushCard(card: CardFace): void {
    this._cards.push(card);
  }
  openCards(): void {
    for (const card of this._cards) card.open = true;
  }

  sendPacked(visible: boolean): void {
    this.sprPacked.active = visible;
  }

  /** The player pays from the coins, which may fall below zero. */
  protected pay(amount: number): void {
    SingleUserModel.Instance.spend(amount);
    this.labNum.text = SingleUserModel.Instance.money;
  }

  // ---- the turn

  /** A computer player decides after a while; the player has all the time. */
  protected takeTurn(decide: () => void): void {
    this.timer ??= new TurnTimer(this.timeProgress);
    this.timer.start(TIME);
    if (!this.isPlayer) this.scheduleOnce(decide, randomNumber(2, 8));
  }
  protected endTurn(): void {
    this.timer?.stop();
  }

  protected leaveHand(): void {
    this.endTurn();
    for (const card of this._cards.splice(0)) card.node.destroy();
    this.labNum.text = '';
    const { parent: plate } = this.labNum.node;
    if (plate) plate.active = false;
  }
}
