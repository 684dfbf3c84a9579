import { Component } from '#engine';
import type { BettingGame } from '../Utils/BettingGame';
import { closeWindow } from '../Utils/GameWindow';

/** The window with the rules of a game. */
export class CompositeHelp extends Component {
  game!: Pick<BettingGame, 'rules'>;

  onCloseClicked(): void {
    closeWindow(this.game.rules, this.node);
  }
}
