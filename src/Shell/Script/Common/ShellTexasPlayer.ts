import { type Label, type Node, tween, tweens } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { ShellSeat } from './ShellSeat';
import type { CardPlace } from './seatPlaces';

export const ShellTexasPlayerState = {
  null: 0,
  init: 1,
  check: 2,
  call: 3,
  raise: 4,
  fold: 5,
  /** Still in at the end, with open cards. */
  compare: 6,
  idle: 99,
  run: 98,
} as const;
export type ShellTexasPlayerState = (typeof ShellTexasPlayerState)[keyof typeof ShellTexasPlayerState];

const DEALER = 0;
/** The player's two cards; other seats lay theirs as in a hand of three. */
const OWN = [
  { x: -20, y: 50, angle: 10 },
  { x: 20, y: 52, angle: -5 },
];
const LOWER = 170;

/** A seat at the shell's table of hold'em. */
export class ShellTexasPlayer extends ShellSeat<ShellTexasPlayerState> {
  /** The dealer's mark. */
  spriteD!: Node;
  /** What the player has just done, on a plate. */
  labTip!: Label;

  /** How many turns of the seat have begun in this hand. */
  roundTick = 0;
  /** The place in the order of the turns: 0 is the dealer, 1 acts first. */
  playTick = -1;

  override getCardPos(slot: number): CardPlace {
    const place = super.getCardPos(slot);
    const own = this.isPlayer ? OWN[slot] : undefined;
    if (own) return { ...place, x: this.node.x + own.x, y: this.node.y + own.y - LOWER, angle: own.angle };
    return { ...place, y: place.y - LOWER };
  }

  sendD(): void {
    this.spriteD.active = true;
  }

  /** The stacks of computer players may fall below zero too. */
  sendScore(amount: number): void {
    if (this.isPlayer) this.pay(amount);
    else this.labNum.text = Number(this.labNum.text) - amount;
  }

  playTip(text: string): void {
    const { labTip } = this;
    const plate = labTip.node.parent;
    if (!plate) return;
    labTip.text = text;
    tweens.stopTarget(plate);
    Object.assign(plate, { active: true, scale: 0, opacity: 0 });
    tween(plate)
      .to(0.2, { scale: 1, opacity: 255 })
      .delay(1.5)
      .to(0.2, { scale: 0, opacity: 0 })
      .set({ active: false })
      .start();
  }

  protected enter(state: ShellTexasPlayerState): void {
    switch (state) {
      case ShellTexasPlayerState.init:
        if (this.isPlayer) this.sendScore(0);
        break;
      case ShellTexasPlayerState.run:
        this.roundTick++;
        this.takeTurn(this.decide);
        break;
      case ShellTexasPlayerState.compare:
        this.openCards();
        this.endTurn();
        break;
      case ShellTexasPlayerState.call:
      case ShellTexasPlayerState.check:
      case ShellTexasPlayerState.raise:
      case ShellTexasPlayerState.fold:
        this.act(state);
        break;
    }
  }

  private act(state: ShellTexasPlayerState): void {
    this.endTurn();
    this.playTip(LanguageModel.getString(TIPS[state] ?? ''));
    if (state === ShellTexasPlayerState.fold) {
      this.leaveHand();
      this.sendPacked(true);
    }
    if (state !== ShellTexasPlayerState.call) this.sendCallback();
  }

  /** The move of a computer player, which doesn't depend on the cards. */
  private readonly decide = (): void => {
    const luck = randomNumber(0, 100);
    const { check, raise, fold } = ShellTexasPlayerState;
    if (luck % 8 === 0) this.updateLogic(raise);
    else this.updateLogic(luck % 7 === 0 && this.playTick !== DEALER ? fold : check);
  };
}

const TIPS: Readonly<Partial<Record<ShellTexasPlayerState, string>>> = {
  [ShellTexasPlayerState.call]: 'SHELL_DID_CALL',
  [ShellTexasPlayerState.check]: 'SHELL_DID_CALL',
  [ShellTexasPlayerState.raise]: 'SHELL_DID_RAISE',
  [ShellTexasPlayerState.fold]: 'SHELL_DID_FOLD',
};
