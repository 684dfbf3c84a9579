import { single } from '#src/Game/fromework/global/single';
import { deliver } from '#src/Game/fromework/net/deliver';
import { HttpClient } from '#src/Game/fromework/net/HttpClient';

/** Requests before the launch: the player does not see that the client waits. */
export class ShellNetHttp extends HttpClient {
  static get Instance(): ShellNetHttp {
    return single(ShellNetHttp);
  }

  /** Called when a request has brought no message, or none for some seconds: then it is still tried again. */
  onNothing = (): void => {};

  constructor() {
    super();
    const tell = () => this.onNothing();
    const take = (message: unknown) => {
      if (!deliver(message)) tell();
    };
    this.bindCallback(() => {}, tell, take, tell);
  }
}
