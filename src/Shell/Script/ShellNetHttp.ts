import { single } from '#src/Game/fromework/global/single';
import { deliver } from '#src/Game/fromework/net/deliver';
import { HttpClient } from '#src/Game/fromework/net/HttpClient';

/** Requests before the game starts: the player sees no sign that the client waits. */
export class ShellNetHttp extends HttpClient {
  static get Instance(): ShellNetHttp {
    return single(ShellNetHttp);
  }

  /** Called when an answer has no message, or when a request fails for some seconds; it is still repeated. */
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
