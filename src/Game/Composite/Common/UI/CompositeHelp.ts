import { Component } from '#engine';
import type { BettingGame } from '../Utils/BettingGame';
import { closeWindow } from '../Utils/GameWindow';

/** The rules of a game. */
export class CompositeHelp extends Component {
  game!: BettingGame;

  onCloseClicked(): void {
    closeWindow(this.game.rules, this.node);
  }
}
