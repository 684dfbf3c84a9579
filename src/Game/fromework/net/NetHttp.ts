import { single } from '#src/Game/fromework/global/single';
import { networkText } from '#src/Game/fromework/net/networkText';
import { game } from '../game';
import { HttpClient } from './HttpClient';

/** For requests that the player doesn't wait for: they never cover the screen, and may go unanswered. */
export class QuietHttp extends HttpClient {
  static get Instance(): QuietHttp {
    return single(QuietHttp);
  }
}

/** For requests that the player waits for: they cover the screen, except while the player is at a table. */
export class NetHttp extends HttpClient {
  static get Instance(): NetHttp {
    return single(NetHttp);
  }

  protected override begun(method: string, address: string): void {
    if (!game().isPlaying()) game().showWaiting(2, networkText('NETWORK_ASKING'));
    if (method === 'POST') console.log(`HTTP post :${address}`);
  }
  protected override ended(): void {
    game().hideWaiting();
  }
}
