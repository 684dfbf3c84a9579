import { type Component, callHandlersWith, type Node } from '#engine';

/** The name of a method of the screen, with its arguments. */
type Call<Screen> = {
  [Method in Own<Screen>]: Screen[Method] extends (...given: infer Given) => unknown
    ? [method: Method, ...Given]
    : never;
}[Own<Screen>];
type Own<Screen> = Exclude<keyof Screen, keyof Component>;

/** Makes a callback that calls a method of the opened screen. The caller imports only the screen's type. */
export function calling<Screen extends Component>(...[method, ...given]: Call<Screen>): (node: Node) => void {
  return callingNamed(String(method), ...given);
}

/** Like `calling`, for methods whose names are only known at run time. */
export function callingNamed(method: string, ...given: readonly unknown[]): (node: Node) => void {
  return ({ components }) =>
    callHandlersWith(
      components.map((component) => ({ component, method, text: '' })),
      ...given,
    );
}
