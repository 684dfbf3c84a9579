import { onRestart } from '#engine';
import { deliver } from '#src/Game/fromework/net/deliver';
import { HttpClient } from '#src/Game/fromework/net/HttpClient';

/** Requests before the launch: the player does not see that the client waits. */
export class ShellNetHttp extends HttpClient {
  private static instance: ShellNetHttp | undefined;
  static {
    onRestart(() => (ShellNetHttp.instance = undefined));
  }
  static get Instance(): ShellNetHttp {
    return (ShellNetHttp.instance ??= new ShellNetHttp());
  }

  /** Called when a request has brought no message. */
  onNothing = (): void => {};

  private constructor() {
    super();
    const nothing = () => {};
    this.bindCallback(nothing, nothing, (message) => {
      if (!deliver(message)) this.onNothing();
    });
  }

  protected override ended(): void {
    this.onNothing();
  }
}
