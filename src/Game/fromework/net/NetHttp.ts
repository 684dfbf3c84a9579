import { single } from '#src/Game/fromework/global/single';
import { networkText } from '#src/Game/fromework/net/networkText';
import { game } from '../game';
import { HttpClient } from './HttpClient';

/** For what the player doesn't wait for: nothing covers the screen meanwhile, and no answer is no trouble. */
export class QuietHttp extends HttpClient {
  static get Instance(): QuietHttp {
    return single(QuietHttp);
  }
}

/** The client's requests, during which the player sees that it is waiting, unless there is a game to play. */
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
