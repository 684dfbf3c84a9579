import { ports } from '#engine';
import { GameConfig } from '#src/GameConfig';
import { IosCallback } from './IosCallback';
import { JavaCallback } from './JavaCallback';

/** Lets the native layer call the client. */
export function installCallbacks(): void {
  const { native } = ports();
  native?.callbacks.set(GameConfig.JavaCallbackKey, JavaCallback.getInstance());
  native?.callbacks.set(GameConfig.IOSCallbackKey, IosCallback.getInstance());
}
