import { onRestart } from '#engine';

/** The Teen Patti room in which the player sits. */
export class TeenPattiProxy {
  private static instance: TeenPattiProxy | undefined;
  static {
    onRestart(() => (TeenPattiProxy.instance = undefined));
  }
  static get Instance(): TeenPattiProxy {
    return (TeenPattiProxy.instance ??= new TeenPattiProxy());
  }

  /** What a player lost who was put out for taking too long; the lobby says it once. */
  lose_fee = 0;
}
