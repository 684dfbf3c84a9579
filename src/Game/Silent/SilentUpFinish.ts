import { Component } from '#engine';
import { restartGame } from '../client/global/restartGame';

/** An update is here; a restart puts it to use. */
export class SilentUpFinish extends Component {
  onRestart(): void {
    restartGame();
  }
}
