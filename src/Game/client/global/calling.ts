import { callHandlersWith, type Node } from '#engine';

/** Calls what the opened screen offers: its class comes with the prefab, not with the caller. */
export function calling(method: string, ...args: readonly unknown[]): (screen: Node) => void {
  return ({ components }) =>
    callHandlersWith(
      components.map((component) => ({ component, method, text: '' })),
      ...args,
    );
}
