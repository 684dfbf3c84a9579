import { type Component, callHandlersWith, type Node } from '#engine';

/** A method of the screen, with what it takes. */
type Call<Screen> = {
  [Method in Own<Screen>]: Screen[Method] extends (...given: infer Given) => unknown
    ? [method: Method, ...Given]
    : never;
}[Own<Screen>];
type Own<Screen> = Exclude<keyof Screen, keyof Component>;

/** Calls what the opened screen offers: its class comes with the prefab, only its type with the caller. */
export function calling<Screen extends Component>(...[method, ...given]: Call<Screen>): (node: Node) => void {
  return callingNamed(String(method), ...given);
}

/** As `calling`, for names that are plain data. */
export function callingNamed(method: string, ...given: readonly unknown[]): (node: Node) => void {
  return ({ components }) =>
    callHandlersWith(
      components.map((component) => ({ component, method, text: '' })),
      ...given,
    );
}
