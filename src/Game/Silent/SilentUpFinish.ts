import { Component } from '#engine';
import { restartGame } from '../client/global/restartGame';

/** The window that announces an update, which takes effect after a restart. */
export class SilentUpFinish extends Component {
  onRestart(): void {
    restartGame();
  }
}
