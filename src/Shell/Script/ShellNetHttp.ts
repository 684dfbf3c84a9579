import { single } from '#src/Game/fromework/global/single';
import { deliver } from '#src/Game/fromework/net/deliver';
import { HttpClient } from '#src/Game/fromework/net/HttpClient';

/** Requests before the launch: the player does not see that the client waits. */
export class ShellNetHttp extends HttpClient {
  static get Instance(): ShellNetHttp {
    return single(ShellNetHttp);
  }

  /** Called when a request has brought no message. */
  onNothing = (): void => {};

  constructor() {
    super();
    const error = () => {};
    const timeout = () => this.forget();
    this.bindCallback(error, timeout, (message) => {
      if (!deliver(message)) this.onNothing();
    });
  }

  protected override ended(): void {
    this.onNothing();
  }
}
