import type { Label } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { ShellSeat } from './ShellSeat';

export const TWPlayerState = {
  null: 0,
  init: 1,
  /** A computer player bets. */
  pour: 2,
  /** The player is out of the hand. */
  discard: 3,
  idle: 99,
  run: 98,
} as const;
export type TWPlayerState = (typeof TWPlayerState)[keyof typeof TWPlayerState];

/** A seat at the shell's table of Teen Patti. */
export class ShellTWPlayer extends ShellSeat<TWPlayerState> {
  /** "Blind" or "Seen", on a plate. */
  nodeState!: Label;

  private isSeen = false;

  /** How many times the stake a bet costs this player. */
  get factor(): number {
    return this.isSeen ? 2 : 1;
  }
  get isLive(): boolean {
    return this.state === TWPlayerState.idle || this.state === TWPlayerState.run;
  }

  sendSeed(): void {
    if (this.isSeen) return;
    this.isSeen = true;
    this.showState(true);
    if (this.isPlayer) this.openCards();
  }

  sendScore(amount: number): void {
    if (this.isPlayer) this.pay(amount);
    else this.labNum.text = `${this.word}(${amount})`;
    this.showState(true);
  }

  protected enter(state: TWPlayerState): void {
    switch (state) {
      case TWPlayerState.init:
        this.showState(false);
        break;
      case TWPlayerState.idle:
        this.endTurn();
        break;
      case TWPlayerState.run:
        this.takeTurn(this.decide);
        break;
      case TWPlayerState.pour:
        this.sendCallback();
        this.updateLogic(TWPlayerState.idle);
        break;
      case TWPlayerState.discard:
        this.leaveHand();
        this.showState(false);
        break;
    }
  }

  /** The move of a computer player, who packs a bad hand now and then. */
  private readonly decide = (): void => {
    const isBad = checkCardType(this.hand) === TeenPattiCardType.HighCard;
    if (!isBad || randomNumber(0, 100) % 5 !== 0) {
      this.updateLogic(TWPlayerState.pour);
      return;
    }
    this.sendPacked(true);
    this.updateLogic(TWPlayerState.discard);
    this.sendCallback();
  };

  private get word(): string {
    return LanguageModel.getString(this.isSeen ? 'TP_HEAD_SEEN' : 'TP_BLIND');
  }
  private showState(visible: boolean): void {
    const { nodeState } = this;
    nodeState.text = this.word;
    if (nodeState.node.parent) nodeState.node.parent.active = visible;
  }
}
